import { StyleSheet } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { inUnit } from 'src/Core/BusinessUtils/counts';

const TEN_THOUSAND = 10000;

/** For example "订阅 · 1.2万", or only the word if there is no count. Size and colour come from the header. */
export default function ListTitle({ word, font, count }: { word: string; font?: string; count: number }) {
  const isLarge = count >= TEN_THOUSAND;
  return (
    <LKText style={{ fontFamily: font }}>
      {word}
      {count > 0 && (
        <LKText style={styles.digits}>{` · ${isLarge ? inUnit(count, TEN_THOUSAND) : count}`}</LKText>
      )}
      {isLarge && <LKText style={styles.unit}>万</LKText>}
    </LKText>
  );
}

const styles = StyleSheet.create({
  digits: { fontFamily: 'DIN-Medium' },
  unit: { fontFamily: 'SourceHanSerifCN-Bold' },
});
