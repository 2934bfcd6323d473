import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Pinned } from './findPinned';

export interface PinnedRowHandle {
  show(pinned: Pinned | null): void;
}

interface Props {
  top: number;
  renderRow: (index: number) => ReactNode;
  ref: Ref<PinnedRowHandle>;
}

/** A copy of a sticky row, shown at the top of the list. Only this copy renders while the list scrolls. */
export function PinnedRow({ top, renderRow, ref }: Props) {
  const [pinned, setPinned] = useState<Pinned | null>(null);
  useImperativeHandle(
    ref,
    () => ({
      show: (next) =>
        setPinned((previous) =>
          previous?.index === next?.index && previous?.push === next?.push ? previous : next,
        ),
    }),
    [],
  );
  if (!pinned) {
    return null;
  }
  return (
    <View pointerEvents="box-none" style={[styles.frame, { top }]}>
      <View style={{ transform: [{ translateY: -pinned.push }] }}>{renderRow(pinned.index)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
});
