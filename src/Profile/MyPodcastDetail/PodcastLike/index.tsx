/*
 * Shows the likes of one album as a list of cards. `useLikes` supplies the rows and the loading
 * functions, and `CreatorList` receives them with the functions for drawing a row and for loading
 * more. After later renders the screen also emits an event for the count of new likes.
 */
import { memo, useEffect, useRef } from 'react';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import EventBus from 'src/Common/EventBus';
import { readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import ReviewLikeCard from 'src/Core/CommunityLayout/ReviewCard/FeatureCards/ReviewLikeCard';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { ModuleName } from 'src/Core/Constant';
import { useReturn } from 'src/Core/hooks/useReturn';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import type { CreatorScreenProps } from '../../MyPodcast/screenProps';
import CreatorList from '../CreatorList';
import { likesVariant } from '../CreatorList/variants';
import type { LikeRow } from './likeRows';
import { useLikes } from './useLikes';

/**
 * Used both for the registration and for the mount event, so the two names agree.
 */
export const moduleName = ModuleName.podcastLike;

/**
 * Each card gets the fields of its row one by one. `creatData` builds new row objects for new
 * data, so a card that took the whole row would render again even with the same user and track.
 */
const LikeCard = memo(ReviewLikeCard);
/**
 * Two likes can share a second, so the index is added: `likeTime` 1600 at row 3 gives `1600_3`. A
 * row that moves to another index gets a new key and is mounted again.
 */
const keyOf = ({ likeTime }: LikeRow, index: number) => `${likeTime ?? 0}_${index}`;

function PodcastLike(screen: CreatorScreenProps) {
  const { albumId = '', darkMode, width } = screen;
  useMountEvent(readId(screen.rnAppId), moduleName);
  const likes = useLikes(albumId, readId(screen.vid));
  // `refresh` stands after the spread, so the quiet variant wins over a field of the same name in
  // `likes`.
  useReturn(readId(screen.rnAppId), { ...likes, refresh: likes.refreshQuietly });

  // Makes other screens reload their count of new likes after each change here. Scrolling does not render, so
  // it does not count as a change.
  const hasRendered = useRef(false);
  // There is no dependency list, so this runs after every render of the screen. The flag is set
  // after the check, so the first run emits nothing.
  useEffect(() => {
    if (hasRendered.current) {
      EventBus.emit('updateLikeListUnreadCount');
    }
    hasRendered.current = true;
  });

  return (
    <CreatorList
      variant={likesVariant}
      screen={screen}
      count={likes.totalLikeCount}
      albumName={likes.albumInfo?.name}
      status={likes.status}
      isEmpty={likes.isEmpty}
      onRetry={likes.load}
      rows={likes.rows}
      keyOf={keyOf}
      renderItem={({ item }) => (
        <LikeCard
          reviewType={IReviewType.trackLike}
          author={item.users}
          trackInfo={item.trackInfos}
          albumInfo={item.albumInfo}
          createTime={item.likeTime}
          width={width}
          darkMode={darkMode}
        />
      )}
      footer={likes.hasMore ? <LoadMoreFooterView isLoading={likes.isLoadingMore} /> : null}
      onEndReached={likes.loadMore}
    />
  );
}

export const componentContainer = registerScreen(moduleName, withThemeEventWrapper(PodcastLike));
