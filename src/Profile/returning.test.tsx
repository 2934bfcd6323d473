/*
 * Checks that screens show current numbers when the viewer returns to them. Each case shows a
 * screen, hides it, changes something on the phone or the server, and shows it again. The last
 * test guards the opposite side: the first exposure must not repeat the request made on mount.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { expose, mountScreen, requestsTo, screen, step } from 'tests/screenTest';
import { componentContainer as CreatorHome } from './MyPodcast';
import { componentContainer as ReceivedComments } from './MyPodcastDetail/PodcastComment';
import { componentContainer as ReceivedLikes } from './MyPodcastDetail/PodcastLike';
import { ComponentContainer as FollowCard } from './UserProfile/PodcastFollowCard';
import { ComponentContainer as StatisticsCard } from './UserProfile/ProfileCard';
import { ComponentContainer as UserProfile } from './UserProfile/ProfileListV2';

const follow = () => BridgeManager.followUser([1058], true);
const like = () => BridgeManager.likeModel({ type: 'trackInfo', id: 't58024', isLike: true });
/**
 * Changes only the server's answer, with no call through the bridge, so the new total of 65 can
 * reach the screen only by another request.
 */
const comment = () => phone.serve('/review/list', async (_, own) => ({ ...(await own()), totalCount: 65 }));

test.each([
  ['the own profile counts whom the viewer follows', UserProfile, follow, '25', '26'],
  ["a user's card counts whom they follow", FollowCard, follow, '25', '26'],
  ['the creator home counts the likes of a track', CreatorHome, like, '赞 11', '赞 12'],
  ['the statistics card counts the likes of a podcast', StatisticsCard, like, '378', '379'],
  ['so does the list of these likes', ReceivedLikes, like, '· 378', '· 379'],
  ['the list of received comments counts them', ReceivedComments, comment, '· 64', '· 65'],
])('after a return, %s', async (_, Screen, change, before, after) => {
  // All cases get both ids, although some screens are about a user and others about an album.
  await mountScreen(Screen, { userVid: '1001', albumId: 'a58' });
  await expose();
  screen.getByText(before);
  // The change happens while the screen is hidden, so the update is checked after a real return.
  await expose(false);
  await step(change);
  await expose();
  // `getByText` throws if the text is absent, so this line is a check by itself. The next one
  // makes sure that the old number is gone.
  screen.getByText(after);
  expect(screen.queryByText(before)).toBeNull();
});

test('opening a profile requests it once', async () => {
  await mountScreen(UserProfile, { userVid: '1001' });
  await expose();
  expect(requestsTo('/profile/user')).toHaveLength(1);
});
