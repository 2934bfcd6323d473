/*
 * Picks the component that draws a search record and logs when a row is seen. The checks run from
 * the most specific kind of record to the plainest, and the first match returns. User, track and
 * album rows and the album block are wrapped by withExposure here; the playlist card, topic card,
 * tag block and attached albums are returned without that wrapper. A custom comparison keeps rows
 * from being drawn again when only other rows' albums have changed.
 */
import { memo, type ReactNode } from 'react';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { EmptyAlbum } from 'src/Core/Search/SearchUtils';
import { Scope } from '../constants';
import type { AlbumMap } from '../domain/records';
import type { RowProps } from '../domain/rowContext';
import { attachedAlbumsOf, trackEntriesOf } from '../domain/searchModel';
import { Exposure } from './rowParts';
import SearchResultAlbumBlock from './SearchResultAlbumBlock';
import SearchResultAlbumItem from './SearchResultAlbumItem';
import SearchResultAttachAlbums from './SearchResultAttachAlbums';
import SearchResultPlaylistCard from './SearchResultPlaylistCard';
import SearchResultTagBlock from './SearchResultTagBlock';
import SearchResultTopicCard from './SearchResultTopicCard';
import SearchResultTrackItem from './SearchResultTrackItem';
import SearchResultUserItem from './SearchResultUserItem';

interface Props extends RowProps {
  /**
   * Looked up by album id to find the albums of a track group.
   */
  albums: AlbumMap;
  enableBottomBorder: boolean;
}

/** Renders the row or card for a record. The order of the checks matters: a record may match several. */
function SearchResultRow({ item, list, albums, enableBottomBorder }: Props) {
  // Stays above the early returns, because hooks must run in the same order on every render.
  const styles = useEStyleSheetFix(sheet);
  const { albumInfo, trackInfo, userInfo } = item;
  const row = { item, list };

  // A searchIdx that is missing or 0 is sent as -1.
  const reportSeen = (id: string | undefined, type: ItemType) =>
    writeItemAtPosition(
      list.identity,
      CommAction.comm_action_exposure,
      id ?? '',
      type,
      'SearchResultItem',
      list.keyword,
      item.searchIdx || -1,
      item.hints,
      item.utm,
    );
  // The two checks are independent: a record with both a user and an album is drawn as a user row
  // but logs two exposures.
  const onResultItemExposure = () => {
    if (userInfo) {
      reportSeen(String(userInfo.vid ?? ''), ItemType.user);
    }
    if (albumInfo) {
      reportSeen(albumInfo.albumId, ItemType.album);
    }
  };
  // Callers may replace the default report. Only the album block asks for measuring in the window.
  const withExposure = (
    logKey: unknown,
    content: ReactNode,
    onSeen = onResultItemExposure,
    inWindow = false,
  ) => (
    <Exposure
      testID="ViewID_SearchResultRow"
      list={list}
      logKey={logKey}
      onSeen={onSeen}
      useMeasureInWindow={inWindow}
    >
      {content}
    </Exposure>
  );

  // Compared by reference, so the placeholder must be this very object; a copy would fall through
  // to the other checks.
  if (item === EmptyAlbum) {
    return <LKText style={styles.noSubscriptions}>没有订阅相关专辑</LKText>;
  }
  // Comes before the album checks, because a playlist record may also carry albumInfo and would
  // otherwise become a plain album row.
  if (item.scope === Scope.playlist) {
    return <SearchResultPlaylistCard {...row} />;
  }
  if (item.topicInfo) {
    return <SearchResultTopicCard {...row} />;
  }
  // A record with attached albums but no tag, user or album of its own leaves this block and can
  // still match as a track below.
  if (attachedAlbumsOf(item).length > 0) {
    if (item.tagInfo) {
      return <SearchResultTagBlock {...row} />;
    }
    if (userInfo) {
      return <SearchResultAttachAlbums {...row} />;
    }
    if (albumInfo) {
      const block = <SearchResultAlbumBlock {...row} enableBottomBorder={enableBottomBorder} />;
      return withExposure(albumInfo.albumId, block, onResultItemExposure, true);
    }
  }
  if (userInfo) {
    return withExposure(userInfo.vid, <SearchResultUserItem {...row} />);
  }
  // Comes before the plain album, so a record with both becomes a track group. Its own callback
  // logs the track instead of the album.
  if (trackInfo) {
    const group = <SearchResultTrackItem {...row} albums={albums} enableBottomBorder={enableBottomBorder} />;
    return withExposure(trackInfo.trackId, group, () => reportSeen(trackInfo.trackId, ItemType.track));
  }
  if (albumInfo) {
    const album = (
      <SearchResultAlbumItem {...row} searchIdx={item.searchIdx} enableBottomBorder={enableBottomBorder} />
    );
    return withExposure(albumInfo.albumId, album);
  }
  return <LKText style={styles.unknown}>未知类型</LKText>;
}

/** Each further page creates a new `albums` map. A row depends only on the albums of its own tracks. */
const isSameRow = (previous: Props, next: Props) =>
  previous.item === next.item &&
  previous.list === next.list &&
  previous.enableBottomBorder === next.enableBottomBorder &&
  trackEntriesOf(next.item).every(({ trackInfo }) => {
    // The same lookup key as in SearchResultTrackItem. If a later page brings the missing album,
    // the entry changes from undefined to an object and the row is drawn again.
    const id = trackInfo?.albumId ?? '';
    return previous.albums[id] === next.albums[id];
  });

/**
 * Records are compared by reference, so one that is changed in place does not refresh its row;
 * pass a new object instead.
 */
export default memo(SearchResultRow, isSameRow);

const sheet = EStyleSheet.create({
  noSubscriptions: {
    fontSize: 15,
    lineHeight: 120,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.description),
  },
  unknown: { marginLeft: 16, marginVertical: 20, color: BaseColorsFunc(Colour.subtitle) },
});
