/*
 * Maps a feed item to the card component for its UIType and puts a shadow view around it. The card
 * is memoised, so it renders again only when a prop changes identity. The feed therefore passes
 * each card the array from `usersOfCard`, not the full list of users, and the cards answer through
 * one shared set of callbacks.
 */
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

/** Callbacks from the cards to the feed. */
export interface CardCallbacks {
  onCardOpened(cardId?: string): void;
  onAlbumOpened(cardId?: string, albumId?: string): void;
  onNoviceOpened(): void;
}

interface AnyCardProps extends ExploreCardProps {
  users: User[];
  /**
   * Read only by the "you may also like" card.
   */
  noviceItem?: ExploreItem;
  callbacks: CardCallbacks;
  rnAppId: Id;
  rnDebug: boolean;
}

/**
 * Keyed by the item object, so an entry can be collected together with its item.
 */
const namedUsers = new WeakMap<ExploreItem, User[]>();

/** The users that an item refers to. Returns the same array while they are unchanged, to avoid a render. */
export function usersOfCard(item: ExploreItem, users: User[]): User[] {
  const named = users.filter(
    ({ vid }) => vid && (vid === item.fromUserVid || item.roomInfo?.inviteVids?.includes(vid)),
  );
  const before = namedUsers.get(item);
  // Compares the user objects themselves and ignores their order. A user replaced by a new object
  // with the same `vid` counts as a change, so a new name or avatar gets through.
  if (before?.length === named.length && before.every((user) => named.includes(user))) {
    return before;
  }
  namedUsers.set(item, named);
  return named;
}

function cardOfKind({ users, noviceItem, callbacks, rnAppId, rnDebug, ...card }: AnyCardProps): ReactElement {
  const albumRow = {
    ...card,
    rnAppId,
    fullWidth: card.logConfig.width,
    onClickAlbum: callbacks.onAlbumOpened,
  };
  // There is no default: a new kind needs its own case, or the function returns undefined.
  switch (card.item.UIType) {
    case IExploreUIType.Recording:
      return <RecordCard {...card} users={users} rnDebug={rnDebug} />;
    case IExploreUIType.NoviceBenefits:
      return <NoviceBenefitsCard {...card} onClickedCard={callbacks.onNoviceOpened} />;
    case IExploreUIType.YouMayAlsoLike:
      return (
        <YouMayAlsoLikeCard
          {...albumRow}
          noviceBenefitsItem={noviceItem}
          onClickedCard={callbacks.onNoviceOpened}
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
          clickedTrackCard={callbacks.onCardOpened}
          onClickTitle={callbacks.onAlbumOpened}
        />
      );
  }
}

/** Renders an item with the card of its kind. */
export default memo(function ExploreCard(props: AnyCardProps) {
  return <ShadowView>{cardOfKind(props)}</ShadowView>;
});
