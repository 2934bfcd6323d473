import type { CSSProperties } from 'react';

/** Host-drawn views paint into a view that already has its place and size. */
export const fill: CSSProperties = { position: 'absolute', inset: 0 };
