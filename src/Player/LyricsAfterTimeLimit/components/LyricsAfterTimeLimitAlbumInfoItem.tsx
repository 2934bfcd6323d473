/*
 * Renders the card for an offered album, whose button claims the album at once or starts sharing,
 * depending on `recvType`. A tap first passes the login check and then takes one of the two paths.
 * A successful claim shows a tip and tells the host by an event; a failed one shows an error and
 * leaves the button usable.
 */
import { StyleSheet } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { isRefused } from 'src/Core/Network/isRefused';
import { logFailure } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import { type AfterLimitWelfare, obtainFreeAlbum, ReceiveType } from '../api/lyricsWelfare';
import { shareFreeAlbum } from '../shareFreeAlbum';
import OfferCard from './OfferCard';

const COVER_SIZE = 40;

export default function LyricsAfterTimeLimitAlbumInfoItem({ welfare }: { welfare: AfterLimitWelfare }) {
  const { vid, rnAppId } = useNativeProps();
  const { albumInfo, recvType } = welfare;

  /**
   * Resolves with whether the album was received. `useOneAtATime` then blocks further taps: the server would
   * refuse them.
   */
  const receive = async () => {
    try {
      // The album's id is not a field of the offer itself, so it is added from `albumInfo`.
      const answer = await obtainFreeAlbum({ ...welfare, albumId: albumInfo?.albumId });
      // A refusal comes as a normal answer, not as a rejection. Throwing it here sends it through
      // the same catch as a failed request, with the answer's JSON in the log.
      if (isRefused(answer)) {
        throw new Error(JSON.stringify(answer));
      }
      BridgeManager.showTips({ type: 'success', message: '领取专辑成功' });
      const moduleName = ModuleName.lyricsAfterTimeLimit;
      BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'LyricsFreeAlbumRecvSuccess' });
      return true;
    } catch (error) {
      console.log('[LyricsAfterTimeLimit] Lyrics After Time Limit failed', error);
      showError('领取专辑失败');
      return false;
    }
  };

  const accept = useOneAtATime(async () => {
    // A truthy result ends the tap before anything is claimed or shared. The false keeps the
    // button open for another try.
    if (await BridgeManager.showGuestOrAccountLoginAlert()) {
      return false;
    }
    return recvType === ReceiveType.Directly ? receive() : shareFreeAlbum(welfare, vid);
  });

  // React needs the same hooks on each render, so this check comes after them. An offer without an
  // album, or with a `recvType` other than 1 or 2, gets no card.
  if (!albumInfo || (recvType !== ReceiveType.Directly && recvType !== ReceiveType.BySharing)) {
    return null;
  }
  const { albumId, name, cover, coverBoxInfo } = albumInfo;

  return (
    <OfferCard
      marginTop={24}
      cover={
        <AlbumCover
          style={styles.cover}
          albumInfo={albumInfo}
          coverData={{
            albumId,
            coverUrl: cover,
            coverType: 'middle',
            coverSize: COVER_SIZE,
            coverBoxInfo,
            hideShadow: true,
          }}
          darkMode
        />
      }
      name={name}
      info={welfare.info}
      buttonText={recvType === ReceiveType.Directly ? '免费领取' : '分享领取'}
      onPress={() => logFailure(accept(), '[LyricsAfterTimeLimit]')}
    />
  );
}

const styles = StyleSheet.create({ cover: { width: COVER_SIZE, height: COVER_SIZE, marginRight: 10 } });
