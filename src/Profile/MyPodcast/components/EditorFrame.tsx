// Frame of the two editors: a bar with "取消" and "保存" over the content, and a spinner while saving.

import { type ReactNode, type Ref, useCallback, useRef } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';

/**
 * Pass `navRef` to the frame and `onScroll` to the content. The bar and the host then follow the scrolling.
 */
export function useEditorScroll(rnAppId: Id, moduleName: string) {
  // Empty until the frame has mounted the bar with this ref. A scroll event before that skips the
  // bar but still reaches the host.
  const navRef = useRef<NavigationBarHandle>(null);
  // Keeps its identity between renders, so the scrolling content gets a new handler only when the
  // app id or the module name changes.
  const onScroll = useCallback(
    (event: ScrollEvent) => {
      // The bar needs just the vertical offset, whereas the host is sent the whole event.
      navRef.current?.updateEffectVisibleWithOffset(event.nativeEvent.contentOffset.y);
      sendScrollEvent(rnAppId, moduleName, event);
    },
    [rnAppId, moduleName],
  );
  return { navRef, onScroll };
}

/**
 * The two heights are added for the full bar, so 44 and 48 make 92, and the second is also passed
 * on alone. The frame gives the content no padding for the bar.
 */
interface Props {
  navRef: Ref<NavigationBarHandle>;
  statusBarHeight: number;
  navigationBarHeight: number;
  darkMode: boolean;
  backgroundColor: string;
  /**
   * Both forms of the title are handed to the bar unchanged. The frame does not choose between
   * them.
   */
  title?: string;
  titleNode?: ReactNode;
  /** Makes the content ignore touches. Text fields also need `editable`, because one may have the focus. */
  isSaving: boolean;
  /**
   * Both buttons stay active during a save, because only the content is locked. So `onCancel` can
   * arrive while a save is running, and `onSave` must cope with repeated taps.
   */
  onCancel(): void;
  onSave(): void;
  children: ReactNode;
}

/**
 * Keeps no state of its own: the caller's `isSaving` switches the lock on the content and the
 * spinner together. The order of the children matters, since later ones are drawn over earlier
 * ones: content, bar, spinner.
 */
export default function EditorFrame(props: Props) {
  const { statusBarHeight, navigationBarHeight, backgroundColor, isSaving } = props;
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <View style={[styles.content, isSaving && styles.locked]}>{props.children}</View>
      <NavigationBar
        cRef={props.navRef}
        height={statusBarHeight + navigationBarHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={props.darkMode}
        title={props.title}
        titleNode={props.titleNode}
        leftItemsNode={
          <CustomTouchable accessibilityRole="button" style={styles.cancel} onPress={props.onCancel}>
            <LKText style={styles.cancelText}>取消</LKText>
          </CustomTouchable>
        }
        rightItemsNode={
          <CustomTouchable accessibilityRole="button" style={styles.save} hitSlop={10} onPress={props.onSave}>
            <LKText style={styles.saveText}>保存</LKText>
          </CustomTouchable>
        }
      />
      {isSaving && (
        <View style={styles.saving} testID="ViewID_EditorSaving">
          <OVActivityIndicator style={styles.indicator} />
        </View>
      )}
    </View>
  );
}

/**
 * `locked` shuts out touches for the content and everything inside it. `saving` spans the full
 * width, so it needs the same setting to let touches through to what lies below. It is also
 * positioned absolutely, 450 from the top of the page, so the layout does not move when the
 * spinner appears or goes.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1 },
  locked: { pointerEvents: 'none' },
  cancel: { justifyContent: 'center', width: 64, height: '100%' },
  cancelText: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
  save: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 24,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.accent, 0.15),
  },
  saveText: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
  saving: { position: 'absolute', top: 450, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  indicator: { width: 40, height: 25 },
});
