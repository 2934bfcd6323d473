/*
 * Wraps a card's content in a LogReportWrapper, which gets the item, its index and the area that
 * counts as visible. That area comes from the screen's size and insets unless the log settings
 * give other insets.
 */
import { type ReactNode, useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import type { CardExposureRecord, CardHandlers, CardItem, CardLogConfig } from './records';

interface CardExposureProps extends Pick<CardHandlers, 'onExposureCard'> {
  item: CardItem;
  index: number;
  logConfig?: CardLogConfig;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Default part of a card that must be visible to count as an exposure. */
const DEFAULT_INTERSECTION = 0.8;

/** Calls `onExposureCard` when a card of a grid becomes visible or hidden. */
export default function CardExposure({ item, index, logConfig, onExposureCard, ...view }: CardExposureProps) {
  const screen = useDimensionInfo();
  const { width, height } = screen;
  const { key = '', scope = '', intersectPercent = DEFAULT_INTERSECTION } = logConfig ?? {};
  // Defaults replace only undefined, so an `insetTop` of 0 stays 0.
  const { insetTop = screen.insetTop, insetBottom = screen.insetBottom } = logConfig ?? {};
  // The object stays the same while its five numbers do, so other renders do not hand the wrapper
  // a new config.
  const viewport = useMemo(
    () => ({ width, height, insetTop, insetBottom, intersectPercent }),
    [width, height, insetTop, insetBottom, intersectPercent],
  );
  return (
    <LogReportWrapper<CardExposureRecord>
      {...view}
      logKey={key}
      logScope={scope}
      logData={{ data: item, index }}
      logConfig={viewport}
      handleExposureReport={onExposureCard}
    />
  );
}
