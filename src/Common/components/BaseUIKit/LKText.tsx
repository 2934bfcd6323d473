import { isValidElement, PureComponent, type ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';

const isRecord = (child: unknown) =>
  typeof child === 'object' && child !== null && !Array.isArray(child) && !isValidElement(child);

/** A server may send a record in place of a text. React would stop the whole screen for it, so it is left out. */
function withoutRecords(children: ReactNode): ReactNode {
  if (Array.isArray(children)) {
    return children.some(isRecord) ? children.filter((child) => !isRecord(child)) : children;
  }
  return isRecord(children) ? null : children;
}

/** The app's text component. It scales with the system font size only when the caller asks for that. */
export default class LKText extends PureComponent<TextProps> {
  render() {
    const { allowFontScaling = false, children, ...others } = this.props;
    return (
      <Text {...others} allowFontScaling={allowFontScaling}>
        {withoutRecords(children)}
      </Text>
    );
  }
}
