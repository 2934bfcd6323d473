/*
 * Draws a shared album or track inside a message bubble, with its cover beside one or two texts.
 * Whether `title` is non-empty decides the rest: the text style, the line limit, whether a
 * subtitle can appear and whether the bubble gets a press handler. The props not used here go on
 * to the bubble, and `darkMode` among them also goes to the cover.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import MessageBubble, { type SideProps } from './MessageBubble';
import MessageCover from './MessageCover';

interface Props extends SideProps {
  albumInfo: AlbumInfo;
  /**
   * Undefined if the shared album or track has been deleted. The card then shows `deletedText` and cannot be
   * tapped.
   */
  title?: string;
  /**
   * Dropped when there is no title, so a deleted item shows `deletedText` alone.
   */
  subtitle?: string;
  deletedText: string;
  play: () => void;
}

/** Card of a shared album or track. */
export default function MessageCard({ albumInfo, title, subtitle, deletedText, play, ...side }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // An empty title counts as deleted too, because every check tests truthiness. The subtitle
  // condition ends in `null`, since a bare empty string inside a `View` makes React Native fail.
  return (
    <MessageBubble {...side} clickable={Boolean(title)} onPress={title ? play : undefined}>
      <View style={styles.row}>
        <MessageCover albumInfo={albumInfo} darkMode={side.darkMode} />
        <View style={styles.column}>
          <LKText numberOfLines={title ? 2 : 1} style={title ? styles.title : styles.deleted}>
            {title || deletedText}
          </LKText>
          {title && subtitle ? (
            <LKText numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </LKText>
          ) : null}
        </View>
      </View>
    </MessageBubble>
  );
}

const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', padding: 8, borderRadius: 8 },
  column: { flexShrink: 1, justifyContent: 'center', marginHorizontal: 10 },
  title: {
    fontSize: 13,
    lineHeight: 16,
    fontFamily: 'SourceHanSerifCN-Bold',
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  subtitle: { marginTop: 2, fontSize: 10, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
  deleted: { fontSize: 11, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
});
