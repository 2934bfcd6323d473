/*
 * Answers platform queries from the simulated device, read anew on each access, so a switch of
 * system takes effect at once.
 */
import { device } from './device';

const versions = { ios: '18.2', android: 34, web: '0.0.0' };

type Choices = Partial<Record<'ios' | 'android' | 'web' | 'native' | 'default', unknown>>;

/** The platform that the phone in the browser simulates. */
const Platform = {
  get OS() {
    return device().os;
  },
  get Version() {
    return versions[device().os];
  },
  isTV: false,
  isPad: false,
  isTesting: false,
  isDisableAnimations: false,
  constants: { reactNativeVersion: { major: 0, minor: 86, patch: 3 } },
  select(choices: Choices): unknown {
    const { os } = device();
    if (os in choices) {
      return choices[os];
    }
    // With `{ native, default }`, ios and android get `native` and web gets `default`.
    return os !== 'web' && 'native' in choices ? choices.native : choices.default;
  },
};

export default Platform;
