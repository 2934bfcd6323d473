import { type ComponentProps, type ReactNode, use, useMemo } from 'react';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import OriginalText from 'react-native-web/dist/exports/Text/index.js';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext.js';
import usePressEvents from 'react-native-web/dist/modules/usePressEvents/index.js';
import ShortenedText from './ShortenedText';

type PressConfig = Parameters<typeof usePressEvents>[0];
type PressHandler = PressConfig['onPressStart'];

export type TextProps = ComponentProps<typeof OriginalText> & {
  allowFontScaling?: boolean;
  onLongPress?: PressHandler;
  onPressIn?: PressHandler;
  onPressOut?: PressHandler;
};

/** The size the phone's owner asked for. It is a variable of the page, so no text needs to be drawn again for it. */
const scaled = (size: number) => `calc(${size}px * var(--font-scale, 1))`;

/** Runs inside a text that name no size of their own take over what is around them. */
function scaledStyle(style: TextProps['style'], isInside: boolean): TextProps['style'] {
  const { fontSize = isInside ? undefined : 14, lineHeight } = StyleSheet.flatten(style);
  return [
    style,
    typeof fontSize === 'number' && { fontSize: scaled(fontSize) },
    typeof lineHeight === 'number' && { lineHeight: scaled(lineHeight) },
  ];
}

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

/** Text as a phone draws it: it cannot be selected unless asked, and it follows the phone's font size unless told not to. */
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
  const style =
    allowFontScaling === false ? props.style : scaledStyle(props.style, use(TextAncestorContext) === true);
  const own = { ...props, selectable, style };
  if (numberOfLines === 1 && (ellipsizeMode === 'middle' || ellipsizeMode === 'head')) {
    return <ShortenedText {...own} />;
  }
  return onLongPress || onPressIn || onPressOut ? <PressableText {...own} /> : <OriginalText {...own} />;
}
Text.displayName = 'Text';
