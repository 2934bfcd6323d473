import { Component } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVSoundViewProps extends ViewProps {
  viewData: { tintColor: string; startAnim: boolean };
}

const HostSoundView = hostView<OVSoundViewProps>('OVSoundView');

/** The moving bars beside what is playing. */
export default class OVSoundView extends Component<OVSoundViewProps> {
  render() {
    return <HostSoundView {...this.props} />;
  }
}
