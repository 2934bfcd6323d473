/*
 * Shows a topic as a card whose title, albums and button each lead somewhere or report something.
 * The list's width sets how many albums fit in one row, and the topic's contents are cut to that
 * number. AlbumsCard receives the header, the albums and the callbacks, while this component
 * decides what is drawn in a cell, opened and logged. Every log entry goes through report, which
 * adds the ids of the albums on show.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import { openTopicPage } from 'src/Core/TopicCard/openTopicPage';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { Scope } from '../constants';
import type { SearchResultRecord } from '../domain/records';
import type { RowProps } from '../domain/rowContext';
import { writeOssLog } from '../utils';
import AlbumsCard, { cellLayoutOf } from './AlbumsCard';
import { Divider, highlight } from './rowParts';

/**
 * With a track, playback is requested first and the track page is told so through alreadyAutoPlay.
 * Without one, the album's page opens and no playback is requested here.
 */
function openPlayer(albumId: string, trackId?: string): void {
  if (trackId) {
    logFailure(BridgeManager.triggerAutoPlay(albumId, trackId), '[Search] triggerAutoPlay');
    BridgeManager.navigateToURL(SchemeAction.trackPlayer, { albumId, trackId, ps: 1, alreadyAutoPlay: 1 });
  } else {
    BridgeManager.navigateToURL(SchemeAction.player, { albumId, ps: 1 });
  }
}

/** A topic with one row of its albums. */
export default function SearchResultTopicCard({ item, list }: RowProps) {
  const styles = useEStyleSheetFix(sheet);
  // The empty object lets the code below read fields without checks; they are then undefined and
  // take their fallbacks.
  const topic = item.topicInfo ?? {};
  // An empty title also falls back to the name, which ?? would not do.
  const title = topic.title || topic.name || '';
  const { column } = cellLayoutOf(list.contentWidth);
  // Null entries are removed from all three lists before they are matched, and the result is cut
  // to one row.
  const albums = BusinessUtils.findTopicAlbumsWithContents(
    withoutNulls(topic.contents),
    withoutNulls(topic.albumList),
    withoutNulls(topic.trackList),
  ).slice(0, column);
  // One id per column, with an empty string for a column that has no album. Three albums a, b, c
  // in four columns are logged as 'a,b,c,', so positions stay readable. Without albums the list is
  // empty.
  const slots = Array.from(
    { length: albums.length > 0 ? column : 0 },
    (_, slot) => albums[slot]?.albumInfo?.albumId ?? '',
  );

  // The scene is set only on the lists tab. indexOfPage counts from zero while searchIdx is
  // reduced by one: 1 becomes 0, and a missing index becomes -1.
  const report = (action: CommAction, itemType: ItemType, itemId?: string) =>
    writeOssLog({
      baseInfo: list.identity,
      scene: list.tabScope === Scope.lists ? OvRecomScene.recom_search_listenlist_page : undefined,
      row: `AttachTagBlock_${topic.topicId ?? ''}`,
      rowId: list.keyword,
      indexOfPage: (item.searchIdx ?? 0) - 1,
      hints: slots.join(','),
      action,
      itemType,
      itemId,
    });
  // An album without an id neither opens nor logs anything. If the entry has a track, the player
  // opens at that track.
  const handlePressAlbum = ({ albumInfo, trackInfo }: SearchResultRecord) => {
    if (albumInfo?.albumId) {
      openPlayer(albumInfo.albumId, trackInfo?.trackId);
      report(CommAction.comm_action_click, ItemType.album, albumInfo.albumId);
    }
  };
  // The log entry carries a fixed item id, which tells this button apart from a tap on an album.
  const handlePressButton = () => {
    openTopicPage(topic.topicId);
    report(CommAction.comm_action_click, ItemType.album, 'SearchMoreTrackItem');
  };

  // Only the # mark changes colour, and only when the keyword equals the title exactly, including
  // case.
  const header = (
    <View>
      <LKText numberOfLines={2} style={styles.title}>
        <LKText style={list.keyword === title && styles.exactMark}># </LKText>
        {highlight(title, list)}
      </LKText>
      <View style={styles.subLine}>
        <LKText style={styles.fact}>{BusinessUtils.formatCountNumber(topic.totalListen)}次收听</LKText>
        {item.hasKeyword ? (
          <>
            <Divider />
            <LKText numberOfLines={1} ellipsizeMode="middle" style={[styles.fact, styles.contained]}>
              包含《{highlight(item.hasKeyword, list)}》
            </LKText>
          </>
        ) : null}
      </View>
    </View>
  );
  // AlbumsCard supplies the size, used for both sides of the cover and for the text's width. An
  // entry with a track shows the track's title and a play mark; the album name is used only when
  // there is no track.
  const renderAlbum = (album: SearchResultRecord, size: number) => (
    <CustomTouchable
      style={{ width: size }}
      accessibilityRole="button"
      onPress={() => handlePressAlbum(album)}
    >
      <AlbumCover
        style={{ width: size, height: size }}
        darkMode={list.darkMode}
        albumInfo={album.albumInfo}
        hasPlayImage={Boolean(album.trackInfo)}
        coverData={{ coverType: 'middle', coverSize: size }}
      />
      <LKText numberOfLines={2} style={styles.albumTitle}>
        {highlight(album.trackInfo ? album.trackInfo.title : album.albumInfo?.name, list)}
      </LKText>
    </CustomTouchable>
  );
  // The card as a whole reports a row exposure without an item id, while each album reports its
  // own exposure.
  return (
    <AlbumsCard
      list={list}
      logKey={topic.topicId}
      onSeen={() => report(CommAction.comm_action_rowexposure, ItemType.tag)}
      header={header}
      albums={albums}
      renderAlbum={renderAlbum}
      onAlbumSeen={({ albumInfo }) =>
        report(CommAction.comm_action_exposure, ItemType.album, albumInfo?.albumId)
      }
      allText={`查看全部 · ${topic.contentCount ?? 0}张`}
      onPressAll={handlePressButton}
    />
  );
}

/**
 * The contained style takes the width left beside the listen count. Together with the middle
 * ellipsis, it shortens a long name while keeping the closing bracket in view.
 */
const sheet = EStyleSheet.create({
  title: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  exactMark: { color: BaseColorsFunc(Colour.accent) },
  subLine: { marginTop: 4, flexDirection: 'row', alignItems: 'center' },
  fact: { fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  contained: { flex: 1 },
  albumTitle: {
    marginTop: 8,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
});
