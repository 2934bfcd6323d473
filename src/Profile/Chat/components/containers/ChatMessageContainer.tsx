/*
 * Lays out a message from a person, with the avatar on the sender's side, the content beside it
 * and a narrow column for the resend button. One flex direction, picked from `position`, mirrors
 * the whole row. The function that computes the maximum content width is attached to the exported
 * component, so that other code can size content by the same limit.
 */
import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import EStyleSheet from 'src/Common/styleSheet';
import { openProfile } from 'src/Core/utils/openProfile';
import { IChatMessageSendState, type MessageRow, type Position } from '../../domain/model';

/**
 * All fields are optional, and the user may be missing altogether; the avatar is still drawn then
 * and keeps its space.
 */
interface Sender {
  vid?: number;
  name?: string;
  avatar?: string;
}

interface Props {
  darkMode: boolean;
  position: Position;
  message: MessageRow;
  user?: Sender | null;
  onPressResendButton: (row: MessageRow) => void;
  children: ReactNode;
}

/**
 * Wider pages do not widen the messages any further. A page of 375 points leaves 375 - 72 = 303
 * for the content, and one of 800 leaves 640 - 72 = 568.
 */
const MAX_PAGE_WIDTH = 640;
/** Width in points of the row's side insets and the avatar. */
const WIDTH_WITHOUT_CONTENT = 72;

/** Maximum width of a message's content, in points. */
const getContainerWidth = () =>
  Math.min(EStyleSheet.value('$containerWidth'), MAX_PAGE_WIDTH) - WIDTH_WITHOUT_CONTENT;

/**
 * Takes single values instead of the user object, so that memo can compare them: a new object with
 * the same name, vid and avatar does not render the avatar again.
 */
const Avatar = memo(({ vid, name, avatar, darkMode }: Sender & { darkMode: boolean }) => (
  <UserAvatar
    style={styles.avatar}
    source={{ uri: avatar }}
    imageKey={avatar ?? ''}
    darkMode={darkMode}
    name={name}
    onPress={() => openProfile(vid)}
  />
));

/**
 * Message from a person: the avatar on their side, the content, and a resend button if sending has failed.
 */
function ChatMessageContainer({ darkMode, position, message, user, onPressResendButton, children }: Props) {
  // Applied to the row, the content and the mark column alike. Reversed, the order from the right
  // is avatar, message, resend mark.
  const direction = position === 'right' ? styles.fromRight : styles.fromLeft;
  const resend = () => {
    console.log('[ChatMessage]', 'clickToResend called');
    onPressResendButton(message);
  };
  return (
    <View style={[styles.row, direction]}>
      <Avatar vid={user?.vid} name={user?.name} avatar={user?.avatar} darkMode={darkMode} />
      <View style={[styles.content, direction, { maxWidth: getContainerWidth() }]}>
        {children}
        <View style={[styles.markColumn, direction]}>
          {message.data.state === IChatMessageSendState.FAIL && (
            <CustomTouchable
              hitSlop={10}
              accessibilityRole="button"
              accessibilityLabel="重新发送"
              onPress={resend}
            >
              <Image source={require('assets/chat_error.png')} style={styles.mark} />
            </CustomTouchable>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * Makes the width available as `ChatMessageContainer.getContainerWidth()`.
 */
export default Object.assign(ChatMessageContainer, { getContainerWidth });

/**
 * `markColumn` keeps its 40 points even without a mark, so a message does not wrap differently
 * when sending it fails.
 */
const styles = StyleSheet.create({
  row: { marginTop: 16, alignItems: 'flex-start' },
  fromLeft: { flexDirection: 'row' },
  fromRight: { flexDirection: 'row-reverse' },
  avatar: { width: 40, height: 40 },
  content: { flex: 1 },
  markColumn: { width: 40, flexShrink: 0, alignItems: 'center' },
  mark: { width: 20, height: 20 },
});
