/*
 * Draws one notification row: the sender's avatar and name, the relative time, the body and a line
 * at the bottom. `Body` picks a short tip for unsupported or deleted notifications and leaves the
 * others to `KindBody`. The row keeps no state of its own; presses go up to the list with the
 * notification's id, except on the avatar, which opens the sender's profile.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import { hairline } from 'src/Common/kit/device';
import { isDeepEqual } from 'src/Common/NativeModelManager/utils';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { formatTimeRelative } from 'src/Core/BusinessUtils/times';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { openProfile } from 'src/Core/utils/openProfile';
import { type NotifyMsg, NotifyType, type ShownNotifyMsg } from '../domain/model';
import { KindBody, TipsBody } from './NotificationBody';

/**
 * A numeric enum also has its values as keys, so 2 is found and 7 is not. The names are keys too,
 * which is why the `typeof` check must come first: it rejects a string such as 'Like'.
 * `useOpenNotification` uses the same test, so a row with the unsupported tip doesn't open.
 */
export const isSupportItem = ({ type }: NotifyMsg): boolean => typeof type === 'number' && type in NotifyType;

interface Props {
  item: ShownNotifyMsg;
  /** Whether the next row is the divider. */
  isLastOfSection: boolean;
  /**
   * Both handlers receive the id, so the list can pass the same two functions to all rows.
   */
  onPress: (notifId: number) => void;
  onLongPress: (notifId: number) => void;
}

/**
 * Support is checked before deletion, so a deleted notification of an unknown type shows the
 * upgrade tip. An empty `delTips` also gets the default text, because of `||`.
 */
function Body({ item }: { item: ShownNotifyMsg }) {
  if (!isSupportItem(item)) {
    return <TipsBody text="暂不支持该内容，请升级版本" />;
  }
  return item.isDel ? <TipsBody text={String(item.delTips || '该评论已删除')} /> : <KindBody item={item} />;
}

function NotificationItem({ item, isLastOfSection, onPress, onLongPress }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  // `createTime` is in seconds, hence the factor 1000 below; if it is 0 or absent, no time is
  // shown. A missing sender leaves a space as the name.
  const { notifId, replier, createTime } = item;
  return (
    <CustomTouchable
      style={styles.row}
      activeBackgroundColor={themeColors(theme, Colour.pressedRow)}
      testID="ViewID_NotificationItem"
      onPress={() => void onPress(notifId)}
      onLongPress={() => onLongPress(notifId)}
    >
      <UserAvatar
        style={styles.avatar}
        source={{ uri: replier?.avatar }}
        imageKey={replier?.avatar ?? ''}
        darkMode={theme === 'dark'}
        name={replier?.name}
        onPress={() => openProfile(replier?.vid)}
      />
      <View style={styles.column}>
        <View style={styles.header}>
          <LKText numberOfLines={1} style={styles.name}>
            {String(replier?.name || ' ')}
          </LKText>
          {createTime ? <LKText style={styles.time}>{formatTimeRelative(createTime * 1000)}</LKText> : null}
        </View>
        <Body item={item} />
      </View>
      <View style={[styles.line, isLastOfSection && styles.sectionLine]} />
    </CustomTouchable>
  );
}

// Each load from the cache returns new objects, so the props are compared by content.
export default memo(NotificationItem, isDeepEqual);

/**
 * Used as a style value and also called by `line`, so the line follows the row's padding.
 */
const side = () => calcPaddingHorizontal2(EStyleSheet.value('$containerWidth'));

const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: side },
  avatar: { width: 36, height: 36, marginTop: 20, marginRight: 14 },
  column: { flex: 1, paddingTop: 16, paddingBottom: 18 },
  header: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, fontSize: 14, lineHeight: 18, color: BaseColorsFunc(Colour.label) },
  time: { marginLeft: 20, fontSize: 11, lineHeight: 12, color: BaseColorsFunc(Colour.hint) },
  line: {
    position: 'absolute',
    // 50 is the avatar's width of 36 plus its right margin of 14, so the line starts below the
    // text column. With a side of 20 it starts at 70. `sectionLine` moves it back to 20 for the
    // last row before the divider.
    left: () => side() + 50,
    right: side,
    bottom: 0,
    height: hairline,
    backgroundColor: BaseColorsFunc(Colour.separator),
  },
  sectionLine: { left: side },
});
