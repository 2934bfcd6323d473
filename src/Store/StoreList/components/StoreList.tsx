/*
 * Chooses and frames the content of the store's main list. `useExploreVersion` yields the version,
 * `renderContent` picks the matching view, and a spinner stands in while the version is undefined.
 * Whichever list is shown reports its scrolling to the one `onScroll`, which drives the search bar
 * colours, the embedding screen and the exposure check. The room tip at the bottom reports its
 * height back through state, which becomes extra space after the sections.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { type HostProps, readFlag } from 'src/Common/hostProps';
import { sendMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import { SearchBarExtraHeight } from 'src/Core/Components/SearchBar/SearchBar';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { removeHostLoadingView, sendHeaderAppearance } from 'src/Store/common/hostMessages';
import { barsHeight, useScreen, useViewport, withCurrentValues } from 'src/Store/common/useScreen';
import ExploreListView from 'src/Store/components/ExploreList/components/ExploreListView';
import WaterfallExplore from 'src/Store/components/WaterfallExplore';
import { logScopeOf } from 'src/Store/SectionList/rowContext';
import { ExploreVersion } from '../api/api';
import { useExploreVersion } from '../hooks/useExploreVersion';
import HomeSearchBar from './HomeSearchBar';
import StoreListBottomRoomEntrance, { type RoomEntranceHandle } from './StoreListBottomRoomEntrance';
import StoreSections, { type ParentProps } from './StoreSections';

export interface StoreListProps extends HostProps, ParentProps {
  /** Name for host events and log scopes. Defaults to "RNStoreList". */
  moduleName?: string;
  /** Space above the first row, in points. Defaults to the height of the list's own search bar. */
  exactInsetTop?: number;
  onStoreListScroll?: (event: ScrollEvent) => void;
}

/**
 * The store's main list. It needs the provider of its Redux store. With a `parentPage` it shows the store's
 * sections. Without one it has a search bar, and the server chooses between the sections and two feeds.
 */
export default function StoreList(props: StoreListProps) {
  const { parentPage, exactInsetTop, onStoreListScroll } = props;
  const moduleName = props.moduleName || ModuleName.storeList;
  const screen = useScreen(props);
  const { rnAppId, vid, darkMode, dimensionInfo } = screen;
  // An `exactInsetTop` of 0 counts as not given because of `||`, so the inset is then the bars'
  // height plus the search bar's extra height.
  const viewport = useViewport(
    dimensionInfo,
    exactInsetTop || barsHeight(dimensionInfo) + SearchBarExtraHeight,
  );
  // Gives `onRefreshed` a way to clear the tip's hidden flag without passing state down.
  const roomEntrance = useRef<RoomEntranceHandle>(null);
  // Points covered by the room tip. It is 0 without a tip and is passed on to `StoreSections`
  // alone, not to the two feeds.
  const [coveredByTip, setCoveredByTip] = useState(0);

  useEffect(() => {
    removeHostLoadingView(rnAppId, moduleName);
    sendHeaderAppearance(rnAppId, moduleName);
    sendMountEvent(rnAppId, moduleName);
  }, [rnAppId, moduleName]);
  const exploreVersion = useExploreVersion(parentPage, vid);
  // A ref, because the event should not cause a render. `WaterfallExplore` receives the value that
  // holds when this component renders.
  const isShown = useRef(false);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    isShown.current = Boolean(isExposed);
  });

  // The initializer function creates one animated value for the life of the component, so the
  // search bar's colours stay bound to the same object.
  const [scrolled] = useState(() => new Animated.Value(0));
  const wasScrolled = useRef(false);
  const [, moveTopBar] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  const recheckExposure = useExposureRecheck(logScopeOf({ moduleName, rnAppId }));
  const onScroll = useCallback(
    (event: ScrollEvent) => {
      const offset = event.nativeEvent.contentOffset.y;
      // Compares the truth of `offset > 0` with the last state, so the value is set just when the
      // list leaves or reaches the top. For offsets 0, 12, 40, 0 it is set to 1 at 12 and to 0 at
      // the last one, and 40 changes nothing.
      if (offset > 0 !== wasScrolled.current) {
        wasScrolled.current = offset > 0;
        scrolled.setValue(Number(wasScrolled.current));
      }
      // The scroll callback and the top bar message serve an embedding screen. A standalone list
      // has its own search bar, which follows `scrolled` instead.
      if (parentPage) {
        onStoreListScroll?.(event);
        moveTopBar(offset);
      }
      // Runs on each scroll event, after the other updates, whether or not the list is embedded.
      recheckExposure();
    },
    [scrolled, parentPage, onStoreListScroll, moveTopBar, recheckExposure],
  );
  const feedProps = useMemo(() => withCurrentValues(props, screen), [props, screen]);

  const renderContent = () => {
    switch (exploreVersion) {
      // Undefined means that the version is not chosen yet, which differs from `Sections`, whose
      // value is 0.
      case undefined:
        return <StatusView status="loading" />;
      case ExploreVersion.SingleColumn:
        return (
          <ExploreListView screen={screen} rnDebug={readFlag(props.rnDebug)} onFlatListScroll={onScroll} />
        );
      case ExploreVersion.TwoColumns:
        return <WaterfallExplore {...feedProps} onListScroll={onScroll} isShownAtMount={isShown.current} />;
      // Takes `Sections` and also a number that matches none of the cases, so an unexpected
      // version still shows the sections.
      default:
        return (
          <StoreSections
            {...props}
            screen={screen}
            moduleName={moduleName}
            viewport={viewport}
            extraSpaceAfter={coveredByTip}
            spinnerLift={exactInsetTop ? 4 : 18}
            onScroll={onScroll}
            onRefreshed={() => roomEntrance.current?.updateManualHideRoomBar(false)}
          />
        );
    }
  };

  // Compared with `undefined` because a plain truth test would treat `Sections` as not chosen and
  // hide both the search bar and the room tip.
  const isChosen = exploreVersion !== undefined;
  // While the version is still undefined, the background is the page colour, as for the feeds.
  const background = exploreVersion === ExploreVersion.Sections ? Colour.bar : Colour.page;
  return (
    <View style={{ flex: 1, backgroundColor: themeColors(getTheme(darkMode), background) }}>
      {renderContent()}
      {isChosen && !parentPage && (
        <HomeSearchBar
          rnAppId={rnAppId}
          darkMode={darkMode}
          width={viewport.width}
          height={viewport.insetTop}
          scrolled={scrolled}
        />
      )}
      {isChosen && (
        <StoreListBottomRoomEntrance
          cRef={roomEntrance}
          vid={vid}
          rnAppId={rnAppId}
          darkMode={darkMode}
          insetBottom={viewport.insetBottom}
          onCoverChange={setCoveredByTip}
        />
      )}
    </View>
  );
}
