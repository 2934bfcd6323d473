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

/** What all cards of one feed share. */
export interface CardSetting {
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
  setting: CardSetting;
}

/** The weekly collection is also known by its id, which counts for every kind but 1 to 9. */
function kindOf({ UIType, itemId }: ExploreItem): Kind | undefined {
  const hasOwnCard = UIType !== undefined && UIType >= Kind.Album && UIType <= Kind.Flip;
  return itemId === 'CARD_WEEKLY_COLLECTION' && !hasOwnCard ? Kind.WeeklyCollection : UIType;
}

/** Picks the card for an item's kind. */
function FeedCard({ item, cardIndex, users, setting }: FeedCardProps) {
  const { feed, logConfig, cardWidth, exposed, forceOssLogReportCount } = setting;
  const plain = { item, cardIndex, logConfig, exposed, onClickCard: feed.onClickCard };
  const counted = { ...plain, forceOssLogReportCount };
  const kind = kindOf(item);
  switch (kind) {
    case Kind.Album:
      return (
        <AlbumCard {...counted} users={users} cardWidth={cardWidth} onClickCard={feed.onClickAlbumCard} />
      );
    case Kind.Category:
      return <CategoryCard {...counted} />;
    case Kind.Tag:
      return <AlbumListCard {...counted} />;
    case Kind.YouMayAlsoLike:
      return <RelatedRecommendCard {...plain} />;
    case Kind.RecUser:
      return <RecUserCard {...plain} users={users} onClickSubscribe={feed.onClickSubscribe} />;
    case Kind.RecordRoom:
      return <RecordCard {...plain} users={users} />;
    case Kind.NoviceBenefit:
      return <NoviceCard {...counted} onClickCard={feed.onClickNoviceCard} />;
    case Kind.FreeMember:
      return <FreeMemberCard {...counted} />;
    case Kind.Flip:
      return <FlipCard {...counted} />;
    case Kind.WeeklyCollection:
      return <WeeklyCollectionCard {...plain} cardContent={item.cardContent} />;
    case Kind.RankingCategory:
      return <RankingCategoryCard {...counted} />;
    case Kind.FM:
      // The radio reads its content once, at mount.
      return <FMCard key={item.cardContent?.trackList?.tracklistId} {...counted} />;
    case Kind.Topic:
      return <WrapTopicCard {...counted} cardWidth={cardWidth} />;
    case Kind.WeeklyLuckyDraw:
      return <WeeklyLuckyDrawCard {...counted} handleClickDisappear={feed.handleClickDisappear} />;
    default:
      kind satisfies undefined; // Every kind of the enum needs a card above.
      return <NotSupportCard />;
  }
}

/** Every page brings a new list of users. A card renders again only when somebody it names has changed. */
function isSameCard(before: FeedCardProps, now: FeedCardProps): boolean {
  if (before.item !== now.item || before.cardIndex !== now.cardIndex || before.setting !== now.setting) {
    return false;
  }
  const { actionVid, recommendUser, roomInfo } = now.item;
  const userOf = (users: User[], vid: number | undefined) => users.find((user) => user.vid === vid);
  return (
    before.users === now.users ||
    [actionVid, recommendUser?.userVid, ...withoutNulls(roomInfo?.inviteVids)].every(
      (vid) => userOf(before.users, vid) === userOf(now.users, vid),
    )
  );
}

export default memo(FeedCard, isSameCard);
