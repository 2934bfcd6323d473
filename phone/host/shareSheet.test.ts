/*
 * Drives the share sheet through a whole `Host` whose surface answers "friend" and records tips:
 * the panel event opens the friend picker, the pick is sent from that page, and then the tips and
 * the chat are checked. Each table row sets one network state.
 */
import { steppedClock } from './clock';
import type { DeviceState } from './device';
import { Host } from './host';
import { headless, type Tip } from './surface';

const FRIEND = 1018;

test.each<[DeviceState['network'], string, string[]]>([
  ['good', '已发给三月的雨', ['[音频]第 8 集 末班地铁的广播员']],
  ['none', '发送失败，请稍后再试', []],
])('with the network "%s", a track for a friend ends in "%s"', async (network, said, received) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const tips: (string | undefined)[] = [];
  const surface = {
    ...headless(),
    ask: async () => 'friend',
    showTip: ({ message }: Tip) => void tips.push(message),
  };
  const host = new Host({ surface, clock: steppedClock(), device: { network } });
  const inbox = () => host.server.world.chatWith(FRIEND, 1001).msgs.map(({ content }) => content.intro);
  const before = inbox();

  host.dispatcher.notify('onJSEvent', {
    eventName: 'ShowSharePanel',
    data: { albumId: 'a1', trackId: 't1008' },
  });
  // The picker must be on top before its `rnAppId` is read, since a pick from another page only
  // shows a name.
  await host.idle();
  const pick = { eventName: 'RNShareToUser', rnAppId: host.pages.top?.rnAppId, data: { vid: FRIEND } };
  // A double tap sends the album once.
  host.dispatcher.notify('onJSEvent', pick);
  host.dispatcher.notify('onJSEvent', pick);
  await host.idle();
  expect(tips).toEqual([said]);
  expect(inbox()).toEqual([...before, ...received]);
});
