/*
 * Renders the topic page's navigation bar and lets its parent drive it by scroll offset instead of
 * by props. The parent passes every offset to `followOffset` through the ref. That call forwards
 * the offset to the inner `NavigationBar` through a second ref and decides whether the topic's
 * title appears in the bar. Only a change of that decision sets new state here, so the parent is
 * not rendered by scrolling.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Image } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

export interface TopicBarHandle {
  followOffset(offset: number): void;
}

interface Props {
  /**
   * Arrives as an ordinary prop and is filled by `useImperativeHandle` below, so the parent gets
   * only `followOffset`, not the inner bar.
   */
  ref: Ref<TopicBarHandle>;
  title: string;
  onShare: () => void;
}

/** Scroll offset in points at which the page's own title has disappeared below the bar. */
const TITLE_HIDDEN_OFFSET = 58;
const TOUCH_AREA = { left: 10, right: 10, top: 6, bottom: 6 };

/** The navigation bar of the topic page. Its state is here, so that scrolling does not render the list. */
export default function TopicBar({ ref, title, onShare }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { darkMode, statusBarHeight, navigationBarHeight, presentMode, presentStyle } = useNativeProps();
  const bar = useRef<NavigationBarHandle>(null);
  const [showsTitle, setShowsTitle] = useState(false);
  // The empty dependency list keeps one handle for the component's lifetime. This is enough
  // because the handle uses only a ref and a state setter, and both stay the same between renders.
  useImperativeHandle(
    ref,
    () => ({
      followOffset(offset) {
        bar.current?.updateEffectVisibleWithOffset(offset);
        // The comparison is strict: at 58 the title is still absent, at 59 it is shown. Setting
        // the same boolean again causes no further update, so a long scroll changes the bar only
        // when it crosses the limit.
        setShowsTitle(offset > TITLE_HIDDEN_OFFSET);
      },
    }),
    [],
  );
  const tint = { tintColor: darkMode ? 'rgb(255, 255, 255)' : 'rgb(0, 0, 0)' };
  return (
    <NavigationBar
      cRef={bar}
      height={statusBarHeight + navigationBarHeight}
      navigationBarHeight={navigationBarHeight}
      darkMode={darkMode}
      presentMode={presentMode}
      presentStyle={presentStyle}
      titleNode={
        showsTitle ? (
          <LKText numberOfLines={1} ellipsizeMode="middle" style={styles.title}>
            {title}
          </LKText>
        ) : undefined
      }
      leftItemsNode={
        <CustomTouchable
          hitSlop={TOUCH_AREA}
          accessibilityRole="button"
          accessibilityLabel="返回"
          onPress={() => BridgeManager.navigateBack()}
        >
          <Image
            source={require('assets/icon_nav_back.png')}
            resizeMode="contain"
            style={[styles.back, tint]}
          />
        </CustomTouchable>
      }
      rightItemsNode={
        <CustomTouchable
          hitSlop={TOUCH_AREA}
          accessibilityRole="button"
          accessibilityLabel="分享"
          onPress={onShare}
        >
          <Image source={require('assets/icon_navigation_share.png')} style={[styles.share, tint]} />
        </CustomTouchable>
      }
    />
  );
}

const sheet = EStyleSheet.create({
  title: {
    maxWidth: '100%',
    marginLeft: 8,
    paddingHorizontal: 36,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  back: { width: 12, height: 24 },
  share: { width: 24, height: 24 },
});
