/*
 * Draws a card with cover, title, author and a line of further details, and opens what it stands
 * for when tapped. The presence of `trackInfo` switches the whole card: the title, the play image
 * on the cover and the target of the tap. The owner sets the width and is told of each tap through
 * `onItemClick`.
 */
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import BusinessUtils from 'src/Core/BusinessUtils';
import { MultiColumnsCardPadding } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsConstants';
import { AlbumPageLink, FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { logFailure } from 'src/Core/utils/async';

interface RecommendAlbumCardProps {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  /** Set when a single track of the album is recommended. */
  trackInfo?: TrackInfo | null;
  /**
   * Outer width in points, padding included.
   */
  cardWidth: number;
  onItemClick(): void;
}

/**
 * For a track, playback is requested first and the player page opens without waiting for it, so a
 * failed start is logged but does not keep the page from opening. `alreadyAutoPlay` is sent along
 * because playback has been requested here. Without a track only the album page opens.
 */
function open({ albumId = '' }: AlbumInfo, trackInfo?: TrackInfo | null): void {
  if (trackInfo) {
    const { trackId } = trackInfo;
    logFailure(BridgeManager.triggerAutoPlay(albumId, trackId), '[RecommendAlbumCard] autoplay failed');
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, { albumId, trackId, ps: 1, alreadyAutoPlay: 1 });
  } else {
    BridgeManager.navigateToURL(AlbumPageLink, { albumId });
  }
}

/** Card of an album or of one of its tracks, for the player's dark background. A tap on a track plays it. */
export default function RecommendAlbumCard(props: RecommendAlbumCardProps) {
  const { albumInfo, albumInfoExtra, trackInfo, cardWidth, onItemClick } = props;
  if (!albumInfo) {
    return null;
  }
  // The square cover and the texts share the width inside the padding. A card of 170 with a
  // padding of 10 would leave 150.
  const side = cardWidth - 2 * MultiColumnsCardPadding;
  const author = BusinessUtils.albumAuthorString(albumInfo, { albumInfoExtra });
  return (
    <CustomTouchable
      style={[styles.card, { width: cardWidth }]}
      activeOpacity={0.8}
      accessibilityRole="button"
      onPress={() => {
        // Navigation is requested before the owner hears of the tap. The callback does not wait
        // for playback to start.
        open(albumInfo, trackInfo);
        onItemClick();
      }}
    >
      <AlbumCover
        albumInfo={albumInfo}
        coverData={{ coverType: 'middle', coverSize: side }}
        hasPlayImage={Boolean(trackInfo)}
        darkMode={false}
        style={{ width: side, height: side }}
      />
      <View style={{ width: side }}>
        <LKText numberOfLines={2} style={styles.title}>
          {trackInfo ? trackInfo.title : albumInfo.name}
        </LKText>
        {author ? (
          <LKText numberOfLines={1} style={styles.author}>
            {author}
          </LKText>
        ) : null}
        <LKText numberOfLines={1} style={styles.info}>
          {BusinessUtils.albumOtherInfoText({ albumInfo, listenCount: albumInfoExtra?.totalListenCnt ?? 0 })}
        </LKText>
      </View>
    </CustomTouchable>
  );
}

/**
 * The card's padding is the constant that `side` subtracts twice, so both must change together.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    padding: MultiColumnsCardPadding,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  title: { marginTop: 14, fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: 'white' },
  author: { marginTop: 6, fontSize: 12, lineHeight: 16, color: 'rgba(255, 255, 255, 0.8)' },
  info: { marginTop: 6, fontSize: 11, lineHeight: 16, color: 'rgba(255, 255, 255, 0.5)' },
});
