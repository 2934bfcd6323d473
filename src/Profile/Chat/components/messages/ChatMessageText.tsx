/*
 * Shows a text message in a bubble, with highlighted parts in the accent colour and the rest
 * passed to EmotionTextView. If the message has a scheme, a tap on the bubble or on a highlight
 * navigates to it.
 */
import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import EmotionTextView from 'src/Core/Components/EmotionTextView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { splitHighlights } from '../../domain/highlights';
import MessageBubble, { type SideProps } from './shared/MessageBubble';

export default function ChatMessageText({
  text,
  scheme,
  ...side
}: SideProps & { text: string; scheme?: string }) {
  const styles = useEStyleSheetFix(sheet);
  // Stays undefined without a scheme, so neither the bubble nor the highlights react to taps.
  const open = scheme ? () => BridgeManager.navigateToURL(scheme, {}) : undefined;
  return (
    <MessageBubble {...side} highlightRight clickable={Boolean(scheme)} onPress={open}>
      <LKText style={styles.text} selectable={Platform.OS === 'ios' && !scheme}>
        {splitHighlights(text).map((segment, place) => {
          // Segments have no id and two of them can have the same text, so their place serves as
          // the key.
          const key = `${place}`;
          return segment.isHighlight ? (
            <LKText key={key} style={styles.highlight} onPress={open}>
              {segment.text}
            </LKText>
          ) : (
            <EmotionTextView key={key} text={segment.text} parseUrl />
          );
        })}
      </LKText>
    </MessageBubble>
  );
}

/**
 * The margins belong to the text rather than the bubble, so they lie inside the touchable and
 * react to taps too.
 */
const sheet = EStyleSheet.create({
  text: {
    marginHorizontal: 12,
    marginVertical: 9,
    fontSize: 16,
    lineHeight: 22,
    color: BaseColorsFunc(Colour.text),
  },
  highlight: { color: BaseColorsFunc(Colour.accent) },
});
