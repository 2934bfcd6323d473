import type { Theme } from 'src/Common/styleSheet';
import { useDevice } from '../kit/device';

/** The theme a view is told, else the phone's. */
export function useTheme(darkMode?: boolean): Theme {
  const theme = useDevice((device) => device.theme);
  return darkMode === undefined ? theme : darkMode ? 'dark' : 'white';
}
