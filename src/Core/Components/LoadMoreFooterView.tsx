import { StyleSheet, View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/**
 * Footer of a list that has more pages. Render it as long as there are more, not only while one is loading.
 * Otherwise the length of the list would change, it would report its end again, and a failing request would
 * be repeated endlessly. `isLoading` shows the spinner.
 */
export default function LoadMoreFooterView({ isLoading = true }: { isLoading?: boolean }) {
  return <View style={styles.footer}>{isLoading && <OVActivityIndicator style={styles.indicator} />}</View>;
}

const styles = StyleSheet.create({
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  indicator: { width: 32, height: 20 },
});
