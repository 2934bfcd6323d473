/*
 * Draws one conversation as an inverted list of messages, with an input footer, a navigation bar
 * and a sheet of further actions. The messages arrive in `chatSessionData`, are turned into rows,
 * and each row is drawn with the props this screen passes through. Size and scroll events of the
 * list drive the bar through a ref, and size changes also report the list's view tag and heights
 * to the host. While there are no rows, a status view can take the list's place. Opening the sheet
 * stores a new timestamp, which the sheet uses to forget its earlier choice.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import EmptyView from 'src/Common/components/EmptyView/EmptyView';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import type { ThemeEventProps } from 'src/Common/components/ThemeEventWrapper';
import { viewTag } from 'src/Common/kit/viewTag';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcInsetBottomWithNotchedScreen } from 'src/Core/BusinessUtils/layout';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import FakeInputFooter, {
  CommunityInputContentHeight,
  FakeInputFooterType,
} from 'src/Core/Components/FakeInputFooter';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { WINDOW_SIZE } from '../../MessageWrapper/pageProps';
import type { IUIChatMessage } from '../domain/model';
import { buildMessageRows, rowKey } from '../domain/rows';
import ChatMessage, { type ChatMessageProps } from './ChatMessage';
import ChatSessionBar from './ChatSessionBar';
import ChatMoreActionModal from './chatMoreActionModal';

/** With more rows than this, the conversation is assumed to extend below the navigation bar. */
const MAX_VISIBLE_ROWS = 15;
/**
 * Points left free between the message at the bottom of the screen and the input footer.
 */
const GAP_ABOVE_INPUT = 20;
/**
 * Kept outside the component so that the loading view gets the same object on each render.
 */
const LOADING = { loading: true };

/**
 * Props handed to each row unchanged. The four left out are set by this screen, from the list
 * item, the native props and the current sizes.
 */
type RowProps = Omit<ChatMessageProps, 'message' | 'loginVid' | 'darkMode' | 'rnDebug'>;

interface Props extends RowProps {
  sizes: ThemeEventProps;
  /**
   * Stands for both the conversation and the other user: it goes to the host with the view tag,
   * and to the bar and the sheet as the user to open or report.
   */
  sessionVid: number;
  title: string;
  isLoading: boolean;
  /** Status of the last fetch. Only shown while there are no messages. */
  emptyStatus: LoadingStatus;
  retry: () => void;
  /**
   * The footer only looks like an input, so a tap on it has to be handled by the owner of this
   * screen.
   */
  onPressTextField: () => void;
}

export default function ChatSession({
  sizes,
  sessionVid,
  title,
  isLoading,
  emptyStatus,
  retry,
  onPressTextField,
  ...row
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, vid: loginVid, isNotchedScreen, rnDebug } = useNativeProps();
  const { darkMode, height } = sizes;
  const msgs = row.chatSessionData?.msgs;
  // An inverted list draws its first item at the bottom, so rows [a, b, c] become [c, b, a] to put
  // c just above the input. The memo keeps the same array until `msgs` changes, so other renders,
  // such as opening the sheet, give the list no new data.
  const rows = useMemo(() => buildMessageRows(msgs).reverse(), [msgs]);

  const list = useRef<FlatList<IUIChatMessage>>(null);
  // Scroll and size handlers call the bar through this handle, so scrolling sets no state here and
  // does not render the rows again.
  const bar = useRef<NavigationBarHandle>(null);
  useHostEvent('ShouldForceAddTopBarBg', rnAppId, ({ force }) => bar.current?.updateForce(Boolean(force)));

  // The host needs the list's view tag to move the list together with the keyboard.
  const sendScrollViewTag = useCallback(
    (layoutHeight: number, contentHeight: number) => {
      // With no rows the list is not mounted and `list.current` is null, so an event is sent only
      // when a tag was found.
      const scrollViewTag = viewTag(list.current?.getScrollableNode());
      if (scrollViewTag) {
        BridgeManager.onJSEvent({
          rnAppId,
          moduleName: ModuleName.chatSession,
          eventName: 'ChatsSessionDidGetNativeTag',
          data: { sessionVid, scrollViewTag, layoutHeight, contentHeight },
        });
      }
    },
    [rnAppId, sessionVid],
  );
  // Reports the tag after mounting and again when the app or session id changes. The heights are 0
  // because nothing has been measured at this point; `onContentSizeChange` sends the real ones,
  // and also covers a list that is mounted later.
  useEffect(() => sendScrollViewTag(0, 0), [sendScrollViewTag]);

  const onContentSizeChange = (_width: number, contentHeight: number) => {
    // The content height includes the container's paddings. With a `height` of 800, content of 800
    // makes the bar visible and content of 799 does not.
    bar.current?.updateVisible(height <= contentHeight);
    sendScrollViewTag(height, contentHeight);
  };
  // The list is inverted, so the part below the navigation bar is the distance to the list's end.
  const onScroll = ({ nativeEvent: { contentSize, layoutMeasurement, contentOffset } }: ScrollEvent) =>
    bar.current?.updateEffectVisibleWithOffset(
      contentSize.height - layoutMeasurement.height - contentOffset.y - 1,
    );

  const moreSheet = useRef<BottomModalHandle>(null);
  // `Date.now` is passed as a function, so React calls it for the first render only.
  const [openedAt, setOpenedAt] = useState(Date.now);
  const openMoreSheet = () => {
    // Has to be renewed at each opening. The sheet shows the report reasons only for a choice made
    // later than this time, so with an old value it would open on the reasons of an earlier visit.
    setOpenedAt(Date.now());
    moreSheet.current?.show();
  };

  // Used for both the list's inset and the footer, so that the last message stays clear of the
  // footer on all screens.
  const safeAreaBottom = calcInsetBottomWithNotchedScreen(sizes.insetBottom, isNotchedScreen);
  // Because the list is inverted, its top is at the bottom of the screen.
  const insets = {
    top: CommunityInputContentHeight + safeAreaBottom + GAP_ABOVE_INPUT,
    bottom: sizes.statusBarHeight + sizes.navigationBarHeight,
  };

  // With no rows and the status 'idle', neither the list nor the status view is drawn. The order
  // of the children matters: the loading view covers the list and the footer, while the bar comes
  // after it and stays on top, so the viewer can still go back.
  return (
    <View style={styles.page}>
      {rows.length === 0 && emptyStatus !== 'idle' && <StatusView status={emptyStatus} onRetry={retry} />}
      {rows.length > 0 && (
        <FlatList
          ref={list}
          testID="chatSession"
          inverted
          data={rows}
          keyExtractor={rowKey}
          renderItem={({ item }) => (
            <ChatMessage {...row} message={item} loginVid={loginVid} darkMode={darkMode} rnDebug={rnDebug} />
          )}
          contentContainerStyle={{ paddingTop: insets.top, paddingBottom: insets.bottom }}
          scrollIndicatorInsets={insets}
          initialNumToRender={20}
          windowSize={WINDOW_SIZE}
          removeClippedSubviews
          bounces={false}
          alwaysBounceVertical={false}
          scrollEventThrottle={16}
          onScroll={onScroll}
          onContentSizeChange={onContentSizeChange}
        />
      )}
      <FakeInputFooter
        type={FakeInputFooterType.SendMsg}
        placeholder=""
        fieldLabel="写私信"
        darkMode={darkMode}
        safeAreaBottom={safeAreaBottom}
        clickTextField={onPressTextField}
      />
      {isLoading && <EmptyView config={LOADING} style={styles.loading} />}
      <ChatSessionBar
        cRef={bar}
        sizes={sizes}
        title={title}
        sessionVid={sessionVid}
        defaultVisible={rows.length > MAX_VISIBLE_ROWS}
        onPressMore={openMoreSheet}
      />
      <ChatMoreActionModal
        ref={moreSheet}
        rnAppId={rnAppId}
        appInfo={row.appInfo}
        loginVid={loginVid}
        targetVid={sessionVid}
        initialTimestamp={openedAt}
      />
    </View>
  );
}

/**
 * `loading` is taken out of the layout and fills the page, so showing or hiding it does not move
 * the list.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: BaseColorsFunc(Colour.page) },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: BaseColorsFunc(Colour.page) },
});
