import { Component } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';
import type { CoverData } from '../AlbumCover/coverData';

export interface OVAlbumCoverWithBlurProps extends ViewProps {
  darkMode?: boolean;
  coverData: CoverData;
}

const HostAlbumCoverWithBlur = hostView<OVAlbumCoverWithBlurProps>('OVAlbumCoverWithBlur');

/** A blurred cover as a background. Only Android has this host view; elsewhere it is a plain `maskColor`. */
export default class OVAlbumCoverWithBlur extends Component<OVAlbumCoverWithBlurProps> {
  render() {
    if (Platform.OS === 'android') {
      return <HostAlbumCoverWithBlur {...this.props} />;
    }
    const { coverData, style, darkMode: _theme, ...others } = this.props;
    return <View {...others} style={[style, { backgroundColor: coverData.maskColor }]} />;
  }
}
