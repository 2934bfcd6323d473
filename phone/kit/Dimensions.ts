/*
 * Reports the simulated device's size as both window and screen. `size` keeps one shared object
 * for as long as the values are equal, and each listener relies on this to tell a real change of
 * size from other device changes.
 */
import { device, onDeviceChange } from './device';

interface Size {
  width: number;
  height: number;
  scale: number;
  fontScale: number;
}

type Listener = (sizes: { window: Size; screen: Size }) => void;

let cached: Size | undefined;

/** The size of the glass, which is the app's screen. Returns the same object until it changes. */
function size(): Size {
  const { width, height, pixelRatio: scale, fontScale } = device();
  if (
    cached?.width !== width ||
    cached.height !== height ||
    cached.scale !== scale ||
    cached.fontScale !== fontScale
  ) {
    cached = { width, height, scale, fontScale };
  }
  return cached;
}

const Dimensions = {
  get(_of: 'window' | 'screen'): Size {
    return size();
  },
  set(): void {
    throw new Error('The size of the glass is the host’s to change.');
  },
  addEventListener(_type: 'change', listener: Listener) {
    let known = size();
    const remove = onDeviceChange(() => {
      const now = size();
      // Comparing references is enough: a new width creates a new object, while an unrelated
      // change returns the known one.
      if (now !== known) {
        known = now;
        listener({ window: now, screen: now });
      }
    });
    return { remove };
  },
};

export default Dimensions;
