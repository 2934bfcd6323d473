/*
 * Presents one recommended user with avatar, name, channel and a follow button. The item holds
 * only the user's id and album; name, avatar and follow state are looked up in the feed's users
 * list, which the parent owns. A tap on the card opens the item's link, while a tap on the button
 * asks for login if needed, changes the state through onClickSubscribe at once and then sends the
 * request. No follow state is kept in this component, so the button changes only when the parent
 * passes new users.
 */
import { useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { OvExploreAction } from 'src/Core/protos/reports';
import { sameId } from 'src/Core/utils/ids';
import type { ExploreCardProps } from '../interface';
import CardFrame, { openWithUtm, useCardReport } from './CardFrame';

/** A podcaster to follow. */
export default function RecUserCard(card: ExploreCardProps) {
  const { item, users, onClickSubscribe } = card;
  const { recommendUser } = item;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const report = useCardReport(card);
  // Depends on users, so a new list from the parent brings the new follow state. The memo also
  // keeps the search and its error message from running again on renders where neither input has
  // changed.
  const user = useMemo(() => {
    const found = users?.find(({ vid }) => sameId(vid, recommendUser?.userVid));
    if (!found) {
      console.error('no user');
    }
    // May be undefined. The card is then still drawn, with an empty avatar key and the button in
    // its "not followed" state.
    return found;
  }, [users, recommendUser]);
  const isFollowed = Boolean(user?.isFollow);

  const open = () => {
    if (item.itemScheme) {
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
      openWithUtm(item.itemScheme, item);
    }
  };

  // Runs through useOneAtATime because the handler awaits twice. Overlapping runs could start from
  // the same isFollowed and call onClickSubscribe once too often.
  const toggleFollow = useOneAtATime(async () => {
    // A rejected login check is treated like a guest who has not logged in, so nothing is changed
    // or sent.
    const mustLogIn = await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true);
    // Without a matching user there is no id to follow, so the handler stops before it touches the
    // parent's state.
    if (mustLogIn || user?.vid === undefined) {
      return;
    }
    // Called before the request, so that the button can react without waiting for the answer.
    onClickSubscribe?.(user.vid);
    try {
      // isFollowed is the value from the render in which this handler was created. It does not
      // change when the call above updates users, so !isFollowed is still the state the tap asked
      // for: false before the tap sends true.
      await BridgeManager.followUser([Number(user.vid)], !isFollowed);
      console.log('FollowSucceed');
    } catch (error) {
      console.log('FollowSucceed error', error);
      // Takes back the change made before the request. The call passes only the id and no state,
      // so this works only as long as the parent flips the follow state on each call.
      onClickSubscribe?.(user.vid);
    }
  }, DOUBLE_TAP_TIME);

  // The follow button lies inside the card's touchable and handles its own taps, so following does
  // not also open the link. The outer touchable is not accessible as a whole, because it would
  // otherwise be read as one element and hide the button from screen readers.
  return (
    <CardFrame
      card={card}
      logKey={item.itemId}
      onExposure={() => report(OvExploreAction.exposure, { cardStyle: 1 })}
    >
      <CustomTouchable accessible={false} style={styles.content} onPress={open}>
        <UserAvatar
          style={styles.avatar}
          source={{ uri: user?.avatar }}
          imageKey={user?.avatar ?? ''}
          darkMode={darkMode}
        />
        <AuthorTitleView
          userVid={user?.vid}
          userName={user?.name}
          darkMode={darkMode}
          touchable={false}
          showSupportTag={user?.supportAuthor}
          iconSize={14}
          textStyle={styles.name}
        />
        <LKText numberOfLines={2} style={styles.channel}>
          音频号《{recommendUser?.album?.albumInfo?.name}》
        </LKText>
        <CustomTouchable
          style={[styles.button, isFollowed && styles.followedButton]}
          hitSlop={6}
          accessibilityRole="button"
          onPress={toggleFollow}
        >
          <LKImage
            imageKey={isFollowed ? 'iconUnSubscribe' : 'iconSubscribe'}
            source={
              isFollowed ? require('assets/icon_unsubscribe.png') : require('assets/icon_subscribe.png')
            }
            style={styles.icon}
          />
          <LKText style={[styles.label, isFollowed && styles.followedLabel]}>
            {isFollowed ? '已关注' : '关 注'}
          </LKText>
        </CustomTouchable>
      </CustomTouchable>
    </CardFrame>
  );
}

const sheet = EStyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 12, paddingVertical: 20 },
  avatar: { width: 100, height: 100, marginBottom: 12 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  channel: {
    marginTop: 4,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.description),
  },
  button: {
    width: 88,
    height: 30,
    marginTop: 14,
    borderRadius: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  followedButton: { backgroundColor: BaseColorsFunc(Colour.neutralButton) },
  icon: { width: 12, height: 12, marginRight: 4 },
  label: { fontSize: 12, fontWeight: 'bold', color: 'white' },
  followedLabel: { color: BaseColorsFunc(Colour.description) },
});
