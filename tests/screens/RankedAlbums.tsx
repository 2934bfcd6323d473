// A list of a thousand ranked albums.

import { useEffect, useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { type Dimension, LayoutProvider } from 'recyclerlistview';
import BridgeManager from 'src/Common/BridgeManager';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import { registerScreen } from 'src/Common/screens';
import AlbumInfoLinearItem, { AlbumInfoLinearItemHeight } from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import type { recommendItem, StoreListData } from 'src/Core/RecommendListSections/records';

const ROWS = 1000;
/**
 * The rows log under this scope and the scroll handler passes the same one, so both must use this
 * constant.
 */
const SCOPE = 'rankedAlbums';

/**
 * Starts with an empty list and fills it once the store's answer arrives. The request goes out
 * once per mount.
 */
function useAlbums(): recommendItem[] {
  const [albums, setAlbums] = useState<recommendItem[]>([]);
  useEffect(() => {
    BridgeManager.getCGI<StoreListData>('/store/list').then(({ program }) => {
      const known = (program ?? []).flatMap((section) => section?.recommendAlbumList ?? []);
      // Goes round the known albums until there are 1000 rows: with 12 known albums, place 12
      // takes the first one again and place 13 the second. Each row is a fresh copy, so repeated
      // albums are still different objects to the identity check of the data provider. With no
      // known albums the index is NaN, and each row is an empty object.
      setAlbums(Array.from({ length: ROWS }, (_, place) => ({ ...known[place % known.length] })));
    });
  }, []);
  return albums;
}

registerScreen('TestRankedAlbums', () => {
  const { width, height } = useWindowDimensions();
  const dataProvider = useDataProvider(useAlbums(), (one, other) => one !== other);
  // The list takes row sizes from here instead of measuring them, so the height must match what
  // the item draws. A new provider makes the list lay out again, hence one per width.
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        () => 'album',
        (_kind, size: Dimension) => Object.assign(size, { width, height: AlbumInfoLinearItemHeight }),
      ),
    [width],
  );
  // Kept between renders, so the rows get the same object until the size of the window changes.
  const itemLogConfig = useMemo(() => ({ width, height, insetTop: 0, insetBottom: 0 }), [width, height]);
  return (
    <View style={{ flex: 1 }}>
      <LKRecyclerListView<recommendItem>
        style={{ flex: 1 }}
        dataProvider={dataProvider}
        layoutProvider={layoutProvider}
        renderAheadOffset={600}
        onScroll={() => onThrottleScroll(SCOPE)}
        rowRenderer={(_kind, album, index) => (
          <AlbumInfoLinearItem
            dataType={ItemDataType.album}
            albumData={album}
            albumIndex={index + 1}
            listenCount={album.albumInfoExtra?.listenCount}
            logConfig={{ logScope: SCOPE, logKey: `album ${index}`, itemLogConfig }}
          />
        )}
      />
    </View>
  );
});
