import { memo, type ReactElement } from 'react';
import ShadowView from 'src/Common/components/ShadowView';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import { type ExploreCardProps, type ExploreItem, IExploreUIType } from '../interface';
import NoviceBenefitsCard from './NoviceBenefitsCard';
import RecommendAlbumCard from './RecommendAlbumCard';
import RecordCard from './RecordCard';
import TrackCard from './TrackCard';
import YouMayAlsoLikeCard from './YouMayAlsoLikeCard';

/** What the cards tell the feed. */
export interface CardTaps {
  onCardOpened(cardId?: string): void;
  onAlbumOpened(cardId?: string, albumId?: string): void;
  onNoviceOpened(): void;
}

interface AnyCardProps extends ExploreCardProps {
  users: User[];
  noviceItem?: ExploreItem;
  taps: CardTaps;
  rnAppId: Id;
  rnDebug: boolean;
}

const namedUsers = new WeakMap<ExploreItem, User[]>();

/** The users whom an item names: the same list while they are the same, so a further page renders no card again. */
export function usersOfCard(item: ExploreItem, users: User[]): User[] {
  const named = users.filter(
    ({ vid }) => vid && (vid === item.fromUserVid || item.roomInfo?.inviteVids?.includes(vid)),
  );
  const before = namedUsers.get(item);
  if (before?.length === named.length && before.every((user) => named.includes(user))) {
    return before;
  }
  namedUsers.set(item, named);
  return named;
}

function cardOfKind({ users, noviceItem, taps, rnAppId, rnDebug, ...card }: AnyCardProps): ReactElement {
  const albumRow = { ...card, rnAppId, fullWidth: card.logConfig.width, onClickAlbum: taps.onAlbumOpened };
  switch (card.item.UIType) {
    case IExploreUIType.Recording:
      return <RecordCard {...card} users={users} rnDebug={rnDebug} />;
    case IExploreUIType.NoviceBenefits:
      return <NoviceBenefitsCard {...card} onClickedCard={taps.onNoviceOpened} />;
    case IExploreUIType.YouMayAlsoLike:
      return (
        <YouMayAlsoLikeCard
          {...albumRow}
          noviceBenefitsItem={noviceItem}
          onClickedCard={taps.onNoviceOpened}
        />
      );
    case IExploreUIType.AlbumRecommend:
      return <RecommendAlbumCard {...albumRow} />;
    case IExploreUIType.Tag:
    case IExploreUIType.UserAction:
    case undefined:
      return (
        <TrackCard
          {...card}
          users={users}
          clickedTrackCard={taps.onCardOpened}
          onClickTitle={taps.onAlbumOpened}
        />
      );
  }
}

/** The card of one item, chosen by its kind. */
export default memo(function ExploreCard(props: AnyCardProps) {
  return <ShadowView>{cardOfKind(props)}</ShadowView>;
});
