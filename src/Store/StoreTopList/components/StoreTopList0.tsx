/*
 * Shows each ranking as a list in a pager, under a bar background and a separator drawn here. The
 * pager calls back for each child and supplies the binding that connects its list to the shared
 * scroll handling. Scrolling drives the exposure check, the separator and the scroll report. The
 * name of the current ranking is sent to the host as its title. More rows are requested per child,
 * through `fetchLoadMore` with the child's id.
 */
import { memo, useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { hairline } from 'src/Common/kit/device';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import AlbumInfoLinearItem, {
  AlbumInfoLinearItemHeight,
  TrackInfoLinearItemHeight,
} from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import { animConfig, animHeightRange } from 'src/Core/Components/GradientListHeader/metrics';
import PageSpinner from 'src/Core/Components/PageSpinner';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { type ListBinding, useAlignedPager } from 'src/Store/common/useAlignedPager';
import { reportScroll } from '../common/reportScroll';
import { usePageLogConfig } from '../common/usePageLogConfig';
import { OssLogStoreTopList0Scope } from '../constants';
import { modelHelper } from '../domain/networkModel';
import type { TopListPageProps } from '../domain/pageProps';
import type { AlbumEntry, JoinedTrack, topListChildState } from '../domain/records';
import sheet from '../styles';
import RowList, { type RowAppearance, rowProps } from './RowList';

interface RankListProps extends Pick<TopListPageProps, 'fetchLoadMore'> {
  child: topListChildState;
  binding: ListBinding;
  appearance: RowAppearance;
  spaceBefore: number;
  spaceAfter: number;
  minHeight: number;
}

/**
 * `memo` skips the render while all props are unchanged, which is why the page memoizes
 * `appearance`. The remaining props are gathered in `list` and go on to `RowList`.
 */
const RankList = memo(function RankList({ child, binding, fetchLoadMore, ...list }: RankListProps) {
  const { hasMore, loadMoreStatus } = child;
  // The type holds for the whole child, so this one flag picks both the row height and the
  // renderer. The casts in `renderRow` rely on it.
  const isTracks = child.dataType === ItemDataType.track;
  // Reached from the end of the list and from the retry footer. A failed status passes the test so
  // that a retry can work, while a running load blocks a second one. The `catch` keeps a refused
  // request from becoming an unhandled rejection.
  const loadMore = () => {
    if (hasMore && loadMoreStatus !== 'noMore' && loadMoreStatus !== 'loading') {
      fetchLoadMore(child.id).catch((reason) => console.log('[storeTopList] fetchLoadMore refused:', reason));
    }
  };
  const renderAlbum = ({ album, hints, utm, listenCount }: AlbumEntry, index: number) => (
    <AlbumInfoLinearItem
      {...rowProps(list.appearance, album?.albumId)}
      dataType={ItemDataType.album}
      albumData={{ albumInfo: album, hints, utm }}
      albumIndex={index + 1}
      listenCount={listenCount ?? 0}
    />
  );
  const renderTrack = (track: JoinedTrack, index: number) => (
    <AlbumInfoLinearItem
      {...rowProps(list.appearance, track.trackInfo?.trackId)}
      dataType={ItemDataType.track}
      trackData={track}
      albumIndex={index + 1}
      listenCount={track.albumListenCount}
    />
  );
  // An idle child without more rows is passed on as 'noMore', because the footer would show its
  // loading view for 'idle'.
  return (
    <RowList
      {...list}
      {...binding}
      rows={modelHelper.getChildListDataList(child)}
      rowHeight={isTracks ? TrackInfoLinearItemHeight : AlbumInfoLinearItemHeight}
      renderRow={(row, index) =>
        isTracks ? renderTrack(row as JoinedTrack, index) : renderAlbum(row as AlbumEntry, index)
      }
      loadMoreStatus={!hasMore && loadMoreStatus === 'idle' ? 'noMore' : loadMoreStatus}
      onLoadMore={loadMore}
    />
  );
});

const SPACE_UNDER_BAR = 12;
/**
 * Moves the rows of a lone ranking up: they start 12 - 8 = 4 below the bar instead of 12.
 */
const SINGLE_LIST_SHIFT = -8;

/** A pager of rankings below the host's navigation bar. */
export default function StoreTopList0(props: TopListPageProps) {
  const { categoryState, rnAppId, darkMode, height, insetBottom, presentMode, presentStyle } = props;
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const { data, subTitle } = categoryState;
  const title = categoryState.title ?? '';
  const barHeight = props.statusBarHeight + props.navigationBarHeight;
  // Fixed at the first render, so the rows do not jump if the number of lists changes later.
  // `scrollEnabled` below follows the current number instead.
  const [hasSeveralLists] = useState(data.length > 1);
  // The initializer function creates the animated value once, and it stays the same across
  // renders.
  const [separatorOpacity] = useState(() => new Animated.Value(0));
  // The difference between the two header heights is the distance the header can collapse. It is
  // added to the minimum content height: with 300 and 100, a page 800 high gets 1000, so even a
  // short list can scroll that far.
  const [expanded, collapsed] = animHeightRange(subTitle, null, animConfig(presentMode, presentStyle));
  const distance = expanded - collapsed;

  const logConfig = usePageLogConfig(
    { ...props, insetTop: barHeight },
    OssLogStoreTopList0Scope,
    props.programType,
    `NewStoreTopList0_${title}`,
  );
  const appearance = useMemo(() => ({ logConfig, darkMode, rnAppId }), [logConfig, darkMode, rnAppId]);
  const recheckExposure = useExposureRecheck(OssLogStoreTopList0Scope);

  const { viewPagerNode, tabIndex } = useAlignedPager(
    data,
    (child, binding) =>
      binding ? (
        <RankList
          child={child}
          binding={binding}
          appearance={appearance}
          fetchLoadMore={props.fetchLoadMore}
          spaceBefore={barHeight + SPACE_UNDER_BAR + (hasSeveralLists ? 0 : SINGLE_LIST_SHIFT)}
          spaceAfter={insetBottom}
          minHeight={height + distance}
        />
      ) : (
        <PageSpinner />
      ),
    {
      distance,
      defaultTabIndex: props.defaultTabIndex,
      scrollEnabled: data.length > 1,
      // At the top, or when pulled beyond it to a negative offset, the separator is hidden.
      // `setValue` changes the opacity without rendering the page again.
      onScroll(event) {
        recheckExposure();
        separatorOpacity.setValue(event.nativeEvent.contentOffset.y > 0 ? 1 : 0);
        reportScroll(rnAppId, event);
      },
    },
  );

  // There are no tabs, so the bar shows the current ranking's name. `title` is the requested ranking's.
  const barTitle = (tabIndex !== props.defaultTabIndex && data[tabIndex]?.name) || title;
  // With default tab 0, moving to tab 2 sends the name of `data[2]`; returning to tab 0 sends
  // `title` again. A ranking without a name also gets `title`.
  useEffect(() => {
    BridgeManager.setNavigationProps({
      rnAppId,
      moduleName: ModuleName.storeTopList,
      title: { text: barTitle },
    });
  }, [rnAppId, barTitle]);

  // Its `top` replaces the 0 from `layout.across`, since later styles in the array win.
  const separator = {
    top: barHeight,
    height: hairline(),
    backgroundColor: themeColors(theme, Colour.text, 0.1),
  };
  // Later siblings are drawn on top, so the bar's background must come after the pager to cover
  // rows that scroll beneath it.
  return (
    <View style={[styles.fill, styles.rankBackground]}>
      {viewPagerNode}
      <Animated.View style={[layout.across, separator, { opacity: separatorOpacity }]} />
      <View style={[layout.across, styles.rankBackground, { height: barHeight }]} />
    </View>
  );
}

const layout = StyleSheet.create({ across: { position: 'absolute', top: 0, left: 0, right: 0 } });
