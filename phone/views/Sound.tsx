/*
 * Draws three bars that stand on the bottom edge of a 12 by 12 drawing and, while the animation is
 * on, shrink and grow again. Their cycles differ in length, so the bars drift apart instead of
 * moving in step.
 */
import type { OVSoundViewProps } from 'src/Common/components/NativeView/OVSoundView';
import { fill } from './fill';
import { prefersReducedMotion } from './motion';

/** Height of each bar at rest, in percent of the view's, and the seconds of one animation cycle. */
const BARS = [
  { height: 45, time: 0.9 },
  { height: 85, time: 0.7 },
  { height: 60, time: 1.1 },
];

/** The animated bars beside the playing track. */
export function Sound({ viewData }: OVSoundViewProps) {
  // Without movement the animation elements are left out, and the bars keep their resting heights.
  const moves = viewData.startAnim && !prefersReducedMotion();
  return (
    <svg
      aria-hidden="true"
      preserveAspectRatio="xMidYMid meet"
      style={{ ...fill, width: '100%', height: '100%' }}
      viewBox="0 0 12 12"
    >
      {BARS.map(({ height, time }, index) => {
        // Converts percent to drawing units: 45 gives 5.4, so that bar starts at y 6.6. Height and
        // y must add up to 12 in each animation value, too, as 3 and 9 do, or the bar would leave
        // the bottom edge.
        const tall = (height * 12) / 100;
        return (
          <rect
            fill={viewData.tintColor}
            height={tall}
            key={height}
            rx="0.8"
            width="1.8"
            x={1.6 + index * 3.5}
            y={12 - tall}
          >
            {moves && (
              <>
                <animate
                  attributeName="height"
                  dur={`${time}s`}
                  repeatCount="indefinite"
                  values={`${tall};3;${tall}`}
                />
                <animate
                  attributeName="y"
                  dur={`${time}s`}
                  repeatCount="indefinite"
                  values={`${12 - tall};9;${12 - tall}`}
                />
              </>
            )}
          </rect>
        );
      })}
    </svg>
  );
}
