/*
 * Shows an album as a chip with its name and, if known, its author. The frame, cover and touch
 * handling come from `AttachmentChip`; this component supplies the texts and the jump to the
 * player.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import BusinessUtils from 'src/Core/BusinessUtils';
import { Scheme } from 'src/Core/Constant';
import AttachmentChip, { chipStyles } from './AttachmentChip';

interface AttachmentAlbumProps {
  albumInfo: AlbumInfo;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The album that a post is about. A tap plays it. */
export default function AttachmentAlbum({ albumInfo, darkMode, style }: AttachmentAlbumProps) {
  // The second line is rendered only if this text is not empty, so an album without an author gets
  // a single line.
  const author = BusinessUtils.albumAuthorString(albumInfo);
  return (
    <AttachmentChip
      albumInfo={albumInfo}
      darkMode={darkMode}
      style={style}
      onPress={() => Scheme.jumpToPlayer({ albumInfo })}
    >
      <LKText numberOfLines={1} style={chipStyles.title}>
        {albumInfo.name}
      </LKText>
      {author !== '' && (
        <LKText numberOfLines={1} style={[chipStyles.secondLine, { fontSize: 10 }]}>
          {author}
        </LKText>
      )}
    </AttachmentChip>
  );
}
