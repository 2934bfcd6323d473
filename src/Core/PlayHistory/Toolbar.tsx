/*
 * Provides the bar shown in edit mode, with select-all and delete, and two frames that bring it
 * into view. The bar holds no state and only reports presses. Both frames take the same props, so
 * the list can use either: one fades with an opacity of its own and ignores editProgress, the
 * other follows that value and so moves together with the rows.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline, nativeDriver } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import TickBox from './TickBox';

/**
 * Height without the bottom inset. The list adds the same amount of space after its last row.
 */
export const TOOLBAR_HEIGHT = 60;

/** Milliseconds before the toolbar appears on Android, where the host hides its tab bar later than on iOS. */
const ANDROID_DELAY = 500;
const FADE = 150;
/**
 * Bottom offset that puts the hidden frame below the page, since a view with zero opacity could
 * still take touches.
 */
const OUT_OF_SIGHT = -300;

export interface ToolbarFrameProps {
  editing: boolean;
  editProgress: Animated.Value;
  insetBottom: number;
  children: ReactNode;
}

/** Fades in where the host's tab bar was. */
export function FadingFrame({ editing, insetBottom, children }: ToolbarFrameProps) {
  const styles = useEStyleSheetFix(sheet);
  // Starts at 0 even if the edit mode is already on, so the frame fades in then too.
  const [opacity] = useState(() => new Animated.Value(0));
  // A frame that is mounted during the edit mode counts the delay as over and appears without
  // waiting.
  const [hasDelayPassed, setDelayPassed] = useState(editing);
  const isShown = editing && (hasDelayPassed || Platform.OS !== 'android');

  // Leaving the edit mode resets the delay for the next time. The cleanup cancels a pending timer,
  // so a mode that ends after 200 ms does not bring up the toolbar at 500 ms.
  useEffect(() => {
    if (!editing) {
      setDelayPassed(false);
      return;
    }
    const timer = setTimeout(() => setDelayPassed(true), ANDROID_DELAY);
    return () => clearTimeout(timer);
  }, [editing]);

  // Hiding takes no time, because the frame jumps out of sight in the same render and a fade could
  // not be seen.
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: Number(isShown),
      duration: isShown ? FADE : 0,
      useNativeDriver: nativeDriver(),
    }).start();
  }, [isShown, opacity]);

  return (
    <Animated.View
      aria-hidden={!isShown}
      style={[
        styles.frame,
        { height: TOOLBAR_HEIGHT + insetBottom, bottom: isShown ? 0 : OUT_OF_SIGHT, opacity },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/** Slides in from the bottom of the page while the rows move aside. */
export function SlidingFrame({ editing, editProgress, insetBottom, children }: ToolbarFrameProps) {
  const styles = useEStyleSheetFix(sheet);
  const height = TOOLBAR_HEIGHT + insetBottom;
  // With an inset of 34 the frame is 94 points high. It starts 94 points down, just below the
  // page, is at 47.5 halfway, and ends at 1.
  const translateY = editProgress.interpolate({ inputRange: [0, 1], outputRange: [height, 1] });
  return (
    <Animated.View
      aria-hidden={!editing}
      style={[styles.frame, { height, bottom: 0, transform: [{ translateY }] }]}
    >
      {children}
    </Animated.View>
  );
}

interface Props {
  isAllSelected: boolean;
  /**
   * While false, the delete button is dimmed and takes no presses.
   */
  canDelete: boolean;
  onSelectAll: () => void;
  onDelete: () => void;
}

export function Toolbar({ isAllSelected, canDelete, onSelectAll, onDelete }: Props) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.line}>
      <CustomTouchable
        style={styles.all}
        accessibilityRole="checkbox"
        aria-checked={isAllSelected}
        onPress={onSelectAll}
      >
        <TickBox isTicked={isAllSelected} />
        <LKText style={[styles.allText, isAllSelected && styles.chosen]}>全选</LKText>
      </CustomTouchable>
      <CustomTouchable
        style={!canDelete && styles.disabled}
        disabled={!canDelete}
        accessibilityRole="button"
        onPress={onDelete}
      >
        <LinearGradient
          colors={['#FF643E', '#FF117E']}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={styles.pill}
        >
          <LKText style={styles.pillText}>删 除</LKText>
        </LinearGradient>
      </CustomTouchable>
    </View>
  );
}

const sheet = EStyleSheet.create({
  frame: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: hairline,
    borderTopColor: BaseColorsFunc(Colour.separator),
    // A function, so the theme is looked up when the style is resolved and not when this module
    // loads.
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'dark' ? 'rgba(40, 40, 40, 1)' : 'rgba(252, 252, 252, 1)',
  },
  line: {
    height: TOOLBAR_HEIGHT,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  all: { height: 44, flexDirection: 'row', alignItems: 'center' },
  allText: {
    marginLeft: 6,
    marginTop: 1,
    fontSize: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
  },
  chosen: { color: BaseColorsFunc(Colour.accent) },
  disabled: { opacity: 0.5 },
  pill: { height: 35, paddingHorizontal: 28, borderRadius: 18, justifyContent: 'center' },
  pillText: { fontSize: 15, fontWeight: FontWeightBold, color: 'white' },
});
