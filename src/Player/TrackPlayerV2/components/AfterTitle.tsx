import { type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * What a listener looks at after cover and title. It is drawn right after the page's first frame, which it would hold
 * up; its place is kept.
 */
export default function AfterTitle({ height, children }: { height: number; children: ReactNode }) {
  const isNext = useDeferredValue(true, false);
  return <View style={[styles.place, { height }]}>{isNext && children}</View>;
}

const styles = StyleSheet.create({ place: { alignSelf: 'stretch' } });
