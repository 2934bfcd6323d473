/*
 * Shows the creator home as one section list: the podcast card, the weekly numbers and the
 * published tracks. The first two sections carry the whole reply as their single item and the
 * third carries the tracks, so one `renderItem` serves them all and chooses by the section's
 * title. The handlers read the current reply through a ref, which lets them stay the same
 * functions for the memoised cards and rows. Scroll offsets go to the top bar hook, and reaching
 * the end asks the parent for more.
 */
import { useCallback, useEffect } from 'react';
import type { SectionListData, SectionListRenderItem } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { TrackInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedSectionList from 'src/Core/Components/PagedSectionList';
import { ModuleName, Scheme, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { AudioAccountReply, PublishedTrackItem } from './api/api';
import PodcastCard from './components/PodcastCard';
import { PublishedHeader, TRACK_ROW_HEIGHT, TrackRow } from './components/PublishedTracks';
import WeeklyCard from './components/WeeklyCard';
import { logInfo } from './log';

interface Props {
  rnAppId: Id;
  data: AudioAccountReply;
  hasMoreData: boolean;
  isLoadingMore: boolean;
  loadMoreAudioAccount(): void;
  darkMode: boolean;
  height: number;
  insetTop: number;
  insetBottom: number;
}

/**
 * The values are not displayed. They only tell the render functions which section they are dealing
 * with.
 */
enum Section {
  podcast,
  weekly,
  published,
}

/**
 * An item is either the whole reply or one track. Every field of both types is optional, so both
 * fit the intersection.
 */
type Item = AudioAccountReply & PublishedTrackItem;

function createListData(data: AudioAccountReply): SectionListData<Item, { title: Section }>[] {
  // Without an album there are no sections at all, even if the reply lists tracks.
  if (!data.albumInfo) {
    return [];
  }
  // `trackList` can be absent or contain nulls, hence `withoutNulls`. The published section stays
  // even without tracks, because its header shows the hint for an empty list.
  return [
    { title: Section.podcast, data: [data] },
    { title: Section.weekly, data: [data] },
    { title: Section.published, data: withoutNulls(data.trackList) },
  ];
}

/**
 * `trackId` stands after the spread, so it wins over a parameter of the same name in `utm`. With
 * `from=home` and track 7, the player gets both `from` and `trackId` 7.
 */
function openPlayer(data: AudioAccountReply, track: TrackInfo | null | undefined): void {
  Scheme.jumpToPlayer(data, { ...parseQueryString(data.utm), trackId: track?.trackId ?? '' });
}

const handleClickDetail = () => BridgeManager.navigateToURL(SchemeAction.podcastSummary, {});
/**
 * The key is a position and does not identify a track: after a reload, index 0 keeps its key even
 * if it shows another track.
 */
const keyOf = (_item: Item, index: number) => String(index);

export default function MyPodcastList(props: Props) {
  const { rnAppId, data, hasMoreData, isLoadingMore, darkMode, height, insetTop, insetBottom } = props;
  const styles = useEStyleSheetFix(sheet);
  // Without this ref, the callbacks with an empty dependency list would keep using the reply of
  // the first render.
  const latest = useLatestRef(data);
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, ModuleName.myPodcast, 0);
  useEffect(() => console.log('AudioAccount create'), []);
  logInfo('run');

  const handleClickPodcastName = useCallback(() => openPlayer(latest.current, latest.current.trackInfo), []);

  // The row passes its own item, so one function serves all rows and `TrackRow` can profit from
  // its memo.
  const handleClickItem = useCallback(({ trackInfo }: PublishedTrackItem) => {
    if (trackInfo) {
      openPlayer(latest.current, trackInfo);
    } else {
      console.error('error albumItem');
    }
  }, []);

  // The album id is read at the tap, so new data does not require a new function.
  const share = useCallback(() => {
    const albumId = latest.current.albumInfo?.albumId ?? '';
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.myPodcast,
      eventName: 'ShowSharePanel',
      data: { albumId, trackId: '', contentType: 1, isPodcast: 1, content: 'xxx', shareType: 1 },
    });
  }, [rnAppId]);

  const renderItem: SectionListRenderItem<Item, { title: Section }> = ({ item, index, section }) => {
    switch (section.title) {
      case Section.podcast:
        return (
          <PodcastCard
            albumInfo={item.albumInfo}
            darkMode={darkMode}
            onPress={handleClickPodcastName}
            onShare={share}
          />
        );
      case Section.weekly:
        return (
          <WeeklyCard
            listens={item.weeklyListenNum ?? 0}
            subscriptions={item.weeklySubNum ?? 0}
            onPress={handleClickDetail}
          />
        );
      // `index` counts within the section: of three tracks, index 2 is the last and gets the
      // rounded bottom. When more tracks are loaded, the former last row loses it.
      default:
        return <TrackRow item={item} isLast={index === section.data.length - 1} onPress={handleClickItem} />;
    }
  };

  const sections = createListData(data);
  // While more data is expected, the footer ends the list and the bottom padding is 0. Afterwards
  // it is the inset plus 144, so an inset of 34 gives 178. The first render is sized by the track
  // rows: a height of 800 divided by 75 is rounded up to 11.
  return (
    <PagedSectionList
      style={styles.list}
      contentContainerStyle={{ paddingTop: insetTop, paddingBottom: hasMoreData ? 0 : insetBottom + 144 }}
      sections={sections}
      keyExtractor={keyOf}
      renderItem={renderItem}
      renderSectionHeader={({ section }) =>
        section.title === Section.published ? (
          <PublishedHeader trackCount={data.albumInfo?.trackCount ?? 0} isEmpty={section.data.length === 0} />
        ) : null
      }
      ListFooterComponent={hasMoreData ? <LoadMoreFooterView isLoading={isLoadingMore} /> : null}
      stickySectionHeadersEnabled={false}
      initialNumToRender={Math.ceil(height / TRACK_ROW_HEIGHT)}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      externalData={externalData}
      onScroll={({ nativeEvent }) => onScrollOffset(Math.ceil(nativeEvent.contentOffset.y))}
      onEndReached={props.loadMoreAudioAccount}
    />
  );
}

const sheet = EStyleSheet.create({ list: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) } });
