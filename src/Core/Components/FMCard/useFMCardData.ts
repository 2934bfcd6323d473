import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { useMultiNativeModel, useNativeModel } from 'src/Common/NativeModelManager';
import type { AlbumInfo, TrackInfo, TrackList } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { useHostEvent } from 'src/Common/useHostEvent';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api from './api';
import { cardItems, type FMCardItem, NO_COLOUR, TEXT_COLOUR } from './cardItems';
import { type FMCardContent, saveContent } from './savedContent';

export { type FMCardContent, trackListSaveTemplate } from './savedContent';

/** A colour that may be animated between the colours of two covers. */
type FMCardColour = string | Animated.AnimatedInterpolation<string>;

/** Data of a radio card. Without `trackInfo` there is nothing to show. */
export interface FMCardModel {
  trackListInfo?: TrackList | null;
  albumInfo?: AlbumInfo;
  trackInfo?: TrackInfo;
  textColor: string;
  backgroundColor: FMCardColour;
  /** True if the player is playing this list, but a track that the card does not know. */
  isNotFound: boolean;
}

const FADE = 300;
const DARK_BACKGROUND = '#262626';

/** Returns the last `live` value that was not null, or `first` before there was one. */
function useLastValue<Value>(first: Value, live: Value | null | undefined): Value {
  const [lastValue, setLastValue] = useState(first);
  if (live != null && live !== lastValue) {
    setLastValue(live);
    return live;
  }
  return lastValue;
}

type Entities<Entity> = (Entity | null | undefined)[];

/** `useLastValue` for a list of entities. Some of them may have been removed. */
function useLastEntities<Entity>(
  first: Entity[] | null | undefined,
  live: Entities<Entity>,
  isReading: boolean,
): Entities<Entity> {
  // Entities that are still loading must not count as missing.
  return useLastValue<Entities<Entity>>(first ?? [], !isReading && live.some(Boolean) ? live : undefined);
}

/** The track that the player is at in this radio. Until it has played the radio, that is the first track. */
function useCurrentItem(items: FMCardItem[], listId: string | undefined) {
  const { playListType, playListId, trackId } = usePlayerBaseStatus();
  const isPlayersList =
    Boolean(listId) && playListType === PlayListType.PlayListType_TrackList && playListId === listId;
  // Computed during render. In an effect, the card would show a wrong track for one frame.
  const found = useLastValue(
    0,
    isPlayersList ? items.findIndex(({ trackInfo }) => trackInfo.trackId === trackId) : undefined,
  );
  const isNotFound = found < 0;
  const index = Math.max(0, found);

  const [position] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    if (!isPlayersList) {
      return;
    }
    if (isNotFound) {
      position.setValue(0);
    } else {
      const fade = { toValue: index, duration: FADE, easing: Easing.linear, useNativeDriver: false };
      Animated.timing(position, fade).start();
    }
  }, [isPlayersList, index, isNotFound, position]);
  useEffect(() => () => position.stopAnimation(), [position]);

  return { index, isNotFound, position };
}

function backgroundOf(items: FMCardItem[], position: Animated.Value): FMCardColour {
  const colours = items.map(({ backgroundColor }) => backgroundColor);
  if (colours.length < 2) {
    return colours[0] ?? NO_COLOUR;
  }
  return position.interpolate({
    inputRange: colours.map((_, index) => index),
    outputRange: colours,
    extrapolate: 'clamp',
  });
}

/**
 * Returns the data of a radio card, updated with its entities and the player. `content` must be present on
 * mount. Use a new `key` for another radio.
 */
export function useFMCardData(content?: FMCardContent | null): FMCardModel {
  // This effect must be the first, so that the host has the entities before the hooks below read them.
  const [first] = useState(content);
  useEffect(() => {
    if (first) {
      saveContent(first);
    }
  }, [first]);

  const darkMode = useTheme() === 'dark';
  const listId = content?.trackList?.tracklistId;
  const [liveList] = useNativeModel('trackList', listId);
  const trackListInfo = useLastValue(first?.trackList, liveList);
  const trackItems = withoutNulls(trackListInfo?.trackItems);
  const albumIds = useMemo(() => trackItems.map(({ albumId }) => albumId), [trackItems]);
  const trackIds = useMemo(() => trackItems.map(({ trackId }) => trackId), [trackItems]);
  const [liveAlbums, readsAlbums] = useMultiNativeModel('albumInfo', albumIds);
  const [liveTracks, readsTracks] = useMultiNativeModel('trackInfo', trackIds);
  const isReading = readsAlbums || readsTracks;
  // The old items stay while the entities of a changed list load. Otherwise the card would disappear for a
  // moment.
  const shownItems = useLastValue(trackItems, isReading ? undefined : trackItems);
  const albums = useLastEntities(first?.albums, liveAlbums, isReading);
  const tracks = useLastEntities(first?.tracks, liveTracks, isReading);

  useHostEvent('DidBecomeActive', () => {
    if (listId) {
      console.log('[FMCard] DidBecomeActive', listId);
      logFailure(api.syncTrackList(listId), '[FMCard] list not fetched');
    }
  });

  const items = useMemo(
    () => cardItems(shownItems, albums, tracks, darkMode),
    [shownItems, albums, tracks, darkMode],
  );
  const { index, isNotFound, position } = useCurrentItem(items, trackListInfo?.tracklistId);
  const background = useMemo(() => backgroundOf(items, position), [items, position]);
  const item: FMCardItem | undefined = items[index];
  return {
    trackListInfo,
    albumInfo: item?.albumInfo,
    trackInfo: item?.trackInfo,
    textColor: item?.textColor ?? TEXT_COLOUR,
    backgroundColor: darkMode ? DARK_BACKGROUND : background,
    isNotFound,
  };
}

export default useFMCardData;
