/*
 * Renders sample explore feed cards in wrapping rows, from items written here instead of a feed's
 * answer. `Cards` keeps the people in state and hands the same list to each card of a group. A
 * subscribe tap goes through `withFollowFlipped`, and the new list comes back to the cards as
 * `users`; the other feed callbacks do nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from 'src/Common/NativeModelManager/records';
import FeedCard, { type SharedCardProps } from 'src/Store/components/WaterfallExplore/FeedCard';
import { withFollowFlipped } from 'src/Store/components/WaterfallExplore/feedData';
import {
  type ExploreItem,
  WaterfallExploreUIType as Kind,
} from 'src/Store/components/WaterfallExplore/interface';

/**
 * Used for the cell and for the `cardWidth` told to the card, so that the two stay equal.
 */
const WIDTH = 163.5;

/**
 * The mixed rows give both columns the type `string | number`; `Number` and `String` narrow them
 * again to what `User` needs.
 */
const people: User[] = [
  [1004, '温迟'],
  [1014, '闻笛'],
  [1025, '韩守岁'],
].map(([vid, name]) => ({
  vid: Number(vid),
  name: String(name),
  avatar: `https://img.orvia.example/avatar/s_${vid}.jpg`,
}));

const albumInfo = { name: '晚风电台 · 睡前慢慢听' };

const unusedKinds: ExploreItem[] = [
  {
    itemId: 'user',
    UIType: Kind.RecUser,
    itemScheme: 'orvia://userProfile?userVid=1004',
    recommendUser: { userVid: 1004, album: { albumInfo } },
  },
  {
    itemId: 'room',
    UIType: Kind.RecordRoom,
    itemScheme: 'orvia://recorder?roomId=room-a35',
    albumInfo,
    roomInfo: { inviteVids: [1004, 1014, 1025] },
  },
  { itemId: 'unknown' },
];

const withoutAlbums: ExploreItem[] = [
  { itemId: 'chart', UIType: Kind.Category },
  { itemId: 'tag', UIType: Kind.Tag },
];

function Cards({ items }: { items: ExploreItem[] }) {
  const [users, setUsers] = useState(people);
  // Made once, so the cards get the same object on each render. Its subscribe callback outlives
  // the render that made it and therefore needs the updater form; with `users` read directly, each
  // tap would start again from the first list.
  const [shared] = useState<SharedCardProps>(() => ({
    feed: {
      loadMore() {},
      onClickCard() {},
      onClickAlbumCard() {},
      onClickNoviceCard() {},
      handleClickDisappear() {},
      onClickSubscribe: (vid) => setUsers((previous) => withFollowFlipped(previous, vid)),
    },
    logConfig: { width: 0, height: 0, insetTop: 0, insetBottom: 0 },
    cardWidth: WIDTH,
    exposed: false,
    forceOssLogReportCount: 0,
  }));
  return (
    <View style={styles.row}>
      {items.map((item, index) => (
        <View key={item.itemId} style={styles.cell}>
          <FeedCard item={item} cardIndex={index} users={users} shared={shared} />
        </View>
      ))}
    </View>
  );
}

export const samples = [
  { title: 'Feed cards that the feed does not show', render: () => <Cards items={unusedKinds} /> },
  { title: 'Feed cards without albums', render: () => <Cards items={withoutAlbums} /> },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, paddingHorizontal: 18 },
  cell: { width: WIDTH },
});
