/*
 * Draws the tracks of one search group as album-style rows, with a footer when there is more to
 * open. Each track's album comes from the shared map, not from the entry itself. The footer is a
 * link or a pill depending on the scope, and both use the same press handler.
 */
import { View } from 'react-native';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { Scope } from '../constants';
import type { AlbumMap } from '../domain/records';
import type { RowProps } from '../domain/rowContext';
import { trackEntriesOf } from '../domain/searchModel';
import { MoreLink, MorePill } from './MoreFooters';
import { Exposure, Separator } from './rowParts';
import SearchResultAlbumItem from './SearchResultAlbumItem';

interface Props extends RowProps {
  albums: AlbumMap;
  enableBottomBorder: boolean;
}

/** Up to two tracks, and a footer that opens more tracks. */
export default function SearchResultTrackItem({ item, list, albums, enableBottomBorder }: Props) {
  const { scope, scopeCount, searchIdx } = item;
  const entries = trackEntriesOf(item);
  // Two scopes have the footer regardless of the count. Otherwise the total must exceed the tracks
  // shown: 5 with 2 entries gives a footer, 2 with 2 does not.
  const hasFooter = scope === Scope.lists || scope === Scope.linked || (scopeCount ?? 0) > entries.length;
  const report = (action: string, hints?: string) =>
    OvCommonReport(list.identity, {
      itemid: 'SearchMoreTrackItem',
      value: list.keyword,
      action,
      scene: 'search',
      index: searchIdx,
      hints,
    });
  const pressFooter = () => {
    list.handleFooterClick(item);
    report('click', item.hints);
  };
  // Only the pill reports an exposure here; the link reports just its click.
  const footer =
    scope === Scope.linked ? (
      <MoreLink item={item} list={list} spaceBelow={12} onPress={pressFooter} />
    ) : (
      <View style={{ paddingBottom: 12 }}>
        <Exposure list={list} logKey={item.trackInfo?.trackId} onSeen={() => report('exposure')}>
          <MorePill item={item} list={list} type="tracks" onPress={pressFooter} />
        </Exposure>
        <Separator list={list} />
      </View>
    );
  // An album missing from the map leaves albumInfo undefined. Borders separate the tracks, and the
  // last one gets a border only if no footer follows: with two tracks and a footer, the first has
  // one and the second has none.
  return (
    <View>
      {entries.map((entry, entryIndex) =>
        entry.trackInfo ? (
          <SearchResultAlbumItem
            // biome-ignore lint/suspicious/noArrayIndexKey: a group may contain the same track twice.
            key={`${entryIndex}_${entry.trackInfo.trackId}`}
            isTrack
            item={{ ...entry, albumInfo: albums[entry.trackInfo.albumId ?? '']?.albumInfo }}
            list={list}
            searchIdx={searchIdx}
            enableBottomBorder={entryIndex < entries.length - 1 || (enableBottomBorder && !hasFooter)}
          />
        ) : null,
      )}
      {hasFooter && footer}
    </View>
  );
}
