import { StyleSheet, View } from 'react-native';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useRoomInfo } from 'src/Core/hooks/useRoomInfo';
import { useIsAuthor } from '../../../../hooks/useIsAuthor';
import type { HeaderControlProps } from '../../types';
import { RecordButton, UploadButton } from './authorButtons';
import { UIAlbumHeaderButtonGap } from './constants';
import { CatalogButton, PlayButton, SubscribeButton } from './listenerButtons';

const flexShare = (parts: number) => ({ flexBasis: parts, flexGrow: parts });

export function ListenerHeaderControl({ style, ...props }: HeaderControlProps) {
  return (
    <View style={[styles.row, style]}>
      <PlayButton {...props} style={flexShare(3)} />
      <CatalogButton {...props} style={flexShare(2)} />
      <SubscribeButton {...props} style={flexShare(2)} />
    </View>
  );
}

export function AuthorHeaderControl({ style, ...props }: HeaderControlProps) {
  const room = useRoomInfo(props.albumInfo.albumId, useRNAppId());
  return (
    <View style={[styles.row, style]}>
      <RecordButton {...props} room={room} style={room ? [flexShare(5), styles.live] : flexShare(3)} />
      {!room && <UploadButton {...props} style={flexShare(2)} />}
      <CatalogButton {...props} style={flexShare(2)} />
    </View>
  );
}

export default function AlbumHeaderControl(props: HeaderControlProps) {
  return useIsAuthor(props.albumInfo) ? (
    <AuthorHeaderControl {...props} />
  ) : (
    <ListenerHeaderControl {...props} />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: -UIAlbumHeaderButtonGap / 2, pointerEvents: 'box-none' },
  live: { paddingHorizontal: 16 },
});
