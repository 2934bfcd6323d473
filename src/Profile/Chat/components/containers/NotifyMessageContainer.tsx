/*
 * Centres its children in a row of full width, without an avatar or a resend button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export default function NotifyMessageContainer({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'center' },
});
