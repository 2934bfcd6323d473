// Content of a notification, below the line with the sender and the time.

import { Image, type ImageSourcePropType, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import EmotionTextView from 'src/Core/Components/EmotionTextView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { NotifyType, type ShownNotifyMsg } from '../domain/model';

/**
 * How one known notification type is drawn; `KindBody` reads these fields and `PlainBody` does
 * without them.
 */
interface Kind {
  icon: ImageSourcePropType;
  /** If the title starts with this text, that part has a lighter colour. */
  prefix?: string;
  /**
   * For invitations, the icon keeps its colour and the title its spaces. If the subtitle is too long, the
   * sender's name is cut off, not the text after it.
   */
  isInvitation?: boolean;
}

const like: Kind = { icon: require('assets/icon_notice_like.png') };

/**
 * A type without an entry, such as `Plain`, gives undefined, and `KindBody` then falls back to
 * `PlainBody`. Support for a new type therefore starts in `NotifyType`, and an entry is needed
 * here only if it has an icon.
 */
const kinds: Record<number, Kind | undefined> = {
  [NotifyType.Like]: like,
  [NotifyType.OtherLike]: like,
  [NotifyType.Comment]: { icon: require('assets/icon_notice_comment.png'), prefix: '评论：' },
  [NotifyType.Reply]: { icon: require('assets/icon_notice_reply.png'), prefix: '回复：' },
  [NotifyType.OpenMic]: { icon: require('assets/icon_notice_kaimai.png'), isInvitation: true },
};

/** Spaces at the start of the title, which make room for the icon. */
const SPACES_FOR_ICON = '     ';

/**
 * `tips` comes after `quote` in the style array, so its top margin of 4 replaces the 5 of `quote`.
 */
export function TipsBody({ text }: { text: string }) {
  const styles = useEStyleSheetFix(sheet);
  return <LKText style={[styles.quote, styles.tips]}>{text}</LKText>;
}

/**
 * Expects trimmed texts: a subtitle of spaces would otherwise pass the check for '' and take up an
 * empty line.
 */
function PlainBody({ title, subtitle }: { title: string; subtitle: string }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <>
      <LKText numberOfLines={2} style={[styles.title, { marginTop: subtitle ? 5 : 8 }]}>
        {title}
      </LKText>
      {subtitle !== '' && (
        <LKText numberOfLines={1} style={styles.quote}>
          {subtitle}
        </LKText>
      )}
    </>
  );
}

/**
 * Both texts share one row. `text` may shrink and `rest` may not, so a lack of space shortens
 * `text` first; `rest` is cut only beyond 85% of the row.
 */
function Quote({ text, rest }: { text: string; rest?: string }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.quoteLine}>
      <LKText numberOfLines={1} style={[styles.quote, styles.shrinking]}>
        <EmotionTextView text={text} size={16} />
      </LKText>
      {rest ? (
        <LKText numberOfLines={1} style={[styles.quote, styles.rest]}>
          {rest}
        </LKText>
      ) : null}
    </View>
  );
}

export function KindBody({ item }: { item: ShownNotifyMsg }) {
  const styles = useEStyleSheetFix(sheet);
  // `content` may be null and its fields may be absent. The conversion to a string keeps `trim`
  // and `startsWith` below from throwing.
  const title = String(item.content?.title ?? '');
  const subtitle = String(item.content?.subtitle ?? '');
  const kind = kinds[item.type ?? 0];
  if (!kind) {
    return <PlainBody title={title.trim()} subtitle={subtitle.trim()} />;
  }

  const { icon, isInvitation } = kind;
  // For a comment titled '评论： 你好', the prefix is '评论：' and the rest is trimmed to '你好'. Without a
  // match the prefix is '', so `slice(0)` keeps the whole title.
  const prefix = kind.prefix && title.startsWith(kind.prefix) ? kind.prefix : '';
  const name = String(item.replier?.name ?? '');
  // With the name 'Ann' and the subtitle 'Ann is live', `text` is 'Ann' and `rest` is ' is live'.
  // `rest` keeps its leading space, which separates the two.
  const quote =
    isInvitation && name && subtitle.startsWith(name)
      ? { text: name.trim(), rest: subtitle.slice(name.length) }
      : { text: subtitle.trim() };
  return (
    <>
      <View style={styles.titleLine}>
        <LKText numberOfLines={2} style={styles.title}>
          {SPACES_FOR_ICON}
          {prefix !== '' && <LKText style={styles.prefix}>{prefix}</LKText>}
          <EmotionTextView text={isInvitation ? title : title.slice(prefix.length).trim()} />
        </LKText>
        <Image source={icon} style={[styles.icon, !isInvitation && styles.tinted]} />
      </View>
      {subtitle.trim() !== '' && <Quote {...quote} />}
    </>
  );
}

/**
 * The icon's `top` of 4 centres its 16 points in the first title line of 24: (24 - 16) / 2 = 4.
 */
const sheet = EStyleSheet.create({
  titleLine: { marginTop: 5 },
  title: { fontSize: 16, lineHeight: 24, color: BaseColorsFunc(Colour.text) },
  prefix: { color: BaseColorsFunc(Colour.reviewer) },
  icon: { position: 'absolute', left: 0, top: 4, width: 16, height: 16 },
  tinted: { tintColor: BaseColorsFunc(Colour.subtitle) },
  quoteLine: { flexDirection: 'row' },
  quote: { marginTop: 5, fontSize: 14, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
  shrinking: { flexShrink: 1 },
  rest: { flexShrink: 0, maxWidth: '85%' },
  tips: { marginTop: 4 },
});
