import { memo, useMemo } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import PlaceholderView from 'src/Core/Components/Placeholder';
import type { MilestoneFace } from '../../hooks/useMilestone';
import { TrackPlayerSpaceBetweenCoverAndTrackName } from '../../hooks/usePlayerModuleStyle';
import { COVER_CORNER } from './coverSizes';
import MilestoneSide from './MilestoneSide';
import type { CoverFlip } from './useCoverFlip';

interface CoverButtonProps {
  /** Width and height of the cover, in points. */
  size: number;
  albumInfo?: AlbumInfo | null;
  darkMode?: boolean;
  /** View tag of the cover that opened the player. The host animates it into place. */
  coverContainerViewTag?: number;
  coverFlip: CoverFlip;
  milestoneFace: MilestoneFace;
  onPress(): void;
  onShare(): void;
}

/** The album's cover. Once the listener has reached a milestone, it is on the back. */
export default memo(function CoverButton(props: CoverButtonProps) {
  const { size, albumInfo, darkMode, coverContainerViewTag, coverFlip, milestoneFace } = props;
  const { cover, milestone, isFlipped } = coverFlip;
  const square = { width: size, height: size };
  const hasBack = Boolean(milestoneFace.buttonText);
  const coverData = useMemo(
    () => ({
      coverType: 'large' as const,
      coverSize: size,
      cornerRadius: COVER_CORNER,
      useCornerRadius: true,
      shadowPathSizeRatio: 0.18,
      coverContainerViewTag,
    }),
    [size, coverContainerViewTag],
  );
  return (
    <View style={[styles.place, square]}>
      <Pressable
        accessible
        accessibilityRole="button"
        accessibilityLabel="专辑封面"
        testID="ViewID_PlayerAlbumCoverButton"
        onPress={props.onPress}
      >
        <PlaceholderView style={[styles.box, square]} color="#888" isReady={Boolean(albumInfo)}>
          {albumInfo && (
            // No 3D transform for a cover without a back, because it would blur the picture slightly.
            <Animated.View style={[square, hasBack && styles.oneSided, hasBack && cover.style]}>
              <AlbumCover darkMode={darkMode} albumInfo={albumInfo} coverData={coverData} style={square} />
            </Animated.View>
          )}
        </PlaceholderView>
      </Pressable>
      {albumInfo && hasBack && (
        <MilestoneSide
          face={milestoneFace}
          size={size}
          colors={albumInfo.coverBoxInfo?.colors}
          darkMode={darkMode}
          side={milestone}
          isFacing={isFlipped}
          onShare={props.onShare}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  place: { marginBottom: TrackPlayerSpaceBetweenCoverAndTrackName },
  box: { borderRadius: COVER_CORNER },
  oneSided: { backfaceVisibility: 'hidden' },
});
