/*
 * Draws the bar at the bottom of the speaker picker from the list of selected users. It holds no
 * selection of its own: taps on an avatar or on the button go to the parent through callbacks, and
 * the parent passes a new list back. The parent also moves the bar in and out through style, and
 * scrolls the avatars through the handle in cRef. The exported heights let it reserve the same
 * space that the bar takes.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EffectBackgroundView from 'src/Common/components/EffectBackgroundView';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import { hairline } from 'src/Common/kit/device';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { sidePadding } from 'src/Core/UserPicker/rows';

/** Height of the row with the avatars, in points. */
export const ScrollViewHeight = 68;
/** Space below that row on an iPhone with a notch, in points. */
export const SafeAreaHeight = 28;

/**
 * The bar uses this for its own height and the screen uses it to reserve space, so both must call
 * it with the same inset and notch flag. With an inset part of 20, for example, the result is 68 +
 * 20 = 88 points.
 */
export const footerBarHeight = (insetBottom: number, isNotchedScreen: boolean): number =>
  ScrollViewHeight + BusinessUtils.calcInsetBottomWithNotchedScreen(insetBottom, isNotchedScreen);

/**
 * Lets the parent show the newest avatar, which stands last because users keep the order of
 * selection.
 */
export interface InviteFooterHandle {
  scrollToEnd(): void;
}

interface Props {
  /** In the order in which they were selected. */
  users: readonly User[];
  /**
   * Gets only the vid, not the record, so the parent has to find the user by it.
   */
  onRemoveUser?(vid: number): void;
  onInviteFriends?(vids: number[]): void;
  insetBottom: number;
  isNotchedScreen: boolean;
  darkMode: boolean;
  style?: StyleProp<ViewStyle>;
  cRef?: Ref<InviteFooterHandle>;
}

/** The avatars of the selected users, and the button that invites them. A tap on an avatar removes it. */
export default function InviteFooterBar({ users, onRemoveUser, onInviteFriends, darkMode, ...props }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const strip = useRef<ScrollView>(null);
  // The handle never has to be rebuilt, because it looks up the scroll view at the time of the
  // call. Without a mounted scroll view the call does nothing.
  useImperativeHandle(
    props.cRef,
    () => ({ scrollToEnd: () => strip.current?.scrollToEnd({ animated: true }) }),
    [],
  );

  // Sends the vids in the order of selection. The button stays tappable while nobody is selected,
  // so the empty list is stopped here and the callback never gets an empty array.
  function invite() {
    if (onInviteFriends && users.length > 0) {
      // A record without a vid is sent as 0, the same default that the avatars use for their key
      // and for removal.
      onInviteFriends(users.map(({ vid = 0 }) => vid));
    } else {
      console.log('no users');
    }
  }

  // The style from the parent comes last, so its bottom value replaces the 0 of the bar and can
  // push it below the screen. With no users the bar is also hidden from screen readers, as it
  // stays mounted.
  return (
    <View
      aria-hidden={users.length === 0}
      testID="ViewID_InviteFooterBar"
      style={[styles.bar, { height: footerBarHeight(props.insetBottom, props.isNotchedScreen) }, props.style]}
    >
      <EffectBackgroundView defaultVisible darkMode={darkMode} style={styles.background} />
      <View style={styles.row}>
        <ScrollView
          ref={strip}
          {...HORIZONTAL_ROW}
          style={styles.strip}
          contentContainerStyle={styles.avatars}
        >
          {users.map(({ vid = 0, name, avatar }) => (
            <CustomTouchable
              key={vid}
              accessibilityRole="button"
              accessibilityLabel={`移除${name ?? ''}`}
              onPress={() => onRemoveUser?.(vid)}
            >
              <UserAvatar style={styles.avatar} source={{ uri: avatar }} imageKey={vid} darkMode={darkMode} />
            </CustomTouchable>
          ))}
        </ScrollView>
        <CustomTouchable
          accessibilityRole="button"
          style={styles.button}
          activeOpacity={0.5}
          onPress={invite}
        >
          <LKText style={styles.buttonText}>发起邀请</LKText>
        </CustomTouchable>
      </View>
    </View>
  );
}

const sheet = EStyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 10,
    paddingHorizontal: sidePadding,
    borderTopWidth: hairline,
    borderTopColor: BaseColorsFunc(Colour.barLine),
  },
  background: { zIndex: -1, borderBottomWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', height: ScrollViewHeight },
  strip: { flex: 1, marginRight: 10 },
  avatars: { columnGap: 10 },
  avatar: { width: 36, height: 36 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 92,
    height: 36,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.accent, 0.1),
  },
  buttonText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
