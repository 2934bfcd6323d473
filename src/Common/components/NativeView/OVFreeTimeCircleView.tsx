import { PureComponent } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

const HostFreeTimeCircleView = hostView<ViewProps>('OVFreeTimeCircleView');

/** The free listening time left, as a circle. */
export default class OVFreeTimeCircleView extends PureComponent<ViewProps> {
  render() {
    return <HostFreeTimeCircleView {...this.props} />;
  }
}
