/*
 * Registers seven screens in the one bundle `myPodcast`. Their modules all export the name as
 * `moduleName`, so each import gets an alias here to keep them apart.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName as editTrackList } from 'src/Profile/EditPodcastTrackList';
import { moduleName as home } from 'src/Profile/MyPodcast';
import { moduleName as editInfo } from 'src/Profile/MyPodcast/EditPodcastInfo';
import { moduleName as comments } from 'src/Profile/MyPodcastDetail/PodcastComment';
import { moduleName as fans } from 'src/Profile/MyPodcastDetail/PodcastFansList';
import { moduleName as likes } from 'src/Profile/MyPodcastDetail/PodcastLike';
import { moduleName as summary } from 'src/Profile/MyPodcastDetail/PodcastSummary';

registerBundle('myPodcast', [home, fans, summary, editTrackList, editInfo, likes, comments]);
