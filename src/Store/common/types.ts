import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

export type LoadingStatus = 'loading' | 'idle' | 'fail';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
