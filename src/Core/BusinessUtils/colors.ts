import { parseColour } from 'src/Common/utils/colour';
import { IAlbumProgramType } from 'src/Core/Interface/iEntity';
import { AlbumRecType } from 'src/Core/Interface/iRecommendEntity';

type Pair = readonly [string, string];

const gradients: Record<string, Pair> = {
  [IAlbumProgramType.SOARING]: ['#FB493D', '#FC9867'],
  [IAlbumProgramType.NEW]: ['#FF6A23', '#FFA259'],
  [IAlbumProgramType.HOT]: ['#FE8D18', '#FFC22B'],
  [IAlbumProgramType.UPDATE]: ['#8890FF', '#AE98FF'],
  [IAlbumProgramType.PODCAST]: ['#277EDF', '#90DAE7'],
  [IAlbumProgramType.HOT_FEMALE]: ['#B26FE9', '#E170F2'],
  [IAlbumProgramType.HOT_MALE]: ['#8890FF', '#AE98FF'],
};

const titleColors: Record<number, string> = {
  [AlbumRecType.kSoaring]: '#FB493D',
  [AlbumRecType.kNew]: '#FF752E',
  [AlbumRecType.kHot]: '#FE9A18',
  [AlbumRecType.kUpdate]: '#B6ABFF',
};

export function programGradientColors(type: string | undefined): Pair | undefined {
  return type === undefined ? undefined : gradients[type];
}

export function programTitleColorForRecType(type: number | undefined): string | undefined {
  return type === undefined ? undefined : titleColors[type];
}

/** Converts "#rgb" or "#rrggbb" to "rgba(r,g,b,a)" without spaces. Returns any other text unchanged. */
export function hexToRGBA(text: string, alpha = 1): string {
  const colour = text.startsWith('#') ? parseColour(text) : undefined;
  return colour ? `rgba(${colour.r},${colour.g},${colour.b},${alpha})` : text;
}

interface ColorInfo {
  color0?: string;
  color1?: string;
  cover?: string;
}

export function resolveColorInfo(info: ColorInfo | null | undefined): { colors?: Pair; cover: string } {
  const { color0, color1, cover = '' } = info ?? {};
  return { colors: color0 && color1 ? [color0, color1] : undefined, cover };
}

export function getTheme(darkMode: boolean | undefined): 'dark' | 'white' {
  return darkMode ? 'dark' : 'white';
}
