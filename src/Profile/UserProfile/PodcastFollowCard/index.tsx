// A user's header card, as a panel in a page of the host. The host defines some of its buttons.

import BridgeManager from 'src/Common/BridgeManager';
import { type HostProps, readFlag, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName, SchemeAction } from 'src/Core/Constant';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import type { ProfilePanelAction } from '../api/records';
import ProfileAttentionView from './ProfileAttentionView';

export const moduleName = ModuleName.podcastFollowCard;
export const bundleName = BundleName.userProfile;

interface Props extends HostProps {
  userVid?: Id;
  /** If not 0, the follow button has the text for a podcaster. */
  podcaster?: number | string;
  actions?: ProfilePanelAction[];
}

/**
 * The ids and flags given by the host go through readId and readFlag before the view gets them.
 * Dark mode and the bottom inset are taken from useNativeChangedEvent and not from the props
 * directly, so the card can follow changes while it is on screen.
 */
function PodcastFollowCard(props: Props) {
  const { userVid } = props;
  const { darkMode, dimensionInfo } = useNativeChangedEvent(props);
  // Both lists are one page, and tab chooses which of them is shown first. Without a userVid the
  // && stops here and a tap does nothing.
  const openList = (tab: 'follower' | 'following') =>
    userVid &&
    BridgeManager.navigateToURL(SchemeAction.followerList, { userVid, tab, hideNavigationBar: true, ps: 1 });
  // podcaster can be a number, a string or absent, so it is turned into text and parsed. '1' gives
  // 1 and the podcaster's label; '0' gives 0, and undefined gives NaN, so both lead to the plain
  // label.
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <ProfileAttentionView
        userVid={readId(userVid)}
        vid={readId(props.vid)}
        rnAppId={readId(props.rnAppId)}
        darkMode={darkMode}
        rnDebug={readFlag(props.rnDebug)}
        insetBottom={dimensionInfo.insetBottom}
        actions={props.actions}
        attentionButtonText={Number.parseInt(String(props.podcaster), 10) ? '关注音频号主播' : '关注'}
        customHandleOpenFollowerList={() => openList('follower')}
        customHandleOpenFollowingList={() => openList('following')}
      />
    </NativeModelProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, PodcastFollowCard);
