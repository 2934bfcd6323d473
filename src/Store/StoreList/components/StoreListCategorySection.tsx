/*
 * Shows the start of a ranking as numbered album rows, and estimates the height of that block for
 * a given width and list. The component and `CalcHeight` are separate but share the row limit and
 * the header padding, so a layout change in one has to be made in the other.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { styleConfig as footer } from 'src/Core/AlbumInfoLayout/AlbumBlockFooter';
import { CalcTitleStyle, TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import AlbumInfoLinearItem, { AlbumInfoLinearItemHeight } from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import SectionFrame from 'src/Core/AlbumInfoLayout/SectionFrame';
import { isSuperBigScreen, kSectionListItemStyleConfig } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { programTitleColorForRecType } from 'src/Core/BusinessUtils/colors';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

interface StoreListCategorySectionProps {
  section: StoreListSection;
  /** Window width in points. */
  width: number;
  darkMode: boolean;
  logConfig: SectionLogConfig;
}

/**
 * Limits both the rendered rows and the rows counted by `CalcHeight`.
 */
const RANKS = 3;
const HEADER_PADDING_BOTTOM = 5;
const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

/**
 * Adds up paddings, title, header padding and one item height per row. Five albums count as three
 * rows and two albums as two. The footer and its margin are left out on a super big screen.
 */
export function CalcHeight(
  width: number,
  titleType = TitleType.Middle,
  albumList?: recommendItem[] | null,
): number {
  // A null, missing or empty list takes no height at all, not even for the title.
  if (!albumList?.length) {
    return 0;
  }
  return (
    itemPaddingTop +
    CalcTitleStyle(titleType, true).lineHeight +
    HEADER_PADDING_BOTTOM +
    AlbumInfoLinearItemHeight * Math.min(albumList.length, RANKS) +
    (isSuperBigScreen(width) ? 0 : itemFooterMarginTop + footer.height) +
    itemPaddingBottom
  );
}

/** The first three albums of a ranking, with a link to the whole ranking. */
export default function StoreListCategorySection({
  section,
  width,
  darkMode,
  logConfig,
}: StoreListCategorySectionProps) {
  const { name, recType, scheme, buttonText } = section;
  // Without a `scheme` the tap does nothing, although `hasMore` is set in either case.
  const openList = () => scheme && BridgeManager.navigateToURL(scheme, {});
  // Nulls are removed before the cut to three, so they use up no rank: null, A, B, C, D gives A,
  // B, C with `albumIndex` 1, 2, 3. The index in the key keeps it unique when an album appears
  // twice.
  return (
    <SectionFrame
      width={width}
      titles={{ titleText: name, titleColor: programTitleColorForRecType(recType) }}
      headerPaddingBottom={HEADER_PADDING_BOTTOM}
      hasMore
      moreText={buttonText}
      onClickMore={openList}
    >
      {withoutNulls(section.recommendAlbumList)
        .slice(0, RANKS)
        .map((album, index) => (
          <AlbumInfoLinearItem
            // biome-ignore lint/suspicious/noArrayIndexKey: the server may repeat an album.
            key={`${album.albumInfo?.albumId}_${index}`}
            dataType={ItemDataType.album}
            albumData={album}
            albumIndex={index + 1}
            listenCount={album.albumInfoExtra?.listenCount ?? 0}
            logConfig={logConfig}
            darkMode={darkMode}
          />
        ))}
    </SectionFrame>
  );
}
