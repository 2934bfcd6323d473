import { type ReactNode, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { Platform, Pressable, View } from 'react-native';
import EffectBackgroundView from 'src/Common/components/EffectBackgroundView';
import OVModalView from 'src/Common/components/OVModalView';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { closedSheet, SheetController } from './sheetController';

/** Height in points of the strip with the grab mark. Full-height content must leave this much space. */
export const ModalIndicatorHeight = 16;

/** Opacity of the sheet's colour over the blur. */
const BLUR_TINT = 0.92;

export interface BottomModalHandle {
  show: () => void;
  /** Resolves with true once the sheet has closed, or immediately if it was not open. */
  hide: () => Promise<true>;
}

export interface BottomModalProps {
  ref?: Ref<BottomModalHandle>;
  children?: ReactNode;
  /**
   * Called once per close, when it begins. After a swipe it is called at the end, because the host does not
   * report the start.
   */
  onClose?: () => void;
  onShow?: () => void;
  /** "normal" or "blur". */
  backgroundType?: string;
  /** Only applies to the blur. Everything else follows the current theme. */
  darkMode?: boolean;
  indicatorBackgroundColor?: string;
  /** Rendered behind the content of a "normal" sheet. */
  backgroundComponent?: ReactNode;
}

/** A sheet that slides up from the bottom of the screen. Open and close it through its ref. */
export default function BottomModal(props: BottomModalProps) {
  const { ref, children, onClose, onShow, backgroundType, darkMode, indicatorBackgroundColor } = props;
  const styles = useEStyleSheetFix(sheet);
  const [state, setState] = useState(closedSheet);
  const [callbacks] = useState<Pick<BottomModalProps, 'onClose'>>({});
  const [controller] = useState(() => new SheetController(setState, () => callbacks.onClose?.()));

  useLayoutEffect(() => {
    callbacks.onClose = onClose;
  }, [callbacks, onClose]);
  useLayoutEffect(() => controller.onRendered(state), [controller, state]);
  useEffect(() => () => controller.onUnmount(), [controller]);
  useImperativeHandle(ref, () => ({ show: controller.show, hide: controller.hide }), [controller]);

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
      onRequestClose={() => controller.onClosed(state.opening)}
    >
      <View style={styles.column}>
        <Pressable
          style={styles.outside}
          accessibilityRole="button"
          accessibilityLabel="关闭"
          onPress={controller.startClose}
        />
        <View style={[styles.block, !isBlurred && styles.background, state.animateHide && styles.closing]}>
          {isBlurred ? (
            <EffectBackgroundView
              darkMode={darkMode}
              defaultVisible
              // The default tint for bars is too thin here: it looks grey over the dark player, and small
              // texts are hard to read on it. Android does not blur.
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
  // Ignores taps while the sheet slides out. Otherwise a second tap on an option would count twice.
  closing: { pointerEvents: 'none' },
  blur: { zIndex: -1, borderBottomWidth: 0 },
  strip: { width: '100%', height: ModalIndicatorHeight, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 36, height: 5, borderRadius: 5, backgroundColor: BaseColorsFunc(Colour.text, 0.15) },
  lightMark: { backgroundColor: 'rgba(255,255,255,0.2)' },
});
