/*
 * Shows one centred line of text saying that loading failed, at least as high as the caller asks,
 * so that a card without content keeps its place in the feed. It takes taps only if the caller
 * passes a handler; otherwise the touchable is disabled.
 */
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/** The content of a card whose item has no albums. */
export default function LoadFailed({ minHeight, onPress }: { minHeight: number; onPress?: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable style={{ minHeight }} activeOpacity={1} disabled={!onPress} onPress={onPress}>
      <LKText numberOfLines={1} style={styles.text}>
        数据加载失败
      </LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  text: { marginTop: 90, fontSize: 13, textAlign: 'center', color: BaseColorsFunc(Colour.label) },
});
