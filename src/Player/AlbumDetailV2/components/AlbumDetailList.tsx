/*
 * Shows the album as one scrolling list: the header with the rating card, then the reviews, then a
 * single row with related albums. Both sections wait for the album's extra info. Scrolling drives
 * the shared animated value and also rechecks which items are exposed, as does a layout of the
 * list. Behind the content lies a panel in the page colour that grows with the content, so that
 * the blurred backdrop stays visible only around the header.
 */
import { memo, useMemo, useRef, useState } from 'react';
import type { SectionListData } from 'react-native';
import { Animated, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { nativeDriver } from 'src/Common/kit/device';
import type { AlbumInfo, AlbumInfoExtra, Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { BundleName, FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useContextAlbumInfo } from 'src/Core/contexts/AlbumInfoContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { createExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { ReportedRatingCard, ReportedReviewRow } from 'src/Player/common/components/ReportedReviews';
import { type ReviewPlace, useReviewReports } from 'src/Player/common/hooks/useReviewReports';
import { ReviewListLogScope } from '../constants';
import type { RecommendBlock } from '../hooks/useRecommandData';
import useAlbumDetailOssLog from '../loggers/useAlbumDetailOssLog';
import AlbumHeader from './AlbumHeader';
import RelatedAlbums from './RelatedAlbums';

/**
 * Points by which the page colour extends below the content. It shows when the list is pulled past its end.
 */
const OVERSCROLL = 1000;

const place: ReviewPlace = {
  name: 'AlbumDetailPage',
  scope: ReviewListLogScope,
  cardKey: 'AlbumDetailPage_ReviewItem_header',
  cardScope: ReviewListLogScope,
  reportsOnce: true,
};

/**
 * Created once at module level, so list layout and scrolling use the same function and its
 * identity never changes between renders.
 */
const recheckExposure = createExposureRecheck(ReviewListLogScope);

/**
 * All related albums share one row, so the list holds two kinds of rows, told apart by the
 * presence of 'albums'.
 */
type Row = Review | { albums: AlbumInfo[] };
type Section = SectionListData<Row, { key: 'reviews' | 'related' }>;

/**
 * A constant key is enough for the related row because there is at most one of it.
 */
const keyOf = (row: Row) => ('albums' in row ? 'related' : String(row._localId));

/** Covers the blurred backdrop with the page colour, from the header's lower edge down. */
function BackingPanel({ height }: { height: Animated.Value }) {
  // The panel is positioned absolutely and takes up no space in the header. It ignores touches, so
  // the content over it stays usable.
  const styles = useEStyleSheetFix(sheet);
  return (
    <View collapsable={false}>
      <Animated.View style={[styles.backing, { height }]} />
    </View>
  );
}

interface AlbumDetailListProps {
  albumInfo: AlbumInfo;
  albumInfoExtra: AlbumInfoExtra | null | undefined;
  reviews: Review[];
  hasMoreReviews: boolean;
  related: RecommendBlock | undefined;
  scrollY: Animated.Value;
}

function AlbumDetailList({
  albumInfo,
  albumInfoExtra,
  reviews,
  hasMoreReviews,
  related,
  scrollY,
}: AlbumDetailListProps) {
  const { albumId } = useContextAlbumInfo();
  const styles = useEStyleSheetFix(sheet);
  const { height, insetBottom, isBonus } = useNativeProps();
  const report = useAlbumDetailOssLog(albumId);
  const reports = useReviewReports(report, place, reviews.length > 0);

  // A ref, because a new maximum only has to move the panel and needs no render.
  const largestContent = useRef(height);
  // With a height of 812 the panel starts at 1812 points, enough to cover the page before the
  // content has been measured.
  const [backingHeight] = useState(() => new Animated.Value(height + OVERSCROLL));
  // The element stays the same across renders. The header below depends on it and would otherwise
  // be rebuilt every time.
  const backingPanel = useMemo(() => <BackingPanel height={backingHeight} />, [backingHeight]);
  // The offset is written straight into scrollY, without a render per scroll event. The handler is
  // kept as long as scrollY is the same, and the listener runs in JavaScript next to the
  // animation.
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver: nativeDriver(),
        listener: recheckExposure,
      }),
    [scrollY],
  );

  // The reviews are not a dependency themselves, so a longer list leaves the header alone as long
  // as the reports object is unchanged.
  const header = useMemo(
    () => (
      <>
        <AlbumHeader
          albumInfo={albumInfo}
          albumInfoExtra={albumInfoExtra}
          isBonus={isBonus}
          footerComponent={backingPanel}
        />
        {albumInfoExtra && (
          <ReportedRatingCard albumInfo={albumInfo} albumInfoExtra={albumInfoExtra} reports={reports} />
        )}
      </>
    ),
    [albumInfo, albumInfoExtra, isBonus, backingPanel, reports],
  );

  const relatedRows = useMemo<Row[]>(() => {
    // Entries can be null, and so can the album inside an entry. Both are dropped: [null,
    // {albumInfo: null}, {albumInfo: A}] leaves one row with just A.
    const albums = withoutNulls(related?.items)
      .map((item) => item.albumInfo)
      .filter((album) => album != null);
    // No albums give no row, which in turn leaves out the whole section.
    return albums.length > 0 ? [{ albums }] : [];
  }, [related]);
  // Reduced to a boolean so that an update inside the extra info does not rebuild the sections.
  const hasExtra = Boolean(albumInfoExtra);
  const sections = useMemo(() => {
    // The review section is present even when it has no reviews, and its footer can still offer
    // the button for more. Before the extra info arrives, the list consists of the header alone.
    const shown: Section[] = hasExtra ? [{ key: 'reviews', data: reviews }] : [];
    if (hasExtra && relatedRows.length > 0) {
      shown.push({ key: 'related', data: relatedRows });
    }
    return shown;
  }, [hasExtra, reviews, relatedRows]);

  // The click is reported before the page is left for the full list of reviews.
  const openAllReviews = () => {
    report(OvPlayerAction.player_action_click_score_button);
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.albumRatingList,
      moduleName: ModuleName.albumRatingList,
      albumId,
    });
  };

  return (
    <Animated.SectionList<Row, { key: 'reviews' | 'related' }>
      style={styles.list}
      contentContainerStyle={{ paddingBottom: insetBottom + 16 }}
      sections={sections}
      keyExtractor={keyOf}
      ListHeaderComponent={header}
      renderItem={({ item, index }) =>
        'albums' in item ? (
          <RelatedAlbums albums={item.albums} topicId={related?.detailTopicId} parentAlbumInfo={albumInfo} />
        ) : (
          <ReportedReviewRow review={item} index={index} reports={reports} />
        )
      }
      renderSectionFooter={({ section }) =>
        section.key === 'reviews' && hasMoreReviews ? (
          <CustomTouchable style={styles.moreReviews} accessibilityRole="button" onPress={openAllReviews}>
            <LKText style={styles.moreReviewsText}>查看更多点评</LKText>
          </CustomTouchable>
        ) : null
      }
      initialNumToRender={1}
      stickySectionHeadersEnabled={false}
      // Otherwise Android removes the backing panel as soon as the header has scrolled out of view.
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onLayout={recheckExposure}
      onContentSizeChange={(_width, contentHeight) => {
        // The panel only grows. Content of 2400 points sets it to 3400, and a later shrink to 1500
        // changes nothing, because a panel that is too long does no harm while one that is too
        // short would uncover the backdrop.
        if (contentHeight > largestContent.current) {
          largestContent.current = contentHeight;
          backingHeight.setValue(contentHeight + OVERSCROLL);
        }
      }}
    />
  );
}

export default memo(AlbumDetailList);

const sheet = EStyleSheet.create({
  list: { flexGrow: 0 },
  backing: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    pointerEvents: 'none',
    backgroundColor: BaseColorsFunc(Colour.page),
  },
  moreReviews: {
    height: 48,
    marginTop: 16,
    // Passed as a function so that the container width is not read while the module loads.
    marginHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  moreReviewsText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
});
