/*
 * Chooses the card component for a feed item and hands it the props that this card needs. `kindOf`
 * settles the kind, the switch in `FeedCard` maps it to a component, and `isSameCard` decides
 * through `memo` whether a new render is needed at all. Values common to the whole feed travel in
 * one `shared` object, while the item, its index and the users come separately. The comparison
 * works by identity, so items, users and `shared` have to be replaced, not changed in place, for a
 * card to show new data.
 */
import { memo } from 'react';
import type { LogConfig } from 'src/Common/components/LogReportWrapper';
import type { User } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import AlbumCard from './components/AlbumCard';
import AlbumListCard from './components/AlbumListCard';
import CategoryCard from './components/CategoryCard';
import FlipCard from './components/FlipCard';
import FMCard from './components/FMCard';
import FreeMemberCard from './components/FreeMemberCard';
import NotSupportCard from './components/NotSupportCard';
import NoviceCard from './components/NoviceCard';
import RankingCategoryCard from './components/RankingCategoryCard';
import RecordCard from './components/RecordCard';
import RecUserCard from './components/RecUserCard';
import RelatedRecommendCard from './components/RelatedRecommendCard';
import WeeklyCollectionCard from './components/WeeklyCollectionCard';
import WeeklyLuckyDrawCard from './components/WeeklyLuckyDrawCard';
import WrapTopicCard from './components/WrapTopicCard';
import type { ExploreFeed } from './ExploreFeed';
import { type ExploreItem, WaterfallExploreUIType as Kind } from './interface';

/** The same for all cards of a feed. */
export interface SharedCardProps {
  /**
   * Naming only these callbacks lets a plain object with the same members take the place of a
   * whole `ExploreFeed`.
   */
  feed: Pick<
    ExploreFeed,
    | 'loadMore'
    | 'onClickCard'
    | 'onClickAlbumCard'
    | 'onClickNoviceCard'
    | 'onClickSubscribe'
    | 'handleClickDisappear'
  >;
  logConfig: LogConfig;
  cardWidth: number;
  exposed: boolean;
  forceOssLogReportCount: number;
}

interface FeedCardProps {
  item: ExploreItem;
  cardIndex: number;
  users: User[];
  /**
   * Keep the same object between renders until one of its values changes. A fresh object each time
   * would render every card again.
   */
  shared: SharedCardProps;
}

/** The weekly collection may have another `UIType`. It is then recognised by its id. */
function kindOf({ UIType, itemId }: ExploreItem): Kind | undefined {
  // The range test relies on the order of the enum's values between `Album` and `Flip`. An item
  // with the collection's id but no `UIType` becomes `WeeklyCollection`, while one with
  // `Kind.Album` and that id keeps its album card.
  const hasOwnCard = UIType !== undefined && UIType >= Kind.Album && UIType <= Kind.Flip;
  return itemId === 'CARD_WEEKLY_COLLECTION' && !hasOwnCard ? Kind.WeeklyCollection : UIType;
}

/** Renders an item with the card of its kind. */
function FeedCard({ item, cardIndex, users, shared }: FeedCardProps) {
  const { feed, logConfig, cardWidth, exposed, forceOssLogReportCount } = shared;
  const baseProps = { item, cardIndex, logConfig, exposed, onClickCard: feed.onClickCard };
  // Cards that get `baseProps` alone receive no `forceOssLogReportCount`, so a change of that
  // count reaches only the cards given `reportedProps`.
  const reportedProps = { ...baseProps, forceOssLogReportCount };
  const kind = kindOf(item);
  switch (kind) {
    case Kind.Album:
      // `onClickCard` has to stand after the spread, because the later prop wins over the general
      // handler in `baseProps`. The novice card below depends on the same order.
      return (
        <AlbumCard
          {...reportedProps}
          users={users}
          cardWidth={cardWidth}
          onClickCard={feed.onClickAlbumCard}
        />
      );
    case Kind.Category:
      return <CategoryCard {...reportedProps} />;
    case Kind.Tag:
      return <AlbumListCard {...reportedProps} />;
    case Kind.YouMayAlsoLike:
      return <RelatedRecommendCard {...baseProps} />;
    case Kind.RecUser:
      return <RecUserCard {...baseProps} users={users} onClickSubscribe={feed.onClickSubscribe} />;
    case Kind.RecordRoom:
      return <RecordCard {...baseProps} users={users} />;
    case Kind.NoviceBenefit:
      return <NoviceCard {...reportedProps} onClickCard={feed.onClickNoviceCard} />;
    case Kind.FreeMember:
      return <FreeMemberCard {...reportedProps} />;
    case Kind.Flip:
      return <FlipCard {...reportedProps} />;
    case Kind.WeeklyCollection:
      return <WeeklyCollectionCard {...baseProps} cardContent={item.cardContent} />;
    case Kind.RankingCategory:
      return <RankingCategoryCard {...reportedProps} />;
    // Two items without a track list both have an undefined key, so going from one to the other
    // keeps the mounted card.
    case Kind.FM:
      // The radio card reads its content only when it mounts, so another track list needs another key.
      return <FMCard key={item.cardContent?.trackList?.tracklistId} {...reportedProps} />;
    case Kind.Topic:
      return <WrapTopicCard {...reportedProps} cardWidth={cardWidth} />;
    case Kind.WeeklyLuckyDraw:
      return <WeeklyLuckyDrawCard {...reportedProps} handleClickDisappear={feed.handleClickDisappear} />;
    // The check on the next line exists at compile time only: a new enum member without a case
    // makes it fail to compile. At run time an item with no `UIType`, or with a number the enum
    // lacks, still ends here.
    default:
      kind satisfies undefined; // Every kind of the enum needs a card above.
      return <NotSupportCard />;
  }
}

/** Each page brings a new list of users. A card renders again only if its own users have changed. */
function isSameCard(before: FeedCardProps, now: FeedCardProps): boolean {
  if (before.item !== now.item || before.cardIndex !== now.cardIndex || before.shared !== now.shared) {
    return false;
  }
  // These are the ids by which an item refers to users: who acted on it, who is recommended and
  // who is invited to its room. A card that shows a user found by some other id needs that id
  // here, or it keeps showing old data.
  const { actionVid, recommendUser, roomInfo } = now.item;
  // Users are compared as objects. One missing from both lists counts as unchanged, and one who
  // appears only in the new list makes the card render.
  const userOf = (users: User[], vid: number | undefined) => users.find((user) => user.vid === vid);
  return (
    before.users === now.users ||
    [actionVid, recommendUser?.userVid, ...withoutNulls(roomInfo?.inviteVids)].every(
      (vid) => userOf(before.users, vid) === userOf(now.users, vid),
    )
  );
}

/**
 * `memo` skips the render when the function returns true, the reverse of a "should update" test.
 */
export default memo(FeedCard, isSameCard);
