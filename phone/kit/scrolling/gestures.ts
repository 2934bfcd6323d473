// Handles drags that the browser does not turn into scrolling: all drags by mouse, and drags by finger past
// an end. A drag goes to the nearest registered surface that can scroll, or else to the nearest one with an
// elastic end.

import { isTouchClaimed } from './touchClaim';

export type Axis = 'x' | 'y';

export interface Surface {
  axis: Axis;
  /** True if the browser itself scrolls the element under a finger. */
  followsFinger: boolean;
  /** How the surface would react to a drag to the right or down, or else to the left or up. */
  response(rightOrDown: boolean): 'scrolls' | 'stretches' | null;
  beginDrag(): void;
  /** The distance since the start of the drag, positive to the right or down. */
  drag(distance: number): void;
  /** The speed at the end of the drag, in points per millisecond. */
  endDrag(speed: number): void;
}

interface Point {
  x: number;
  y: number;
}

interface Drag {
  from: Point;
  target: Element;
  byFinger: boolean;
  /** Undefined until the pointer has moved far enough to show its direction. Null if no surface reacts. */
  surface?: Surface | null;
  trail: { at: number; time: number }[];
}

const STILL = 8;
const RECENT = 80;

const surfaces = new WeakMap<Element, Surface>();
let drag: Drag | undefined;

export function addSurface(element: Element, surface: Surface): () => void {
  listen();
  surfaces.set(element, surface);
  return () => {
    surfaces.delete(element);
  };
}

function find({ target, byFinger }: Drag, axis: Axis, rightOrDown: boolean): Surface | null {
  let stretching: Surface | null = null;
  for (let element: Element | null = target; element; element = element.parentElement) {
    const surface = surfaces.get(element);
    const response = surface?.axis === axis ? surface.response(rightOrDown) : null;
    if (surface && response === 'scrolls') {
      return byFinger && surface.followsFinger ? null : surface;
    }
    if (surface && response === 'stretches') {
      stretching ??= surface;
    }
  }
  return stretching;
}

function speed({ trail }: Drag): number {
  const last = trail.at(-1);
  const first = trail.find((point) => last && last.time - point.time <= RECENT);
  return first && last && last.time > first.time ? (last.at - first.at) / (last.time - first.time) : 0;
}

function begin(event: Event, point: Point, byFinger: boolean): void {
  const target = event.target as Element;
  drag = target.closest('input, textarea, [contenteditable]')
    ? undefined
    : { from: point, target, byFinger, trail: [] };
}

/** Returns true if a surface handles the drag, so the browser must ignore it. */
function move(point: Point, time: number): boolean {
  if (!drag) {
    return false;
  }
  const x = point.x - drag.from.x;
  const y = point.y - drag.from.y;
  if (drag.surface === undefined) {
    if (isTouchClaimed()) {
      drag = undefined;
      return false;
    }
    const travelled = Math.hypot(x, y);
    if (travelled < STILL) {
      return false;
    }
    const axis = Math.abs(x) > Math.abs(y) ? 'x' : 'y';
    drag.surface = find(drag, axis, (axis === 'x' ? x : y) > 0);
    // A busy browser may report a whole drag in one event, so only its first few points are ignored.
    const still = STILL / travelled;
    drag.from = { x: drag.from.x + x * still, y: drag.from.y + y * still };
    drag.surface?.beginDrag();
  }
  if (!drag.surface) {
    return false;
  }
  const { from, surface, trail } = drag;
  const distance = surface.axis === 'x' ? point.x - from.x : point.y - from.y;
  trail.push({ at: distance, time });
  surface.drag(distance);
  return true;
}

function finish(time: number): void {
  const ended = drag;
  drag = undefined;
  if (!ended?.surface) {
    return;
  }
  const last = ended.trail.at(-1);
  ended.surface.endDrag(last && time - last.time < RECENT ? speed(ended) : 0);
  if (!ended.byFinger) {
    swallowClick();
  }
}

/** The browser sends a click at the end of a mouse drag. This suppresses it. */
function swallowClick(): void {
  const swallow = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0);
}

let listening = false;

function listen(): void {
  if (listening) {
    return;
  }
  listening = true;
  const finger = ({ touches }: TouchEvent): Point => ({
    x: touches[0]?.clientX ?? 0,
    y: touches[0]?.clientY ?? 0,
  });
  const mouse = ({ clientX: x, clientY: y }: MouseEvent): Point => ({ x, y });
  window.addEventListener('mousedown', (event) => {
    if (event.button === 0 && !drag?.byFinger) {
      begin(event, mouse(event), false);
    }
  });
  window.addEventListener('mousemove', (event) => {
    if (drag && !drag.byFinger && move(mouse(event), event.timeStamp)) {
      event.preventDefault();
    }
  });
  window.addEventListener('mouseup', (event) => finish(event.timeStamp));
  window.addEventListener('touchstart', (event) => begin(event, finger(event), true), { passive: true });
  window.addEventListener(
    'touchmove',
    (event) => {
      if (move(finger(event), event.timeStamp) && event.cancelable) {
        event.preventDefault();
      }
    },
    { passive: false },
  );
  window.addEventListener('touchend', (event) => finish(event.timeStamp));
  window.addEventListener('touchcancel', (event) => finish(event.timeStamp));
}
