/*
 * Answers requests about people: a profile with its statistics, lists of relations, a search by
 * name, and the viewer's subscribed albums. The profile and the `GetMeta` form of the friend list
 * take their counts from the same function, so they agree. Lists are cut into pages by a running
 * number that the next request sends back. One request changes state: opening one's own followers
 * marks them as seen.
 */
import type { PersonFacts } from '../data/people';
import { type Answers, lastNew, page, type RequestContext } from '../requestContext';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { lastListened, subscribedAt } from '../world/listening';
import { findPerson, hasPast, isFriend, user } from '../world/people';
import { newFollowers, related, relationsInOrder, seeFollowers } from '../world/relations';
import { availableAlbums } from '../world/selection';
import type { State } from '../world/state';
import { totalListenSeconds } from '../world/wallet';

/**
 * The counts are the lengths of the lists that `related` returns for this viewer. Likes and region
 * are drawn with a key that contains the `vid`, so each person has their own draw. Someone without
 * a past has 0 likes, and a `sex` other than the two known values becomes 0.
 */
function statistics(state: State, vid: number, viewer: number) {
  const { sex } = findPerson(state, vid);
  const count = (kind: string) => related(state, kind, vid, viewer).length;
  return {
    followingCnt: count('following'),
    followerCnt: count('follower'),
    mutualFiendCount: count('mutual'),
    likeCnt: hasPast(state, vid) ? state.dice.whole(`${vid}/likes`, 3, 900) : 0,
    totalListenSeconds: totalListenSeconds(state, vid),
    sex: sex === 'man' ? 1 : sex === 'woman' ? 2 : 0,
    region: state.dice.pick(`${vid}/region`, [
      '浙江',
      '四川',
      '黑龙江',
      '广东',
      '甘肃',
      '江苏',
      '湖北',
      '云南',
    ]),
    isMvFriend: Number(isFriend(state, viewer, vid)),
  };
}

/** Reason for recommending a person: an album that they read, or their own introduction. */
function recommendation(state: State, person: PersonFacts) {
  // Only the first album found is used, and only for a verified person. Both reasons may be
  // present, or neither: spreading an empty or missing value adds no field.
  const album = availableAlbums(state).find(({ reader }) => reader === person.vid);
  return {
    ...(person.intro && { recommendText: person.intro }),
    ...(album &&
      person.verified && {
        recommendSubText: `正在播讲《${album.name}》`,
        recommendSubScheme: `orvia://playerList?albumId=${album.id}`,
      }),
  };
}

/**
 * `type` chooses the form of the answer: `GetMeta` returns counts and the person without a list,
 * and any other value is used as the kind of relation. A `userVid` of 0 means the viewer.
 */
function friendList({ state, viewer, text, number }: RequestContext) {
  const vid = number('userVid') || viewer;
  const kind = text('type');
  if (kind === 'GetMeta') {
    const { followingCnt, followerCnt, mutualFiendCount, sex } = statistics(state, vid, viewer);
    const { podcaster, intro } = findPerson(state, vid);
    return {
      followingCount: followingCnt,
      followerCount: followerCnt,
      mutualFriendCount: mutualFiendCount,
      mivoFriendCount: related(state, 'mvFriend', vid, viewer).length,
      ...(podcaster && { subTitle: intro }),
      userInfoExtra: { sex },
      user: user(state, vid, viewer),
    };
  }
  const all = relationsInOrder(state, kind, vid, viewer);
  // `maxIdx` is the last index already loaded: with 20, the page starts at the first entry above
  // 20. The full list is still needed below for the total and the newest follower.
  const { entries, hasMore } = page(all, ({ idx }) => idx > number('maxIdx'), number('count'));
  const opensOwnFollowers = kind === 'follower' && vid === viewer && !number('maxIdx');
  // New followers must be counted before `seeFollowers` marks them as seen. This happens only on
  // the first page of one's own list, so later pages and other people's lists report 0.
  const newCount = opensOwnFollowers ? newFollowers(state, vid).length : 0;
  if (opensOwnFollowers) {
    seeFollowers(state, vid);
  }
  // An empty page returns the `maxIdx` of the request, so the cursor does not fall back to the
  // start.
  return {
    friendList: entries.map(({ person, idx }) => ({
      user: user(state, person.vid, viewer),
      idx,
      ...recommendation(state, person),
    })),
    sessionId: text('sessionId') || `${kind}-${vid}-${state.now()}`,
    lastNewVid: lastNew(all, newCount)?.person.vid ?? 0,
    maxIdx: entries.at(-1)?.idx ?? number('maxIdx'),
    hasMore,
    totalCount: all.length,
  };
}

export const peopleAnswers: Answers = {
  '/profile/user'({ state, viewer, number }) {
    // `userVid` is used as sent. Unlike in the friend list, 0 does not stand for the viewer.
    const vid = number('userVid');
    return {
      userInfo: user(state, vid, viewer),
      userInfoExtra: statistics(state, vid, viewer),
      publishPodcast: availableAlbums(state)
        .filter((album) => album.reader === vid)
        .map((album) => ({
          albumInfo: albumInfo(state, album.id, viewer),
          albumInfoExtra: albumInfoExtra(state, album.id, viewer),
        })),
    };
  },

  '/user/friend': friendList,

  '/store/searchuser'({ state, viewer, text, number }) {
    // An empty keyword finds nobody, because `word` is tested first. The set drops followers who
    // are also in `state.people`. Matches are numbered from 1 after filtering, and this number is
    // the cursor: `lastSeq` 20 continues with match 21.
    const word = text('keyword').trim().toLowerCase();
    const found = [...new Set([...state.people, ...related(state, 'follower', viewer, viewer)])]
      .filter((person) => word && person.vid !== viewer && person.name.toLowerCase().includes(word))
      .map((person, i) => ({ person, searchSeq: i + 1 }));
    const { entries, hasMore } = page(
      found,
      ({ searchSeq }) => searchSeq > number('lastSeq'),
      number('count') || 20,
    );
    return {
      results: entries.map(({ person, searchSeq }) => ({
        userInfo: user(state, person.vid, viewer),
        searchSeq,
      })),
      hasMore,
    };
  },

  '/subscribe/list'({ state, viewer }) {
    // Sorted by the last listening time, or by the subscription time if the viewer has not
    // listened. An album subscribed at 100 and heard at 500 comes before one subscribed at 300 and
    // not heard. The same time replaces `lastListenTime` in the answer.
    const albums = state.albums
      .filter((album) => !state.changes.deleted[album.id] && subscribedAt(state, viewer, album))
      .map((album) => ({
        album,
        time: lastListened(state, viewer, album)?.time ?? subscribedAt(state, viewer, album),
      }))
      .sort((a, b) => b.time - a.time);
    return {
      items: albums.map(({ album, time }) => ({
        albumInfo: albumInfo(state, album.id, viewer),
        albumInfoExtra: { ...albumInfoExtra(state, album.id, viewer), lastListenTime: time },
      })),
    };
  },
};
