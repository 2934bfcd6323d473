/*
 * Fills the space of a player page that has no data yet: a white spinner while loading, or a
 * button that asks for the data again after a failure. The parent owns the status and the request;
 * nothing is remembered here. With a status other than these two, the centred container stays but
 * is empty.
 */
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';

interface Props {
  status: LoadingStatus;
  /**
   * Called without the press event, so a retry function with optional parameters cannot receive
   * one by accident.
   */
  onRetry(): void;
}

/** White spinner or retry button, because the player's background is dark in both themes. */
export default function PlayerRetry({ status, onRetry }: Props) {
  return (
    <View style={styles.place}>
      {status === 'loading' && <OVActivityIndicator style={styles.spinner} indicatorColor="#FFFFFF" />}
      {status === 'fail' && (
        <CustomTouchable style={styles.button} accessibilityRole="button" onPress={() => onRetry()}>
          <LKText style={styles.text}>加载失败 · 重试</LKText>
        </CustomTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 32, height: 20 },
  button: {
    minWidth: 160,
    height: 48,
    paddingHorizontal: 30,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  text: { fontSize: 14, fontWeight: 'bold', color: 'white' },
});
