// How the phone's own parts move: 220 ms with a soft end, and not at all when the system asks for less motion.

const TIMING: KeyframeAnimationOptions = { duration: 220, easing: 'cubic-bezier(0.2, 0.75, 0.3, 1)' };

/** Resolves at the end. A page that nobody sees has no frames, so there nothing moves either. */
export async function move(element: Element, frames: Keyframe[]): Promise<void> {
  if (document.hidden || matchMedia('(prefers-reduced-motion: reduce)').matches) {
    return;
  }
  await element.animate(frames, TIMING).finished.catch(() => {});
}

/** Resolves right after the next frame has been drawn. */
export const nextFrame = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Something on the page is on its way to where it will rest; what turns for ever does not count. */
export function isMoving(): boolean {
  return document
    .getAnimations()
    .some(
      ({ playState, effect }) =>
        playState === 'running' && Number.isFinite(Number(effect?.getComputedTiming().endTime)),
    );
}
