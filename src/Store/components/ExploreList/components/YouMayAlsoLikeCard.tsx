/*
 * Configures `ExploreAlbumRecommend` for general recommendations and optionally adds the new
 * listener's benefit as a cell. An item without albums gets a placeholder instead. Otherwise the
 * item decides whether names are shown, which sets the page size, and the page index decides what
 * the button does. Reports from the cell use the benefit's own ids on top of this card's props.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { BundleName, FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction, OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { pageSizeOf } from '../albumCards';
import { fetchYouMayAlsoLikeAlbum } from '../api';
import type { ExploreItem } from '../interface';
import feedStyles, { ExploreTrackItemHeight } from '../styles';
import { reportCard } from '../utils';
import ExploreAlbumRecommend, {
  type AlbumCardProps,
  type AlbumCardVariant,
  reportAlbumRow,
} from './ExploreAlbumRecommend';

interface YouMayAlsoLikeCardProps extends AlbumCardProps {
  /** Shown as a cell of this card if its `hideInAlbumRec` is 1. */
  noviceBenefitsItem?: ExploreItem;
  /** Called when the benefit's page is opened. */
  onClickedCard?: () => void;
}

/** Index of the page from which on the button opens the store list instead of changing the batch. */
const LAST_PAGE = 20;
/** Distinguishes reports of the benefit's cell from those of its own card. */
const AS_CELL = 2;

/** Recommended albums. For a new listener, one cell offers the benefit. */
export default function YouMayAlsoLikeCard({
  noviceBenefitsItem,
  onClickedCard,
  ...card
}: YouMayAlsoLikeCardProps) {
  // The hooks run before the early return below, so their order stays the same if the album list
  // becomes empty or is filled later.
  const shared = useEStyleSheetFix(feedStyles);
  const styles = useEStyleSheetFix(sheet);
  const { item, fullWidth } = card;
  const albumCount = withoutNulls(item.albumList).length;
  if (albumCount === 0) {
    return (
      <View style={[shared.itemCommStyle, styles.empty]}>
        <LKText style={styles.emptyText}>数据异常，无法显示</LKText>
      </View>
    );
  }

  // Builds the cell's handlers from the benefit item, not from the card's item. The item's id,
  // hints and `utm` are passed explicitly, since `reportCard` is given this card.
  const benefitCell = ({ itemId, itemScheme, hints, utm }: ExploreItem): AlbumCardVariant['benefit'] => {
    const report = (action: OvExploreAction) =>
      reportCard(card, action, { itemId, hints, utm, cardStyle: AS_CELL });
    // The fallback key keeps the cell identifiable without an id, but its exposure is then not
    // reported.
    return {
      logKey: itemId || 'novice',
      onExposure: () => itemId && report(OvExploreAction.exposure),
      onPress() {
        if (!itemScheme) {
          return console.log('NoNoviceItem');
        }
        // Reached only with a link, so the parent is not told about a tap that opens nothing.
        onClickedCard?.();
        BridgeManager.navigateToURL(itemScheme, {});
        report(OvExploreAction.click);
      },
    };
  };
  // The item's link serves only as a condition here: the page opened is the store list, whatever
  // the link says. One click produces two reports, one for the card and one for the album row.
  const openStoreList = () => {
    if (!item.itemScheme) {
      return;
    }
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.store,
      moduleName: 'RNStoreSimpleList',
      title: '专辑推荐',
    });
    reportCard(card, OvExploreAction.click);
    reportAlbumRow(card, CommAction.comm_action_rowclick);
  };

  const showsNames = item.cardStyle === 1;
  // The first page uses at most this many slots. With a page size of 3 and two albums,
  // `firstSlots` is 2, or 3 if the benefit adds a cell. Later pages use the number of cells, but
  // at least 1.
  const pageSize = pageSizeOf(fullWidth, showsNames);
  const benefit = noviceBenefitsItem?.hideInAlbumRec === 1 ? benefitCell(noviceBenefitsItem) : undefined;
  // If there are few albums, the first page shows larger covers.
  const firstSlots = Math.min(pageSize, albumCount + (benefit ? 1 : 0));
  return (
    <ExploreAlbumRecommend
      {...card}
      variant={{
        pageSize,
        slots: (page, cells) => Math.max(cells, page === 0 ? firstSlots : 1),
        showsNames,
        showsUpdateBadges: true,
        fetchAlbums: fetchYouMayAlsoLikeAlbum,
        fetchFailure: 'HandleFetchMoreExplore',
        changeBatchRowId: 'NewExploreAlbumRecChangeBatch',
        // `page` counts from 0, so the button changes the batch on pages 0 to 19 and opens the
        // store list from page 20 on.
        button: (page) =>
          page >= LAST_PAGE ? { isSeeMore: true, open: openStoreList } : { isSeeMore: false },
        benefit,
      }}
    />
  );
}

const sheet = EStyleSheet.create({
  empty: { height: ExploreTrackItemHeight, alignItems: 'center', justifyContent: 'center' },
  emptyText: { fontSize: 13, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.hint) },
});
