/*
 * Shows a recommended album or track as one tappable card and ties it to reporting, model saving
 * and navigation. The item supplies the texts, the link and the reasons, while the feed supplies
 * the users, the card width and the click callback. An exposure reports the card and hands its
 * models to the host. The card, its tags and its friend line have separate tap handlers, and these
 * give up before reporting if their target is missing.
 */
import { useRef } from 'react';
import { Dimensions, type View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { viewTag } from 'src/Common/kit/viewTag';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import {
  DistanceFromNavToAlbumCover,
  TrackPlayerCoverSize,
} from 'src/Core/BusinessConstants/trackPlayerAnimationConstant';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { toText } from 'src/Core/utils/toText';
import type { ExploreCardProps, ExploreItem, ExploreTag } from '../../interface';
import { WaterfallExploreSaveModelIds } from '../../utils';
import CardCover from '../CardCover';
import CardFrame, { checkedLink, openWithUtm, useCardReport } from '../CardFrame';
import FriendLine from './FriendLine';
import Reasons from './Reasons';

/**
 * In points, and exclusive: a width of exactly 500 still gets the narrow layout.
 */
const WIDE_SCREEN = 500;

/**
 * Saves a model unless its id is empty or already listed. The push changes the very list that the
 * check reads, so a repeated exposure, or another card with the same album, does not save again.
 */
function saveOnce(name: 'albumInfo' | 'trackInfo', id: string | undefined, item: ExploreItem): void {
  if (id && !WaterfallExploreSaveModelIds().includes(id)) {
    WaterfallExploreSaveModelIds().push(id);
    BridgeManager.saveModels(name, [{ [name]: item[name] }]);
  }
}

/** A recommended album, or one of its tracks. */
export default function AlbumCard(card: ExploreCardProps) {
  const { item, users, cardWidth = 0, onClickCard } = card;
  const { itemId, itemScheme, albumInfo, trackInfo, recReason, actionVid, actionName } = item;
  const { reasonAlbumId, reasonTrackId, reasonFriendVid, reasonTags } = item;
  const styles = useEStyleSheetFix(sheet);
  const { width, navigationBarHeight, statusBarHeight, rnDebug } = useNativeProps();
  const report = useCardReport(card, { reasonAlbumId, reasonTrackId, reasonFriendVid, reasonTags });
  const outerView = useRef<View>(null);

  // An empty id stands for a missing model: `saveOnce` skips it, and the click callback still
  // receives strings.
  const albumId = albumInfo?.albumId ?? '';
  const trackId = trackInfo?.trackId ?? '';
  // The track id decides which name is shown. A track without a title therefore gives an empty
  // text and not the album's name.
  const title = (trackId ? trackInfo?.title : albumInfo?.name) ?? '';
  const author = BusinessUtils.albumAuthorString(albumInfo);
  // This one flag drives the play image on the cover, the early start of playback and the form of
  // the link, so the three agree.
  const playsAtOnce = toText(itemScheme).includes('autoPlay=1');
  const isWide = width > WIDE_SCREEN;
  // Both the id and the action text are needed, and the user must be in the feed's list. Otherwise
  // the friend line is left out.
  const friend = actionVid && actionName ? users?.find(({ vid }) => vid === actionVid) : undefined;
  // Sent as `more`, which `useCardReport` spreads after its fixed fields. The rating, or an empty
  // text if it is 0 or missing, thus replaces the item's own `reasonTags` in exposure and click
  // reports. Tag and friend reports keep the item's tags.
  const rating = { reasonTags: String(recReason?.bookRating || '') };

  // Can run more than once for a card, since a refresh changes the frame's log key. The report is
  // then sent again, but the models are not.
  const onExposure = () => {
    report(OvExploreAction.exposure, rating);
    saveOnce('albumInfo', albumId, item);
    saveOnce('trackInfo', trackId, item);
  };

  // Without a link nothing is reported or played. `animationCoverX` centres the cover in the
  // window: at a window width of 400, a cover of 300 would start at 200 - 150 = 50.
  const open = () => {
    const link = checkedLink(item);
    if (!link) {
      return;
    }
    report(OvExploreAction.click, rating);
    onClickCard?.(itemId, albumId, trackId);
    // Playback is requested before the page opens, and `alreadyAutoPlay` then tells the page so
    // with a 1. Other links keep their scheme and pass 0.
    if (playsAtOnce) {
      BridgeManager.triggerAutoPlay(albumId, trackId);
    }
    // The host animates the cover from the card to its place in the player.
    openWithUtm(playsAtOnce ? link.replace(SchemeAction.player, SchemeAction.trackPlayer) : link, item, {
      coverContainerViewTag: viewTag(outerView.current),
      alreadyAutoPlay: Number(playsAtOnce),
      animationCoverX: Dimensions.get('window').width / 2 - TrackPlayerCoverSize / 2,
      animationCoverY: navigationBarHeight + statusBarHeight + DistanceFromNavToAlbumCover - 1,
      animationCoverWidth: TrackPlayerCoverSize,
      animationCoverHeight: TrackPlayerCoverSize,
    });
  };

  // The empty ids tell the feed that the tap did not open the card's album or track.
  const openTag = (tag: ExploreTag) => {
    if (!tag.scheme) {
      console.log('tag.scheme error', tag);
      return;
    }
    report(OvExploreAction.click_tag);
    openWithUtm(tag.scheme, item);
    onClickCard?.(itemId, '', '');
  };

  // The `utm` parameters are spread after `userVid`, so a parameter of that name would win.
  const openFriend = () => {
    if (!friend?.vid) {
      console.log('user error');
      return;
    }
    report(OvExploreAction.click_user);
    BridgeManager.navigateToURL(SchemeAction.userProfile, {
      userVid: friend.vid,
      ...parseQueryString(item.utm),
    });
    onClickCard?.(itemId, '', '');
  };

  // On a wide screen the cover takes a quarter of the width, up to 200 points: 600 gives 150 and
  // 1000 gives 200. On a narrow one it follows the card, so a card of 170 gets a cover of 130.
  return (
    <CardFrame
      card={card}
      accessible
      accessibilityRole="button"
      accessibilityValue={{ text: title }}
      onExposure={onExposure}
    >
      <CustomTouchable
        ref={outerView}
        style={[styles.content, { paddingTop: isWide ? 24 : 20 }]}
        onPress={open}
      >
        <CardCover
          album={albumInfo}
          size={isWide ? Math.min(200, width / 4) : cardWidth - 40}
          payType={albumInfo?.payType}
          cornerRadius={9}
          hasPlayImage={playsAtOnce}
        />
        <LKText numberOfLines={3} style={styles.title}>
          {title}
        </LKText>
        {author ? (
          <LKText numberOfLines={1} style={styles.author}>
            {author}
          </LKText>
        ) : null}
        <Reasons
          card={card}
          onTagExposure={() => report(OvExploreAction.exposure_tag)}
          onTagPress={openTag}
        />
        {friend && (
          <FriendLine
            friend={friend}
            action={actionName}
            likesIt={recReason?.friendRating === 100}
            onPress={openFriend}
          />
        )}
        {rnDebug && <LKText style={styles.hint}>hint: {item.hints}</LKText>}
      </CustomTouchable>
    </CardFrame>
  );
}

const sheet = EStyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 12, paddingBottom: 20 },
  title: {
    marginTop: 12,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
  author: {
    maxWidth: '100%',
    marginTop: 4,
    fontSize: 12,
    lineHeight: 17,
    color: BaseColorsFunc(Colour.description),
  },
  hint: {
    marginTop: 8,
    padding: 4,
    fontSize: 9,
    color: BaseColorsFunc(Colour.subtitle),
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
});
