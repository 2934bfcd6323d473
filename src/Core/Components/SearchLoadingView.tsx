import { StyleSheet, View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** Shown until the first results of a search arrive. */
export default function SearchLoadingView() {
  return (
    <View style={styles.page}>
      <OVActivityIndicator style={styles.indicator} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  indicator: { width: 40, height: 25, marginTop: 300 },
});
