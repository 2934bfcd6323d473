import { type ColorValue, Platform, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';
import LKText from '../BaseUIKit/LKText';

export interface OVActivityIndicatorProps extends ViewProps {
  indicatorColor?: ColorValue;
}

const HostIndicator = hostView<OVActivityIndicatorProps>('OVActivityIndicator');

/** The spinner of the whole app, drawn by the host. It has no size of its own: usually 32 x 20 or 40 x 25. */
export default function OVActivityIndicator(props: OVActivityIndicatorProps) {
  if (Platform.OS === 'web') {
    return (
      <View {...props}>
        <LKText>loading</LKText>
      </View>
    );
  }
  return <HostIndicator {...props} />;
}
