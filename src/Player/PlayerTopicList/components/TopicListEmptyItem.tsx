import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

export default function TopicListEmptyItem() {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.row}>
      <LKText style={styles.text}>此话题暂无内容</LKText>
    </View>
  );
}

const sheet = EStyleSheet.create({
  row: { height: 300, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, fontWeight: 'bold', color: BaseColorsFunc(Colour.description) },
});
