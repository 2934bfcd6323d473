/*
 * Draws the navigation bar of the track selection, with a back button and, if the caller handles
 * it, a button that jumps through the list. It keeps no state: the parent passes in the scroll
 * position as `isAtTop` and reaches the bar itself through `cRef`.
 */
import type { Ref } from 'react';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { useNativeProps } from 'src/Core/context/NativePropsContext';

interface TrackPickerBarProps {
  /**
   * Handed on to `NavigationBar`, so that the owner of the list can report scroll offsets to it.
   */
  cRef?: Ref<NavigationBarHandle>;
  /**
   * True offers the way to the bottom. False or absent offers the way to the top, in both the icon
   * and the label.
   */
  isAtTop?: boolean;
  /** Called by the button that scrolls to the top or bottom. Without it there is no button. */
  onJump?: () => void;
}

export default function TrackPickerBar({ cRef, isAtTop, onJump }: TrackPickerBarProps) {
  const { darkMode, presentMode, statusBarHeight, navigationBarHeight } = useNativeProps();
  const jumpButton = onJump && (
    <CustomTouchable
      hitSlop={10}
      accessibilityRole="button"
      accessibilityLabel={isAtTop ? '到底部' : '到顶部'}
      onPress={onJump}
    >
      <LKImage
        imageKey="rightItem"
        source={isAtTop ? require('assets/icon_scroll_bottom.png') : require('assets/icon_scroll_top.png')}
        style={{ width: 24, height: 24, tintColor: themeColors(darkMode ? 'dark' : 'white', Colour.title) }}
      />
    </CustomTouchable>
  );
  // `height` includes the status bar, `navigationBarHeight` does not. With 24 and 44 points they
  // are 68 and 44.
  return (
    <NavigationBar
      cRef={cRef}
      height={statusBarHeight + navigationBarHeight}
      navigationBarHeight={navigationBarHeight}
      darkMode={darkMode}
      presentMode={presentMode}
      title="选择"
      showBackButton
      rightItemsNode={jumpButton}
    />
  );
}
