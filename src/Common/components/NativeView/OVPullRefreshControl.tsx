import { PureComponent } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVPullRefreshControlProps extends ViewProps {
  /** True when the control wraps the list, false when it is the list's `refreshControl`. */
  isWrapper?: boolean;
  refreshing: boolean;
  onRefresh?: () => void;
  insetTop?: number;
  targetRefreshOffset?: number;
  topOffset?: number;
  forceWidthValue?: number;
  bringToFront?: boolean;
}

const OVRCTRefreshControl = hostView<OVPullRefreshControlProps>('OVRCTRefreshControl');

/**
 * Pull to refresh. A screen places it twice, around its list and as the list's refresh control: iOS takes the
 * second for the host's control, Android the first.
 */
export default class OVPullRefreshControl extends PureComponent<OVPullRefreshControlProps> {
  render() {
    const onIOS = Platform.OS === 'ios';
    if (this.props.isWrapper) {
      return onIOS ? <View {...this.props} /> : <OVRCTRefreshControl {...this.props} />;
    }
    return onIOS ? <OVRCTRefreshControl {...this.props} /> : null;
  }
}
