// The host's recording room. It records nothing and only leads to the pickers of speakers, listeners and
// category. Another user's room leads to their card and album instead.

import type { Server } from '../server';
import type { LiveRoom } from '../server/world/rooms';
import type { ScreenEvents } from './pageMethods';
import type { PageStack } from './pageStack';
import { connectOrTell, type ServerConnection } from './serverConnection';
import type { HostPageLink, HostSurface } from './surface';

/**
 * `connection` and `surface` are also used by `connectOrTell`, which receives this whole object.
 */
interface Dependencies {
  pages: PageStack;
  surface: HostSurface;
  server: Server;
  connection: ServerConnection;
  viewer(): number;
  promptGuestLogin(): boolean;
  openLink(url: string): Promise<void>;
}

/**
 * Keeps no state of its own. Invitations and the category live in the server's world, where the
 * events write them and `rows` reads them back.
 */
export function recordingRoom(deps: Dependencies) {
  const { pages, surface, server, viewer, promptGuestLogin, openLink } = deps;
  // Waits for the page to open but drops its result. The props are fixed when the row is built,
  // not when it is tapped.
  const opener = (moduleName: string, props: object) => async () =>
    void (await pages.open(moduleName, props));

  function rows(): HostPageLink[] {
    const { speakers, listeners, category } = server.world.recordingRoom(viewer());
    const roomId = `room-${viewer()}`;
    // Joining an empty list gives an empty text, which is falsy, so the placeholder appears.
    const names = (vids: number[]) => vids.map((vid) => server.world.nameOf(vid)).join('、') || '还没有邀请';
    return [
      {
        label: '邀请主讲人',
        value: names(speakers),
        open: opener('RNRecordSpeakerInviteList', { roomId, invitedVids: speakers.join(',') }),
      },
      {
        label: '邀请听众',
        value: names(listeners),
        open: opener('RNRecordWatchingInviteList', {
          roomId,
          invitedVids: listeners.join(','),
          speakerVids: speakers.join(','),
        }),
      },
      { label: '节目分类', value: category ?? '还没有选择', open: opener('RNTagSelectedList', {}) },
    ];
  }

  const visitorRows = ({ host, album }: LiveRoom): HostPageLink[] => [
    {
      label: '主播',
      value: server.world.nameOf(host),
      open: opener('RNPodcastFollowCard', { userVid: String(host), podcaster: 1 }),
    },
    { label: '专辑', value: album.name, open: () => openLink(`orvia://playerList?albumId=${album.id}`) },
  ];

  // An unknown or missing room id leads to the same place as the viewer's own room: the recorder.
  // Only that branch asks guests to log in; visitors of another user's room are not asked.
  async function openRoom({ roomId = '' }: Record<string, string>): Promise<void> {
    const room = server.world.liveRoom(roomId);
    if (room && room.host !== viewer()) {
      await pages.openHostPage('liveRoom', { title: room.title }, () => visitorRows(room));
    } else if (!promptGuestLogin()) {
      // `rows` is passed as a function, so each call reads the current invitations and category.
      await pages.openHostPage('recorder', { title: '录音室' }, rows);
    }
  }

  const inviteThrough = (app: string) => async () =>
    surface.showTip({ type: 'info', message: `将打开${app}发出邀请` });

  async function invite(as: 'speakers' | 'listeners', vids: number[]): Promise<void> {
    // Must come before the change. It rejects if the network fails or the account changes during
    // the wait, so nothing is written then, and `viewer()` below is still the account that sent
    // the invitation.
    await connectOrTell(deps, '邀请失败，请稍后再试');
    server.world.invite(viewer(), as, vids);
  }

  const roomEvents: ScreenEvents = {
    async RecordInviteSpeakerFriends({ vids }: { vids: number[] }, { rnAppId }) {
      // If this rejects, the next line is skipped and the picker stays open with the error passed
      // on.
      await invite('speakers', vids);
      pages.leave(rnAppId);
    },

    async RecordInviteWatchingFromList({ vid }: { vid: number }, { rnAppId }) {
      try {
        await invite('listeners', [vid]);
      } catch (error) {
        // The picker already shows the listener as invited, and reads `invitedVids` only when it starts.
        const { listeners } = server.world.recordingRoom(viewer());
        // The props must be corrected before the reload, since the restarted picker takes its list
        // from them. After a failed invitation, that list lacks the new listener. The error is
        // then thrown again, so the caller still learns of the failure.
        pages.updateProps(rnAppId, { invitedVids: listeners.join(',') });
        await pages.reload('RNRecordWatchingInviteList');
        throw error;
      }
    },

    async OnSelectedCategory(choice: { category: string; subCategory: string }, { rnAppId }) {
      // This text is what `rows` shows as the category. Unlike an invitation, the choice does not
      // wait for the network.
      server.world.chooseCategory(viewer(), `${choice.category} · ${choice.subCategory}`);
      pages.leave(rnAppId);
    },

    RecordInviteSpeakerFromFriends: inviteThrough('Mivo'),
    RecordInviteWatchingFromFriends: inviteThrough('Mivo'),
    RecordInviteWatchingFromVimmel: inviteThrough('Vimmel'),
  };

  return { openRoom, roomEvents };
}
