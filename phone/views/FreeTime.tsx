/*
 * Draws the remaining listening time as a ring with the minutes in its middle, in a large labelled
 * size and a small plain one. Both sizes read the time from the host through one subscription
 * hook, which rounds seconds up to whole minutes. A host event therefore leads to a new render
 * only if a rounded number has changed.
 */
import { useSyncExternalStore } from 'react';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { fill } from './fill';
import { useTheme } from './theme';

/**
 * React calls the returned function to unsubscribe, so an empty one stands in when there is no
 * host. Defined outside the component, because a new function in each render would make React
 * subscribe again.
 */
const followHost = (onChange: () => void) => globalThis.orviaHost?.onEvent(onChange) ?? (() => {});

/** The host has the free listening time and sends an event with every change. */
const useMinutes = (kind: 'obtained' | 'left') =>
  useSyncExternalStore(followHost, () => Math.ceil((globalThis.orviaHost?.freeTime?.()[kind] ?? 0) / 60));

function Circle({ label, line, size }: { label?: string; line: number; size: number }) {
  const theme = useTheme();
  const minutes = useMinutes('left');
  // The lower limit of 1 avoids a division by zero before any time is obtained. 30 minutes left of
  // 120 give 0.25.
  const share = minutes / Math.max(1, useMinutes('obtained'));
  const radius = (size - line) / 2;
  const length = 2 * Math.PI * radius;
  const middle = size / 2;
  const figure = label ? size * 0.26 : size * 0.34;
  return (
    <svg
      aria-label={`剩余 ${minutes} 分钟`}
      role="img"
      style={{ ...fill, width: '100%', height: '100%' }}
      textAnchor="middle"
      viewBox={`0 0 ${size} ${size}`}
    >
      <g fill="none" strokeWidth={line} transform={`rotate(-90 ${middle} ${middle})`}>
        <circle cx={middle} cy={middle} r={radius} stroke={themeColors(theme, Colour.text, 0.06)} />
        {share > 0 && (
          <circle
            cx={middle}
            cy={middle}
            r={radius}
            stroke={themeColors(theme, Colour.accent)}
            strokeDasharray={`${length * share} ${length}`}
            strokeLinecap="round"
          />
        )}
      </g>
      <text
        fill={themeColors(theme, Colour.text)}
        fontFamily="DIN-Medium, 'PingFang SC', sans-serif"
        fontSize={figure}
        x={middle}
        y={middle + figure * 0.35}
      >
        {minutes}
      </text>
      {label && (
        <text
          fill={themeColors(theme, Colour.subtitle)}
          fontFamily="'PingFang SC', sans-serif"
          fontSize={12}
          x={middle}
          y={middle + figure}
        >
          {label}
        </text>
      )}
    </svg>
  );
}

export const ListeningTimerCircle = () => <Circle label="剩余分钟" line={8} size={184} />;

export const FreeTimeCircle = () => <Circle line={4} size={48} />;
