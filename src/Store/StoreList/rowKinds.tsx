// The kinds of row that only the store list has, and the function that chooses a section's kind.

import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { parseQueryString } from 'src/Common/URLUtil';
import { TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoLiteGridContainer from 'src/Core/AlbumInfoLayout/AlbumInfoLiteGridContainer';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { writeItemOssLog, writeSectionOssLog } from 'src/Core/BusinessUtils/reports';
import SearchHorizontalHistoryKeywords, {
  SearchHistoryKeywordHeight,
  SearchHistoryKeywordPaddingBottom,
  SearchHistoryKeywordPaddingTop,
} from 'src/Core/Components/SearchHorizontalHistoryKeywords';
import { AlbumRecType, StoreListItemStyle } from 'src/Core/Interface/iRecommendEntity';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { program, TopEntrance } from 'src/Core/RecommendListSections/records';
import { ItemViewTypes, type StoreListSection } from 'src/Core/RecommendListSections/sections';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  albumLogConfig,
  logConfigOf,
  type RowContext,
  type RowKind,
  trackLogConfig,
} from 'src/Store/SectionList/rowContext';
import { albumBatchRow, sharedRowKindOf, trackDataOf, trackRowHeight } from 'src/Store/SectionList/rowKinds';
import type { ParentPage } from './api/api';
import StoreListCategorySection, { CalcHeight } from './components/StoreListCategorySection';
import StoreListContinueListen from './components/StoreListContinueListen';
import StoreListDailySelectionItemList, {
  CalcDailySelectionItemHeight,
} from './components/StoreListDailySelectionItemList';
import StoreListMultiTagList from './components/StoreListMultiTagList';
import StoreListNewUserItem from './components/StoreListNewUserItem';
import StoreListTopEntranceItem from './components/StoreListTopEntranceItem';

/**
 * What a row needs besides its section. Both height and render receive it, so any value that
 * changes the size of a row must be used in the same way by both.
 */
export interface StoreRowContext extends RowContext {
  parentPage: ParentPage;
  /**
   * Affects only the margin above the entrances, and only on the search page.
   */
  hasHistoryKeywords: boolean;
  onClickHistoryKeyword?: (keyword: string) => void;
  onClearHistoryKeyword?: () => void;
  /** The welfare offer is a tile of the "continue listening" row, or a row of its own if there is none. */
  hasContinueListen: boolean;
  /**
   * Stays set when the offer has no row of its own, because the "continue listening" row draws it
   * from here.
   */
  welfareSection?: StoreListSection;
  onClickNewUser: () => void;
}

type Kind = RowKind<StoreRowContext>;

const SCENE = OvRecomScene.recom_sceneexplore;

const historyRow: Kind = {
  name: 'history',
  // The height does not depend on the number of keywords, so the component must keep to it however
  // many there are.
  height: () =>
    SearchHistoryKeywordHeight + SearchHistoryKeywordPaddingTop + SearchHistoryKeywordPaddingBottom,
  render: ({ historyKeywords = [] }, context) => (
    <SearchHorizontalHistoryKeywords
      darkMode={context.darkMode}
      contentWidth={context.viewport.width}
      historyKeywords={historyKeywords}
      onClickHistoryKeyword={context.onClickHistoryKeyword}
      onClearHistoryKeyword={context.onClearHistoryKeyword}
    />
  ),
};

/**
 * Used for the height and for the style, so that the two agree. "Search" with keywords gives 9 + 7
 * = 16 points, "Search" without them 0 + 7 = 7, and no parent page gives 0.
 */
const entranceMargins = ({ parentPage, hasHistoryKeywords }: StoreRowContext) => ({
  marginTop: parentPage === 'StoreSimpleList' || (parentPage === 'Search' && hasHistoryKeywords) ? 9 : 0,
  marginBottom: parentPage ? 7 : 0,
});

const entranceRow: Kind = {
  name: 'entrances',
  // The pill height grows with the font scale, whereas the margins are added unscaled.
  height: (_section, context) => {
    const { marginTop, marginBottom } = entranceMargins(context);
    return StoreListTopEntranceItem.ItemHeight() + marginTop + marginBottom;
  },
  render: (section, context) => {
    // The list may contain nulls. The filtered array feeds both the pills and the reports, so the
    // reports cover exactly the pills that are drawn.
    const entries = withoutNulls(section.list);
    const identity = { vid: context.vid, appVersion: context.appVersion };
    const { logScope, sectionLogConfig } = logConfigOf(context, '');
    // The row name fills two arguments of the log call. A missing scheme or utm is logged as an
    // empty string.
    const reportEntry = (action: CommAction, { scheme, utm }: TopEntrance, row: string) =>
      writeItemOssLog(identity, action, scheme ?? '', ItemType.navigate, row, row, SCENE, '', utm ?? '');
    // Runs for the row as a whole: one record for the row, then one for each entry, without
    // checking whether that single pill is on the screen.
    const onExposureSubListItem = (_scope: string, _data: unknown, visible: boolean) => {
      if (!visible) {
        return;
      }
      const row = 'StoreListTopEntrance';
      writeSectionOssLog(identity, CommAction.comm_action_rowexposure, row, row, ItemType.album, SCENE);
      for (const entry of entries) {
        reportEntry(CommAction.comm_action_exposure, entry, '');
      }
    };
    const onClickSubListItem = (entry: TopEntrance) => {
      // An entry without a scheme opens nothing, but its click is still reported below.
      if (entry.scheme) {
        BridgeManager.navigateToURL(entry.scheme, parseQueryString(entry.utm));
      }
      reportEntry(CommAction.comm_action_click, entry, 'SubListItem');
    };
    return (
      <LogReportWrapper
        logKey="topEntrance"
        logScope={logScope}
        logData={section}
        logConfig={sectionLogConfig}
        handleExposureReport={onExposureSubListItem}
      >
        <StoreListTopEntranceItem
          dataList={entries}
          width={context.viewport.width}
          darkMode={context.darkMode}
          style={entranceMargins(context)}
          onClickSubListItem={onClickSubListItem}
        />
      </LogReportWrapper>
    );
  },
};

/**
 * Chosen only if there is no "continue listening" row. Unlike the card in that row, it is shown
 * without a check of the album counts.
 */
const welfareRow: Kind = {
  name: 'welfare',
  height: () => StoreListNewUserItem.CalcItemHeight(),
  render: (section, context) => (
    <StoreListNewUserItem
      section={section}
      width={context.viewport.width}
      darkMode={context.darkMode}
      onClick={context.onClickNewUser}
      logConfig={logConfigOf(context, 'NewUserWelfareSection')}
    />
  ),
};

/** True if both counts are known and the listener can still receive an album. */
export const offersFreeAlbums = ({ maxCanRecvAlbumCount, recvAlbumCount }: program = {}): boolean =>
  maxCanRecvAlbumCount != null && recvAlbumCount != null && maxCanRecvAlbumCount > recvAlbumCount;

const continueListenRow: Kind = {
  name: 'continueListen',
  // The card must be counted under the same condition as in render, or the row would get the wrong
  // height. With 3 albums allowed and 1 received the card is shown; with 3 received, or without a
  // welfare section, it is not. The content width leaves out the padding on both sides: at a
  // padding of 16, a width of 375 gives 343.
  height: ({ recommendAlbumList }, { viewport: { width }, welfareSection }) =>
    AlbumInfoLiteGridContainer.CalcContainerHeight({
      width,
      contentWidth: width - 2 * calcPaddingHorizontal(width),
      albumCount: recommendAlbumList?.length ?? 0,
      showTitle: true,
      showSubTitle: true,
      titleType: TitleType.Middle,
      showNewUserCard: offersFreeAlbums(welfareSection),
    }),
  // The card has a log config built from the welfare section, so its reports are kept apart from
  // those of this row's own section.
  render: (section, context) => (
    <StoreListContinueListen
      section={section}
      width={context.viewport.width}
      darkMode={context.darkMode}
      newUserSection={context.welfareSection ?? null}
      showNewUserCard={offersFreeAlbums(context.welfareSection)}
      onClickNewUser={context.onClickNewUser}
      logConfig={albumLogConfig(section, context)}
      newUserLogConfig={logConfigOf(context, 'ContinueListen_NewUser', context.welfareSection)}
    />
  ),
};

// The next two rows have a page index as state. The key resets it when a recycled row gets another section.

const dailySelectionRow: Kind = {
  name: 'dailySelection',
  // An empty desc counts as none.
  height: ({ desc }) => CalcDailySelectionItemHeight(Boolean(desc)),
  render: (section, context) => (
    <StoreListDailySelectionItemList
      key={section.id}
      section={section}
      width={context.viewport.width}
      darkMode={context.darkMode}
      logConfig={logConfigOf(context, 'StoreListDailySelectionItem', section)}
    />
  ),
};

/**
 * The height comes from the function that the shared track rows use, so a change to this
 * component's layout must still fit it.
 */
const tagsRow: Kind = {
  name: 'tags',
  height: trackRowHeight,
  render: (section, context) => (
    <StoreListMultiTagList
      key={section.id}
      itemData={trackDataOf(section)}
      width={context.viewport.width}
      darkMode={context.darkMode}
      sectionClickNotification={context.sectionClickNotification}
      logConfig={trackLogConfig(section, context)}
    />
  ),
};

const ranksRow: Kind = {
  name: 'ranks',
  height: ({ recommendAlbumList }, { viewport }) =>
    CalcHeight(viewport.width, TitleType.Middle, recommendAlbumList),
  render: (section, context) => (
    <StoreListCategorySection
      section={section}
      width={context.viewport.width}
      darkMode={context.darkMode}
      logConfig={albumLogConfig(section, context)}
    />
  ),
};

/**
 * Created once for the module. Calling albumBatchRow inside storeRowKindOf would produce a new
 * kind on every call.
 */
const mainBatchRow = albumBatchRow(
  <LKImage
    source={require('assets/icon_recommend_header.png')}
    imageKey="title"
    style={{ width: 24, height: 24, marginRight: 8 }}
  />,
);

/** Returns undefined for a section that is not shown. */
export function storeRowKindOf(section: StoreListSection, context: StoreRowContext): Kind | undefined {
  // Kinds that belong to the store list are tried first, and other sections go to sharedRowKindOf,
  // whose undefined result is passed on. StoreSections also calls this function to find out
  // whether there is anything to show, so it must stay free of side effects.
  switch (section.itemViewType) {
    case ItemViewTypes.SearchHistoryKeywords:
      return historyRow;
    case ItemViewTypes.TopEntrance:
      return entranceRow;
    case ItemViewTypes.NewUser:
      // Undefined keeps the offer from appearing twice. Once all free albums have been received,
      // the card in the other row is hidden too, and the offer appears nowhere.
      return context.hasContinueListen ? undefined : welfareRow;
    case ItemViewTypes.ContinueListen:
      return continueListenRow;
    case ItemViewTypes.TrackTagList:
      return tagsRow;
    case ItemViewTypes.Recommend:
      // Checked before the id, so a daily selection keeps its own row even if its id is
      // "album_rec".
      if (section.recType === AlbumRecType.kDailySelect) {
        return dailySelectionRow;
      }
      return section.id === 'album_rec' ? mainBatchRow : sharedRowKindOf(section);
    case ItemViewTypes.Column2:
    case ItemViewTypes.Column3:
      // The style decides here, not the number of columns: a category section becomes a rank row
      // in both cases.
      return section.style === StoreListItemStyle.category ? ranksRow : sharedRowKindOf(section);
    default:
      return sharedRowKindOf(section);
  }
}
