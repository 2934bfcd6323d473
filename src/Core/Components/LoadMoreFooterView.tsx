import { StyleSheet, View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/**
 * The end of a list that has more pages. Draw it for as long as there are more, not only while one loads: a list whose
 * length changes reports its end again, and would repeat a failing request without pause. `isLoading` shows the spinner.
 */
export default function LoadMoreFooterView({ isLoading = true }: { isLoading?: boolean }) {
  return <View style={styles.footer}>{isLoading && <OVActivityIndicator style={styles.indicator} />}</View>;
}

const styles = StyleSheet.create({
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  indicator: { width: 32, height: 20 },
});
