/*
 * Draws the chip for one track inside a post, with the title on the first line and the album's
 * author string below it. The album supplies the chip and the author string, while the track
 * supplies only its id and title. An empty title marks a deleted track, which swaps the title for
 * a fixed notice and drops the second line but leaves the tap unchanged.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { Scheme } from 'src/Core/Constant';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import AttachmentChip, { chipStyles } from './AttachmentChip';

interface AttachmentTrackProps {
  albumInfo: AlbumInfo;
  trackInfo: TrackInfo;
  /** Type of the post that contains the chip. */
  reviewType?: IReviewType;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The track that a post is about. A tap opens the player. This includes deleted tracks, for which the player
 * shows an explanation.
 */
export default function AttachmentTrack({
  albumInfo,
  trackInfo: { trackId, title },
  reviewType,
  darkMode,
  style,
}: AttachmentTrackProps) {
  // Without an author string the second line is left out as a whole, so a topic post never shows a
  // lone "#".
  const author = BusinessUtils.albumAuthorString(albumInfo);
  return (
    <AttachmentChip
      albumInfo={albumInfo}
      darkMode={darkMode}
      style={style}
      onPress={() => Scheme.jumpToPlayer({ albumInfo }, { trackId })}
    >
      <LKText numberOfLines={1} style={title ? chipStyles.title : styles.deleted}>
        {title || '该音频已删除'}
      </LKText>
      {title && author ? (
        <LKText numberOfLines={1} style={[chipStyles.secondLine, { fontSize: 11 }]}>
          {reviewType === IReviewType.topicPublish ? '#' : ''}
          {author}
        </LKText>
      ) : null}
    </AttachmentChip>
  );
}

/**
 * `deleted` replaces `chipStyles.title` and is not merged with it, so it has to bring its own
 * size, line height and colour.
 */
const styles = EStyleSheet.create({
  deleted: { fontSize: 11, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
});
