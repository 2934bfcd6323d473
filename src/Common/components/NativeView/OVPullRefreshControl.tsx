import { PureComponent } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVPullRefreshControlProps extends ViewProps {
  /** True if the control is around the list, false if it is the list's `refreshControl`. */
  isWrapper?: boolean;
  refreshing: boolean;
  onRefresh?: () => void;
  // All sizes are in points.
  /** Height of the bar over the list's top. */
  insetTop?: number;
  /** Distance of a pull that refreshes. */
  targetRefreshOffset?: number;
  /** Distance from the bar to the middle of the spinner while it spins. */
  topOffset?: number;
  /** Width of the control, if not that of the list. */
  forceWidthValue?: number;
  /** Whether the control is above the list's content. */
  bringToFront?: boolean;
}

const OVRCTRefreshControl = hostView<OVPullRefreshControlProps>('OVRCTRefreshControl');

/**
 * Pull to refresh. Use it twice: around the list with `isWrapper`, which works on Android, and as the list's
 * `refreshControl`, which works on iOS.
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
