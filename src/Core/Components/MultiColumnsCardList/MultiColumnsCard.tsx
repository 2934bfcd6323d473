/*
 * Draws an album or track card: cover, title, an optional author line and a line with further
 * information. The texts are derived from the item on each render, and a tap opens a link built
 * from the same item before the caller's handler runs. CardExposure surrounds the content inside
 * the touchable, so one card handles both taps and exposure reports.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { AlbumPageLink, FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import CardExposure from './CardExposure';
import { MultiColumnsCardPadding, MultiColumnsSpacing } from './MultiColumnsConstants';
import type { CardHandlers, CardItem, CardLogConfig } from './records';

/** Person named below an album's title. */
export enum AuthorStringType {
  /** The book's author, or the narrator if there is none. */
  Default = 0,
  /** The narrator, or the book's author if there is none. */
  Topic = 1,
}

interface MultiColumnsCardProps extends CardHandlers {
  albumTO: CardItem;
  cardWidth: number;
  /** Index of the card in its list. */
  cardIndex: number;
  authorStringType?: AuthorStringType;
  logConfig?: CardLogConfig;
  style?: StyleProp<ViewStyle>;
}

/**
 * Opens the player for a track with an id, and the album page otherwise. A track with an empty id
 * therefore leads to its album.
 */
function open({ albumInfo, albumInfoExtra, trackInfo }: CardItem, additionalParams?: object): void {
  const albumId = albumInfo?.albumId;
  if (trackInfo?.trackId) {
    const { trackId } = trackInfo;
    // The additional parameters are spread last and win over equal names: `{ autoPlay: 0 }` opens
    // the player without starting it. Spreading undefined adds nothing.
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, {
      albumId,
      trackId,
      autoPlay: 1,
      ...additionalParams,
    });
  } else {
    // Passes on the track id from the album's extra data, if there is one.
    BridgeManager.navigateToURL(AlbumPageLink, {
      albumId,
      trackId: albumInfoExtra?.trackId,
      ...additionalParams,
    });
  }
}

/**
 * Chooses the lines of text. The result for a track has no `author`, so the card leaves that line
 * out.
 */
function textsOf(item: CardItem, authorStringType: AuthorStringType) {
  const { albumInfo, albumInfoExtra, trackInfo, trackInfoExtra } = item;
  // Both records are needed. An item with `trackInfo` alone shows the album's texts, although its
  // cover has the play image and a tap still opens the player.
  if (trackInfo && trackInfoExtra) {
    const listenCount = trackInfoExtra.albumListenCount ?? 0;
    return {
      title: trackInfo.title,
      info: BusinessUtils.albumOtherInfoText({ albumInfo, trackInfo, listenCount, showThemeTag: false }),
    };
  }
  // Uses `||` so that a count of 0 also moves on to the next source: a `listenCount` of 0 with a
  // `totalListenCnt` of 10,000 gives 10,000.
  const listenCount = albumInfoExtra?.listenCount || albumInfoExtra?.totalListenCnt || 0;
  return {
    title: albumInfo?.name,
    author:
      authorStringType === AuthorStringType.Topic
        ? BusinessUtils.topicAlbumAuthorString(albumInfo)
        : BusinessUtils.albumAuthorString(albumInfo, { albumInfoExtra }),
    info: BusinessUtils.albumOtherInfoText({ albumInfo, listenCount }),
  };
}

/** A card with an album or one of its tracks. A tap on a track starts playing it. */
export default memo(function MultiColumnsCard({
  albumTO,
  cardWidth,
  cardIndex,
  ...props
}: MultiColumnsCardProps) {
  const { authorStringType = AuthorStringType.Default, logConfig, style } = props;
  const { onClickCard, onExposureCard, additionalClickParams } = props;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  // The cover is a square that fills the card between its paddings: a card 163 wide has a cover of
  // 163 - 2 * 20 = 123.
  const side = cardWidth - 2 * MultiColumnsCardPadding;
  const { title, author, info } = textsOf(albumTO, authorStringType);

  // The order matters to callers: the parameters are computed first because the link needs them,
  // and `onClickCard` comes last, when the link has been opened.
  const onPress = () => {
    console.log('MultiColumnsCard handleClickCard', JSON.stringify(albumTO));
    const additionalParams = additionalClickParams?.(albumTO);
    if (additionalClickParams) {
      console.log('MultiColumnsCard additionalParams =', additionalParams);
    }
    open(albumTO, additionalParams);
    onClickCard?.(albumTO, cardIndex);
  };

  return (
    <CustomTouchable
      style={[styles.card, { width: cardWidth }, style]}
      activeOpacity={0.8}
      accessibilityRole="button"
      onPress={onPress}
    >
      <CardExposure item={albumTO} index={cardIndex} logConfig={logConfig} onExposureCard={onExposureCard}>
        <AlbumCover
          albumInfo={albumTO.albumInfo}
          coverData={{ coverType: 'middle', coverSize: side }}
          hasPlayImage={Boolean(albumTO.trackInfo)}
          darkMode={darkMode}
          style={{ width: side, height: side }}
        />
        <LKText numberOfLines={2} style={styles.title}>
          {title}
        </LKText>
        {author ? (
          <LKText numberOfLines={1} style={styles.author}>
            {author}
          </LKText>
        ) : null}
        <LKText numberOfLines={1} style={styles.info}>
          {info}
        </LKText>
      </CardExposure>
    </CustomTouchable>
  );
});

/**
 * The card's width is not set here, as it depends on the screen and is added at render time.
 */
const sheet = EStyleSheet.create({
  card: {
    marginBottom: MultiColumnsSpacing,
    padding: MultiColumnsCardPadding,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  title: {
    marginTop: 14,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  author: { marginTop: 6, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.author) },
  info: { marginTop: 6, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
});
