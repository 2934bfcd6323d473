import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { HostEvent } from 'src/Common/hostEvents';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { useMultiNativeModel, useNativeModel } from 'src/Common/NativeModelManager';
import type { AlbumInfo, TrackInfo, TrackList } from 'src/Common/NativeModelManager/records';
import { useDarkMode, useRNAppId } from 'src/Core/context/NativePropsContext';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { useRCTNativeEvent } from 'src/Core/hooks/useRCTNativeEvent';
import { forget } from 'src/Core/utils/async';
import api from './api';
import { cardItems, type FMCardItem, NO_COLOUR, TEXT_COLOUR } from './cardItems';
import { type FMCardContent, saveContent } from './savedContent';

export { type FMCardContent, trackListSaveTemplate } from './savedContent';

/** A colour that fades from one cover's to the next. */
export type FMCardColour = string | Animated.AnimatedInterpolation<string>;

/** What a radio card shows. Without a track there is nothing to show. */
export interface FMCardModel {
  trackListInfo?: TrackList | null;
  albumInfo?: AlbumInfo;
  trackInfo?: TrackInfo;
  textColor: string;
  backgroundColor: FMCardColour;
  /** The player plays this list, but a track that the card does not know. */
  isNotFound: boolean;
}

const FADE = 300;
const DARK_GROUND = '#262626';

/** The first value, until the screen's entities hold a newer one. */
function useKept<Value>(first: Value, live: Value | null | undefined): Value {
  const [kept, setKept] = useState(first);
  if (live && live !== kept) {
    setKept(live);
    return live;
  }
  return kept;
}

type Entities<Entity> = (Entity | null | undefined)[];

/** The same for a list's entities, of which some may have gone meanwhile. */
function useKeptAll<Entity>(
  first: Entity[] | null | undefined,
  [live, loading]: readonly [Entities<Entity>, boolean, unknown],
): Entities<Entity> {
  // While some are being read they are not missing.
  return useKept<Entities<Entity>>(first ?? [], !loading && live.some(Boolean) ? live : undefined);
}

/** The first track of the radio and, once the player plays the radio, the track that it is at. */
function useCurrentItem(items: FMCardItem[], listId: string | undefined) {
  const { playListType, playListId, trackId } = usePlayerBaseStatus();
  const [current, setCurrent] = useState({ index: 0, isNotFound: false });
  const [place] = useState(() => new Animated.Value(0));
  const isPlayersList =
    Boolean(listId) && playListType === PlayListType.PlayListType_TrackList && playListId === listId;

  // Before anything is painted: the card must not show its first track for a moment.
  useLayoutEffect(() => {
    if (!isPlayersList) {
      return;
    }
    const index = items.findIndex(({ trackInfo }) => trackInfo.trackId === trackId);
    const isNotFound = index < 0;
    setCurrent({ index: Math.max(0, index), isNotFound });
    if (isNotFound) {
      place.setValue(0);
    } else {
      const fade = { toValue: index, duration: FADE, easing: Easing.linear, useNativeDriver: false };
      Animated.timing(place, fade).start();
    }
  }, [items, isPlayersList, trackId, place]);
  useEffect(() => () => place.stopAnimation(), [place]);

  return { ...current, place };
}

function groundOf(items: FMCardItem[], place: Animated.Value): FMCardColour {
  const colours = items.map(({ backgroundColor }) => backgroundColor);
  if (colours.length < 2) {
    return colours[0] ?? NO_COLOUR;
  }
  return place.interpolate({
    inputRange: colours.map((_, index) => index),
    outputRange: colours,
    extrapolate: 'clamp',
  });
}

/**
 * Follows a radio and the player for a card. The content must be there when the card mounts; give another radio's card
 * another key.
 */
export function useFMCardData(content?: FMCardContent | null): FMCardModel {
  // Goes first, so that the host has the entities when they are looked for.
  const [first] = useState(content);
  useEffect(() => {
    if (first) {
      saveContent(first);
    }
  }, [first]);

  const darkMode = useDarkMode();
  const listId = content?.trackList?.tracklistId;
  const [liveList] = useNativeModel('trackList', listId);
  const trackListInfo = useKept(first?.trackList, liveList);
  const trackItems = trackListInfo?.trackItems;
  const albumIds = useMemo(() => (trackItems ?? []).map(({ albumId }) => albumId), [trackItems]);
  const trackIds = useMemo(() => (trackItems ?? []).map(({ trackId }) => trackId), [trackItems]);
  const albums = useKeptAll(first?.albums, useMultiNativeModel('albumInfo', albumIds));
  const tracks = useKeptAll(first?.tracks, useMultiNativeModel('trackInfo', trackIds));

  const onEvent = useCallback(
    ({ subevent }: HostEvent) => {
      if (subevent === 'DidBecomeActive' && listId) {
        console.log('[FMCard] DidBecomeActive', listId);
        forget(api.syncTrackList(listId), '[FMCard] list not fetched');
      }
    },
    [listId],
  );
  useRCTNativeEvent(useRNAppId(), onEvent);

  const items = useMemo(
    () => cardItems(trackItems, albums, tracks, darkMode),
    [trackItems, albums, tracks, darkMode],
  );
  const { index, isNotFound, place } = useCurrentItem(items, trackListInfo?.tracklistId);
  const ground = useMemo(() => groundOf(items, place), [items, place]);
  const item: FMCardItem | undefined = items[index];
  return {
    trackListInfo,
    albumInfo: item?.albumInfo,
    trackInfo: item?.trackInfo,
    textColor: item?.textColor ?? TEXT_COLOUR,
    backgroundColor: darkMode ? DARK_GROUND : ground,
    isNotFound,
  };
}

export default useFMCardData;
