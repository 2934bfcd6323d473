import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { type EmotionInfos, findInText, knownEmotionInfos, loadEmotionInfos } from './emotionUtils';

/**
 * A zero-width space beside a picture at either end of a line, which keeps the picture on the baseline. Lines may break
 * after it: before a word that fills a whole line, such as a link, it would leave an empty line.
 */
export const EDGE = '\u200B';

export interface EmotionTextViewProps {
  text?: string;
  /** Size of an emoticon in points. */
  size?: number;
  /** On iOS, twice the distance by which a picture is lowered to stand level with the words. */
  offset?: number;
  /** Whether web addresses can be tapped. */
  parseUrl?: boolean;
}

function openLink(address: string): void {
  // Paths are case-sensitive; schemes and host names are not.
  BridgeManager.navigateToURL(
    address.replace(/^https?:\/\/(www)?/i, (start) => start.toLowerCase()),
    {},
  );
}

function drawEmotion(key: number, name: string, uri: string, size: number, offset: number): ReactNode {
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
 * A text with its emoticons as pictures. It has no container: render it inside a text, whose font and colour it
 * inherits.
 */
export default function EmotionTextView({
  text = '',
  size = 20,
  offset = 4,
  parseUrl,
}: EmotionTextViewProps) {
  // Cached emoticons are used in the first render, so that a scrolling list does not flicker.
  const [infos, setInfos] = useState<EmotionInfos | undefined>(knownEmotionInfos);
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
          pieces.push(drawEmotion(pieces.length, name, map[name], size, offset));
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
