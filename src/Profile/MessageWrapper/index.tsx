/*
 * Shows the notification list and the chat list as two pages of a pager, under one navigation bar
 * whose title is a segmented control. A tap on the control and a swipe of the pager take different
 * paths through useTabs, but both end in selectTab, which brings the tab index, the animated
 * position and the pager into line. The tab index then tells each list whether it is visible and
 * clears the notification count. The chat count comes separately, over the event bus.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import PagerView, { type PagerViewProps, type PagerViewRef } from 'react-native-pager-view';
import SegmentedControl from 'src/Common/components/BaseUIKit/SegmentedControl';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import { type HostProps, readId, readLength } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { ModuleName } from 'src/Core/Constant';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import ChatListScreen from '../Chat/ChatListScreen';
import NotificationListScreen from '../NotificationList';

export const moduleName = ModuleName.messageWrapper;

/**
 * The values are page positions, so TABS, unreadCounts and the children of the pager must keep
 * this same order.
 */
enum TabIndex {
  Notification = 0,
  Chat = 1,
}

const TABS = ['通知', '私信'];
const CONTROL_WIDTH = 164;
const controlStyle = {
  letterSpacing: 0,
  container: { paddingHorizontal: 2, paddingVertical: 2 },
  activeBgShadow: { radius: 14, alpha: 0.2, elevation: 4 },
  title: { lineHeight: 18 },
};

interface Props extends HostProps {
  tab?: string;
  notificationCount?: number | string;
}

/**
 * Starts at 0 until the first event. An event without a count sets it back to 0.
 */
function useChatUnreadCount(): number {
  const [count, setCount] = useState(0);
  useBusEvent('updateChatListUnreadCount', (payload) => setCount(payload?.unreadCount ?? 0));
  return count;
}

/** The current tab. It changes at once after a tap, and after a swipe when the pager has stopped. */
function useTabs(initialPage: TabIndex) {
  const [tabIndex, setTabIndex] = useState<number>(initialPage);
  // The lazy initialiser creates the animated value once, and the same object then serves every
  // render.
  const [position] = useState(() => new Animated.Value(initialPage));
  const pager = useRef<PagerViewRef>(null);
  const latestIndex = useLatestRef(tabIndex);
  // Kept in a ref because pager events change it often and nothing is drawn from it.
  const motion = useRef({ selected: initialPage as number, isIdle: true }).current;

  const selectTab = useCallback(
    (index: number) => {
      // Must change together with the tab. If it stayed at 0 after a tap on tab 1, the next idle
      // event would see a difference and switch back to 0.
      motion.selected = index;
      position.setValue(index);
      pager.current?.setPageWithoutAnimation(index);
      setTabIndex(index);
    },
    [motion, position],
  );

  const events = useMemo((): Partial<PagerViewProps> => {
    // Phones differ in whether they report the selected page before or after the pager has stopped.
    const settle = () => {
      // Acts only when both facts are known. In a swipe from 0 to 1 where the selection comes
      // first, it waits for idle; where idle comes first, 0 equals 0 and nothing happens until the
      // selection sets 1. After a tap both sides are already equal.
      if (motion.isIdle && motion.selected !== latestIndex.current) {
        selectTab(motion.selected);
      }
    };
    return {
      // A quarter of the way from page 0 to page 1 gives 0 + 0.25, so the control follows the
      // finger between its tabs.
      onPageScroll: ({ nativeEvent }) => position.setValue(nativeEvent.position + nativeEvent.offset),
      onPageSelected: ({ nativeEvent }) => {
        motion.selected = nativeEvent.position;
        settle();
      },
      onPageScrollStateChanged: ({ nativeEvent }) => {
        motion.isIdle = nativeEvent.pageScrollState === 'idle';
        settle();
      },
    };
  }, [motion, position, selectTab]);

  return { tabIndex, selectTab, position, pagerProps: { ref: pager, initialPage, ...events } };
}

function MessageWrapper(props: Props) {
  const { darkMode, dimensionInfo } = useNativeChangedEvent(props);
  const { statusBarHeight, navigationBarHeight, insetBottom } = dimensionInfo;
  const styles = useEStyleSheetFix(sheet);
  useMountEvent(readId(props.rnAppId), moduleName);

  // Any value other than 'chatList' opens the notifications.
  const { tabIndex, selectTab, position, pagerProps } = useTabs(
    props.tab === 'chatList' ? TabIndex.Chat : TabIndex.Notification,
  );
  const [notificationCount, setNotificationCount] = useState(readLength(props.notificationCount) ?? 0);
  // Setting state while rendering makes React run this component again before its children, so the
  // old count does not reach the control. The check against 0 ends the repetition. When the screen
  // opens on the chats with a count of 5, the 5 stays until the user changes tabs.
  if (tabIndex === TabIndex.Notification && notificationCount !== 0) {
    setNotificationCount(0);
  }
  const chatCount = useChatUnreadCount();
  const unreadCounts = useMemo(() => [notificationCount, chatCount], [notificationCount, chatCount]);

  // The bar is driven through its handle, so scrolling the notifications does not render this
  // screen again.
  const bar = useRef<NavigationBarHandle>(null);
  const onScroll = useCallback(
    ({ nativeEvent }: ScrollEvent) => bar.current?.updateEffectVisibleWithOffset(nativeEvent.contentOffset.y),
    [],
  );

  const barHeight = statusBarHeight + navigationBarHeight;
  const page = { paddingBottom: insetBottom };
  return (
    <View style={styles.screen}>
      <NavigationBar
        cRef={bar}
        height={barHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={darkMode}
        showBackButton
        titleNode={
          <SegmentedControl
            tabs={TABS}
            unreadCounts={unreadCounts}
            width={CONTROL_WIDTH}
            style={styles.control}
            styleConfig={controlStyle}
            initialIndex={tabIndex}
            scrollTabValue={position}
            onChange={selectTab}
          />
        }
      />
      <PagerView {...pagerProps} testID="messagePager" style={[styles.fill, { marginTop: barHeight }]}>
        <View key="notifications" collapsable={false}>
          <View style={[styles.fill, page]}>
            <NotificationListScreen
              {...props}
              isInWrapper
              isVisible={tabIndex === TabIndex.Notification}
              onScroll={onScroll}
            />
          </View>
        </View>
        <View key="chats" collapsable={false}>
          <View style={[styles.fill, page]}>
            <ChatListScreen {...props} isInWrapper isVisible={tabIndex === TabIndex.Chat} />
          </View>
        </View>
      </PagerView>
    </View>
  );
}

export const ComponentContainer = registerScreen(moduleName, MessageWrapper);

const sheet = EStyleSheet.create({
  screen: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  fill: { flex: 1 },
  control: { width: CONTROL_WIDTH, height: 28 },
});
