import type { CSSProperties } from 'react';

/** Fills the parent view, which already has the position and size of the native view. */
export const fill: CSSProperties = { position: 'absolute', inset: 0 };
