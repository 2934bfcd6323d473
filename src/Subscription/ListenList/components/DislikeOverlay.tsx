/*
 * Draws a dark layer with two buttons over a card and passes their presses on to the parent. Its
 * only state is the opacity for the fade. It does not close itself: the parent removes it, which
 * is why it can stay open when a dislike fails.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline, nativeDriver } from 'src/Common/kit/device';
import { FontWeightBold } from 'src/Core/Constant';

/** Covers a card after a long press, with the button "不想听". Fades in when it mounts. */
export default function DislikeOverlay({
  onDislike,
  onClose,
}: {
  onDislike: () => void;
  onClose: () => void;
}) {
  // The initialiser runs once, so later renders keep the same value and the fade does not start
  // over.
  const [opacity] = useState(() => new Animated.Value(0));
  // `opacity` keeps its identity, so the effect runs only at the mount. There is no fade when the
  // overlay is removed.
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration: 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver(),
    }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.overlay, { opacity }]}>
      <CustomTouchable
        style={[styles.button, { borderWidth: hairline() }]}
        hitSlop={10}
        accessibilityRole="button"
        onPress={onDislike}
      >
        <LKImage
          imageKey="IconNegativeFeedback"
          source={require('assets/icon_nohear.png')}
          style={styles.icon}
        />
        <LKText style={styles.label}>不想听</LKText>
      </CustomTouchable>
      <CustomTouchable
        style={styles.close}
        hitSlop={10}
        accessibilityRole="button"
        accessibilityLabel="关闭"
        onPress={onClose}
      >
        <LKImage
          imageKey="IconNegativeFeedbackClose"
          source={require('assets/icon_nohear_close.png')}
          style={styles.closeIcon}
        />
      </CustomTouchable>
    </Animated.View>
  );
}

/**
 * `absoluteFill` ties the layer to the bounds of its parent. The close icon measures 16 points,
 * and a `hitSlop` of 10 on each side makes that 36. Its distance of 11 from the edges keeps this
 * area inside the overlay.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  button: {
    width: 114,
    height: 36,
    borderRadius: 18,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: 'rgba(255, 255, 255, 0.5)',
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  icon: { width: 20, height: 20, marginRight: 6 },
  label: { fontSize: 14, fontWeight: FontWeightBold, color: 'white' },
  close: { position: 'absolute', top: 11, right: 11 },
  closeIcon: { width: 16, height: 16 },
});
