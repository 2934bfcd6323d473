import type { OVSoundViewProps } from 'src/Common/components/NativeView/OVSoundView';
import { fill } from './fill';
import { movesLess } from './motion';

/** Rest heights of the bars, as shares of the view's own, and how long each takes to go up and down. */
const BARS = [
  { height: 45, time: 0.9 },
  { height: 85, time: 0.7 },
  { height: 60, time: 1.1 },
];

/** The bars beside what is playing: the only thing on a page that moves by itself. */
export function Sound({ viewData }: OVSoundViewProps) {
  const moves = viewData.startAnim && !movesLess();
  return (
    <svg
      aria-hidden="true"
      preserveAspectRatio="xMidYMid meet"
      style={{ ...fill, width: '100%', height: '100%' }}
      viewBox="0 0 12 12"
    >
      {BARS.map(({ height, time }, index) => {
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
