// The search bar is "active" while the page below it is scrolled. This is not React state, so that scrolling
// renders only the header.

import { createListeners } from 'src/Common/listeners';

export interface SearchBarState {
  get(): boolean;
  subscribe(listener: () => void): () => void;
  /** Call this with the vertical offset of the page at `index`. */
  scrollPage(index: number, offset: number): void;
  /** Call this when the page at `index` is the current one. */
  showPage(index: number): void;
  /** Call this during a swipe. `position` is the page index plus the fraction of the next page. */
  swipe(position: number): void;
}

/** `onChange` is called when the state has changed, but not during a swipe. */
export function createSearchBarState(onChange: (active: boolean) => void): SearchBarState {
  const scrolled: Record<number, boolean> = {};
  const { subscribe, notify } = createListeners();
  let isActive = false;
  let reported = false;

  const setActive = (active = false) => {
    if (active !== isActive) {
      isActive = active;
      notify();
    }
  };

  return {
    get: () => isActive,
    subscribe,
    scrollPage(index, offset) {
      scrolled[index] = offset > 0;
    },
    showPage(index) {
      setActive(scrolled[index]);
      if (isActive !== reported) {
        reported = isActive;
        onChange(isActive);
      }
    },
    swipe: (position) => setActive(scrolled[Math.ceil(position)] || scrolled[Math.floor(position)]),
  };
}
