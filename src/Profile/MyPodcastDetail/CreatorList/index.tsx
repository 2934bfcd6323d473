// Frame of the subscriber, likes and comments lists: a collapsing header above the rows, or above the empty
// view. It starts no loads; the screens do that.

import { type ReactElement, type ReactNode, useEffect, useMemo } from 'react';
import { type ListRenderItem, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { readId } from 'src/Common/hostProps';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import GradientListHeader, { styleConfigDefault } from 'src/Core/Components/GradientListHeader';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { useCollapseProgress } from 'src/Core/hooks/useCollapseProgress';
import type { CreatorScreenProps } from '../../MyPodcast/screenProps';
import ListTitle from './ListTitle';
import type { ListVariant } from './variants';

/**
 * What a screen hands to the frame. The frame keeps no copy of the rows or the status, so a change
 * shows as soon as the screen renders again.
 */
interface Props<Row> {
  variant: ListVariant;
  screen: CreatorScreenProps;
  count: number | undefined;
  albumName: string | undefined;
  rightButtonTitle?: string;
  onRightButton?(): void;
  /** "loading", "idle" or "fail". */
  status: string;
  /**
   * Besides hiding the list, this selects the page background and is passed to the header as
   * hiddenRadiusArea, whatever the status is.
   */
  isEmpty: boolean;
  onRetry?(): void;
  /** Shown in the empty view instead of the retry button. */
  emptyButton?: ReactNode;
  rows: readonly Row[];
  /**
   * Has to be unique among the rows, since the list uses it as the React key.
   */
  keyOf(row: Row, index: number): string;
  renderItem: ListRenderItem<Row>;
  footer: ReactElement | null;
  onEndReached(): void;
}

/**
 * The wrapped component renders nothing, so only the wrapper's own views appear. It is made once
 * at module level, because a wrapper made during a render would be a new component type each time
 * and would remount.
 */
const EmptyRegion = withEmptyViewWrapper(() => null);
/** Keeps the subtitle's space in the header while the podcast's name is unknown. */
const NO_NAME = ' ';

/**
 * Chooses between the list and the empty region, and draws the header after them so that it lies
 * on top. The variant should be a constant object, as in the screens that use this: the effect and
 * the memos below compare it by identity, and an inline object would run them on each render.
 */
export default function CreatorList<Row>({ variant, screen, status, isEmpty, rows, ...props }: Props<Row>) {
  const { darkMode, width, height, statusBarHeight, navigationBarHeight, presentMode, presentStyle } = screen;
  const rnAppId = readId(screen.rnAppId);
  const theme = useTheme();

  useEffect(() => {
    BridgeManager.setNativeProps({
      rnAppId,
      moduleName: variant.moduleName,
      props: { hideNavigationBar: true },
    });
  }, [rnAppId, variant]);

  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle, variant.header),
    [presentMode, presentStyle, variant],
  );
  // The heights are measured with the default radius even for variants that set radiusHeight to 0.
  // Their overlap is therefore counted from a rounded edge, although the header itself is drawn
  // with the unchanged variant.header.
  const rounded = { ...variant.header, radiusHeight: styleConfigDefault.radiusHeight };
  // Measured with the placeholder instead of the real name, so the space above the rows does not
  // jump when the name arrives.
  const [expanded, collapsed] = GradientListHeader.animHeightRange(NO_NAME, [], animConfig, rounded);
  // Both kinds of content start from these bars plus the expanded height. With bars of 88, an
  // expanded height of 120 and an overlap of 8, the rows begin at 200 and the empty region at 208.
  const bars = statusBarHeight + navigationBarHeight;
  const { offset, progress, onScroll } = useCollapseProgress(expanded - collapsed);

  // Until the entities have been read, the list has no rows and reports its end at once.
  const loadMore = () => rows.length > 0 && props.onEndReached();

  // While loading or after a failure, the empty region takes the place of the list even if there
  // are rows.
  const showsList = status === 'idle' && !isEmpty;
  // An unmounted list sends no scroll events, so the header would stay collapsed.
  useEffect(() => {
    if (!showsList) {
      offset.setValue(0);
    }
  }, [showsList, offset]);

  // An unknown count is treated as 0, for which ListTitle shows the word alone.
  const count = props.count ?? 0;
  const title = useMemo(
    () => <ListTitle word={variant.title} font={variant.titleFont} count={count} />,
    [variant, count],
  );

  return (
    <View
      style={[
        styles.whole,
        { backgroundColor: themeColors(theme, isEmpty ? Colour.page : variant.background) },
      ]}
    >
      {showsList ? (
        <PagedFlatList
          style={styles.whole}
          contentContainerStyle={{
            paddingTop: bars + expanded - variant.overlap,
            paddingBottom: variant.spaceBelow,
          }}
          data={rows}
          keyExtractor={props.keyOf}
          renderItem={props.renderItem}
          ListFooterComponent={props.footer}
          initialNumToRender={variant.firstRows}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={onScroll}
          onEndReachedThreshold={variant.endThreshold}
          onEndReached={loadMore}
        />
      ) : (
        <View style={{ height: 0.7 * height, marginTop: bars + expanded }}>
          <EmptyRegion
            emptyViewLoadingStatus={status}
            emptyViewIsEmpty={isEmpty}
            emptyViewRetry={props.onRetry}
            emptyViewEmptyTitle={variant.emptyTitle}
            emptyViewTitleStyle={[styles.emptyTitle, { color: themeColors(theme, Colour.reviewer) }]}
            emptyViewButtonComponent={props.emptyButton}
          />
        </View>
      )}
      <GradientListHeader
        showBackButton
        darkMode={darkMode}
        animateValue={progress}
        animConfig={animConfig}
        styleConfig={variant.header}
        animateBackgroundOpacity={variant.fadesIn}
        hiddenRadiusArea={isEmpty}
        statusBarHeight={statusBarHeight}
        navigationBarHeight={navigationBarHeight}
        insetTop={bars}
        presentMode={presentMode}
        presentStyle={presentStyle}
        contentWidth={width}
        titleNode={title}
        subTitle={props.albumName || NO_NAME}
        rightButtonTitle={props.rightButtonTitle}
        clickRightButton={props.onRightButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  emptyTitle: { marginTop: 20, fontSize: 14, lineHeight: 20 },
});
