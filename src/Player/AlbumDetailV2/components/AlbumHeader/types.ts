import type { StyleProp, ViewStyle } from 'react-native';
import type { AlbumListenHistory } from 'src/Common/hostRecords';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';

/** What the header hands to each of its lines. */
export interface HeaderLineProps {
  albumInfo: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra | null;
  style?: StyleProp<ViewStyle>;
}

export interface HeaderControlProps extends HeaderLineProps {
  /** The track that the header offers to play. */
  firstTrackId?: string;
  localHistory?: AlbumListenHistory;
}
