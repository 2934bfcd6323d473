/*
 * Registers seven screens in one bundle, whose name is a shared constant. The aliases keep apart
 * the names, which their modules all export as `moduleName`.
 */
import { registerBundle } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import { moduleName as myPodcastDetailList } from 'src/Profile/UserProfile/myPodcastDetailList';
import { moduleName as podcastFollowCard } from 'src/Profile/UserProfile/PodcastFollowCard';
import { moduleName as profileCard } from 'src/Profile/UserProfile/ProfileCard';
import { moduleName as profileList } from 'src/Profile/UserProfile/ProfileListV2';
import { moduleName as profilePodcastDetailList } from 'src/Profile/UserProfile/ProfilePodcastDetailList';
import { moduleName as profilePodcastList } from 'src/Profile/UserProfile/ProfilePodcastList';
import { moduleName as profileTimelineDetail } from 'src/Profile/UserProfile/ProfileTimelineDetail';

// An import alone does not register a screen: its name must also stand in this list.
registerBundle(BundleName.userProfile, [
  profileList,
  profileCard,
  profilePodcastList,
  profilePodcastDetailList,
  myPodcastDetailList,
  podcastFollowCard,
  profileTimelineDetail,
]);
