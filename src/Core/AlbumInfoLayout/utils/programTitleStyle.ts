import type { ImageSourcePropType } from 'react-native';
import { AlbumRecType } from 'src/Core/Interface/iRecommendEntity';

const TAGS: readonly (number | undefined)[] = [
  AlbumRecType.kTag,
  AlbumRecType.kTagRankList,
  AlbumRecType.kMultiTagTrackRec,
];

/** Returns a section's title, with "# " in front for a tag section. */
export function programTitleText(title = '', recType?: number): string {
  return TAGS.includes(recType) ? `# ${title}` : title;
}

/** The picture before a section's title. Currently no section has one. */
export function programTitleImage(_recType?: number, _darkMode?: boolean): ImageSourcePropType | undefined {
  return undefined;
}
