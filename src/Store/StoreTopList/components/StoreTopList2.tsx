/*
 * Shows one album list per tag in a pager, under a header that shrinks as the visible list
 * scrolls. The store made by `createTagLists` holds the lists outside React; the component
 * subscribes to it and passes each `TagPage` its entry. Selecting a tab or asking for more rows
 * calls back into that store, whose new entries cause the next render. `useAlignedPager` ties
 * pager and header together: it supplies the tab index, the values that animate the header and the
 * binding that a list needs.
 */
import { memo, useEffect, useMemo, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumInfoLinearItem, { AlbumInfoLinearItemHeight } from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import { kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import PageSpinner from 'src/Core/Components/PageSpinner';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type ListBinding, useAlignedPager } from 'src/Store/common/useAlignedPager';
import { reportScroll } from '../common/reportScroll';
import { usePageLogConfig } from '../common/usePageLogConfig';
import { OssLogStoreTopList2Scope } from '../constants';
import type { TopListPageProps } from '../domain/pageProps';
import type { StoreTopListResponse } from '../domain/records';
import { createTagLists, type TagEntry, type TagLists } from '../domain/tagLists';
import GradientHeader, { styleConfigDefault } from './GradientHeader';
import { RetryFooter } from './LoadMoreFooter';
import RowList, { type RowAppearance, rowProps } from './RowList';

interface TagPageProps {
  id: string;
  entry?: TagEntry;
  lists: TagLists;
  binding?: ListBinding;
  appearance: RowAppearance;
  spaceBefore: number;
  spaceAfter: number;
  minHeight: number;
}

const TagPage = memo(function TagPage({ id, entry, lists, binding, ...list }: TagPageProps) {
  const styles = useEStyleSheetFix(sheet);
  // Only a failure without any data replaces the whole page by a retry button. If rows are already
  // loaded, they stay, and `RowList` receives the failure as `loadMoreStatus`.
  if (!entry?.data && entry?.loadMoreStatus === 'fail') {
    return (
      <View style={styles.centred}>
        <RetryFooter onRetry={() => lists.loadFirstPage(id)} />
      </View>
    );
  }
  // Also covers a page that has its data but no `binding` from the pager yet.
  if (!entry?.data || !binding) {
    return <PageSpinner />;
  }
  const { albumList, hasMore } = entry.data;
  if (albumList.length === 0) {
    return (
      <View style={styles.centred}>
        <LKText style={styles.emptyText}>暂无数据</LKText>
      </View>
    );
  }
  // An idle list without further pages is passed on as `noMore`, while `loading` and `fail` go
  // through unchanged. `albumIndex` counts from 1, so the row at index 0 gets 1.
  return (
    <RowList
      {...list}
      {...binding}
      rows={albumList}
      rowHeight={AlbumInfoLinearItemHeight}
      renderRow={({ albumInfo, albumInfoExtra, hints, utm }, index) => (
        <AlbumInfoLinearItem
          {...rowProps(list.appearance, albumInfo?.albumId)}
          dataType={ItemDataType.album}
          albumData={{ albumInfo, hints, utm }}
          albumIndex={index + 1}
          listenCount={albumInfoExtra?.totalListenCnt ?? 0}
        />
      )}
      loadMoreStatus={!hasMore && entry.loadMoreStatus === 'idle' ? 'noMore' : entry.loadMoreStatus}
      onLoadMore={() => lists.loadMore(id)}
    />
  );
});

/** The tags of the answer. Without any, the answer's own category is the only tag. */
function tagsOf({ recommendTags, categoryId, title }: StoreTopListResponse) {
  const tags = withoutNulls(recommendTags);
  // The result has at least one entry, which the component relies on when it reads
  // `tags[tabIndex].categoryId`.
  return (tags.length > 0 ? tags : [{ categoryId, tagName: title }]).map((tag) => ({
    categoryId: tag.categoryId ?? '',
    tagName: tag.tagName ?? '',
  }));
}

/**
 * The height calculation and the header must use the same object, or the lists would not start
 * where the header ends.
 */
const styleConfig = { ...styleConfigDefault, tabHeight: 28 };
const SINGLE_LIST_SHIFT = -8;

/** A ranked list for each tag, below a collapsing header with pills as tabs. */
export default function StoreTopList2(props: TopListPageProps & { data: StoreTopListResponse }) {
  const { data, expand, rnAppId, vid, appVersion, darkMode, insetTop, presentMode, presentStyle } = props;
  const styles = useEStyleSheetFix(sheet);
  const tags = useMemo(() => tagsOf(data), [data]);
  // A single tag needs no tabs, so `titles` stays undefined and the header heights are calculated
  // without them.
  const titles = useMemo(() => (tags.length > 1 ? tags.map(({ tagName }) => tagName) : undefined), [tags]);
  const lists = useMemo(() => createTagLists(data, expand), [data, expand]);
  // `getEntries` must return the same object until an entry changes: React compares snapshots by
  // identity and would otherwise keep rendering.
  const entries = useSyncExternalStore(lists.subscribe, lists.getEntries);

  const animConfig = useMemo(
    () => GradientHeader.animConfig(presentMode, presentStyle),
    [presentMode, presentStyle],
  );
  const [expanded, collapsed] = GradientHeader.animHeightRange('', titles, animConfig, styleConfig);
  // The distance over which the header collapses. It is also added to the page height for
  // `minHeight`: with a height of 800 and a distance of 120, content of 920 can scroll the full
  // 120 even if the tag has few rows.
  const distance = expanded - collapsed;

  useEffect(() => {
    BridgeManager.setNavigationProps({
      rnAppId,
      backgroundImage: '',
      barBackgroundColor: '#00000000',
      statusBarLightStyle: false,
    });
  }, [rnAppId]);

  const row = `NewStoreTopList2_${data.title ?? ''}`;
  const logConfig = usePageLogConfig(props, OssLogStoreTopList2Scope, data.categoryId, row);
  // Kept stable because `TagPage` is memoized and compares its props by identity.
  const appearance = useMemo(() => ({ logConfig, darkMode, rnAppId }), [logConfig, darkMode, rnAppId]);
  const recheckExposure = useExposureRecheck(OssLogStoreTopList2Scope);

  const onSwitchTab = (index: number, oldIndex: number) => {
    const { categoryId, tagName } = tags[index];
    // Selecting the current tab again loads it only if it has no data, for example after a
    // failure. A real switch, such as from 0 to 2, calls `loadFirstPage` even for a loaded list,
    // and is the only case reported below.
    if (index !== oldIndex || !entries.get(categoryId)?.data) {
      lists.loadFirstPage(categoryId);
    }
    if (index !== oldIndex) {
      OvCommonReport(
        { vid, appVersion },
        {
          itemid: 'NewStoreTopListTabSelected',
          value: data.categoryId,
          action: 'navigate',
          scene: 'StoreTopList2',
          commFieldOne: categoryId,
          commFieldTow: tagName,
        },
      );
    }
  };

  // The rows start below the expanded header: an `insetTop` of 40 and an `expanded` of 200 give a
  // `spaceBefore` of 240, or 232 for a single tag.
  const { viewPagerNode, tabIndex, onSelectTab, scrollPage, progress } = useAlignedPager(
    tags,
    ({ categoryId }, binding) => (
      <TagPage
        id={categoryId}
        entry={entries.get(categoryId)}
        lists={lists}
        binding={binding}
        appearance={appearance}
        spaceBefore={insetTop + expanded + (titles ? 0 : SINGLE_LIST_SHIFT)}
        spaceAfter={props.insetBottom + kListPaddingBottom}
        minHeight={props.height + distance}
      />
    ),
    {
      distance,
      jumpOnSelect: true,
      scrollEnabled: tags.length > 1,
      onSwitchTab,
      onScroll(event) {
        recheckExposure();
        reportScroll(rnAppId, event);
      },
    },
  );

  // A new answer contains only the list of its own category, and another one may be visible.
  const currentId = tags[tabIndex].categoryId;
  // Asks the store directly instead of using `entries`, so the effect runs only when the store or
  // the visible tag changes. An entry that exists but has failed is left to the retry button.
  useEffect(() => {
    if (!lists.getEntries().has(currentId)) {
      lists.loadFirstPage(currentId);
    }
  }, [lists, currentId]);

  // The header comes after the pager so that it is drawn above the pages. `||` lets an empty title
  // fall back to the subtitle too.
  return (
    <View style={styles.page}>
      {viewPagerNode}
      <GradientHeader
        animConfig={animConfig}
        styleConfig={styleConfig}
        animateValue={progress}
        darkMode={darkMode}
        statusBarHeight={props.statusBarHeight}
        navigationBarHeight={props.navigationBarHeight}
        presentMode={presentMode}
        presentStyle={presentStyle}
        insetTop={insetTop}
        contentWidth={props.width}
        title={data.title || data.subTitle || ''}
        tabs={titles}
        tabBarStyle={2}
        initialIndex={tabIndex}
        scrollTabValue={scrollPage}
        followsPager
        onChange={onSelectTab}
      />
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.bar) },
  centred: { flex: 1, justifyContent: 'center' },
  emptyText: {
    fontSize: 15,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.label),
  },
});
