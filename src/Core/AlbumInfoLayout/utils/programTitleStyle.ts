import type { ImageSourcePropType } from 'react-native';
import { AlbumRecType } from 'src/Core/Interface/iRecommendEntity';

const TAGS: readonly (number | undefined)[] = [
  AlbumRecType.kTag,
  AlbumRecType.kTagRankList,
  AlbumRecType.kMultiTagTrackRec,
];

/** A section's title. A tag section's title gets "# " in front. */
export function programTitleText(title = '', recType?: number): string {
  return TAGS.includes(recType) ? `# ${title}` : title;
}

/** The picture before a section's title: no kind of section has one. */
export function programTitleImage(_recType?: number, _darkMode?: boolean): ImageSourcePropType | undefined {
  return undefined;
}
