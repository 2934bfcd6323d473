/*
 * Registers the screen that shows the samples, with one tab for each key of families. Samples
 * holds the chosen tab and mounts a Family for it, which puts that family's samples into a
 * recycler list and calls their render functions with the theme flag. Scrolling the list also
 * triggers the exposure check for SCOPE, on which the exposure samples depend.
 */
import { useEffect, useMemo, useState } from 'react';
import { Animated, View } from 'react-native';
import { type Dimension, LayoutProvider } from 'recyclerlistview';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import SimpleTabControl from 'src/Common/components/BaseUIKit/SimpleTabControl';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { NativePropsProvider, useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { families, type Sample } from './families';
import { SCOPE } from './kit/exposure';

const moduleName = 'RNSamples';

/**
 * The order of the keys is the order of the tabs, and selectedIndex points into this array.
 */
const names = Object.keys(families);

/** Side inset of most samples, in points. */
const INSET = 18;

/** Height of a sample in points, used until it has been measured. */
const ESTIMATED_HEIGHT = 200;

function layoutFor(width: number): LayoutProvider {
  return new LayoutProvider(
    // Each row has its own type, so that the list does not reuse its view, with its state, for another
    // sample.
    (index) => index,
    (_type, size: Dimension) => {
      // A row takes the full width. The height is an estimate that the list corrects by measuring,
      // which forceNonDeterministicRendering allows.
      size.width = width;
      size.height = ESTIMATED_HEIGHT;
    },
  );
}

/**
 * Samples passes the name as the key too, so another tab mounts a new list with a new data
 * provider and scroll position instead of updating the old one.
 */
function Family({ name }: { name: string }) {
  // Goes into extendedState together with the width. The data does not change with the theme, so
  // without this the list would not know that its rows have to render again.
  const darkMode = useTheme() === 'dark';
  const { width, insetBottom } = useDimensionInfo();
  // Samples are compared by identity, as they are constant objects.
  const dataProvider = useDataProvider(families[name], (one, other) => one !== other);
  // Kept until the width changes, because a new layout provider makes the list lay out its rows
  // again.
  const layoutProvider = useMemo(() => layoutFor(width), [width]);
  return (
    <LKRecyclerListView<Sample>
      style={styles.list}
      dataProvider={dataProvider}
      layoutProvider={layoutProvider}
      forceNonDeterministicRendering
      extendedState={{ width, darkMode }}
      rowRenderer={(_type, { title, render }) => (
        <View style={styles.sample} testID="sample">
          <LKText style={styles.title}>{title}</LKText>
          {render(darkMode)}
        </View>
      )}
      onScroll={() => onThrottleScroll(SCOPE)}
      spaceBefore={12}
      spaceAfter={insetBottom}
    />
  );
}

/** Shows all shared components in their different states. Each family of components has a tab. */
function Samples({ family = names[0] }: { family?: string }) {
  const rnAppId = useRNAppId();
  const { insetTop } = useDimensionInfo();
  // An unknown family gives -1, which becomes 0 and so the first tab. The prop sets the first
  // selection only; a later change of it does not move the tab.
  const [selectedIndex, setSelectedIndex] = useState(Math.max(0, names.indexOf(family)));
  // Starts at the selected index, so that the tab control agrees with selectedIndex from its first
  // render.
  const [tabPosition] = useState(() => new Animated.Value(selectedIndex));
  useEffect(
    () => BridgeManager.setNavigationProps({ rnAppId, moduleName, title: { text: 'Samples' } }),
    [rnAppId],
  );
  // Both values have to change together: one is the animated position of the tab control, the
  // other decides which list is mounted. setValue jumps there without animation.
  const selectTab = (index: number) => {
    tabPosition.setValue(index);
    setSelectedIndex(index);
  };
  return (
    <View style={[styles.page, { paddingTop: insetTop }]}>
      <SimpleTabControl
        tabs={names}
        selectedIndex={selectedIndex}
        scrollTabValue={tabPosition}
        onChange={selectTab}
        paddingLeft={INSET}
        paddingRight={INSET}
        style={styles.tabs}
      />
      <Family key={names[selectedIndex]} name={names[selectedIndex]} />
    </View>
  );
}

// Takes family out of the host's props, so that the rest can go to the provider as nativeProps.
// Importing the module is enough to register the screen.
registerScreen(moduleName, ({ family, ...props }: HostProps & { family?: string }) => (
  <NativePropsProvider nativeProps={props}>
    <Samples family={family} />
  </NativePropsProvider>
));

const styles = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  tabs: { flexGrow: 0 },
  list: { flex: 1 },
  sample: { paddingBottom: 32 },
  title: {
    marginHorizontal: INSET,
    marginBottom: 10,
    fontSize: 11,
    lineHeight: 16,
    color: BaseColorsFunc(Colour.hint),
  },
});
