import { Animated as Original } from 'react-native-web';

/** Browsers have no native driver. Requesting it would only log a warning. */
const inScript = <Config extends { useNativeDriver?: boolean }>(config: Config): Config => ({
  ...config,
  useNativeDriver: false,
});

export const Animated = {
  ...Original,
  timing: (value, config) => Original.timing(value, inScript(config)),
  spring: (value, config) => Original.spring(value, inScript(config)),
  decay: (value, config) => Original.decay(value, inScript(config)),
  event: (mapping, config) => Original.event(mapping, inScript(config ?? { useNativeDriver: false })),
} as typeof Original;
