import { PureComponent } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

const HostFreeTimeCircleView = hostView<ViewProps>('OVFreeTimeCircleView');

/** A circle that shows the free listening time left. */
export default class OVFreeTimeCircleView extends PureComponent<ViewProps> {
  render() {
    return <HostFreeTimeCircleView {...this.props} />;
  }
}
