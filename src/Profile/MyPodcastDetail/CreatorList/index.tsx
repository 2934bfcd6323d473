// The frame of the subscriber, likes and comments lists: a collapsing header over the rows, or over the empty region
// while there is nothing to list. The screens start their own loads.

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
import type { ListLook } from './looks';

interface Props<Row> {
  look: ListLook;
  screen: CreatorScreenProps;
  count: number | undefined;
  albumName: string | undefined;
  rightButtonTitle?: string;
  onRightButton?(): void;
  /** "loading", "idle" or "fail". */
  status: string;
  isEmpty: boolean;
  onRetry?(): void;
  /** Stands in the empty region, in place of the retry button. */
  emptyButton?: ReactNode;
  rows: readonly Row[];
  keyOf(row: Row, index: number): string;
  renderItem: ListRenderItem<Row>;
  footer: ReactElement | null;
  onEndReached(): void;
}

const EmptyRegion = withEmptyViewWrapper(() => null);
/** Keeps the subtitle's line in the header while the podcast's name is unknown. */
const NO_NAME = ' ';

export default function CreatorList<Row>({ look, screen, status, isEmpty, rows, ...props }: Props<Row>) {
  const { darkMode, width, height, statusBarHeight, navigationBarHeight, presentMode, presentStyle } = screen;
  const rnAppId = readId(screen.rnAppId);
  const theme = useTheme();

  useEffect(() => {
    BridgeManager.setNativeProps({
      rnAppId,
      moduleName: look.moduleName,
      props: { hideNavigationBar: true },
    });
  }, [rnAppId, look]);

  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle, look.header),
    [presentMode, presentStyle, look],
  );
  const rounded = { ...look.header, radiusHeight: styleConfigDefault.radiusHeight };
  const [expanded, collapsed] = GradientListHeader.animHeightRange(NO_NAME, [], animConfig, rounded);
  const bars = statusBarHeight + navigationBarHeight;
  const { offset, progress, onScroll } = useCollapseProgress(expanded - collapsed);

  // Until its entities have been read the list has no rows, and is at its end.
  const loadMore = () => rows.length > 0 && props.onEndReached();

  const showsList = status === 'idle' && !isEmpty;
  // A list that has gone sends no more scroll events, and the header would stay collapsed.
  useEffect(() => {
    if (!showsList) {
      offset.setValue(0);
    }
  }, [showsList, offset]);

  const count = props.count ?? 0;
  const title = useMemo(
    () => <ListTitle word={look.title} font={look.titleFont} count={count} />,
    [look, count],
  );

  return (
    <View
      style={[styles.whole, { backgroundColor: themeColors(theme, isEmpty ? Colour.page : look.background) }]}
    >
      {showsList ? (
        <PagedFlatList
          style={styles.whole}
          contentContainerStyle={{
            paddingTop: bars + expanded - look.overlap,
            paddingBottom: look.spaceBelow,
          }}
          data={rows}
          keyExtractor={props.keyOf}
          renderItem={props.renderItem}
          ListFooterComponent={props.footer}
          initialNumToRender={look.firstRows}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={onScroll}
          onEndReachedThreshold={look.endThreshold}
          onEndReached={loadMore}
        />
      ) : (
        <View style={{ height: 0.7 * height, marginTop: bars + expanded }}>
          <EmptyRegion
            emptyViewLoadingStatus={status}
            emptyViewIsEmpty={isEmpty}
            emptyViewRetry={props.onRetry}
            emptyViewEmptyTitle={look.emptyTitle}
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
        styleConfig={look.header}
        animateBackgroundOpacity={look.fadesIn}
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
