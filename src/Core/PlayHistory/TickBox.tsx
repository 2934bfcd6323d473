/*
 * Shows an 18-point image, ticked or unchecked; only the unchecked one is tinted, in a grey chosen
 * by the theme.
 */
import { StyleSheet } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import { useTheme } from 'src/Common/styleSheet/useTheme';

export default function TickBox({ isTicked }: { isTicked: boolean }) {
  const tintColor = useTheme() === 'dark' ? 'rgb(85, 85, 85)' : '#D4D6D8';
  return isTicked ? (
    <LKImage imageKey="select" source={require('assets/icon_mylistening_select.png')} style={styles.box} />
  ) : (
    <LKImage
      imageKey="select"
      source={require('assets/icon_mylistening_unchecked.png')}
      style={[styles.box, { tintColor }]}
    />
  );
}

/**
 * HistoryRow counts on these 18 points to centre the box, so both have to change together.
 */
const styles = StyleSheet.create({ box: { width: 18, height: 18 } });
