import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { CustomTouchableProps } from 'src/Common/components/CustomTouchable';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import BusinessUtils from 'src/Core/BusinessUtils';
import { BundleName, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useAuthorNewCnt } from '../../../../hooks/useAuthorNewCnt';
import { useIsAuthor } from '../../../../hooks/useIsAuthor';
import type { HeaderLineProps } from '../../types';
import styles from './commonStyles';

const MAX_NEW_COUNT = 999;

const countText = (count: number) => BusinessUtils.formatCountNumber(count, undefined, false);

function StatItem({
  text,
  newCount,
  ...touchable
}: CustomTouchableProps & { text: string; newCount?: number }) {
  return (
    <CustomTouchable style={styles.item} hitSlop={{ bottom: 8 }} accessibilityRole="button" {...touchable}>
      <LKText style={styles.text}>
        {BusinessUtils.formatTextWithNumber(text)}
        {newCount ? (
          <LKText style={styles.highlight}>{` +${Math.min(newCount, MAX_NEW_COUNT)}`}</LKText>
        ) : null}
      </LKText>
      <LKImage
        imageKey="AlbumHeaderStat_Arrow"
        source={require('assets/icon_tag_arrow.png')}
        style={styles.arrow}
      />
    </CustomTouchable>
  );
}

function openSubscribers({ albumId, authorVid }: AlbumInfo): void {
  if (albumId) {
    BridgeManager.navigateToURL(SchemeAction.podcastFansList, {
      albumId,
      authorVid,
      hideNavigationBar: true,
    });
  }
}

export function AlbumHeaderStatViewer({ albumInfo, albumInfoExtra, style }: HeaderLineProps) {
  const listens = albumInfoExtra?.totalListenCnt ?? 0;
  const subscribers = albumInfoExtra?.subscribeCnt ?? 0;
  return (
    <View style={style}>
      <StatItem
        text={`${countText(listens)}次收听 · ${countText(subscribers)}人订阅`}
        accessibilityLabel="专辑收听和订阅数量"
        accessibilityHint={`${listens}次收听 · ${subscribers}人订阅`}
        testID="ViewID_PlayerDetailStat"
        onPress={() => openSubscribers(albumInfo)}
      />
    </View>
  );
}

/** Four counts for the album's author, each with its increase. A tap opens the list behind it. */
export function AlbumHeaderStatAuthor({ albumInfo, albumInfoExtra: extra, style }: HeaderLineProps) {
  const { albumId, authorVid } = albumInfo;
  const { newSubscribeCnt, newLikeCnt, newReviewCnt } = useAuthorNewCnt(albumId);

  const openPodcast = () =>
    BridgeManager.navigateToURL(SchemeAction.myPodcast, { albumId, tableIndex: 0, showSinglePage: true });
  const openList = (moduleName: string) =>
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.myPodcast,
      moduleName,
      albumId,
      authorVid,
      hideNavigationBar: true,
    });
  const item = (
    id: string,
    label: string,
    count: number | undefined,
    newCount: number | undefined,
    onPress: () => void,
  ) =>
    count ? (
      <StatItem
        text={countText(count) + label}
        newCount={newCount}
        accessibilityLabel={label}
        testID={`ViewID_PlayerDetailStat_${id}`}
        onPress={onPress}
      />
    ) : null;

  return (
    <View style={[styles.row, style]}>
      {item('Listen', '人收听', extra?.totalListenCnt, 0, openPodcast)}
      {item('Subscribe', '人订阅', extra?.subscribeCnt, newSubscribeCnt, () => openSubscribers(albumInfo))}
      {item('Like', '点赞', extra?.totalLikeCnt, newLikeCnt, () => openList(ModuleName.podcastLike))}
      {item('Comment', '评论', extra?.totalCommentCnt, newReviewCnt, () =>
        openList(ModuleName.podcastComment),
      )}
    </View>
  );
}

export default function AlbumHeaderStat(props: HeaderLineProps) {
  return useIsAuthor(props.albumInfo) ? (
    <AlbumHeaderStatAuthor {...props} />
  ) : (
    <AlbumHeaderStatViewer {...props} />
  );
}
