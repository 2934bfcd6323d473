import { memo, type RefObject, useCallback, useDeferredValue, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { hairline } from 'src/Common/kit/device';
import type { TrackPlayerPageData } from '../hooks/useTrackPlayerPageData';
import RecommendSection from './RecommendSection';

interface RecommendPageProps {
  data: TrackPlayerPageData;
  isVisible: boolean;
  /** How far the list is scrolled, for whoever wants to know it later. */
  offset: RefObject<number>;
}

/** The recommendations, under a line once something has gone beneath the bar. */
export default memo(function RecommendPage({ data, isVisible, offset }: RecommendPageProps) {
  // The track that is being opened comes first.
  const { albumInfo, albumInfoExtra, trackInfo, playListId } = useDeferredValue(data);
  const [isScrolled, setIsScrolled] = useState(false);
  const follow = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
      setIsScrolled(offset.current > 0);
    },
    [offset],
  );
  if (!albumInfo || !albumInfoExtra) {
    return null;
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
