/*
 * Makes sure that the viewer has accepted the agreement, and remembers the acceptance in the
 * storage. `hasAgreed` has three outcomes, and the hook treats each differently: true changes
 * nothing, false closes the screen, and an error goes to `onFailure`.
 */
import { useEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { logFailure, useIsMounted } from 'src/Core/utils/async';
import settings from 'src/settings';

/**
 * Viewers who have accepted are recognised by this key, so a new key would show the agreement to
 * them again.
 */
const KEY = 'applyPodcast/agreement';

enum AgreementActionId {
  Cancel = 'cancel',
  Accept = 'accept',
}

const ACTIONS = [
  { name: '取消', actionId: AgreementActionId.Cancel, animated: false, style: 0 },
  { name: '同意并继续', actionId: AgreementActionId.Accept, animated: true, style: 1 },
];

async function hasAgreed(): Promise<boolean> {
  if (await LKStorage.getObject(KEY)) {
    return true;
  }
  const address = `${settings.site}/page/app/podcast_agreement`;
  const answer = await BridgeManager.showWebviewDialog(
    'Orvia音频号服务协议',
    address,
    ACTIONS,
    AgreementActionId.Cancel,
  );
  // A missing answer counts as declining too.
  if (answer?.actionId !== AgreementActionId.Accept) {
    return false;
  }
  // Not awaited, so a slow or failing storage does not hold up the viewer. If saving fails, the
  // dialog appears again the next time.
  logFailure(LKStorage.setObject(KEY, true), '[ApplyPodcast] saving the agreement failed');
  return true;
}

/** Shows the podcaster agreement if the viewer has not accepted it yet. Declining it closes the screen. */
export function useAgreement(onFailure: () => void): void {
  // Keeps a late refusal from navigating back when this screen has already been left.
  const isMounted = useIsMounted();
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the form opens.
  useEffect(() => {
    hasAgreed().then(
      (agreed) => !agreed && isMounted() && BridgeManager.navigateBack(),
      (error) => {
        console.log('[ApplyPodcast] show agreement failed', error);
        onFailure();
      },
    );
  }, []);
}
