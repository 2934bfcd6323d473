import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextLayoutEvent, type TextStyle, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EmotionTextView, { EDGE } from 'src/Core/Components/EmotionTextView';
import { splitEmotionText } from 'src/Core/Components/EmotionTextView/emotionUtils';
import { useLatestRequest } from 'src/Core/utils/async';
import { toText } from 'src/Core/utils/toText';
import { cutToFit, emoticonSize, narrowness } from './fold';

export interface ReadMoreTextProps {
  content: string;
  /** Number of lines shown while folded. */
  numberOfLines: number;
  /** Available width in points. */
  displayAreaWidth: number;
  /** Must equal the font size in `style`. */
  fontSize: number;
  style?: StyleProp<TextStyle>;
  readMoreBtn: string;
  readMoreColor?: string;
  readMoreButtonStyles?: StyleProp<TextStyle>;
  /** Whether a tap on the read-more button unfolds the text. Otherwise the parent receives the tap. */
  canExpand?: boolean;
  /** Rendered before the content in the same paragraph. Only shown if `headerComponentStyle` is set too. */
  headerComponentText?: string;
  headerComponentStyle?: StyleProp<TextStyle>;
}

const DOTS = '...';

/** An unfolded text shows at most this many times `numberOfLines` in addition to its folded lines. */
const UNFOLDED = 100;

function FoldingText(props: ReadMoreTextProps) {
  const { content, numberOfLines, displayAreaWidth, fontSize, style, readMoreBtn, canExpand } = props;
  const { headerComponentText = '', headerComponentStyle } = props;
  const [cutText, setCutText] = useState<string>();
  const [expandRate, setExpandRate] = useState(0);
  const requests = useLatestRequest();

  const lineLimit = numberOfLines * (expandRate + 1);
  const lettersInLine = (2 * displayAreaWidth) / fontSize;
  const measured = content.slice(0, Math.floor(lettersInLine * (lineLimit + 1) * 1.5) || 0);

  const fold = async ({ nativeEvent }: TextLayoutEvent) => {
    const isLatest = requests.begin();
    const lines = nativeEvent.lines.slice(0, lineLimit);
    // An emoticon's code has more characters than its picture takes space, so the lines may not be full even
    // if more text follows.
    const isComplete = measured.length === content.length || measured === '';
    if (isComplete && lines.length === nativeEvent.lines.length) {
      setCutText(undefined);
      return;
    }
    const texts = lines.map(({ text }) => text.replaceAll(EDGE, ''));
    const units = await splitEmotionText(content).catch(() => undefined);
    if (units && isLatest()) {
      setCutText(
        cutToFit(
          units.slice(0, texts.join('').length),
          DOTS + readMoreBtn + headerComponentText,
          fontSize,
          narrowness(texts.at(-1) ?? '', lines.at(-1)?.width, fontSize),
        ),
      );
    }
  };

  const unfold = () => {
    setExpandRate(UNFOLDED);
    setCutText(undefined);
  };

  const header =
    headerComponentText && headerComponentStyle ? (
      <LKText style={headerComponentStyle}>{headerComponentText}</LKText>
    ) : null;
  const isFolded = cutText !== undefined;
  return (
    <View>
      <LKText style={[style, styles.measured]} numberOfLines={lineLimit + 1} onTextLayout={fold} aria-hidden>
        {header}
        <EmotionTextView size={emoticonSize(fontSize)} text={measured} />
      </LKText>
      <LKText style={style} numberOfLines={lineLimit}>
        {header}
        <EmotionTextView size={emoticonSize(fontSize)} text={isFolded ? cutText : measured} />
        {isFolded && DOTS}
        {isFolded && (
          <LKText
            style={[{ color: props.readMoreColor }, props.readMoreButtonStyles]}
            onPress={canExpand ? unfold : undefined}
          >
            {readMoreBtn}
          </LKText>
        )}
      </LKText>
    </View>
  );
}

/**
 * A text that is folded to a number of lines and ends with a read-more button. When a recycled row passes it
 * a new text, that text starts folded.
 */
export default function ReadMoreText(props: ReadMoreTextProps) {
  const content = toText(props.content);
  return <FoldingText key={content} {...props} content={content} />;
}

const styles = StyleSheet.create({
  // An invisible copy, used only to measure the lines.
  measured: { position: 'absolute', left: 0, right: 0, opacity: 0 },
});
