// How each kind of section is drawn, and the height that the list keeps for it: both from the same record.

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import AlbumBlockFooter, { styleConfig as footer } from 'src/Core/AlbumInfoLayout/AlbumBlockFooter';
import AlbumBlockHeader, { CalcTitleStyle, TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoGridContainer from 'src/Core/AlbumInfoLayout/AlbumInfoGridContainer';
import AlbumInfoLinearItem, { AlbumInfoLinearItemHeight } from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import AlbumInfoLiteGridContainer from 'src/Core/AlbumInfoLayout/AlbumInfoLiteGridContainer';
import AlbumInfoRowContainer from 'src/Core/AlbumInfoLayout/AlbumInfoRowContainer';
import RecommendItemsContainer from 'src/Core/AlbumInfoLayout/RecommendItemsContainer';
import TrackInfoListContainer from 'src/Core/AlbumInfoLayout/TrackInfoListContainer';
import TrackInfoTagList from 'src/Core/AlbumInfoLayout/TrackInfoTagList';
import {
  calcPaddingHorizontal,
  isBigScreen,
  kSectionListItemStyleConfig,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { clickMore, type SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import CategoryGridContainer from 'src/Core/Components/Category/CategoryGridContainer';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { StoreListItemStyle } from 'src/Core/Interface/iRecommendEntity';
import { ItemViewTypes, type StoreListSection } from 'src/Core/RecommendListSections/StoreListSections';

/** What all sections take. */
export interface Frame {
  width: number;
  darkMode: boolean;
  logConfig: SectionLogConfig;
}

/**
 * These take no width, unlike the methods of `StorePages`, so whoever provides them has to add it.
 */
export interface Turns {
  changeAlbums: (section: StoreListSection) => void;
  changeTracks: (section: StoreListSection) => void;
}

/**
 * The list relies on `height` for a section that `draw` fills, so the two have to agree. Most
 * kinds ensure it by passing the result of one helper, such as `albumsOf`, to both; whoever
 * changes one side has to check the other.
 */
interface Kind {
  height: (section: StoreListSection, width: number) => number;
  draw: (section: StoreListSection, frame: Frame, turns: Turns) => ReactElement;
}

/**
 * Used for the height of `ranks` and for the styles at the end, so a change of the config reaches
 * both.
 */
const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

const paddingOf = (width: number) => ({ paddingHorizontal: calcPaddingHorizontal(width) });
/**
 * What remains between the side paddings: a width of 400 with a padding of 20 would give 360.
 */
const contentOf = (width: number) => width - 2 * calcPaddingHorizontal(width);

/**
 * The heading is the section's `name`; `goingOn` is different and reads `title`.
 */
const titlesOf = ({ name, desc, recType, scheme, buttonText }: StoreListSection) => ({
  title: name,
  subTitle: desc,
  titleType: TitleType.Middle,
  recType,
  scheme,
  buttonText,
});

/**
 * The album data for both the measuring and the drawing of `grid` and `row`. Sections of the type
 * `Column2`, and all sections on a big screen, leave the cover size to the container. Otherwise
 * covers are 100 wide with a space of 18, as for `Column3` on a phone.
 */
const albumsOf = (section: StoreListSection, width: number) => ({
  ...titlesOf(section),
  albumList: section.recommendAlbumList,
  isItemLine1MultipleLines: true,
  hideSecondLine: true,
  albumSizeData:
    section.itemViewType === ItemViewTypes.Column2 || isBigScreen(width)
      ? undefined
      : { width: 100, space: 18 },
});

/**
 * Serves two and three columns; the difference comes from `albumsOf`, which looks at the section's
 * type.
 */
const grid: Kind = {
  height: (section, width) => AlbumInfoGridContainer.CalcContainerHeight(albumsOf(section, width), width),
  draw: (section, frame) => (
    <AlbumInfoGridContainer {...frame} albumData={albumsOf(section, frame.width)} isHeaderClickable />
  ),
};

/**
 * Reached through a section's style, not through its type.
 */
const row: Kind = {
  height: (section, width) => AlbumInfoRowContainer.CalcContainerHeight(albumsOf(section, width), width),
  draw: (section, frame) => (
    <AlbumInfoRowContainer {...frame} albumData={albumsOf(section, frame.width)} sectionId={section.id} />
  ),
};

/**
 * Takes the section itself instead of a converted record. `isItemLine1MultipleLines` is set for
 * drawing, so the arguments of the height have to keep fitting to it.
 */
const batch: Kind = {
  height: (section, width) =>
    RecommendItemsContainer.CalcSectionHeight(section, width, TitleType.Middle, false, true),
  // The section to turn is the one that the container hands back. The number of items on a page is
  // not needed, because `StorePages` works it out from the width.
  draw: (section, frame, { changeAlbums }) => (
    <RecommendItemsContainer
      {...frame}
      section={section}
      isItemLine1MultipleLines
      changeRecommend={(_itemsPerPage, turned) => changeAlbums(turned)}
    />
  ),
};

/**
 * Limits the rows drawn and also sets the number of rows in the height.
 */
const RANKED = 3;
const SPACE_OVER_RANKS = 5;
const ranks: Kind = {
  // Adds the parts from top to bottom as `draw` stacks them: padding, title, space, three items,
  // the footer with its margin, and the padding below. It does not look at the section, so three
  // rows are reserved whatever the list holds. A new element in `draw` needs a term here.
  height: () =>
    itemPaddingTop +
    CalcTitleStyle(TitleType.Middle, true).lineHeight +
    SPACE_OVER_RANKS +
    RANKED * AlbumInfoLinearItemHeight +
    itemFooterMarginTop +
    footer.height +
    itemPaddingBottom,
  // `place` counts from 0, so the ranks shown are 1 to 3. A missing album list gives just the
  // header and the footer.
  draw: ({ name, scheme, buttonText, recommendAlbumList }, frame) => (
    <View style={styles.section}>
      <AlbumBlockHeader
        titleText={name}
        titleType={TitleType.Middle}
        style={[styles.header, styles.ranksHeader, paddingOf(frame.width)]}
      />
      {recommendAlbumList?.slice(0, RANKED).map((album, place) => (
        <AlbumInfoLinearItem
          key={album.albumInfo?.albumId}
          dataType={ItemDataType.album}
          albumData={album}
          albumIndex={place + 1}
          listenCount={album.albumInfoExtra?.listenCount}
          logConfig={frame.logConfig}
          darkMode={frame.darkMode}
        />
      ))}
      <AlbumBlockFooter
        buttonText={buttonText}
        buttonAction={() => clickMore({ logConfig: frame.logConfig, scheme, data: undefined })}
        style={[styles.footer, paddingOf(frame.width)]}
      />
    </View>
  ),
};

/**
 * Shared by both track kinds. `currentPageIndex` comes from the row that `StorePages` rebuilt,
 * which is how a turned batch reaches the list.
 */
const tracksOf = (section: StoreListSection) => ({
  ...titlesOf(section),
  trackList: section.recommendTrackList,
  isSameAuthorStyle: section.itemViewType === ItemViewTypes.TrackListSameAuthor,
  useAlbumNameAsSecondLine: true,
  currentPageIndex: section.currentPageIndex,
  section,
});

/**
 * A tap on "more" goes to `changeTracks` in each case, also when the section has a scheme.
 */
const tracks: Kind = {
  height: (section, width) => TrackInfoListContainer.CalcContainerHeight(tracksOf(section), width),
  draw: (section, frame, { changeTracks }) => (
    <TrackInfoListContainer
      {...frame}
      itemData={tracksOf(section)}
      onClickMore={() => changeTracks(section)}
    />
  ),
};

/**
 * With a scheme there is no handler, so a tap does not turn the batch; without one it asks for the
 * next tracks.
 */
const taggedTracks: Kind = {
  height: (section, width) => TrackInfoTagList.CalcContainerHeight(tracksOf(section), width),
  draw: (section, frame, { changeTracks }) => (
    <TrackInfoTagList
      {...frame}
      itemData={tracksOf(section)}
      onClickMore={section.scheme ? undefined : () => changeTracks(section)}
    />
  ),
};

/** A new listener finds a gift among the albums. */
const goingOn: Kind = {
  // The header is drawn outside the grid, but its title and subtitle are counted here through the
  // flags. `showNewUserCard` has to be set here and in `draw` alike, or the gift's tile would be
  // missing from the height. A missing list counts as 0 albums.
  height: ({ recommendAlbumList }, width) =>
    AlbumInfoLiteGridContainer.CalcContainerHeight({
      width,
      albumCount: recommendAlbumList?.length ?? 0,
      showTitle: true,
      showSubTitle: true,
      titleType: TitleType.Middle,
      contentWidth: contentOf(width),
      showNewUserCard: true,
    }),
  // The outer view sets the side padding for header and grid together, so the grid gets the width
  // from `contentOf` and not the full one.
  draw: ({ title, desc, recommendAlbumList }, frame) => (
    <View style={paddingOf(frame.width)}>
      <AlbumBlockHeader
        titleText={title}
        titleType={TitleType.Middle}
        subTitleText={desc}
        style={styles.header}
      />
      <AlbumInfoLiteGridContainer
        albumList={recommendAlbumList}
        contentWidth={contentOf(frame.width)}
        showNewUserCard
        newUserSection={{ maxCanRecvAlbumCount: 3, recvAlbumCount: 1, scheme: 'orvia://welfare' }}
        logConfig={frame.logConfig}
        darkMode={frame.darkMode}
      />
    </View>
  ),
};

/** Its tiles draw 20 points more than a list has to reserve at its end. */
const TILES_MORE = 20;
const entrances: Kind = {
  // A grid that measures 300 would get 320. A section without a list is measured as an empty one.
  height: ({ list = [] }, width) =>
    CategoryGridContainer.ItemHeight(contentOf(width), list, TitleType.Middle) + TILES_MORE,
  // An entry has its title as its id, so two entries with the same title would share one.
  draw: ({ list = [] }, frame) => (
    <CategoryGridContainer
      categories={list.map((entry) => ({ ...entry, categoryId: entry.title }))}
      titleText="去逛逛"
      titleType={TitleType.Middle}
      width={contentOf(frame.width)}
      style={paddingOf(frame.width)}
      logConfig={frame.logConfig}
      darkMode={frame.darkMode}
    />
  ),
};

/**
 * Types that are not listed here give undefined in `kindOf`, unless the section's style has a
 * kind. Types that share a kind can still look different, since `albumsOf` and `tracksOf` read the
 * type again.
 */
const kinds: { [Type in ItemViewTypes]?: Kind } = {
  [ItemViewTypes.TopEntrance]: entrances,
  [ItemViewTypes.Recommend]: batch,
  [ItemViewTypes.Column2]: grid,
  [ItemViewTypes.Column3]: grid,
  [ItemViewTypes.TrackList]: tracks,
  [ItemViewTypes.TrackListSameAuthor]: tracks,
  [ItemViewTypes.TrackListBatch]: tracks,
  [ItemViewTypes.TrackTagList]: taggedTracks,
  [ItemViewTypes.ContinueListen]: goingOn,
};

/**
 * Looked up first: a section of the type `TrackList` with the style `row` is drawn as a row of
 * albums. A style that is not listed here falls back to the type.
 */
const styled: { [Style in StoreListItemStyle]?: Kind } = {
  [StoreListItemStyle.row]: row,
  [StoreListItemStyle.category]: ranks,
  [StoreListItemStyle.tagList]: taggedTracks,
};

/** A section's style comes before its type; some sections are not shown. */
export const kindOf = ({ itemViewType, style }: StoreListSection): Kind | undefined =>
  (style && styled[style]) || kinds[itemViewType];

/**
 * The `ranks` kind adds up these same values in its height, so a new vertical distance has to go
 * there as well.
 */
const styles = StyleSheet.create({
  section: { paddingBottom: itemPaddingBottom },
  header: { paddingTop: itemPaddingTop },
  ranksHeader: { paddingBottom: SPACE_OVER_RANKS },
  footer: { marginTop: itemFooterMarginTop },
});
