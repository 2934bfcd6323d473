import { type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Renders its children one frame after the page, so that cover and title appear sooner. It reserves their height
 * meanwhile.
 */
export default function AfterTitle({ height, children }: { height: number; children: ReactNode }) {
  const isNext = useDeferredValue(true, false);
  return <View style={[styles.place, { height }]}>{isNext && children}</View>;
}

const styles = StyleSheet.create({ place: { alignSelf: 'stretch' } });
