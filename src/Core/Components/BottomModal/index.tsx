import { type ReactNode, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { Platform, Pressable, View } from 'react-native';
import EffectBackgroundView from 'src/Common/components/EffectBackgroundView';
import OVModalView from 'src/Common/components/OVModalView';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { closedSheet, SheetController } from './sheetController';

/** Height in points of the strip with the grab mark. A full-height body must leave this much free. */
export const ModalIndicatorHeight = 16;

/** Opacity of the sheet's colour over the blur. */
const BLUR_TINT = 0.92;

export interface BottomModalHandle {
  show: () => void;
  /** Resolves with true once the sheet has closed, or at once when it was not open. */
  hide: () => Promise<true>;
}

export interface BottomModalProps {
  ref?: Ref<BottomModalHandle>;
  children?: ReactNode;
  /** Called once per close, when it begins. For a swipe that is only known at its end. */
  onClose?: () => void;
  onShow?: () => void;
  /** "normal" or "blur". */
  backgroundType?: string;
  /** Applies only to the blur; everything else follows the current theme. */
  darkMode?: boolean;
  indicatorBackgroundColor?: string;
  /** Behind the body of a "normal" sheet. */
  backgroundComponent?: ReactNode;
}

/** A sheet that slides up from the bottom edge over its screen. It is opened and closed through its reference. */
export default function BottomModal(props: BottomModalProps) {
  const { ref, children, onClose, onShow, backgroundType, darkMode, indicatorBackgroundColor } = props;
  const styles = useEStyleSheetFix(sheet);
  const [state, setState] = useState(closedSheet);
  const [owner] = useState<Pick<BottomModalProps, 'onClose'>>({});
  const [course] = useState(() => new SheetController(setState, () => owner.onClose?.()));

  useLayoutEffect(() => {
    owner.onClose = onClose;
  }, [owner, onClose]);
  useLayoutEffect(() => course.drawn(state), [course, state]);
  useEffect(() => () => course.leave(), [course]);
  useImperativeHandle(ref, () => ({ show: course.show, hide: course.hide }), [course]);

  const isBlurred = backgroundType === 'blur';
  return (
    <OVModalView
      key={state.opening}
      visible={state.visible}
      animateHide={state.animateHide}
      animationType="slideUp"
      canSwipeBack
      swipeMoveDirection="topToBottom"
      onShow={() => onShow?.()}
      onRequestClose={() => course.gone(state.opening)}
    >
      <View style={styles.column}>
        <Pressable
          style={styles.outside}
          accessibilityRole="button"
          accessibilityLabel="关闭"
          onPress={course.startClose}
        />
        <View style={[styles.block, !isBlurred && styles.background, state.animateHide && styles.leaving]}>
          {isBlurred ? (
            <EffectBackgroundView
              darkMode={darkMode}
              defaultVisible
              // A bar's thin tint turns grey over the dark player, and small texts fade on it. Android does not blur.
              effectForegroundColor={themeColors(
                darkMode ? 'dark' : 'white',
                Colour.page,
                Platform.OS === 'android' ? 1 : BLUR_TINT,
              )}
              style={styles.blur}
            />
          ) : (
            props.backgroundComponent
          )}
          <View style={[styles.strip, { backgroundColor: indicatorBackgroundColor }]}>
            <View style={[styles.mark, indicatorBackgroundColor ? styles.lightMark : undefined]} />
          </View>
          {children}
        </View>
      </View>
    </OVModalView>
  );
}

const sheet = EStyleSheet.create({
  column: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  outside: { flex: 1, width: '100%' },
  block: { width: '100%', borderTopLeftRadius: 16, borderTopRightRadius: 16, overflow: 'hidden' },
  background: { backgroundColor: BaseColorsFunc(Colour.page) },
  // A second tap on a choice would count twice.
  leaving: { pointerEvents: 'none' },
  blur: { zIndex: -1, borderBottomWidth: 0 },
  strip: { width: '100%', height: ModalIndicatorHeight, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 36, height: 5, borderRadius: 5, backgroundColor: BaseColorsFunc(Colour.text, 0.15) },
  lightMark: { backgroundColor: 'rgba(255,255,255,0.2)' },
});
