import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { cachedEmotionInfos, type EmotionInfos, findInText, loadEmotionInfos } from './emotionUtils';

/**
 * A zero-width space, added beside a picture at the start or end of a line to keep the picture on the
 * baseline. A line may break after it, so it must not be added before other text: a long link after it would
 * leave an empty line.
 */
export const EDGE = '\u200B';

export interface EmotionTextViewProps {
  text?: string;
  /** Size of an emoticon in points. */
  size?: number;
  /**
   * Only on iOS: twice the distance in points by which a picture is moved down, to align it with the text.
   */
  offset?: number;
  /** Whether URLs can be tapped. */
  parseUrl?: boolean;
}

function openLink(address: string): void {
  // Only scheme and "www" become lower case, because paths are case-sensitive.
  BridgeManager.navigateToURL(
    address.replace(/^https?:\/\/(www)?/i, (start) => start.toLowerCase()),
    {},
  );
}

function renderEmotion(key: number, name: string, uri: string, size: number, offset: number): ReactNode {
  const side = { width: size, height: size };
  if (Platform.OS !== 'ios') {
    return <Image key={key} source={{ uri }} style={side} accessibilityLabel={name} />;
  }
  return (
    <View key={key} style={[side, styles.box]}>
      <View style={{ height: offset }} />
      <Image source={{ uri }} style={side} accessibilityLabel={name} />
    </View>
  );
}

/**
 * A text with emoticons shown as pictures. Render it inside a text component, whose font and colour it
 * inherits.
 */
export default function EmotionTextView({
  text = '',
  size = 20,
  offset = 4,
  parseUrl,
}: EmotionTextViewProps) {
  // Cached emoticons are used in the first render, so that a scrolling list does not flicker.
  const [infos, setInfos] = useState<EmotionInfos | undefined>(cachedEmotionInfos);
  useEffect(() => {
    if (!infos) {
      loadEmotionInfos().then(setInfos, (error) => console.log('load emotion info error', error));
    }
  }, [infos]);

  const content = useMemo(() => {
    if (!infos) {
      return text;
    }
    const [patterns, map] = infos;
    const finds = findInText(text, patterns, parseUrl);
    if (finds.length === 0) {
      return text;
    }
    const pieces: ReactNode[] = [];
    const addPlain = (plain: string) => plain && pieces.push(<LKText key={pieces.length}>{plain}</LKText>);
    let end = 0;
    for (const find of finds) {
      addPlain(text.slice(end, find.start));
      end = find.end;
      if (find.isLink) {
        pieces.push(
          <LKText
            key={pieces.length}
            style={styles.link}
            accessibilityRole="link"
            onPress={() => openLink(find.text)}
          >
            {find.text}
          </LKText>,
        );
      } else {
        const name = find.text.slice(1, -1);
        if (map[name]) {
          if (pieces.length === 0) {
            pieces.push(<LKText key="edge">{EDGE}</LKText>);
          }
          pieces.push(renderEmotion(pieces.length, name, map[name], size, offset));
        }
      }
    }
    addPlain(text.slice(end));
    return pieces.length > 0 ? pieces : text;
  }, [text, infos, parseUrl, size, offset]);

  return (
    <>
      {content}
      <LKText>{EDGE}</LKText>
    </>
  );
}

const styles = StyleSheet.create({
  box: { justifyContent: 'center' },
  link: { color: 'rgb(30, 155, 255)' },
});
