/*
 * Turns one row of a conversation into its view: a message, a time or a notice that the content is
 * unsupported. The message's type picks the component, and an empty result at any step falls
 * through to the notice. The export adds an error boundary around this and, outside it, a memo
 * with its own comparison, so a row renders again only when something it shows has changed.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import { withErrorBoundaryOptions } from 'src/Common/ErrorBoundary';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import { useContainerWidth } from 'src/Core/hooks/useContainerWidth';
import { sameId } from 'src/Core/utils/ids';
import {
  IChatCGIContentType,
  type IChatMessage,
  type IChatSession,
  type IUIChatMessage,
  IUIChatMessageType,
  type MessageRow,
  type Position,
  type UpdateWelcomeDataStatus,
  type WelcomeDataStatus,
} from '../domain/model';
import ChatMessageContainer from './containers/ChatMessageContainer';
import NotifyMessageContainer from './containers/NotifyMessageContainer';
import ChatMessageAlbum from './messages/ChatMessageAlbum';
import ChatMessageImage from './messages/ChatMessageImage';
import ChatMessageNotify from './messages/ChatMessageNotify';
import ChatMessageSystem from './messages/ChatMessageSystem';
import ChatMessageText from './messages/ChatMessageText';
import ChatMessageTime from './messages/ChatMessageTime';
import ChatMessageTrack from './messages/ChatMessageTrack';
import ChatMessageWelcome from './messages/ChatMessageWelcome';

const UNSUPPORTED = '暂不支持该内容，请升级版本';

export interface ChatMessageProps {
  message: IUIChatMessage;
  loginVid: Id;
  darkMode: boolean;
  chatSessionData?: IChatSession;
  appInfo?: AppInfo;
  onPressResendButton: (row: MessageRow) => void;
  welcomeDataStatus: WelcomeDataStatus;
  updateWelcomeDataStatus: UpdateWelcomeDataStatus;
  rnDebug?: boolean;
}

/**
 * The content of a message from a person. Empty for other types, and for messages without the required
 * fields.
 */
function personalContent({ content }: IChatMessage, position: Position, props: ChatMessageProps): ReactNode {
  // Both levels of `content` may be missing. The empty object then leaves each field undefined,
  // and the checks below need no further guards.
  const { uuid, text, scheme, img, album, track } = content?.content ?? {};
  const side = { position, darkMode: props.darkMode };
  switch (content?.type) {
    case IChatCGIContentType.Text:
      // An empty text is falsy and ends as the notice instead of an empty bubble.
      return text && <ChatMessageText {...side} text={String(text)} scheme={scheme} />;
    case IChatCGIContentType.Image: {
      // Read anew at each render, which is why `ChatMessage` has to render again after a change of
      // width.
      const width = ChatMessageContainer.getContainerWidth();
      return (
        img && <ChatMessageImage darkMode={props.darkMode} picture={img} uuid={uuid ?? ''} width={width} />
      );
    }
    case IChatCGIContentType.welcome:
    case IChatCGIContentType.subscribe:
      // Gifts and subscriptions share one component, but only a gift gets the bottom button. The
      // status is looked up by `uuid`, so two messages with the same gift show the same state.
      return (
        album && (
          <ChatMessageWelcome
            {...side}
            uuid={uuid}
            content={text}
            albumInfo={album}
            isMyself={position === 'right'}
            senderVid={content.sender}
            welcomeDataStatus={props.welcomeDataStatus[uuid ?? '']}
            updateWelcomeDataStatus={props.updateWelcomeDataStatus}
            showBottomButton={content.type === IChatCGIContentType.welcome}
            rnDebug={props.rnDebug}
          />
        )
      );
    case IChatCGIContentType.Album:
      return album && <ChatMessageAlbum {...side} albumInfo={album} />;
    case IChatCGIContentType.Track:
      // A track needs its album too. With only one of them the message becomes the notice.
      return album && track && <ChatMessageTrack {...side} albumInfo={album} trackInfo={track} />;
    // Also reached by a system message without content, which `messageContent` does not handle
    // itself.
    default:
      return null;
  }
}

function messageContent(row: MessageRow, props: ChatMessageProps): ReactNode {
  const { content } = row.data;
  // System messages belong to neither side, so they return before the position is worked out and
  // get no bubble, user or resend button.
  if (content?.type === IChatCGIContentType.system && content.content) {
    const { text, icon } = content.content;
    const iconNode = icon ? <LKImage imageKey="welcome" source={{ uri: icon }} style={styles.icon} /> : null;
    return <ChatMessageSystem content={text} iconNode={iconNode} />;
  }
  const position = sameId(content?.sender, props.loginVid) ? 'right' : 'left';
  const children = personalContent(row.data, position, props);
  // The container is created only around real content. An empty container would be truthy and
  // would keep `ChatMessage` from showing the notice.
  return children ? (
    <ChatMessageContainer
      darkMode={props.darkMode}
      position={position}
      message={row}
      user={position === 'right' ? props.appInfo?.user : props.chatSessionData?.user}
      onPressResendButton={props.onPressResendButton}
    >
      {children}
    </ChatMessageContainer>
  ) : null;
}

/**
 * One shared element for two cases: content that cannot be shown and a message that crashed.
 */
const unsupported = (
  <NotifyMessageContainer>
    <ChatMessageNotify>{UNSUPPORTED}</ChatMessageNotify>
  </NotifyMessageContainer>
);

function ChatMessage(props: ChatMessageProps) {
  const { message } = props;
  // Renders again when the container's width changes, because the sizes of pictures and bubbles depend on it.
  useContainerWidth();
  const isMessage = message.type === IUIChatMessageType.NormalData;
  // The order matters. Message content comes first, then a numeric `data`, which is the time of a
  // time row, and whatever is left gets the notice. A message's `data` is an object, so one
  // without content skips the time branch.
  return (
    <View style={styles.row} testID={isMessage ? 'ViewID_ChatMessage' : undefined}>
      {(isMessage && messageContent(message, props)) ||
        (typeof message.data === 'number' ? (
          <NotifyMessageContainer>
            <ChatMessageTime time={message.data} />
          </NotifyMessageContainer>
        ) : (
          unsupported
        ))}
    </View>
  );
}

/**
 * The values that a message depends on. The row and the conversation are new objects whenever any message
 * changes, so their contents are compared.
 */
function inputsOf({ message, chatSessionData, welcomeDataStatus, ...others }: ChatMessageProps): unknown[] {
  const uuid = message.type === IUIChatMessageType.NormalData && message.data.content?.content?.uuid;
  // Only the status of this message's own gift is included, so claiming one gift leaves rows with
  // other gifts alone. The remaining props are compared by identity: a callback created anew at
  // each render would make each row render again. A newly added prop is covered without a change
  // here.
  return [message.data, chatSessionData?.user, uuid && welcomeDataStatus[uuid], ...Object.values(others)];
}

/** If a message crashes while rendering, the rest of the conversation stays. */
const SafeMessage = withErrorBoundaryOptions(ChatMessage, {
  moduleName: ModuleName.chatSession,
  fallback: unsupported,
});

/**
 * The memo encloses the boundary, so a crashed row is not tried again until one of its inputs
 * changes, for example when the host delivers new `data` for it. Changes of width still get
 * through, because the hook inside `ChatMessage` triggers them.
 */
export default memo(SafeMessage, (before, after) => {
  const previous = inputsOf(before);
  return inputsOf(after).every((input, index) => input === previous[index]);
});

const styles = StyleSheet.create({
  row: { width: '100%', paddingHorizontal: 16 },
  icon: { width: 12, height: 12, marginRight: 4 },
});
