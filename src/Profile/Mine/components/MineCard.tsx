/*
 * Draws the row that the cards of the me tab share: a picture, a title line with marks behind it,
 * a second line of text and an optional button. It keeps no state and knows nothing of its
 * content; the callers pass finished texts, nodes and handlers. Parts without a value are left
 * out, while the height of the row stays the same.
 */
import type { ReactNode } from 'react';
import { Image, type ImageRequireSource, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface Props {
  /** Last part of the card's test id. */
  name: string;
  icon: ImageRequireSource;
  /** Remote picture. `icon` is shown until it has loaded. */
  iconUrl?: string;
  /**
   * Placed inside a one-line text, so a node given here has to be text or nested text.
   */
  title?: ReactNode;
  /**
   * Does not depend on the title: a card without one can still show the point.
   */
  hasRedPoint?: boolean;
  /** Shown after the title, and never cut off. */
  afterTitle?: ReactNode;
  /**
   * An empty string counts as missing, for example when no podcast has a name. No empty line is
   * then laid out.
   */
  line?: ReactNode;
  /**
   * Without a value there is no second touch area, and the whole row belongs to the card.
   */
  button?: ReactNode;
  /**
   * A card without a handler keeps full opacity when touched, so it does not look as if it reacts.
   */
  onPress?: () => void;
  /** Defaults to `onPress`. */
  onPressButton?: () => void;
}

/** Frame of all cards on the me tab. */
export default function MineCard(props: Props) {
  const { icon, iconUrl, title, line, button, onPress, onPressButton = onPress } = props;
  const styles = useEStyleSheetFix(sheet);
  // The red point's id is built from this one: Follow gives ViewID_MineItem_Follow and, for the
  // point, the same with _RedPoint.
  const testID = `ViewID_MineItem_${props.name}`;
  return (
    <CustomTouchable
      style={styles.card}
      activeOpacity={onPress ? 0.7 : 1}
      accessible
      accessibilityRole="button"
      testID={testID}
      onPress={onPress}
    >
      {iconUrl ? (
        <LKImage source={{ uri: iconUrl }} imageKey={iconUrl} defaultSource={icon} style={styles.icon} />
      ) : (
        <Image source={icon} style={styles.icon} />
      )}
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          {title ? (
            <LKText numberOfLines={1} style={styles.title}>
              {title}
            </LKText>
          ) : null}
          {props.hasRedPoint && <View style={styles.redPoint} testID={`${testID}_RedPoint`} />}
          {props.afterTitle}
        </View>
        {line ? (
          <LKText numberOfLines={1} style={styles.line}>
            {line}
          </LKText>
        ) : null}
      </View>
      {button ? (
        <CustomTouchable style={styles.button} hitSlop={8} onPress={onPressButton}>
          <LKText numberOfLines={1} style={styles.buttonText}>
            {button}
          </LKText>
        </CustomTouchable>
      ) : null}
    </CustomTouchable>
  );
}

/**
 * The title may shrink, so a long one is cut before it pushes the red point or afterTitle out of
 * the row. The button takes at most 45% of the width, which leaves room for the texts.
 */
const sheet = EStyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 72,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  icon: { width: 28, height: 28 },
  texts: { flex: 1, marginLeft: 14 },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  redPoint: {
    width: 8,
    height: 8,
    marginLeft: 5,
    borderRadius: 4,
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  line: { marginTop: 1, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.description) },
  button: {
    justifyContent: 'center',
    maxWidth: '45%',
    height: 28,
    marginLeft: 8,
    paddingHorizontal: 13,
    borderRadius: 14,
    backgroundColor: BaseColorsFunc(Colour.accent, 0.08),
  },
  buttonText: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
