import { StyleSheet, View } from 'react-native';
import { EmptyViewPaddingBottom } from 'src/Common/components/EmptyView/EmptyView';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** Fills a tab's page whose rows are still to come. */
export default function PageSpinner({ paddingBottom = EmptyViewPaddingBottom }: { paddingBottom?: number }) {
  return (
    <View style={[styles.centred, { paddingBottom }]}>
      <OVActivityIndicator style={styles.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 40, height: 25 },
});
