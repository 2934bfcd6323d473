// Whether the search bar has its "active" look: the page under it is scrolled away from its top. This lives outside
// React's state, so that scrolling renders the header and nothing else.

import { createListeners } from 'src/Common/listeners';

export interface ActiveLook {
  get(): boolean;
  subscribe(listener: () => void): () => void;
  /** The page at `index` has this vertical offset. */
  scrollPage(index: number, offset: number): void;
  /** The page at `index` is the current one. */
  showPage(index: number): void;
  /** During a swipe: page index plus fraction. The host is told only once the switch is made. */
  swipe(position: number): void;
}

/** `report` hears each change of the look outside a swipe. */
export function createActiveLook(report: (active: boolean) => void): ActiveLook {
  const scrolled: Record<number, boolean> = {};
  const { subscribe, notify } = createListeners();
  let look = false;
  let reported = false;

  const setLook = (active = false) => {
    if (active !== look) {
      look = active;
      notify();
    }
  };

  return {
    get: () => look,
    subscribe,
    scrollPage(index, offset) {
      scrolled[index] = offset > 0;
    },
    showPage(index) {
      setLook(scrolled[index]);
      if (look !== reported) {
        reported = look;
        report(look);
      }
    },
    swipe: (position) => setLook(scrolled[Math.ceil(position)] || scrolled[Math.floor(position)]),
  };
}
