export interface RankingTag {
  name?: string;
  /** Link to the tag's page. */
  scheme?: string;
  /** The album's position in the ranking. 0 if there is none. */
  rank?: number;
  rankType?: number;
  tagType?: number;
  /** Overrides the ranking's colour. */
  tintColor?: string;
}

const byRankType: Record<number, string> = {
  10: '#FC4A3E',
  11: '#FF661D',
  12: '#F57D00',
  13: '#6C74F9',
};

interface TagColours {
  tint: string;
  text: string;
  /** Opacity of the tint behind the name and behind the rank. */
  nameLayer: number;
  rankLayer: number;
}

/** `neutralText` is the text colour of tags without their own colour. */
export function tagColours(
  { tintColor, rankType = 0 }: RankingTag,
  darkMode: boolean,
  neutralText: string,
): TagColours {
  const tint = tintColor || byRankType[rankType];
  if (!tint) {
    return { tint: darkMode ? 'white' : 'black', text: neutralText, nameLayer: 0.04, rankLayer: 0.08 };
  }
  const layers = darkMode ? { nameLayer: 0.16, rankLayer: 0.12 } : { nameLayer: 0.08, rankLayer: 0.14 };
  return { tint, text: tint, ...layers };
}
