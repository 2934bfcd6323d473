/*
 * Passes its props on to the host's download view, which learns from `playListType` whether
 * `playListId` belongs to an album or a track list.
 */
import { PureComponent } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

interface OVAlbumDownloadViewProps extends ViewProps {
  playListType: 'album' | 'trackList';
  playListId: string;
}

const OVRCTAlbumDownloadView = hostView<OVAlbumDownloadViewProps>('OVRCTAlbumDownloadView');

export default class OVAlbumDownloadView extends PureComponent<OVAlbumDownloadViewProps> {
  render() {
    return <OVRCTAlbumDownloadView {...this.props} />;
  }
}
