import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyViewPaddingBottom } from 'src/Common/components/EmptyView/EmptyView';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** Fills the page of a tab until its first rows have loaded. */
export default function PageSpinner({ paddingBottom = EmptyViewPaddingBottom }: { paddingBottom?: number }) {
  // A pager has one spinner on every unopened page. They are deferred, so that they do not delay the first
  // rows.
  const isVisible = useDeferredValue(true, false);
  return (
    <View style={[styles.centred, { paddingBottom }]}>
      {isVisible && <OVActivityIndicator style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 40, height: 25 },
});
