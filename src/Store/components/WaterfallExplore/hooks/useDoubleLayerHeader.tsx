// The row of entries spans both columns, but each column is a separate list. The row is therefore rendered
// three times: each column shows half of it as its list header, and an invisible scroll view on top handles
// the touches.

import { type ReactElement, useEffect, useMemo, useState } from 'react';
import {
  Animated,
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  View,
  type ViewStyle,
} from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import { nativeDriver } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { SearchBarExtraHeight } from 'src/Core/Components/SearchBar/SearchBar';
import { useDimensionInfo, useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreEntry } from '../interface';
import { getTagDefaultIcon, writeOssLog } from '../utils';

const ENTRY_WIDTH = 62;
/**
 * Used for the visible halves and for the touch layer, which must match or taps would miss the
 * icons. It is the band's paddings plus a slot: 3 + 72 + 18 = 93.
 */
const ROW_HEIGHT = 93;

function EntryIcon({ entry, opacity }: { entry: ExploreEntry; opacity: Animated.Value }) {
  const styles = useEStyleSheetFix(sheet);
  // Holds the icon that failed instead of a flag, so an entry with another icon is tried afresh
  // without a reset. The hook below drops entries without an icon; for them `undefined` would
  // equal `undefined` here and count as a failure.
  const [failedIcon, setFailedIcon] = useState<string>();
  const fallback = failedIcon === entry.icon ? getTagDefaultIcon(entry.title) : undefined;
  return (
    <Animated.View style={[styles.face, { opacity }]}>
      <View style={styles.circle}>
        {fallback ? (
          <Image source={fallback} style={styles.fallback} />
        ) : (
          <LKImage
            source={{ uri: entry.icon }}
            imageKey={entry.icon ?? ''}
            style={styles.icon}
            onError={() => setFailedIcon(entry.icon)}
          />
        )}
      </View>
      <LKText numberOfLines={1} style={styles.title}>
        {entry.title}
      </LKText>
    </Animated.View>
  );
}

function open({ scheme }: ExploreEntry, opacity: Animated.Value): void {
  // Both fades must use the same driver, because a value that has moved to the native driver
  // cannot be animated from JS afterwards.
  const fade = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver: nativeDriver() });
  fade(0.7, 100).start(({ finished }) => {
    // If a second tap has interrupted the fade, that tap opens the link.
    if (finished) {
      fade(1, 300).start();
      if (scheme) {
        BridgeManager.navigateToURL(scheme, {});
      }
    }
  });
}

function useEntryReports(entries: readonly ExploreEntry[], slotWidth: number) {
  // Read through a ref so that `reports` depends on the entries alone. Otherwise a rotation would
  // create a new `reportedSlots` and report the same entries again.
  const latest = useLatestRef({ ...useNativeProps(), slotWidth });
  const reports = useMemo(() => {
    const reportedSlots = new Set<number>();
    const report = ({ title, utm, hint }: ExploreEntry, ossAction: OvExploreAction) => {
      const { vid, appVersion } = latest.current;
      const itemId = `WaterfallEntry_${title}`;
      writeOssLog({ itemId, ossAction, page: 0, indexOfPage: 0, utm, hints: hint, vid, appVersion });
    };
    const reportVisible = (offset: number) => {
      const { width, slotWidth } = latest.current;
      // Rounding up at the left skips an entry that is partly scrolled out. With slots of 70
      // points and an offset of 100, 100 / 70 = 1.43, so the loop starts at slot 2.
      for (
        let slot = Math.ceil(offset / slotWidth);
        slot <= Math.ceil((offset + width) / slotWidth);
        slot++
      ) {
        // The range can reach past both ends of the list, for example with a negative offset while
        // iOS bounces. Such slots are not marked as reported.
        if (entries[slot] && !reportedSlots.has(slot)) {
          reportedSlots.add(slot);
          report(entries[slot], OvExploreAction.exposure);
        }
      }
    };
    return { report, reportVisible };
  }, [entries]);
  // The first entries are visible without any scroll event, so they are reported here, and again
  // for a new list.
  useEffect(() => reports.reportVisible(0), [reports]);
  return reports;
}

export function useDoubleLayerHeader(
  scrollOffsetY: Animated.Value,
  entryList: readonly ExploreEntry[] | undefined,
): {
  RenderDisplayHeaderLayer1?: ReactElement;
  RenderDisplayHeaderLayer2?: ReactElement;
  RenderTouchableHeaderLayer?: ReactElement;
} {
  const styles = useEStyleSheetFix(sheet);
  const { width, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  // The same sum that `index.tsx` passes to the columns as `insetTop` when entries are shown.
  // Change both together, or the touch layer no longer lies on the row.
  const top = statusBarHeight + navigationBarHeight + SearchBarExtraHeight;
  const side = calcPaddingHorizontal20(width);
  const slotWidth = BusinessUtils.calcHorizontalDisplayItemWidth({
    itemDefaultWidth: ENTRY_WIDTH,
    itemDefaultMarginHorizontal: 4,
    containerWidth: width,
    containerPaddingHorizontal: side,
  });
  // An index in this filtered list identifies an entry in all three layers, in `opacities` and in
  // the reports.
  const entries = useMemo(() => withoutNulls(entryList).filter(({ icon }) => icon), [entryList]);
  const count = entries.length;
  // Both visible copies of an entry share one value, so an icon cut by the middle of the screen
  // fades as a whole.
  const opacities = useMemo(() => Array.from({ length: count }, () => new Animated.Value(1)), [count]);
  const [offsetX] = useState(() => new Animated.Value(0));
  const reports = useEntryReports(entries, slotWidth);

  return useMemo(() => {
    if (entries.length === 0) {
      return {};
    }
    // The space beside a face in its slot: a slot of 70 gives (70 - 62) / 2 = 4. It is taken off
    // the row's margins and off the touch layer's padding alike, so that the first face, not its
    // slot, starts at `side`.
    const slotPadding = (slotWidth - ENTRY_WIDTH) / 2;
    const slot = [styles.slot, { width: slotWidth }];

    // Draws the whole row but shows one half of the screen's width. `start` shifts the band so
    // that both halves continue each other. With a width of 400 and a `side` of 20, the right half
    // gets 20 - 200 = -180, and its band then starts 20 points from the screen's left edge, like
    // the left one. This requires the left column's content to begin at `side` and the right half
    // at the middle of the screen.
    const half = (frame: ViewStyle, start: number) => (
      <View aria-hidden style={[styles.half, { width: width / 2 }, frame]}>
        <Animated.View
          style={[
            styles.band,
            { width: width - 2 * side, transform: [{ translateX: Animated.subtract(start, offsetX) }] },
          ]}
        >
          <View style={[styles.row, { marginHorizontal: -slotPadding }]}>
            {entries.map((entry, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and two may share a title
              <View key={index} style={slot}>
                <EntryIcon entry={entry} opacity={opacities[index]} />
              </View>
            ))}
          </View>
        </Animated.View>
      </View>
    );

    // Scrolling the touch layer writes `offsetX`, which moves both halves without a render. They
    // move by `transform` because the native driver cannot animate layout properties such as
    // `left`. The listener is needed for the reports, which run in JS.
    const onScroll = Animated.event([{ nativeEvent: { contentOffset: { x: offsetX } } }], {
      useNativeDriver: nativeDriver(),
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        reports.reportVisible(nativeEvent.contentOffset.x),
    });

    // The touch layer lies outside the lists, so it is moved up by `scrollOffsetY` to stay on the
    // row. Its `minWidth` of the full screen centres a few entries just as the visible band does.
    return {
      RenderDisplayHeaderLayer1: half({ marginLeft: -side, paddingLeft: side }, 0),
      RenderDisplayHeaderLayer2: half({}, side - width / 2),
      // The touch targets are empty instead of transparent, because iOS ignores touches at opacity 0.
      RenderTouchableHeaderLayer: (
        <Animated.View
          style={[
            styles.touchable,
            { top, width, transform: [{ translateY: Animated.multiply(scrollOffsetY, -1) }] },
          ]}
        >
          <Animated.ScrollView
            {...HORIZONTAL_ROW}
            scrollEventThrottle={16}
            contentContainerStyle={[styles.band, { minWidth: width, paddingHorizontal: side - slotPadding }]}
            onScroll={onScroll}
          >
            {entries.map((entry, index) => (
              <CustomTouchable
                // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and two may share a title
                key={index}
                style={slot}
                accessibilityRole="button"
                accessibilityLabel={entry.title}
                onPress={() => {
                  // Reported before the fade, so a tap counts even if a second one interrupts it.
                  reports.report(entry, OvExploreAction.click);
                  open(entry, opacities[index]);
                }}
              />
            ))}
          </Animated.ScrollView>
        </Animated.View>
      ),
    };
  }, [entries, opacities, offsetX, scrollOffsetY, reports, styles, width, side, slotWidth, top]);
}

/**
 * Without `overflow: 'hidden'` a half would show the row beyond its own part of the screen. `band`
 * also styles the scroll view's content, which keeps the targets at the height of the icons.
 */
const sheet = EStyleSheet.create({
  half: { overflow: 'hidden', pointerEvents: 'none' },
  band: {
    height: ROW_HEIGHT,
    paddingTop: 3,
    paddingBottom: 18,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  row: { flexDirection: 'row', flexShrink: 1 },
  touchable: { position: 'absolute', left: 0, height: ROW_HEIGHT },
  slot: { height: 72, alignItems: 'center' },
  face: { width: ENTRY_WIDTH, height: 72, alignItems: 'center', overflow: 'hidden' },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  icon: { width: 48, height: 48, borderRadius: 48 },
  fallback: { width: 28, height: 28 },
  title: { marginTop: 8, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.author) },
});
