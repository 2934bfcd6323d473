import { type ColorValue, Platform, View, type ViewProps } from 'react-native';
import { hostView } from 'src/Common/kit/hostView';
import LKText from '../BaseUIKit/LKText';

export interface OVActivityIndicatorProps extends ViewProps {
  indicatorColor?: ColorValue;
}

const HostIndicator = hostView<OVActivityIndicatorProps>('OVActivityIndicator');

/** The app's spinner, a host view. It needs a size in `style`, usually 32 x 20 or 40 x 25 points. */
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
