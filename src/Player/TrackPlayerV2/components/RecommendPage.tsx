/*
 * Shows the recommendations of the current page data, or the retry view while either album record
 * is missing. The list's scroll events feed `follow`, which writes the exact offset to the
 * parent's ref and keeps in state only whether it is above zero, so scrolling further down causes
 * no new render here.
 */
import { memo, type RefObject, useCallback, useDeferredValue, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { hairline } from 'src/Common/kit/device';
import type { TrackPlayerPageData } from '../hooks/useTrackPlayerPageData';
import PlayerRetry from './PlayerRetry';
import RecommendSection from './RecommendSection';

interface RecommendPageProps {
  data: TrackPlayerPageData;
  isVisible: boolean;
  /** Receives the list's scroll offset. */
  offset: RefObject<number>;
}

/** The recommendations. While they are scrolled, a divider is shown at the top. */
export default memo(function RecommendPage({ data, isVisible, offset }: RecommendPageProps) {
  // Deferred, so that the play page renders first.
  const { albumInfo, albumInfoExtra, trackInfo, playListId, status, retry } = useDeferredValue(data);
  const [isScrolled, setIsScrolled] = useState(false);
  const follow = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
      // Offsets of 0 and below, such as -20 in an iOS bounce, hide the divider; 1 shows it.
      setIsScrolled(offset.current > 0);
    },
    [offset],
  );
  // Has to come after the hooks, which must run in the same order in every render.
  if (!albumInfo || !albumInfoExtra) {
    return <PlayerRetry status={status} onRetry={retry} />;
  }
  return (
    <>
      <RecommendSection
        albumInfo={albumInfo}
        albumInfoExtra={albumInfoExtra}
        trackInfo={trackInfo}
        playlistId={playListId}
        isVisible={isVisible}
        onScroll={follow}
      />
      {isScrolled && <View style={[styles.line, { height: hairline() }]} />}
    </>
  );
});

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
});
