import { type ComponentProps, isValidElement, type ReactNode, use, useMemo } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import OriginalText from 'react-native-web/dist/exports/Text/index.js';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext.js';
import usePressEvents from 'react-native-web/dist/modules/usePressEvents/index.js';
import FittedText from './FittedText';
import { scaledText } from './fontScale';
import ShortenedText from './ShortenedText';

type PressConfig = Parameters<typeof usePressEvents>[0];
type PressHandler = PressConfig['onPressStart'];

type TextProps = ComponentProps<typeof OriginalText> & {
  adjustsFontSizeToFit?: boolean;
  allowFontScaling?: boolean;
  onLongPress?: PressHandler;
  onPressIn?: PressHandler;
  onPressOut?: PressHandler;
};

function PressableText(props: TextProps): ReactNode {
  const { onPress, onLongPress, onPressIn, onPressOut, ...rest } = props;
  const handlers = usePressEvents(
    useMemo(
      () => ({ onPress, onLongPress, onPressStart: onPressIn, onPressEnd: onPressOut }) as PressConfig,
      [onPress, onLongPress, onPressIn, onPressOut],
    ),
  );
  return <OriginalText {...rest} {...handlers} />;
}

/** Some components, such as a text with emoticons, get their text in the property `text`. */
function hasBreak(text: ReactNode): boolean {
  if (Array.isArray(text)) {
    return text.some(hasBreak);
  }
  return isValidElement<{ children?: ReactNode; text?: ReactNode }>(text)
    ? hasBreak(text.props.children) || hasBreak(text.props.text)
    : typeof text === 'string' && text.includes('\n');
}

/** Browsers merge consecutive spaces. This keeps them, but a line break would start a second line. */
const keepBlanks = { whiteSpace: 'pre' } as TextProps['style'];

/** The original limits a text with `numberOfLines` to its parent's width. On a phone its own applies. */
const keepWidth = { maxWidth: 'none' } as TextProps['style'];
const hasWidth = (style: TextProps['style']): boolean => StyleSheet.flatten(style)?.width != null;

/**
 * A text as on a phone: it can be selected only if `selectable` is set, and its size follows the phone's font
 * size by default.
 */
export default function Text(props: TextProps): ReactNode {
  const {
    allowFontScaling,
    ellipsizeMode,
    numberOfLines,
    onLongPress,
    onPressIn,
    onPressOut,
    selectable = false,
  } = props;
  const scaled =
    allowFontScaling === false ? props.style : scaledText(props.style, use(TextAncestorContext) === true);
  const style = numberOfLines
    ? [
        numberOfLines === 1 && !hasBreak(props.children) && keepBlanks,
        hasWidth(props.style) && keepWidth,
        scaled,
      ]
    : scaled;
  const own = { ...props, selectable, style };
  if (numberOfLines === 1 && props.adjustsFontSizeToFit) {
    return <FittedText {...own} />;
  }
  if (numberOfLines === 1 && (ellipsizeMode === 'middle' || ellipsizeMode === 'head')) {
    return <ShortenedText {...own} />;
  }
  return onLongPress || onPressIn || onPressOut ? <PressableText {...own} /> : <OriginalText {...own} />;
}
Text.displayName = 'Text';
