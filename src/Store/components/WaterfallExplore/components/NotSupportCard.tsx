/*
 * Draws a fixed notice that asks the user to update the app, in place of an item that cannot be
 * shown. It uses CardSurface directly, without CardFrame, and so measures itself: each layout of
 * the inner box passes the box's height to onItemLayout, with the name 'NotSupport' as the second
 * argument. It takes no item, has no tap handler and sends no report.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { ExploreCardProps } from '../interface';
import { CardSurface } from './CardFrame';

/** Replaces an item whose kind this version of the app does not know. */
export default function NotSupportCard({ onItemLayout }: Pick<ExploreCardProps, 'onItemLayout'>) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CardSurface>
      <View
        style={styles.box}
        onLayout={({ nativeEvent }) => onItemLayout?.(nativeEvent.layout.height, 'NotSupport')}
      >
        <LKText style={styles.text}>{'当前版本不支持\n请升级版本'}</LKText>
      </View>
    </CardSurface>
  );
}

const sheet = EStyleSheet.create({
  box: { minHeight: 240, paddingHorizontal: 20, alignItems: 'center', justifyContent: 'center' },
  text: {
    marginBottom: 10,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.author),
  },
});
