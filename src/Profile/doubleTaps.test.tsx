/*
 * Checks that quick repeated taps on the follow and subscribe buttons cause a single write. The
 * first test taps twice on the same text, and the second taps the button again after its text has
 * changed. Both count the calls that reach the simulated phone.
 */
import { mountScreen, pass, tap, tapTwice } from 'tests/screenTest';
import { ComponentContainer as Followers } from './FollowerList';
import { componentContainer as Subscribers } from './MyPodcastDetail/PodcastFansList';
import { ComponentContainer as FollowCard } from './UserProfile/PodcastFollowCard';
import { ComponentContainer as UserProfile } from './UserProfile/ProfileListV2';

test.each([
  ['profile', UserProfile, { userVid: '1058' }, '关 注', 'followFriends'],
  ['follow card', FollowCard, { userVid: '1058' }, '关注', 'followFriends'],
  ['list of followers', Followers, { userVid: '1058' }, '关 注', 'followFriends'],
  ['list of subscribers', Subscribers, { albumId: 'a1' }, '订阅该专辑', 'subscribeAlbum'],
])('a quick double tap in the %s counts once, and asks nothing', async (_, Screen, props, text, method) => {
  phone.serve('/mine/fans', () => ({}));
  await mountScreen(Screen, props);
  await tapTwice(text);
  // Exactly one write, and no alert: the second tap must not be taken for a wish to undo the
  // first.
  expect([phone.calls(method).length, phone.calls('showAlert').length]).toEqual([1, 0]);
});

test.each([
  ['profile', UserProfile, '关 注'],
  ['follow card', FollowCard, '关注'],
])('in the %s the second tap of a double tap does not undo a quick follow', async (_, Screen, text) => {
  await mountScreen(Screen, { userVid: '1058' });
  // Counts alerts too, since a later tap may either unfollow at once or ask first.
  const writes = () => phone.calls('followFriends').length + phone.calls('showAlert').length;
  await tap(text);
  // The new text is 已关注 or 互相关注, so the pattern accepts both.
  await tap(/^(已|互相)关注$/);
  expect(writes()).toBe(1);
  // After 350 ms the tap is no longer part of a double tap and has to work again.
  await pass(350);
  await tap(/^(已|互相)关注$/);
  expect(writes()).toBe(2);
});
