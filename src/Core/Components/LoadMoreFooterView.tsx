import { StyleSheet, View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** At the end of a list while its next page loads. */
export default function LoadMoreFooterView() {
  return (
    <View style={styles.footer}>
      <OVActivityIndicator style={styles.indicator} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  indicator: { width: 32, height: 20 },
});
