// The blocks of a timeline entry.

import { type ImageSourcePropType, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { getRatingText, getScoreRatingLevel, ReviewRatingLevel } from 'src/Core/RatingUtils';

/**
 * A review type without an entry here gives undefined; `HeaderLine` then logs the review and shows
 * 评论 instead.
 */
const actionTexts: Record<number, string | undefined> = {
  [IReviewType.AlbumRating]: '点评',
  [IReviewType.TrackComment]: '评论',
  [IReviewType.trackLike]: '点赞',
};

/**
 * Each entry is spread into `LKImage`, so its keys must be props of that component. A level
 * without an entry gives undefined, and the header then shows neither the icon nor the 认为 text.
 */
const ratingIcons: Record<number, { imageKey: string; source: ImageSourcePropType } | undefined> = {
  [ReviewRatingLevel.Good]: { imageKey: 'iconNice', source: require('assets/icon_timeline_nice.png') },
  [ReviewRatingLevel.Fair]: { imageKey: 'iconFair', source: require('assets/icon_timeline_normal.png') },
  [ReviewRatingLevel.Poor]: { imageKey: 'iconPoor', source: require('assets/icon_timeline_sad.png') },
};

interface HeaderLineProps {
  review: Review['review'];
  /**
   * Changes only the gap below the line: 6 with text under it, 8 without.
   */
  hasText: boolean;
  /** Without it, there is no delete button. */
  onDelete?: () => void;
}

/**
 * Turns one review into a single row: the action, for ratings the icon and its wording, the
 * relative time, and the delete button. Unexpected data is logged but never stops the rendering,
 * so each part needs its own fallback.
 */
export function HeaderLine({ review, hasText, onDelete }: HeaderLineProps) {
  const styles = useEStyleSheetFix(sheet);
  // A missing review and a review without a type are both looked up as `Unknown`, which has no
  // text in the table.
  const action = actionTexts[review?.reviewType ?? IReviewType.Unknown];
  const isRating = review?.reviewType === IReviewType.AlbumRating;
  const score = review?.content?.rating;
  // Only an album rating passes its score on. Other types pass 0, so a rating left in their
  // content has no influence on the row.
  const level = getScoreRatingLevel(isRating ? score : 0);
  const ratingIcon = ratingIcons[level];
  // Diagnostics only. A rating whose score is missing or 0 is caught by this first branch, so the
  // second one is reached only by a score that is set but whose level has no icon.
  if (!action || (isRating && !score)) {
    console.log('headerActionText error reviewType', review);
  } else if (isRating && !ratingIcon) {
    console.log('error rating', score);
  }
  // `createTime` is multiplied by 1000 before formatting, so 1700000000 becomes 1700000000000, a
  // time in milliseconds. A missing or zero time leaves the text empty instead of showing a date
  // in 1970.
  const time = review?.createTime ? BusinessUtils.formatTimeRelative(review.createTime * 1000) : '';
  return (
    <View style={[styles.headerLine, { marginBottom: hasText ? 6 : 8 }]}>
      <LKText style={styles.action}>{action ?? '评论'}</LKText>
      {ratingIcon && <LKImage {...ratingIcon} style={styles.ratingIcon} />}
      {ratingIcon && <LKText style={styles.action}>{`认为${getRatingText(level)}`}</LKText>}
      <LKText numberOfLines={1} style={styles.time}>
        {BusinessUtils.formatTextWithNumber(time, { fontFamily: 'DIN-Regular' })}
      </LKText>
      {onDelete && (
        <CustomTouchable hitSlop={6} accessibilityRole="button" onPress={onDelete}>
          <LKText style={styles.delete}>删除</LKText>
        </CustomTouchable>
      )}
    </View>
  );
}

/**
 * An empty title counts as missing, because `||` is used and not `??`, and is shown as 音频已删除. The
 * block stays pressable in that case, so `onPress` is also called for a deleted track.
 */
export function TrackBlock({ title, onPress }: { title?: string; onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  // `useTheme` is called as the condition itself, and therefore on every render, as the rules of
  // hooks demand. The two images have different keys as well as different sources, so both must
  // change together.
  const icon =
    useTheme() === 'dark'
      ? { imageKey: 'iconPlayBlack', source: require('assets/icon_timeline_play_black.png') }
      : { imageKey: 'iconPlayWhite', source: require('assets/icon_timeline_play_white.png') };
  return (
    <CustomTouchable style={styles.track} accessibilityRole="button" onPress={onPress}>
      <LKText numberOfLines={2} style={styles.trackTitle}>
        {title || '音频已删除'}
      </LKText>
      <LKImage {...icon} style={styles.play} />
    </CustomTouchable>
  );
}

/**
 * Keeps no state of its own: the caller has to reveal the further likes and to stop rendering this
 * row.
 */
export function UnfoldRow({ onPress }: { onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable style={styles.unfold} hitSlop={13} accessibilityRole="button" onPress={onPress}>
      <LKText style={styles.unfoldText}>查看更多点赞动态</LKText>
      <LKImage
        imageKey="iconFolder"
        source={require('assets/icon_timeline_folder.png')}
        style={styles.folder}
      />
    </CustomTouchable>
  );
}

/**
 * Shared by the three components above, which may refer to it before its declaration because they
 * read it only when they render. In the header, `time` is the part that may shrink: together with
 * its single line, a long time is cut off before it pushes the delete button out of the row. The
 * colours go through `BaseColorsFunc`, except that of `delete`, which is fixed.
 */
const sheet = EStyleSheet.create({
  headerLine: { marginTop: -5, flexDirection: 'row', alignItems: 'center' },
  action: {
    fontSize: 13,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.reviewer),
  },
  ratingIcon: {
    width: 18,
    height: 18,
    marginLeft: 4,
    marginRight: 2,
    tintColor: BaseColorsFunc(Colour.reviewer),
  },
  time: { flexShrink: 1, marginLeft: 3, fontSize: 11, lineHeight: 13, color: BaseColorsFunc(Colour.hint) },
  delete: { paddingHorizontal: 5, fontSize: 11, lineHeight: 15, color: '#657695' },
  track: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  trackTitle: { flex: 1, fontSize: 13, lineHeight: 22, color: BaseColorsFunc(Colour.label) },
  play: { width: 20, height: 20, marginLeft: 8, marginTop: 1 },
  unfold: { marginTop: 13, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  unfoldText: {
    fontSize: 12,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
  },
  folder: { width: 10, height: 10, marginLeft: 2, marginTop: 1 },
});
