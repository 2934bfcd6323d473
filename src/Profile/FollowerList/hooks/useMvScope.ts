import { useCallback, useEffect, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { MV_SCOPE_CHANGED } from '../constants';

const KEY = 'RN_MvScope';
export const SCOPE_UNKNOWN = -1;
export const SCOPE_NOT_GRANTED = 0;
/** Milliseconds after the permission was given until the lists are loaded again. */
const RELOAD_DELAY = 500;

async function storedScope(): Promise<number> {
  const scope = Number.parseInt(String(await LKStorage.getObject(KEY).catch(() => null)), 10);
  return Number.isNaN(scope) ? SCOPE_UNKNOWN : scope;
}

/** Whether the viewer has given the app access to their Mivo friends. */
export function useMvScope() {
  const [mvScope, setScope] = useState(SCOPE_UNKNOWN);
  const [hasCheckFailed, setCheckFailed] = useState(false);
  const later = useTimeouts();

  /** Requests the value from the server. If that fails, the stored value is used. */
  const checkScope = useCallback(async () => {
    setCheckFailed(false);
    try {
      const answer = await BridgeManager.getCGI<{ fris?: number } | null>('/mv/scope', {});
      const scope = Number(answer?.fris) || SCOPE_NOT_GRANTED;
      LKStorage.setObject(KEY, scope);
      setScope(scope);
    } catch (error) {
      console.log('[FollowerList] /mv/scope failed', error);
      setScope(await storedScope());
      setCheckFailed(true);
    }
  }, []);

  useEffect(() => {
    storedScope().then(setScope).then(checkScope);
  }, [checkScope]);

  const resetScope = useCallback(() => {
    setScope(SCOPE_UNKNOWN);
    setCheckFailed(false);
  }, []);

  const authorize = async () => {
    const answer = await BridgeManager.authorize({ scope: 'snsapi_friend' }).catch(() => undefined);
    if (answer?.succ === 1) {
      later(RELOAD_DELAY, () => DeviceEventEmitter.emit(MV_SCOPE_CHANGED));
    }
  };

  return { mvScope, hasCheckFailed, checkScope, resetScope, authorize };
}
