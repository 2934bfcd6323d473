/*
 * Draws a ring from a style class and a background colour, and centres it in the parent when used
 * as the host's activity indicator.
 */
import type { OVActivityIndicatorProps } from 'src/Common/components/NativeView/OVActivityIndicator';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { fill } from './fill';
import { useTheme } from './theme';

interface SpinnerProps {
  size?: number;
  colour?: string;
  /**
   * If false, the ring is drawn at rest, as it is during a pull that has not yet started a
   * refresh.
   */
  turns?: boolean;
}

/** The ring is defined in the glass's style sheet, so that the browser prepares its picture only once. */
export function Spinner({ size = 20, colour, turns = true }: SpinnerProps) {
  // Read even if a colour is given, because hooks must run in every render.
  const atRest = themeColors(useTheme(), Colour.subtitle);
  return (
    <div
      className={turns ? 'ring turning' : 'ring'}
      style={{ width: size, height: size, background: colour ?? atRest }}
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
