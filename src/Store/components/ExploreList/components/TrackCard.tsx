/*
 * Shows one track in a `MediaCard` and gives its two touch areas different links. Both handlers do
 * nothing without an `itemScheme`; otherwise they tell the parent what was opened, save the
 * models, report the click and navigate. The footer additionally gets the album and track ids
 * found in the first tag's link.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { User } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { formatTimeRelative } from 'src/Core/BusinessUtils/times';
import { SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import type { ExploreCardProps } from '../interface';
import { reportCard } from '../utils';
import MediaCard from './MediaCard';

interface TrackCardProps extends ExploreCardProps {
  users: User[];
  clickedTrackCard: (itemId?: string) => void;
  /**
   * Receives the album's id besides the item's, whereas `clickedTrackCard` gets the item's id
   * alone.
   */
  onClickTitle: (itemId?: string, albumId?: string) => void;
}

/**
 * Does not wait for the save, so navigation is not delayed and a failure is only logged. A missing
 * model is skipped. The computed key makes the record `{ albumInfo: model }` or `{ trackInfo:
 * model }`.
 */
function saveModel(name: 'albumInfo' | 'trackInfo', model: object | null | undefined): void {
  if (model) {
    logFailure(BridgeManager.saveModels(name, [{ [name]: model }]), `saveModels ${name} error =`);
  }
}

/** A track of an album. A tap plays the track; a tap on the album's name only opens the player. */
export default function TrackCard({ clickedTrackCard, onClickTitle, ...card }: TrackCardProps) {
  const styles = useEStyleSheetFix(sheet);
  const { itemId, itemScheme, utm, albumInfo, trackInfo, tagList } = card.item;

  const openAlbum = () => {
    if (!itemScheme) {
      return;
    }
    onClickTitle(itemId, albumInfo?.albumId);
    saveModel('albumInfo', albumInfo);
    reportCard(card, OvExploreAction.click);
    // Later spreads win. A link with `albumId=A1&trackId=T9` and a `utm` of `src=x` gives
    // `albumId=A1`, an empty `trackId`, `autoPlay=0`, an empty `tab` and `src=x`. The overrides
    // must therefore follow the link's own parameters, or T9 would remain selected.
    BridgeManager.navigateToURL(SchemeAction.player, {
      ...parseQueryString(itemScheme),
      autoPlay: 0,
      tab: '',
      trackId: '',
      ...parseQueryString(utm),
    });
  };
  const openTrack = () => {
    if (!itemScheme) {
      return console.log('itemScheme error', itemId);
    }
    // Both models are handed over before navigation starts, unlike in `openAlbum`, which saves the
    // album alone.
    saveModel('albumInfo', albumInfo);
    saveModel('trackInfo', trackInfo);
    reportCard(card, OvExploreAction.click);
    clickedTrackCard(itemId);
    BridgeManager.navigateToURL(itemScheme, parseQueryString(utm));
  };

  const tagLink = tagList?.[0]?.scheme;
  // Only a link containing "audioPlayer" is parsed. For other tags, or none, the empty object
  // leaves both reason ids undefined.
  const reason = tagLink?.includes('audioPlayer') ? parseQueryString(tagLink) : {};
  return (
    <MediaCard
      card={{ ...card, tagReasonAlbumId: reason.albumId, tagReasonTrackId: reason.trackId }}
      testID="ViewID_ExploreTrackCard"
      time={trackInfo?.srcCtime ? formatTimeRelative(trackInfo.srcCtime * 1000, false, true) : ''}
      onPressHeader={openAlbum}
      title={trackInfo?.title ?? ''}
      underTitle={
        <LKText numberOfLines={1} style={styles.author}>
          {albumInfo?.authorName}
        </LKText>
      }
      onPressBody={openTrack}
    />
  );
}

const sheet = EStyleSheet.create({
  author: { marginTop: 8, fontSize: 11, color: BaseColorsFunc(Colour.subtitle) },
});
