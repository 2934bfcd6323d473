// The colours that the server takes from an album's cover, for the page that shows this album.

import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { parseColour, writeColour } from 'src/Common/utils/colour';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

export interface CoverColor {
  /** Names the colour's place in the cover, such as "2/8". */
  key: string;
  hex: string;
}

interface MainColors {
  colors?: readonly CoverColor[] | null;
  defaultColor?: string;
}

const noColors: readonly CoverColor[] = [];

export const MainColorContext = createContext<MainColors>({ colors: noColors });

export function MainColorProvider({
  colors = noColors,
  defaultColor,
  children,
}: MainColors & { children?: ReactNode }) {
  const value = useMemo(() => ({ colors, defaultColor }), [colors, defaultColor]);
  return <MainColorContext.Provider value={value}>{children}</MainColorContext.Provider>;
}

/** The colour of a key, the last one that bears it; else the default; nothing when neither is a colour. */
export function getColorByKey({
  colors,
  defaultColor,
  key,
  alpha = 1,
}: MainColors & { key: string; alpha?: number }): string | undefined {
  const hex = withoutNulls(colors).findLast((color) => color.key === key)?.hex ?? defaultColor;
  const colour = hex ? parseColour(hex) : undefined;
  return colour && writeColour({ ...colour, alpha });
}

export function useMainColor(key: string, alpha = 1): string | undefined {
  const { colors, defaultColor } = useContext(MainColorContext);
  return useMemo(
    () => getColorByKey({ colors, defaultColor, key, alpha }),
    [colors, defaultColor, key, alpha],
  );
}
