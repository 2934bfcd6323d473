/*
 * Prints five values of a row as small labels in a translucent strip that hangs 14 points below
 * the bottom right corner and lets touches through.
 */
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { CommentItemContent } from './rows';

/** Shows a row's ids and sending state in the host's debug builds. */
export default function DebugOverlay({ content, status }: { content: CommentItemContent; status: number }) {
  const { localId: lid, remoteId: rid, rank, maxIdx } = content;
  // Only null and undefined leave a label empty. A value of 0 is printed, so a `maxIdx` of 0 can
  // be told from an absent one.
  return (
    <View style={styles.box}>
      {Object.entries({ lid, rid, rank, maxIdx, status }).map(([name, value]) => (
        <LKText key={name} style={styles.text}>{`${name}: ${value ?? ''}`}</LKText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    right: 0,
    bottom: -14,
    flexDirection: 'row',
    backgroundColor: 'rgba(255, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
  text: { marginHorizontal: 2, fontSize: 9 },
});
