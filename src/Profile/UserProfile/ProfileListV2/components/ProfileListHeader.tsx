/*
 * Adapts the shared header card to the profile page. The viewer, the theme and the page's variant
 * are filled in here, while the user and the follow handler come from the caller. The default
 * handlers open another page of the app and report the tap; a caller can replace those for the
 * follower lists, and `asPanel` removes those for editing and writing.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import type { HeaderProps, HeaderVariant } from '../../ProfileList/components/headerProps';
import HeaderCard from '../../ProfileList/components/ProfileListHeader';
import { UserProfileReportCommon } from '../utils';

export { HeaderCoverSize } from '../../ProfileList/components/styles/HeaderStyle';

/**
 * Left out of `Props` because they are set after the spread, where a caller's value would be lost.
 */
type FromContext = 'vid' | 'darkMode' | 'rnDebug' | 'variant' | 'onEdit' | 'onMessage';

interface Props extends Partial<Omit<HeaderProps, FromContext>> {
  /** Space in points above the header card. */
  paddingTop: number;
}

/**
 * Defined outside the component, so the card gets the same object at each render.
 */
const profilePage: HeaderVariant = {
  nameFont: { fontWeight: FontWeightBold },
  timeUnits: ['小时', '分钟'],
  showsLikes: false,
  showsCertification: true,
  opensAbsentCount: true,
  paddingBottom: 12,
};

/** The header card on the profile page, with that page's links and reports. */
function ProfileListHeader({ paddingTop, asPanel = false, ...props }: Props) {
  const { userInfo } = props;
  const { vid, appVersion, darkMode, rnDebug, width } = useNativeProps();
  const identity = { vid, appVersion };

  // The list belongs to the user shown, not to the viewer. Without a user, nothing is opened or
  // reported.
  function openList(tab: 'follower' | 'following', action: string) {
    if (userInfo) {
      BridgeManager.navigateToURL(SchemeAction.followerList, {
        userVid: userInfo.vid,
        tab,
        hideNavigationBar: true,
      });
      UserProfileReportCommon(identity, action, userInfo.vid);
    }
  }

  // Uses the viewer's own id, since that is the profile being edited.
  function edit() {
    BridgeManager.navigateToURL(SchemeAction.editProfile, { vid, ps: 1 });
    UserProfileReportCommon(identity, 'click_edit', vid);
  }

  // The tap is reported before the login check, so it counts even if no chat opens. The chat needs
  // a result of false; a failed check is turned into true and therefore opens nothing.
  async function message() {
    UserProfileReportCommon(identity, 'click_message', userInfo?.vid);
    if (!(await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true))) {
      BridgeManager.navigateToURL(SchemeAction.chatSession, {
        title: userInfo?.name ?? '',
        sessionVid: userInfo?.vid,
      });
    }
  }

  // An empty button text is replaced by '关 注' as well, whereas the list handlers give way only to
  // a handler that is actually passed.
  return (
    <View style={{ paddingTop, paddingHorizontal: calcPaddingHorizontal(width) }}>
      <HeaderCard
        {...props}
        vid={vid}
        darkMode={darkMode}
        rnDebug={rnDebug}
        variant={profilePage}
        asPanel={asPanel}
        attentionButtonText={props.attentionButtonText || '关 注'}
        customHandleOpenFollowerList={
          props.customHandleOpenFollowerList ?? (() => openList('follower', 'click_followers'))
        }
        customHandleOpenFollowingList={
          props.customHandleOpenFollowingList ?? (() => openList('following', 'click_following'))
        }
        onEdit={asPanel ? undefined : edit}
        onMessage={asPanel ? undefined : message}
      />
    </View>
  );
}

export default memo(ProfileListHeader);
