/*
 * Draws one conversation as a row with the partner's avatar, an unread badge, the name, and the
 * time and intro of the latest message. A tap opens the conversation, a long press starts its
 * deletion, and a tap on the avatar opens the profile instead. The row has no state of its own:
 * all it shows comes from `session` and the theme.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { formatTimeRelative } from 'src/Core/BusinessUtils/times';
import EmotionTextView from 'src/Core/Components/EmotionTextView';
import { BundleName, FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { openProfile } from 'src/Core/utils/openProfile';
import { confirmDeleteSession } from '../confirmDeleteSession';
import { IChatMessageSendState, type IChatSession } from '../domain/model';

function ChatListItem({ session, rnAppId }: { session: IChatSession; rnAppId: Id }) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const { user, msgs, unreadCount } = session;
  // Takes the last message as the latest, so `msgs` has to be in ascending order. For an empty
  // conversation it is undefined, and the time and the second line are left out.
  const latest = msgs.at(-1);
  const time = latest?.content?.createtime;

  // Only the partner's id and name are handed over. The conversation's screen loads the messages
  // itself.
  const open = () =>
    BridgeManager.navigateToURL(SchemeAction.chatSession, {
      bundleName: BundleName.notificationList,
      moduleName: ModuleName.chatSession,
      hideNavigationBar: true,
      underneathNavigationBar: true,
      title: user?.name ?? '',
      sessionVid: user?.vid,
    });

  // The badge is hidden at 0, shows 999 as it is and 1000 as `999+`. `createtime` is in seconds,
  // so 1e9 becomes 1e12 milliseconds for the formatter. The time uses a conditional with `null`,
  // because `time &&` would leave a bare 0 outside a text element, which React Native rejects.
  return (
    <CustomTouchable
      style={styles.row}
      activeBackgroundColor={themeColors(theme, Colour.pressedRow)}
      testID="ViewID_ChatListItem"
      onPress={open}
      onLongPress={() => confirmDeleteSession(rnAppId, Number(user?.vid))}
    >
      <View>
        <UserAvatar
          style={styles.avatar}
          source={{ uri: user?.avatar }}
          imageKey={user?.avatar ?? ''}
          darkMode={theme === 'dark'}
          name={user?.name}
          onPress={() => openProfile(user?.vid)}
        />
        {unreadCount > 0 && (
          <View style={styles.badge} testID="ViewID_ChatListItem_Unread">
            <LKText style={styles.badgeText}>{unreadCount > 999 ? '999+' : unreadCount}</LKText>
          </View>
        )}
      </View>
      <View style={styles.column}>
        <View style={styles.line}>
          <LKText numberOfLines={1} style={styles.name}>
            {user?.name}
          </LKText>
          {time ? <LKText style={styles.time}>{formatTimeRelative(time * 1000)}</LKText> : null}
        </View>
        {latest && (
          <View style={[styles.line, styles.secondLine]}>
            {latest.state === IChatMessageSendState.FAIL && (
              <Image
                source={require('assets/chat_error_small.png')}
                style={styles.warning}
                accessibilityLabel="发送失败"
              />
            )}
            <LKText numberOfLines={1} style={styles.intro}>
              <EmotionTextView text={latest.content?.intro ?? ''} size={16} />
            </LKText>
          </View>
        )}
      </View>
      <View style={styles.separator} />
    </CustomTouchable>
  );
}

/**
 * The comparison is shallow, so a changed conversation has to arrive as a new `session` object. A
 * mutated one would leave the old row on display.
 */
export default memo(ChatListItem);

/**
 * A function, so that the container's width is read when the styles are evaluated and not once
 * when the module loads.
 */
const side = () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth'));

/**
 * The badge's minimum width equals its height of 16, and its radius is half of that, so one digit
 * gives a circle and `999+` a wider pill. It ignores touches, which lets a tap on it reach the
 * avatar below.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: side, paddingVertical: 12 },
  avatar: { width: 48, height: 48 },
  badge: {
    position: 'absolute',
    top: -2,
    right: -4,
    height: 16,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FF3C5A',
    pointerEvents: 'none',
  },
  badgeText: { fontFamily: 'DIN-Medium', fontSize: 11, lineHeight: 14, color: '#fff' },
  column: { flex: 1, marginLeft: 12 },
  line: { flexDirection: 'row', alignItems: 'center' },
  secondLine: { marginTop: 3 },
  name: {
    flex: 1,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  time: { marginLeft: 12, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.hint) },
  warning: { width: 14, height: 14, marginRight: 4 },
  intro: { flex: 1, fontSize: 13, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
  separator: {
    position: 'absolute',
    // 60 is the avatar's width of 48 plus the column's margin of 12, so the line starts below the
    // name. Absolute positions ignore the row's padding, so `side` has to be added. With a side of
    // 16 the line starts at 76.
    left: () => side() + 60,
    right: side,
    bottom: 0,
    height: hairline,
    backgroundColor: BaseColorsFunc(Colour.separator),
  },
});
