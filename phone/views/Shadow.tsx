/*
 * Turns a card's shadow settings into a CSS shadow on a layer of its own, rendered ahead of the
 * children.
 */
import type { ReactNode } from 'react';
import type { ShadowConfig } from 'src/Common/components/ShadowView';
import { fill } from './fill';

/** A card's shadow on Android, with the card's round corners. */
export function Shadow({
  children,
  shadowData,
}: {
  children?: ReactNode;
  shadowData: Required<ShadowConfig>;
}) {
  const { alpha, elevation, radius } = shadowData;
  // Elevation 4 gives an offset of 2px, and 10 or more gives 5px.
  const boxShadow = `0 ${Math.min(elevation, 10) / 2}px ${radius * 2}px rgba(52, 38, 24, ${alpha})`;
  return (
    <>
      <div style={{ ...fill, borderRadius: 'inherit', boxShadow }} />
      {children}
    </>
  );
}
