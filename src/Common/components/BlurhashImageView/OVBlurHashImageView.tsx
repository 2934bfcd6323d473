import { PureComponent } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVBlurHashImageViewProps extends ViewProps {
  /** `width` and `height` are in units of 100 points. */
  data: { blurhash: string; width: number; height: number; punch: number };
}

const HostBlurHashImageView = hostView<OVBlurHashImageViewProps>('OVBlurHashImageView');

export default class OVBlurHashImageView extends PureComponent<OVBlurHashImageViewProps> {
  render() {
    return <HostBlurHashImageView {...this.props} />;
  }
}
