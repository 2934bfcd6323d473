// Card of a podcast with its statistics. Each of them opens a creator page. The host embeds the card in its
// own pages, and the list of the viewer's podcasts uses it too. It needs no provider.

import { memo } from 'react';
import { Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { type HostProps, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { BundleName, FontWeightBold, ModuleName, Scheme, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useFontChangeEvent } from 'src/Core/hooks/useFontChangeEvent';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import type { PodcastEntry, UserInfoExtra } from '../api/records';
import { pronounOf } from '../components/pronoun';
import RetryLine from '../components/RetryLine';
import Statistic from './Statistic';
import { useAlbum } from './useAlbum';

export const moduleName = ModuleName.profileCard;
export const bundleName = BundleName.userProfile;

interface Podcast extends PodcastEntry {
  albumId?: Id;
  /** The podcast's owner. */
  userInfo?: User | null;
  userInfoExtra?: UserInfoExtra;
}

/**
 * Podcast holds what the host may pass for the card. The fields added here are set by the
 * component that renders it, as ComponentContainer does below.
 */
interface Props extends Podcast {
  /** The viewer. */
  vid?: Id;
  rnAppId: Id;
  darkMode: boolean;
  hideTitle: boolean;
  /** Shows the latest track below the name instead of the introduction. */
  showLastlyTrack: boolean;
}

/**
 * Used for the cover's coverSize as well as for the cover and its row in the sheet, so that the
 * size asked for and the size drawn stay equal.
 */
const COVER = 88;

/**
 * Gives the first part of the title, so the viewer's own podcast reads "我的音频号". Until the owner is
 * known it is "TA的音频号", which fits any person.
 */
function ownerOf({ userInfo, userInfoExtra, vid }: Props): string {
  if (!userInfo) {
    return 'TA';
  }
  return userInfo.vid === vid ? '我' : pronounOf(userInfoExtra?.sex);
}

const ProfileCard = memo((props: Props) => {
  const { albumId } = props;
  const styles = useEStyleSheetFix(sheet);
  // The third argument is the card's own props, of which the hook reads albumInfo and
  // albumInfoExtra. The two results can be missing independently: the name needs album, while the
  // counts and the introduction need extra.
  const { albumInfo: album, albumInfoExtra: extra, status, retry } = useAlbum(albumId, props.rnAppId, props);
  const [, fontCount] = useFontChangeEvent();
  // The text for "no update" also results while album is missing, but it isn't seen then, because
  // the retry line takes its place below.
  const latestTrack = album?.firstTrackTitle ? `最近更新：${album.firstTrackTitle}` : '暂无更新';
  // An empty introduction gets the placeholder only once extra is there. Before that the line
  // stays blank, as nobody can tell yet whether the podcast has one.
  const intro = extra ? extra.intro || '暂无简介' : '';
  // Separates "not loaded" from "none". Without extra the result is undefined and Statistic draws
  // a dash; with extra but without this count it is 0.
  const countOf = (count: number | undefined) => (extra ? (count ?? 0) : undefined);
  const creatorQuery = { albumId, authorVid: album?.authorVid, hideNavigationBar: true };

  // The parameter hides the module's exported moduleName, so the page opened is the one the caller
  // names, within the myPodcast bundle.
  const openCreatorPage = (moduleName: string) =>
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.myPodcast,
      moduleName,
      ...creatorQuery,
    });

  // Handles a tap anywhere on the card outside the statistics. It does nothing unless albumId is a
  // string with some text.
  function openPlayer() {
    if (typeof albumId === 'string' && albumId !== '') {
      // The player can be opened before the album has loaded; resourceType is then 0. The Android
      // suffix begins with "&", so it relies on playerScheme returning a link that already has a
      // query.
      const link = Scheme.playerScheme(albumId, null, { resourceType: album?.resourceType ?? 0 });
      BridgeManager.navigateToURL(
        Platform.OS === 'android' ? `${link}&__zelt_force_to_new_activity=1` : link,
      );
    }
  }

  // The statistics are buttons inside this larger button, and the innermost one handles the tap.
  // accessible is false because the card would otherwise be a single element for a screen reader,
  // which could then not reach the buttons inside.
  return (
    <CustomTouchable style={styles.card} accessible={false} testID="ViewID_ProfileCard" onPress={openPlayer}>
      {props.hideTitle ? (
        <View style={styles.noTitle} />
      ) : (
        <LKText style={styles.title}>{`${ownerOf(props)}的音频号`}</LKText>
      )}
      <View style={styles.album}>
        <AlbumCover
          style={styles.cover}
          albumInfo={props.albumInfo}
          darkMode={props.darkMode}
          coverData={{
            albumId: String(albumId ?? ''),
            coverUrl: album?.cover,
            coverBoxInfo: album?.coverBoxInfo,
            coverType: 'middle',
            coverSize: COVER,
          }}
        />
        <View style={styles.texts}>
          {/* The change of opacity makes the phone draw the name again after a font has been registered. */}
          <LKText numberOfLines={2} style={[styles.name, { opacity: fontCount % 2 === 1 ? 1 : 0.99 }]}>
            {album?.name}
          </LKText>
          {album ? (
            <LKText numberOfLines={2} style={styles.line}>
              {props.showLastlyTrack ? latestTrack : intro}
            </LKText>
          ) : (
            <RetryLine status={status} style={styles.line} onRetry={retry} />
          )}
        </View>
      </View>
      <View style={styles.statistics}>
        <Statistic
          label="收听次数"
          count={countOf(extra?.totalListenCnt)}
          onPress={() =>
            BridgeManager.navigateToURL(SchemeAction.podcastSummary, {
              albumId,
              tableIndex: 0,
              showSinglePage: true,
            })
          }
        />
        <Statistic
          label="订阅人数"
          count={countOf(extra?.subscribeCnt)}
          newCount={extra?.newSubscribeCnt}
          onPress={() => BridgeManager.navigateToURL(SchemeAction.podcastFansList, creatorQuery)}
        />
        <Statistic
          label="收到的赞"
          count={countOf(extra?.totalLikeCnt)}
          newCount={extra?.newLikeCnt}
          onPress={() => openCreatorPage(ModuleName.podcastLike)}
        />
        <Statistic
          label="评论数"
          count={countOf(extra?.totalCommentCnt)}
          newCount={extra?.newReviewCnt}
          onPress={() => openCreatorPage(ModuleName.podcastComment)}
        />
      </View>
    </CustomTouchable>
  );
});

export default ProfileCard;

export const ComponentContainer = registerScreen(moduleName, (props: HostProps & Podcast) => {
  const { darkMode } = useNativeChangedEvent(props);
  // The key makes a new card when albumId changes. useAlbum doesn't clear its loaded records for
  // another id, so without the key the previous podcast would stay visible until the new one had
  // been read. The props after the spread replace values of the same name from the host.
  return (
    <ProfileCard
      key={props.albumId}
      {...props}
      rnAppId={readId(props.rnAppId)}
      darkMode={darkMode}
      hideTitle={false}
      showLastlyTrack
    />
  );
});

/**
 * The texts just fit beside the cover: two lines of name (48), a margin of 5 and two lines of
 * description (34) make 87 of the 88 points. Larger fonts or more lines need a higher row.
 */
const sheet = EStyleSheet.create({
  card: { borderRadius: 10, backgroundColor: BaseColorsFunc(Colour.card) },
  title: {
    margin: 16,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  noTitle: { height: 20 },
  album: { height: COVER, marginHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  cover: { width: COVER, height: COVER },
  texts: { flex: 1, marginLeft: 16 },
  name: {
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 18,
    lineHeight: 24,
    color: BaseColorsFunc(Colour.sectionTitle),
  },
  line: { marginTop: 5, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.description) },
  statistics: { marginVertical: 18, marginHorizontal: 4, flexDirection: 'row' },
});
