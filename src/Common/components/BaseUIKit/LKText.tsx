import { PureComponent } from 'react';
import { Text, type TextProps } from 'react-native';

/** The text of the whole app. It follows the phone's font size only where the caller asks for it. */
export default class LKText extends PureComponent<TextProps> {
  render() {
    const { allowFontScaling = false, ...others } = this.props;
    return <Text {...others} allowFontScaling={allowFontScaling} />;
  }
}
