import { Component } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVSoundViewProps extends ViewProps {
  viewData: { tintColor: string; startAnim: boolean };
}

const HostSoundView = hostView<OVSoundViewProps>('OVSoundView');

/** Moving bars, shown beside the album or track that is playing. */
export default class OVSoundView extends Component<OVSoundViewProps> {
  render() {
    return <HostSoundView {...this.props} />;
  }
}
