import type { OVActivityIndicatorProps } from 'src/Common/components/NativeView/OVActivityIndicator';
import { themeColors } from 'src/Common/utils/ThemeManager';
import { fill } from './fill';
import { useTheme } from './theme';

const LEAVES = 8;

const leaves = Array.from(
  { length: LEAVES },
  (_, leaf) =>
    `<path d='M0-4.6v-4' opacity='${1 - (0.8 * leaf) / LEAVES}' transform='rotate(${(-leaf * 360) / LEAVES})'/>`,
);
const ring = `<svg xmlns='http://www.w3.org/2000/svg' viewBox='-10 -10 20 20' stroke='black' stroke-linecap='round' stroke-width='1.8'>${leaves.join('')}</svg>`;
const maskImage = `url("data:image/svg+xml,${ring}")`;

/** "turn" stands in the glass's style sheet. */
const TURNING = `turn 1s steps(${LEAVES}) infinite`;

interface SpinnerProps {
  size?: number;
  colour?: string;
  turns?: boolean;
}

/**
 * Eight short strokes in a ring, each paler than the one before. It turns as one picture, which costs the page's thread
 * nothing; strokes that fade one by one would have the page laid out and painted in every frame.
 */
export function Spinner({ size = 20, colour, turns = true }: SpinnerProps) {
  const atRest = themeColors(useTheme(), 9);
  const animation = turns ? TURNING : undefined;
  return (
    <div
      style={{ flex: 'none', width: size, height: size, background: colour ?? atRest, maskImage, animation }}
    />
  );
}

export function ActivityIndicator({ indicatorColor }: OVActivityIndicatorProps) {
  return (
    <div
      role="progressbar"
      style={{ ...fill, display: 'flex', alignItems: 'center', justifyContent: 'center' }}
    >
      <Spinner colour={indicatorColor as string | undefined} />
    </div>
  );
}
