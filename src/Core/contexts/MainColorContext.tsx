// Main colours of an album's cover, calculated by the server, for the page of this album.

import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { CoverColour } from 'src/Common/components/AlbumCover/coverData';
import { parseColour, withHash, writeColour } from 'src/Common/utils/colour';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

interface MainColors {
  colors?: readonly CoverColour[] | null;
  defaultColor?: string;
}

const noColors: readonly CoverColour[] = [];

export const MainColorContext = createContext<MainColors>({ colors: noColors });

export function MainColorProvider({
  colors = noColors,
  defaultColor,
  children,
}: MainColors & { children?: ReactNode }) {
  const value = useMemo(() => ({ colors, defaultColor }), [colors, defaultColor]);
  return <MainColorContext.Provider value={value}>{children}</MainColorContext.Provider>;
}

/**
 * Returns the last colour with this key, or else the default. Returns undefined if neither is a valid colour.
 */
export function getColorByKey({
  colors,
  defaultColor,
  key,
  alpha = 1,
}: MainColors & { key: string; alpha?: number }): string | undefined {
  const hex = withoutNulls(colors).findLast((color) => color.key === key)?.hex ?? defaultColor;
  const colour = hex ? parseColour(withHash(hex)) : undefined;
  return colour && writeColour({ ...colour, alpha });
}

export function useMainColor(key: string, alpha = 1): string | undefined {
  const { colors, defaultColor } = useContext(MainColorContext);
  return useMemo(
    () => getColorByKey({ colors, defaultColor, key, alpha }),
    [colors, defaultColor, key, alpha],
  );
}
