import type { StyleProp, ViewStyle } from 'react-native';
import type { AlbumListenHistory } from 'src/Common/hostRecords';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';

/** Props of every line in the header. */
export interface HeaderLineProps {
  albumInfo: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra | null;
  style?: StyleProp<ViewStyle>;
}

export interface HeaderControlProps extends HeaderLineProps {
  /** The track that the play button starts. */
  firstTrackId?: string;
  localHistory?: AlbumListenHistory;
}
