import type { Theme } from 'src/Common/styleSheet';
import { useDevice } from '../kit/device';

/** Returns the theme that the view was given, or else the phone's. */
export function useTheme(darkMode?: boolean): Theme {
  const theme = useDevice((device) => device.theme);
  return darkMode === undefined ? theme : darkMode ? 'dark' : 'white';
}
