import { isValidElement, PureComponent, type ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';

const isNoText = (child: unknown) =>
  Number.isNaN(child) ||
  (typeof child === 'object' && child !== null && !Array.isArray(child) && !isValidElement(child));

/**
 * A server may send a record in place of a text or a number. React would stop the whole screen for it, so it is left out,
 * and so is what has been computed from it.
 */
function onlyTexts(children: ReactNode): ReactNode {
  if (Array.isArray(children)) {
    return children.some(isNoText) ? children.filter((child) => !isNoText(child)) : children;
  }
  return isNoText(children) ? null : children;
}

/** The app's text component. It scales with the system font size only when the caller asks for that. */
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
