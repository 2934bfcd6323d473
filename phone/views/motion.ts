// Animations of the host's views. They take 220 ms, and are off if the system asks for reduced motion.

const TIMING = { duration: 220, easing: 'cubic-bezier(0.2, 0.75, 0.3, 1)' };

export const prefersReducedMotion = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Resolves at the end, or when the element is removed. With `leaves` the element keeps its last frame until
 * it is removed.
 */
export async function move(element: Element | null, frames: Keyframe[], leaves = false): Promise<void> {
  if (element && !document.hidden && !prefersReducedMotion()) {
    await element.animate(frames, { ...TIMING, fill: leaves ? 'forwards' : 'none' }).finished.catch(() => {});
  }
}
