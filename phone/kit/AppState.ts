/*
 * Derives the app's state from the simulated device and tells listeners when it changes.
 */
import { device, onDeviceChange } from './device';

type State = 'active' | 'background';

const AppState = {
  isAvailable: true,
  get currentState(): State {
    return device().active ? 'active' : 'background';
  },
  addEventListener(type: string, listener: (state: State) => void) {
    // Each listener remembers its last state, so other device changes do not call it.
    let known = AppState.currentState;
    const remove = onDeviceChange(() => {
      const now = AppState.currentState;
      if (type === 'change' && now !== known) {
        known = now;
        listener(now);
      }
    });
    return { remove };
  },
};

export default AppState;
