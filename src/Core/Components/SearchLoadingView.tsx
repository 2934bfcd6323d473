import { StyleSheet, View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** In place of a search's results until the first ones come. */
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
