import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyViewPaddingBottom } from 'src/Common/components/EmptyView/EmptyView';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** Fills a tab's page whose rows are still to come. */
export default function PageSpinner({ paddingBottom = EmptyViewPaddingBottom }: { paddingBottom?: number }) {
  // A pager has one of these on every unopened page. They stay out of the render that shows its first rows.
  const isDue = useDeferredValue(true, false);
  return (
    <View style={[styles.centred, { paddingBottom }]}>
      {isDue && <OVActivityIndicator style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 40, height: 25 },
});
