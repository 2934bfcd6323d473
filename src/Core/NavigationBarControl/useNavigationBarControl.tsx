/*
 * Builds a navigation bar element together with a callback that takes the page's scroll offset.
 * The page renders the element and calls the callback as it scrolls. Each offset then goes two
 * ways: through a ref to the bar, for its background, and into the `titleShown` state, which adds
 * or removes the title.
 */
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import NavigationBar, { type NavigationBarHandle } from 'src/Common/components/NavigationBar/NavigationBar';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface NavigationBarControlOptions {
  title?: string;
  subTitle?: string;
  /** Scroll offset in points beyond which the bar's background is visible. */
  showBarOffset?: number;
  /** Scroll offset in points beyond which the title is visible. */
  showTitleOffset?: number;
  navigationBarProps?: { showBackButton?: boolean; leftItemsNode?: ReactNode };
}

/** A navigation bar whose background and two-line title appear as the page scrolls. */
export function useNavigationBarControl(options: NavigationBarControlOptions) {
  // With neither offset given, both are 0 and the title appears as soon as the page scrolls down.
  const { title, subTitle, showBarOffset = 0, showTitleOffset = showBarOffset, navigationBarProps } = options;
  const { showBackButton = false, leftItemsNode } = navigationBarProps ?? {};
  const darkMode = useTheme() === 'dark';
  const { statusBarHeight, navigationBarHeight, presentMode = false } = useDimensionInfo();
  const styles = useEStyleSheetFix(sheet);
  const bar = useRef<NavigationBarHandle>(null);
  // Only the callback changes this, so a page that starts out scrolled must report its offset once
  // to get its title.
  const [titleShown, setTitleShown] = useState(false);

  const titleNode = useMemo(
    () =>
      titleShown ? (
        <View style={styles.block}>
          <LKText numberOfLines={1} style={styles.title}>
            {title}
          </LKText>
          {subTitle ? (
            <LKText numberOfLines={1} style={styles.subTitle}>
              {subTitle}
            </LKText>
          ) : null}
        </View>
      ) : undefined,
    [titleShown, title, subTitle, styles],
  );

  // The element stays the same until a dependency changes, so React can skip the bar when the page
  // renders for another reason. A `leftItemsNode` created inline is new on each render and defeats
  // this. A prop added to the bar must also join the list, or the bar keeps its old value.
  const renderNavigationBarControl = useMemo(
    () => (
      <NavigationBar
        cRef={bar}
        height={statusBarHeight + navigationBarHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={darkMode}
        titleNode={titleNode}
        presentMode={presentMode}
        showBackButton={showBackButton}
        leftItemsNode={leftItemsNode}
        reachOffset={showBarOffset}
      />
    ),
    [
      statusBarHeight,
      navigationBarHeight,
      darkMode,
      titleNode,
      presentMode,
      showBackButton,
      leftItemsNode,
      showBarOffset,
    ],
  );

  // The callback changes only with `showTitleOffset`. It can run on each scroll event, because the
  // state is a boolean and changes only when the limit is crossed: with 60, an offset of 60 hides
  // the title and 61 shows it.
  const updateNavigationBarScrollOffset = useCallback(
    (offset: number) => {
      // Until the returned element is mounted the ref is null, and the offset reaches only the
      // title.
      bar.current?.updateEffectVisibleWithOffset(offset);
      setTitleShown(offset > showTitleOffset);
    },
    [showTitleOffset],
  );

  return { renderNavigationBarControl, updateNavigationBarScrollOffset };
}

const sheet = EStyleSheet.create({
  // Takes the full width of the bar, so that a long name is cut off beside the back button, not under it.
  block: { alignSelf: 'stretch', marginHorizontal: 16, paddingHorizontal: 20 },
  title: {
    fontSize: 14,
    fontWeight: FontWeightBold,
    lineHeight: 20,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
  subTitle: { fontSize: 11, lineHeight: 14, textAlign: 'center', color: BaseColorsFunc(Colour.author) },
});
