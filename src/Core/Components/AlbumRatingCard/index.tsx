/*
 * Combines the score panel with three buttons that lead to the rating editor. The viewer's earlier
 * rating is converted to a level once and passed to each button, which highlights itself. A tap is
 * logged first, then the login is checked, and the editor opens only if no login prompt was shown.
 * Nothing is stored here: the card draws whatever rating its props contain.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import AlbumBaseCard from 'src/Core/Components/AlbumBaseCard';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { getScoreRatingLevel, ReviewRatingLevel } from 'src/Core/RatingUtils';
import RatingButton from './RatingButton';
import ScorePanel from './ScorePanel';

interface AlbumRatingCardProps {
  albumInfo: AlbumInfo;
  albumInfoExtra: AlbumInfoExtra;
  /** Called on a tap on a rating button, even if the viewer may not rate. */
  logGoScoreAction?: (level: ReviewRatingLevel) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Listed from left to right. Each `require` needs a literal path, because the bundler resolves
 * images at build time.
 */
const buttons = [
  { level: ReviewRatingLevel.Good, icon: require('assets/icon_nice.png') },
  { level: ReviewRatingLevel.Fair, icon: require('assets/icon_commonly.png') },
  { level: ReviewRatingLevel.Poor, icon: require('assets/icon_noway.png') },
];

/** The ratings of an album, and buttons for the viewer's own rating. */
export default function AlbumRatingCard({
  albumInfo: { albumId, name },
  albumInfoExtra: { albumRatingDetail: rating },
  logGoScoreAction,
  style,
}: AlbumRatingCardProps) {
  const styles = useEStyleSheetFix(sheet);
  const { width } = useDimensionInfo();
  const myLevel = getScoreRatingLevel(rating?.myRating);
  // A score of 0 counts as no score, which hides both the panel and the line behind the heading.
  const hasScore = Boolean(rating?.score);

  const rate = (ratingLevel: ReviewRatingLevel) => {
    logGoScoreAction?.(ratingLevel);
    // If the login check fails, the empty second handler swallows the error and the editor stays
    // closed. It does not cover errors thrown in the first handler.
    BridgeManager.showGuestOrAccountLoginAlert().then(
      (promptIsShown) => {
        if (!promptIsShown) {
          // The title is part of the parameters, so an album without a name gives 点评《》 instead of
          // the word "undefined".
          BridgeManager.navigateToURL(SchemeAction.editRatingReview, {
            albumId,
            title: `点评《${name ?? ''}》`,
            ratingLevel,
            source: 'playerList',
          });
        }
      },
      () => {},
    );
  };

  return (
    <AlbumBaseCard style={[styles.card, { paddingHorizontal: calcPaddingHorizontal2(width) }, style]}>
      {rating && hasScore && <ScorePanel rating={rating} />}
      <View style={styles.heading}>
        {hasScore && <View style={[styles.line, { height: hairline() }]} />}
        <LKText style={styles.title}>点评本专辑</LKText>
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ level, icon }) => (
          <RatingButton key={level} level={level} icon={icon} myLevel={myLevel} onPress={rate} />
        ))}
      </View>
    </AlbumBaseCard>
  );
}

/**
 * The line runs behind the title at 26, which is the heading's top padding of 16 plus half the
 * title's line height of 20. The title's card-coloured background and side padding cut the gap in
 * the line, so these values have to change together.
 */
const sheet = EStyleSheet.create({
  card: { alignItems: 'center', paddingBottom: 20 },
  heading: { width: '100%', alignItems: 'center', paddingTop: 16, paddingBottom: 10 },
  line: { position: 'absolute', top: 26, left: 0, right: 0, backgroundColor: BaseColorsFunc(Colour.barLine) },
  title: {
    paddingHorizontal: 12,
    lineHeight: 20,
    fontSize: 13,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  buttons: { width: '100%', flexDirection: 'row' },
});
