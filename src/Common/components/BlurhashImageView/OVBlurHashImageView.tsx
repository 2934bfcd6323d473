import { PureComponent } from 'react';
import type { ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';

export interface OVBlurHashImageViewProps extends ViewProps {
  /** Width and height are the square's side divided by 100. */
  data: { blurhash: string; width: number; height: number; punch: number };
}

const HostBlurHashImageView = hostView<OVBlurHashImageViewProps>('OVBlurHashImageView');

export default class OVBlurHashImageView extends PureComponent<OVBlurHashImageViewProps> {
  render() {
    return <HostBlurHashImageView {...this.props} />;
  }
}
