import { type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Renders its children in a second pass, so that cover and title appear sooner. Until then it reserves their
 * height.
 */
export default function AfterTitle({ height, children }: { height: number; children: ReactNode }) {
  const isSecondPass = useDeferredValue(true, false);
  return <View style={[styles.place, { height }]}>{isSecondPass && children}</View>;
}

const styles = StyleSheet.create({ place: { alignSelf: 'stretch' } });
