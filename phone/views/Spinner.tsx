import type { OVActivityIndicatorProps } from 'src/Common/components/NativeView/OVActivityIndicator';
import { themeColors } from 'src/Common/utils/ThemeManager';
import { fill } from './fill';
import { useTheme } from './theme';

const LEAVES = 8;

/** Eight short strokes in a ring; each is bright for its part of the turn. */
export function Spinner({ size = 20, colour }: { size?: number; colour?: string }) {
  const atRest = themeColors(useTheme(), 9);
  return (
    <svg aria-hidden="true" height={size} viewBox="-10 -10 20 20" width={size}>
      {Array.from({ length: LEAVES }, (_, leaf) => {
        const turn = (leaf * 360) / LEAVES;
        return (
          <line
            key={turn}
            stroke={colour ?? atRest}
            strokeLinecap="round"
            strokeWidth="1.8"
            transform={`rotate(${turn})`}
            y1="-4.6"
            y2="-8.6"
          >
            <animate
              attributeName="opacity"
              begin={`${(leaf - LEAVES) / LEAVES}s`}
              dur="1s"
              repeatCount="indefinite"
              values="1;0.2"
            />
          </line>
        );
      })}
    </svg>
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
