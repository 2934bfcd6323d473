/*
 * Draws a radio's name and current cover above the title of its current track and a play button.
 * The data comes in through props and is passed down; the card itself keeps no state. There are
 * two separate paths for a press: the card starts the list through the host and opens the player
 * page, while the button sends its own player command and reports through `onClickPlay`.
 */
import { Animated, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { hairline } from 'src/Common/kit/device';
import type { TrackList } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { logFailure } from 'src/Core/utils/async';
import FMCardPlayButton from './FMCardPlayButton';
import type { FMCardModel } from './useFMCardData';

export { default as FMCardPlayButton } from './FMCardPlayButton';

/**
 * The model is partial, so the card can be drawn before its data is known: the texts are then
 * empty, the background has its default colour, and presses have no effect.
 */
interface FMCardProps extends Partial<FMCardModel> {
  trackListInfo?: TrackList | null;
  onClickCard?: () => void;
  /** Called with true to play and false to pause. */
  onClickPlay?: (plays: boolean) => void;
}

/**
 * Card of a radio, which is a list of tracks from many albums. A tap plays it and opens the player. The play
 * button plays it without opening the player. `useFMCardData` supplies the props.
 */
export default function FMCard(props: FMCardProps) {
  const { trackListInfo, albumInfo, trackInfo, textColor, isNotFound, onClickCard, onClickPlay } = props;
  const { backgroundColor = '#CFF1F1' } = props;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  // Name and title share this colour, and the button's icon gets the same value, so they stay
  // readable together on the cover's colour.
  const colour = { color: textColor };

  const open = () => {
    const playListId = trackListInfo?.tracklistId;
    const trackId = trackInfo?.trackId;
    // Both ids are needed to start the list and to build the player's address. Without them
    // `onClickCard` is not called either.
    if (!playListId || !trackId) {
      return;
    }
    // The same item goes to the host and into the address, so the page opens for the track that
    // was started.
    const item = { playListType: PlayListType.PlayListType_TrackList, playListId, trackId };
    // The result is not awaited: the player opens at once, and a failure to start the list does
    // not stop the navigation.
    logFailure(BridgeManager.triggerAutoPlayList(item), '[FMCard] list not started');
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, { ...item, alreadyAutoPlay: 1, ps: 1 });
    onClickCard?.();
    console.log('FMCard handleClickCard trackInfo', trackInfo);
    console.log('FMCard handleClickCard trackListInfo', trackListInfo);
  };

  return (
    // Not accessible as a whole, so that a screen reader can reach the texts and the button.
    <CustomTouchable accessible={false} activeOpacity={0.7} onPress={open}>
      <Animated.View style={[styles.card, { backgroundColor }]}>
        <View style={[styles.row, styles.header]}>
          <LKText numberOfLines={2} style={[styles.name, colour]}>
            {trackListInfo?.name}
          </LKText>
          <AlbumCover
            albumInfo={albumInfo}
            coverData={{ coverSize: 36, coverType: 'middle', hideShadow: true, cornerRadius: 4 }}
            darkMode={darkMode}
            style={styles.cover}
          />
        </View>
        <View style={styles.divider} />
        <View style={[styles.row, styles.player]}>
          <LKText numberOfLines={2} style={[styles.title, colour]}>
            {trackInfo?.title ?? ''}
          </LKText>
          <FMCardPlayButton
            tracklistId={trackListInfo?.tracklistId}
            albumId={albumInfo?.albumId}
            trackId={trackInfo?.trackId}
            iconColor={textColor}
            isNotFound={isNotFound}
            onClick={onClickPlay}
          />
        </View>
      </Animated.View>
    </CustomTouchable>
  );
}

/**
 * The heights depend on each other. Two lines of the name take 2 x 18 = 36 points, which fills the
 * header and equals the cover's size; two lines of the title take 36 of the 38 points in the lower
 * row. Both texts may shrink, so that a long one wraps instead of pushing the cover or the button
 * out of its row.
 */
const sheet = EStyleSheet.create({
  card: { padding: 12, paddingBottom: 14 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  header: { height: 36 },
  name: {
    flexShrink: 1,
    marginRight: 8,
    fontFamily: 'ReeJi-BigRuixain-BlackGB',
    fontSize: 17,
    lineHeight: 18,
  },
  cover: { width: 36, height: 36 },
  divider: { height: hairline, marginVertical: 12, backgroundColor: BaseColorsFunc(Colour.text, 0.06) },
  player: { height: 38 },
  title: { flexShrink: 1, marginRight: 8, fontSize: 13, lineHeight: 18, fontWeight: FontWeightBold },
});
