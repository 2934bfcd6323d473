/*
 * Centres a small activity indicator in a footer with a fixed height of 64 points.
 */
import { StyleSheet, View } from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

/** The spinner below a list that has more pages. */
export default function LoadingFooter({ color }: { color?: string }) {
  // Without `color` the indicator gets undefined, as no default is set here.
  return (
    <View style={styles.footer}>
      <OVActivityIndicator style={styles.spinner} indicatorColor={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 32, height: 20 },
});
