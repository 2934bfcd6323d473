import { isValidElement, PureComponent, type ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';

const isNoText = (child: unknown) =>
  Number.isNaN(child) ||
  (typeof child === 'object' && child !== null && !Array.isArray(child) && !isValidElement(child));

/** Leaves out objects and NaN. The server may send an object instead of a text, which React throws on. */
function onlyTexts(children: ReactNode): ReactNode {
  if (Array.isArray(children)) {
    return children.some(isNoText) ? children.filter((child) => !isNoText(child)) : children;
  }
  return isNoText(children) ? null : children;
}

/** The app's text component. It follows the system font size only with `allowFontScaling`. */
export default class LKText extends PureComponent<TextProps> {
  render() {
    const { allowFontScaling = false, children, ...others } = this.props;
    return (
      <Text {...others} allowFontScaling={allowFontScaling}>
        {onlyTexts(children)}
      </Text>
    );
  }
}
