// Host-drawn views move for 220 ms with a soft end, and not at all when the system asks for less motion.

const TIMING = { duration: 220, easing: 'cubic-bezier(0.2, 0.75, 0.3, 1)' };

export const movesLess = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Resolves at the end, also when the element went away meanwhile. What leaves stays away until it is removed. */
export async function move(element: Element | null, frames: Keyframe[], leaves = false): Promise<void> {
  if (element && !document.hidden && !movesLess()) {
    await element.animate(frames, { ...TIMING, fill: leaves ? 'forwards' : 'none' }).finished.catch(() => {});
  }
}
