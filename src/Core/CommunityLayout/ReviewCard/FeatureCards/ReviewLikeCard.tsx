/*
 * Draws the compact card with the author, an action word, the time and the track chip in one
 * block. `ReviewCard` chooses it for the types `trackLike` and `topicPublish` and hands over the
 * fields of the post one by one. A tap on the card and a tap on the chip lead to the same track in
 * the player, while the avatar handles its own tap. If the album or the track is missing, the chip
 * is left out and the card's tap does nothing.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import AttachmentTrack from '../../Attachment/AttachmentTrack';
import { type Author, AuthorAvatar, AuthorName } from '../Author';
import { ReviewCardPaddingHorizontal } from '../constants';

interface ReviewLikeCardProps {
  /** The user who liked or published the track. */
  author: Author;
  /** Seconds. */
  createTime?: number;
  /**
   * Selects the action word, and makes the chip put "#" before the album's author if the type is
   * `topicPublish`.
   */
  reviewType: IReviewType;
  /**
   * The player and the chip need the album as well as the track, so one without the other counts
   * as neither.
   */
  albumInfo?: AlbumInfo | null;
  trackInfo?: TrackInfo | null;
  /** Width of the list in points. */
  width: number;
  darkMode?: boolean;
  /** Whether supporters get a badge. */
  showSupportTag?: boolean;
}

/**
 * Has words only for the two types that `ReviewCard` sends here. Another type would give undefined
 * and leave just the dot before the empty word.
 */
const actionTexts: Partial<Record<IReviewType, string>> = {
  [IReviewType.trackLike]: '点赞',
  [IReviewType.topicPublish]: '发布',
};

/**
 * Font for the digits within the time. It sits outside the component, so each render passes the
 * same object.
 */
const digits = { fontFamily: 'DIN-Regular' };

/**
 * Card for a track that somebody has liked or published to a topic, without a text. A tap plays the track.
 */
export default function ReviewLikeCard({
  author,
  createTime = 0,
  reviewType,
  albumInfo,
  trackInfo,
  width,
  darkMode,
  showSupportTag,
}: ReviewLikeCardProps) {
  // Uses the same condition as the chip below, so a card without a chip has nothing to play.
  const play = () => {
    if (albumInfo && trackInfo) {
      Scheme.jumpToPlayer({ albumInfo }, { trackId: trackInfo.trackId });
    }
  };
  // The formatter gets milliseconds, so 1,700,000,000 seconds are passed as 1,700,000,000,000. A
  // time of 0 counts as missing and gives an empty text, which also removes the dot before it.
  const time = createTime ? BusinessUtils.formatTimeRelative(createTime * 1000, false, true) : '';
  return (
    <CustomTouchable
      accessible={false}
      style={[styles.card, { marginHorizontal: calcPaddingHorizontal(width) }]}
      onPress={play}
    >
      <AuthorAvatar author={author} darkMode={darkMode} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <AuthorName author={author} darkMode={darkMode} showSupportTag={showSupportTag} />
          <LKText style={styles.action}> · {actionTexts[reviewType]}</LKText>
          <LKText style={styles.time}>
            {time ? <LKText style={styles.bold}> · </LKText> : null}
            {BusinessUtils.formatTextWithNumber(time, digits)}
          </LKText>
        </View>
        {albumInfo && trackInfo && (
          <AttachmentTrack
            albumInfo={albumInfo}
            trackInfo={trackInfo}
            reviewType={reviewType}
            darkMode={darkMode}
            style={styles.track}
          />
        )}
      </View>
    </CustomTouchable>
  );
}

/**
 * `texts` takes the width that the avatar leaves. `action` and `time` do not shrink, so a long
 * name cannot squeeze them.
 */
const styles = EStyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    marginTop: 12,
    paddingVertical: 16,
    paddingHorizontal: ReviewCardPaddingHorizontal,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  texts: { flex: 1, marginLeft: 12 },
  title: { flexDirection: 'row', alignItems: 'center' },
  action: {
    flexShrink: 0,
    fontSize: 11,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.reviewer),
  },
  time: { flexShrink: 0, height: 16, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.hint) },
  bold: { fontWeight: FontWeightBold },
  track: { marginTop: 8 },
});
