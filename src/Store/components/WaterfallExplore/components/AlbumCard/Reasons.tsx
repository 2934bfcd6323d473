/*
 * Turns the recommendation data of an album item into up to three blocks below each other.
 * Rankings come first if there are any, with the tag pills in the same row; otherwise a sentence
 * takes their place, and a rating or the pills follow after the progress line. Only the pills are
 * interactive here: their exposure and presses go to the parent through the two callbacks. The
 * component keeps no state, so all of this follows from `card.item` on each render.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import BookRating from 'src/Core/Components/BookRating';
import RankingTagItem, { TagListStyle } from 'src/Core/Components/RankingTag/RankingTagItem';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreCardProps, ExploreTag } from '../../interface';
import { Exposure } from '../CardFrame';

interface ReasonsProps {
  card: ExploreCardProps;
  onTagExposure: () => void;
  onTagPress: (tag: ExploreTag) => void;
}

/** Why an album is recommended: rankings or a sentence, listening progress, and rating or tags. */
export default function Reasons({ card, onTagExposure, onTagPress }: ReasonsProps) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const { recReason, tagList, listenProgress } = card.item;
  // Empty slots are dropped before counting, so a list holding nothing but nulls counts as having
  // no rankings and the sentence can appear.
  const rankings = withoutNulls(recReason?.tagList);
  const hasRankings = rankings.length > 0;
  // Missing progress becomes -1, which hides the line, because 0 is a real value. At 0 only 继续收听
  // is shown; at 37.8 the percentage 37 comes before it.
  const progress = listenProgress ?? -1;

  // Built once, ahead of the markup, because the pills have two possible places. A tag without a
  // `scheme` is still shown and still reports its exposure, but cannot be pressed. Names serve as
  // keys, so they need to differ within a list.
  const pills = withoutNulls(tagList).map((tag) => (
    <Exposure key={tag.name} card={card} logData={tag} style={styles.pillFrame} onExposure={onTagExposure}>
      <CustomTouchable
        style={[styles.pill, Boolean(tag.highlight) && styles.highlight]}
        hitSlop={10}
        disabled={!tag.scheme}
        onPress={() => onTagPress(tag)}
      >
        <LKText
          numberOfLines={1}
          ellipsizeMode="middle"
          style={[styles.pillText, Boolean(tag.highlight) && styles.highlightText]}
        >
          {tag.name}
        </LKText>
      </CustomTouchable>
    </Exposure>
  ));

  // Without rankings a rating wins over the pills: an item with a rating of 870 and two tags shows
  // the rating alone. A rating of 0 counts as none and lets the pills through. The conditions on
  // text and rating end in `null` instead of using `&&`, since a bare 0 or empty string must not
  // become a child of a `View`.
  return (
    <>
      {hasRankings && (
        <View style={styles.tags}>
          {rankings.map((tag) => (
            <RankingTagItem
              key={tag.name}
              tag={tag}
              darkMode={theme === 'dark'}
              tagStyle={TagListStyle.Small}
              customTitleColor={themeColors(theme, Colour.description)}
            />
          ))}
          {pills}
        </View>
      )}
      {!hasRankings && recReason?.text ? (
        <LKText numberOfLines={2} style={styles.reason}>
          {BusinessUtils.formatTextWithNumber(recReason.text, styles.digits)}
        </LKText>
      ) : null}
      {progress >= 0 && (
        <View style={styles.progress}>
          <LKText numberOfLines={1} style={styles.progressText}>
            {progress > 0 && <>已收听{BusinessUtils.formatCountNumber(Math.trunc(progress))}% · </>}
            继续收听
          </LKText>
          <LKImage
            imageKey="progressArrow"
            source={require('assets/icon_cell_arrow.png')}
            style={styles.arrow}
          />
        </View>
      )}
      {!hasRankings && (recReason?.bookRating || pills.length > 0) ? (
        <View style={styles.tags}>
          {recReason?.bookRating ? <BookRating newRating={recReason.bookRating} height={20} /> : pills}
        </View>
      ) : null}
    </>
  );
}

/**
 * The highlight styles are applied after the normal pill styles and override just their colours,
 * so both sorts of pill have the same size. In the progress line the text may shrink, which leaves
 * the arrow its full width when space is short. The `maxWidth` on the pill's frame keeps a long
 * name within the card, where it is shortened in the middle.
 */
const sheet = EStyleSheet.create({
  tags: {
    width: '100%',
    marginTop: 10,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
  },
  pillFrame: { maxWidth: '100%' },
  pill: {
    height: 20,
    paddingHorizontal: 8,
    borderRadius: 4,
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.05),
  },
  pillText: { fontSize: 10, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.description) },
  highlight: { backgroundColor: 'rgba(255, 60, 90, 0.08)' },
  highlightText: { color: 'rgb(255, 60, 90)' },
  reason: {
    marginTop: 8,
    fontSize: 11,
    lineHeight: 16,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.subtitle),
  },
  digits: { fontFamily: 'DIN-Regular' },
  progress: {
    alignSelf: 'stretch',
    marginTop: 8,
    // Extends into the card's padding, so that the line fits on a small phone.
    marginHorizontal: -8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  progressText: {
    flexShrink: 1,
    fontSize: 11,
    lineHeight: 16,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.accent),
  },
  arrow: { width: 5, height: 9, marginLeft: 2, tintColor: BaseColorsFunc(Colour.accent) },
});
