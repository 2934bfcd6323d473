import { type Ref, useImperativeHandle, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { hairline } from 'src/Common/kit/device';
import { Colour, themeColors } from '../utils/ThemeManager';
import OVVisualEffectView from './EffectView/OVVisualEffectView';

export interface EffectBackgroundHandle {
  /** Call this for each scroll event. The background is visible when the offset is above `reachOffset`. */
  updateVisibleWithOffset: (offset: number) => void;
  updateVisible: (visible: boolean) => void;
  /** With true, the background stays visible at any offset, until a call with false. */
  updateForce: (force: boolean) => void;
}

interface EffectBackgroundViewProps {
  cRef?: Ref<EffectBackgroundHandle>;
  style?: StyleProp<ViewStyle>;
  darkMode?: boolean;
  defaultVisible?: boolean;
  effectForegroundColor?: string;
  reachOffset?: number;
}

/**
 * A bar's blurred background, which appears when content scrolls under the bar. It changes an animated
 * opacity, so that the bar does not render while the list scrolls.
 */
export default function EffectBackgroundView(props: EffectBackgroundViewProps) {
  const { cRef, style, darkMode = false, defaultVisible = false, reachOffset = 0 } = props;
  const foreground = darkMode ? 'rgba(32, 32, 32, 0.5)' : 'rgba(255, 255, 255, 0.7)';
  const { effectForegroundColor = foreground } = props;

  const opacity = useRef<Animated.Value>(null);
  opacity.current ??= new Animated.Value(defaultVisible ? 1 : 0);
  const state = useRef({
    visible: defaultVisible,
    forced: false,
    visibleWithoutForce: defaultVisible,
  }).current;

  useImperativeHandle(cRef, () => {
    const show = (visible: boolean) => {
      if (visible !== state.visible) {
        state.visible = visible;
        opacity.current?.setValue(visible ? 1 : 0);
      }
    };
    const setVisible = (visible: boolean) => {
      state.visibleWithoutForce = visible;
      if (!state.forced) {
        show(visible);
      }
    };
    return {
      updateVisibleWithOffset: (offset) => setVisible(offset > reachOffset),
      updateVisible: setVisible,
      updateForce: (force) => {
        state.forced = force;
        if (force) {
          state.visibleWithoutForce = state.visible;
        }
        show(force || state.visibleWithoutForce);
      },
    };
  }, [reachOffset, state]);

  const border = {
    borderBottomWidth: hairline(),
    borderBottomColor: themeColors(darkMode ? 'dark' : 'white', Colour.barLine),
  };
  return (
    <Animated.View style={[styles.background, border, style, { opacity: opacity.current }]}>
      <OVVisualEffectView
        style={StyleSheet.absoluteFill}
        effectStyle={darkMode ? 2 : 1}
        effectForegroundColor={effectForegroundColor}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, zIndex: 5 },
});
