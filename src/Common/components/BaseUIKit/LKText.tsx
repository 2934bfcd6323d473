import { PureComponent } from 'react';
import { Text, type TextProps } from 'react-native';

/** The app's text component. It scales with the system font size only when the caller asks for that. */
export default class LKText extends PureComponent<TextProps> {
  render() {
    const { allowFontScaling = false, ...others } = this.props;
    return <Text {...others} allowFontScaling={allowFontScaling} />;
  }
}
