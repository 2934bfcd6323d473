import BridgeManager from 'src/Common/BridgeManager';
import { expose, mountScreen, requestsTo, screen, step } from 'tests/screenTest';
import { componentContainer as CreatorHome } from './MyPodcast';
import { ComponentContainer as FollowCard } from './UserProfile/PodcastFollowCard';
import { ComponentContainer as UserProfile } from './UserProfile/ProfileListV2';

const follow = () => BridgeManager.followUser([1058], true);
const like = () => BridgeManager.likeModel({ type: 'trackInfo', id: 't58024', isLike: true });

test.each([
  ['the own profile counts whom the viewer follows', UserProfile, '/profile/user', follow, '25', '26'],
  ["a user's card counts whom they follow", FollowCard, '/profile/user', follow, '25', '26'],
  ['the creator home counts the likes of a track', CreatorHome, '/mine/podcasts', like, '赞 11', '赞 12'],
])('after a return, %s', async (_, Screen, path, change, before, after) => {
  await mountScreen(Screen, { userVid: '1001' });
  await expose();
  expect(requestsTo(path)).toHaveLength(1);
  screen.getByText(before);
  await expose(false);
  await step(change);
  await expose();
  screen.getByText(after);
  expect(screen.queryByText(before)).toBeNull();
});
