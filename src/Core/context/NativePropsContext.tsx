// Props that every screen gets from the host, updated by events. The root of each function screen renders a
// `NativePropsProvider`. Shared components that must work without one take these values as props instead.

import { createContext, type ReactNode, useContext, useMemo } from 'react';
import {
  type HostProps,
  readFlag,
  readId,
  type SafeAreaInsets,
  type ScreenDimensions,
} from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { type NativeChanges, useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';

interface LastingProps {
  vid: Id;
  rnAppId: Id;
  appVersion?: string;
  isNotchedScreen?: boolean;
  rnDebug: boolean;
  isBonus: boolean;
}

type NativePropsValue = LastingProps & NativeChanges;
type NativeProps = NativePropsValue & ScreenDimensions;

export const NativePropsContext = createContext<NativePropsValue | undefined>(undefined);

export function NativePropsProvider({
  nativeProps,
  children,
}: {
  nativeProps: HostProps;
  children?: ReactNode;
}): ReactNode {
  const changes = useNativeChangedEvent(nativeProps);
  const { vid, rnAppId, appVersion, isNotchedScreen, rnDebug, isBonus } = nativeProps;
  const value = useMemo(
    () => ({
      vid: readId(vid),
      rnAppId: readId(rnAppId),
      appVersion,
      isNotchedScreen: isNotchedScreen == null ? undefined : readFlag(isNotchedScreen),
      rnDebug: readFlag(rnDebug),
      isBonus: readFlag(isBonus),
      ...changes,
    }),
    [vid, rnAppId, appVersion, isNotchedScreen, rnDebug, isBonus, changes],
  );
  return <NativePropsContext value={value}>{children}</NativePropsContext>;
}

function useValue(missingProvider: string): NativePropsValue {
  const value = useContext(NativePropsContext);
  if (!value) {
    console.error(`[NativePropsContext] 请在最外层添加 ${missingProvider}`);
    throw new Error('NativePropsProvider required');
  }
  return value;
}

/**
 * All props from the host, with the sizes also at the top level. If you need a single value, use the hooks
 * below.
 */
export function useNativeProps(): NativeProps {
  const value = useValue('NativePropsContext');
  return useMemo(() => ({ ...value, ...value.dimensionInfo }), [value]);
}

export function useDimensionInfo(): ScreenDimensions {
  return useValue('NativePropsProvider').dimensionInfo;
}

/** Throws without a provider. Use `useTheme` instead, which needs none. */
export function useDarkMode(): boolean {
  return useNativeProps().darkMode;
}

export function useRNAppId(): Id {
  return useNativeProps().rnAppId;
}

export function useUserVid(): Id {
  return useNativeProps().vid;
}

export function useTeenMode(): boolean {
  return useNativeProps().teenMode;
}

export function useCloseRecommend(): boolean {
  return useNativeProps().closeRecommend;
}

export function useRNDebug(): boolean {
  return useNativeProps().rnDebug;
}

export function useIsBonus(): boolean {
  return useNativeProps().isBonus;
}

export function useSafeAreaInsets(): SafeAreaInsets {
  return useNativeProps().safeAreaInsets;
}
