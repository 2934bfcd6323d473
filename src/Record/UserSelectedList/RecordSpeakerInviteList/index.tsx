// Invites speakers to a recording room. The viewer selects users, and the bar at the bottom invites them.

import { useCallback, useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, LayoutAnimation, Platform, StyleSheet } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { readFlag, readId } from 'src/Common/hostProps';
import type { User } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import UserPicker from 'src/Core/UserPicker';
import { rememberPicks } from 'src/Core/UserPicker/recentPicks';
import { sameId } from 'src/Core/utils/ids';
import { isPrivateRoom, type RoomProps, readVids } from '../room';
import InviteFooterBar, {
  footerBarHeight,
  type InviteFooterHandle,
  SafeAreaHeight,
  ScrollViewHeight,
} from './components/InviteFooterBar';
import InviteListHeader from './components/InviteListHeader';
import InviteListItem from './components/InviteListItem';

export const moduleName = ModuleName.recordSpeakerInviteList;
export const bundleName = BundleName.recordInviteList;

/**
 * Compares by vid and not by object, because the same user can arrive as different records, for
 * example from the list and from a search.
 */
const isAmong = (users: User[], user: User) => users.some(({ vid }) => sameId(vid, user.vid));

/** The selected users. Whole records, because a user from a search may be missing in the list afterwards. */
function useSelectedUsers() {
  const [selected, setSelected] = useState<User[]>([]);
  const bar = useRef<InviteFooterHandle>(null);

  // Adds the user at the end or removes them if they are already selected. The updater works on
  // the previous state, so two quick taps both count and the function can stay the same for all
  // rows.
  const toggle = useCallback((user: User) => {
    // LayoutAnimation applies to the next layout change, so it has to be configured before the
    // state is set. It makes the bar slide in and out.
    if (Platform.OS === 'ios') {
      LayoutAnimation.configureNext({ duration: 200, update: { type: 'easeInEaseOut', springDamping: 0.7 } });
    }
    setSelected((previous) =>
      isAmong(previous, user) ? previous.filter(({ vid }) => !sameId(vid, user.vid)) : [...previous, user],
    );
  }, []);

  // Remembers the length from the last run, so that only additions scroll the avatars. Going from
  // 2 users to 3 scrolls to the end, while going from 3 to 2 just updates the count and leaves the
  // position alone.
  const countBefore = useRef(0);
  useEffect(() => {
    const hasGrown = selected.length > countBefore.current;
    countBefore.current = selected.length;
    if (hasGrown) {
      // Delayed until the new avatar has been laid out.
      const timer = setTimeout(() => bar.current?.scrollToEnd(), Platform.OS === 'ios' ? 100 : 150);
      // Cancels a waiting scroll when the selection changes again or the screen closes.
      return () => clearTimeout(timer);
    }
  }, [selected]);

  return { selected, toggle, bar };
}

function RecordSpeakerInviteList(props: RoomProps) {
  const { roomId } = props;
  const rnAppId = readId(props.rnAppId);
  const changes = useNativeChangedEvent(props);
  const { selected, toggle, bar } = useSelectedUsers();
  // These are compared as strings below, so the vid of a row is converted before the lookup.
  // Without String a numeric vid would never match.
  const invited = readVids(props.invitedVids);
  const { insetBottom } = changes.dimensionInfo;
  const isNotchedScreen = readFlag(props.isNotchedScreen);
  // The space is at least 68 + 28 = 96 points, or the real height of the bar if that is larger. It
  // serves both as the distance that hides the bar and as the padding under the list, so the bar
  // never covers the last row.
  const barSpace = Math.max(ScrollViewHeight + SafeAreaHeight, footerBarHeight(insetBottom, isNotchedScreen));

  // The host gets only the vids, while the recent picks are stored as whole records under the
  // viewer's vid. The selection is not cleared here.
  function invite(vids: number[]) {
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName,
      eventName: 'RecordInviteSpeakerFriends',
      data: { roomId, vids },
    });
    rememberPicks(readId(props.vid), 'speaker', selected);
  }

  // Built once and placed in one of two ways below. The bar stays mounted while it is hidden,
  // which lets it slide. Its removal callback can pass a record with just a vid, since toggle
  // compares nothing else and the user is already selected.
  const footer = (
    <InviteFooterBar
      cRef={bar}
      users={selected}
      insetBottom={insetBottom}
      isNotchedScreen={isNotchedScreen}
      darkMode={changes.darkMode}
      style={{ bottom: selected.length > 0 ? 0 : -barSpace }}
      onRemoveUser={(vid) => toggle({ vid })}
      onInviteFriends={invite}
    />
  );

  // On iOS the bar rises with the keyboard. On a notched screen the offset of -28 makes it rise 28
  // points less, so the empty space under the avatars ends up behind the keyboard. A private room
  // gets no row for inviting from elsewhere.
  return (
    <UserPicker
      hostProps={props}
      changes={changes}
      kind="speaker"
      recentTitle="最近邀请"
      friendsTitle="关注"
      header={
        isPrivateRoom(props.isPrivate) ? undefined : <InviteListHeader rnAppId={rnAppId} roomId={roomId} />
      }
      paddingBottom={selected.length > 0 ? barSpace : undefined}
      renderRow={(row) => (
        <InviteListItem
          {...row}
          isSelected={isAmong(selected, row.user)}
          isInvited={invited.includes(String(row.user.vid))}
          onClick={toggle}
        />
      )}
    >
      {Platform.OS === 'ios' ? (
        <KeyboardAvoidingView
          behavior="position"
          keyboardVerticalOffset={isNotchedScreen && insetBottom > 0 ? -SafeAreaHeight : 0}
          style={styles.aboveKeyboard}
          contentContainerStyle={styles.barPlace}
        >
          {footer}
        </KeyboardAvoidingView>
      ) : (
        footer
      )}
    </UserPicker>
  );
}

export const ComponentContainer = registerScreen(moduleName, RecordSpeakerInviteList);

/**
 * Both layers lie over the whole list. With box-none they take no touches themselves, so the list
 * below can still be tapped and scrolled while the bar gets its own taps.
 */
const styles = StyleSheet.create({
  aboveKeyboard: { ...StyleSheet.absoluteFill, zIndex: 10, pointerEvents: 'box-none' },
  barPlace: { flex: 1, pointerEvents: 'box-none' },
});
