/*
 * Shows the reorderable list inside the editor's frame or, as long as there are no items, a
 * placeholder that fetches them. After each drag the list hands over its complete order, which is
 * compared with the loaded items; only the difference is kept, in a ref. Saving passes this
 * difference to the parent, which sends it, while cancelling just closes.
 */
import { useMemo, useRef } from 'react';
import { LayoutProvider } from 'recyclerlistview';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { readId } from 'src/Common/hostProps';
import type { TrackEntry } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import EditorFrame, { useEditorScroll } from '../MyPodcast/components/EditorFrame';
import type { CreatorScreenProps } from '../MyPodcast/screenProps';
import DnDRecyclerListView from './DnDRecyclerListView';
import { logInfo } from './log';
import { type ChangeItem, changedPlaces } from './order';

interface Props {
  screen: CreatorScreenProps;
  items: TrackEntry[];
  loadingStatus: string;
  emptyViewIsEmpty: boolean;
  isSaving: boolean;
  fetchData(): void;
  close(): void;
  onSaveChange(changed: ChangeItem[]): void;
}

/**
 * The layout provider and the list's drag arithmetic must both use this height, since the list
 * finds a row by division: 130 points below the first row's top is floor(130 / 52) = index 2.
 */
const ROW_HEIGHT = 52;

/** Shown instead of the list until there are tracks. It starts the first load. */
const Placeholder = withEmptyViewWrapper(() => null);

function TrackTitle({ trackInfo }: TrackEntry) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <LKText
      numberOfLines={1}
      ellipsizeMode="middle"
      style={styles.title}
      testID={`ViewID_ReorderTitle_${trackInfo?.trackId ?? ''}`}
    >
      {trackInfo?.title ?? ''}
    </LKText>
  );
}

/**
 * The gap left by a dragged row arrives as an empty entry. Its title is then an empty text, and
 * the row still takes up its place.
 */
const rowRenderer = (_type: unknown, entry: TrackEntry) => <TrackTitle trackInfo={entry.trackInfo} />;

export default function EditPodcastTrackListView({ screen, items, isSaving, ...props }: Props) {
  const { darkMode, width, height, statusBarHeight, navigationBarHeight } = screen;
  const theme = useTheme();
  const { navRef, onScroll } = useEditorScroll(readId(screen.rnAppId), ModuleName.editPodcastTrackList);
  // Nothing on screen depends on the pending changes, so a ref is enough and a finished drag does
  // not render this view again.
  const changed = useRef<ChangeItem[]>([]);
  // All rows share one type and can be recycled for each other. The provider fills in the `size`
  // object it is handed, and a new provider is made when the width changes.
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        () => 0,
        (_type, size) => Object.assign(size, { width, height: ROW_HEIGHT }),
      ),
    [width],
  );

  function onDataChanged(order: TrackEntry[]) {
    // The comparison is with the loaded order, not with the one before this drag. With A, B and C,
    // moving B to the end yields two changes, and moving it back yields none.
    changed.current = changedPlaces(items, order);
    logInfo(changed.current.length > 0 ? 'order changed' : 'order reset');
  }

  function handleSave() {
    logInfo('click save');
    if (changed.current.length > 0) {
      props.onSaveChange(changed.current);
    } else {
      // With no changes there is nothing to send, so Save acts like Cancel.
      props.close();
    }
  }

  function handleCancel() {
    logInfo('click cancel');
    props.close();
  }

  return (
    <EditorFrame
      navRef={navRef}
      statusBarHeight={statusBarHeight}
      navigationBarHeight={navigationBarHeight}
      darkMode={darkMode}
      backgroundColor={themeColors(theme, Colour.bar)}
      title="调整顺序"
      isSaving={isSaving}
      onCancel={handleCancel}
      onSave={handleSave}
    >
      {items.length > 0 ? (
        <DnDRecyclerListView
          data={items}
          rowHeight={ROW_HEIGHT}
          layoutProvider={layoutProvider}
          rowRenderer={rowRenderer}
          insetTop={statusBarHeight + navigationBarHeight}
          insetBottom={screen.insetBottom}
          darkMode={darkMode}
          width={width}
          height={height}
          onDataChanged={onDataChanged}
          onScroll={onScroll}
        />
      ) : (
        <Placeholder
          emptyViewLoadingStatus={props.loadingStatus}
          emptyViewIsEmpty={props.emptyViewIsEmpty}
          emptyViewFetch={props.fetchData}
          emptyViewRetry={props.fetchData}
        />
      )}
    </EditorFrame>
  );
}

const sheet = EStyleSheet.create({
  title: { flex: 1, fontSize: 15, lineHeight: 24, color: BaseColorsFunc(Colour.text) },
});
