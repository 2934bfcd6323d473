import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { fill } from './fill';
import { useTheme } from './theme';

/** Placeholder for an album's download control. This phone stores no audio files. */
export function Download() {
  return (
    <svg
      aria-label="下载"
      fill="none"
      role="img"
      stroke={themeColors(useTheme(), Colour.subtitle)}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth="1.6"
      style={{ ...fill, width: '100%', height: '100%' }}
      viewBox="0 0 24 24"
    >
      <path d="M12 4V15M7.5 10.8L12 15.3L16.5 10.8M4.5 14.5V19.5H19.5V14.5" />
    </svg>
  );
}
