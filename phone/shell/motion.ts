// Animations of the phone's own parts. They take 220 ms, and are off if the system asks for reduced motion.

const TIMING: KeyframeAnimationOptions = { duration: 220, easing: 'cubic-bezier(0.2, 0.75, 0.3, 1)' };

/** Resolves at the end of the animation. A hidden page has no frames, so nothing is animated there. */
export async function move(element: Element, frames: Keyframe[]): Promise<void> {
  if (document.hidden || matchMedia('(prefers-reduced-motion: reduce)').matches) {
    return;
  }
  await element.animate(frames, TIMING).finished.catch(() => {});
}

/** Resolves right after the next frame has been drawn. */
export const nextFrame = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Returns true while something moves to its final place. Endless animations do not count. */
export function isMoving(): boolean {
  return document
    .getAnimations()
    .some(
      ({ playState, effect }) =>
        playState === 'running' && Number.isFinite(Number(effect?.getComputedTiming().endTime)),
    );
}
