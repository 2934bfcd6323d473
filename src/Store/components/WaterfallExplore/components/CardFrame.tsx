// Shared by all cards: the rounded surface, the exposure wrapper and the common report fields. Each card
// renders its own frame, so that a card without content leaves no gap.

import type { ReactNode } from 'react';
import { AppState, View, type ViewProps } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import ShadowView from 'src/Common/components/ShadowView';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { parseQueryString } from 'src/Common/URLUtil';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { OvExploreAction } from 'src/Core/protos/reports';
import type { ExploreCardProps, ExploreItem } from '../interface';
import { feedStyles } from '../styles';
import { type ExploreReport, WaterfallExploreLogScope, writeOssLog } from '../utils';

export function CardSurface({ children }: { children: ReactNode }) {
  const styles = useEStyleSheetFix(feedStyles);
  return <ShadowView style={styles.card}>{children}</ShadowView>;
}

interface ExposureProps extends Omit<ViewProps, 'onLayout' | 'collapsable'> {
  card: ExploreCardProps;
  /** A new key reports the card again. By default it changes when the feed is first shown or refreshed. */
  logKey?: string;
  logData?: unknown;
  onExposure: () => void;
}

export function Exposure({ card, onExposure, ...props }: ExposureProps) {
  const { item, exposed, forceOssLogReportCount, logConfig } = card;
  return (
    <LogReportWrapper
      logKey={`${item.itemId}_${forceOssLogReportCount}_${exposed}`}
      logData={item}
      {...props}
      logScope={WaterfallExploreLogScope}
      logConfig={logConfig}
      useMeasureInWindow={false}
      handleExposureReport={(scope, _data, visible) => {
        if (
          AppState.currentState !== 'background' &&
          scope === WaterfallExploreLogScope &&
          visible &&
          exposed
        ) {
          onExposure();
        }
      }}
    />
  );
}

export default function CardFrame({ children, ...props }: ExposureProps) {
  const { item, onItemLayout } = props.card;
  return (
    <CardSurface>
      <Exposure testID="ViewID_WaterfallExploreListItem" {...props}>
        {onItemLayout ? (
          <View onLayout={({ nativeEvent }) => onItemLayout(nativeEvent.layout.height, item.itemId)}>
            {children}
          </View>
        ) : (
          children
        )}
      </Exposure>
    </CardSurface>
  );
}

/** Returns a function that reports an action on the card. `fields` are sent with every report. */
export function useCardReport({ item, cardIndex }: ExploreCardProps, fields?: ExploreReport) {
  const { vid, appVersion } = useNativeProps();
  const { itemId, utm, hints, isRelated } = item;
  return (ossAction: OvExploreAction, more?: ExploreReport) =>
    writeOssLog({
      itemId,
      vid,
      appVersion,
      page: cardIndex,
      ossAction,
      utm,
      hints,
      isRelated,
      ...fields,
      ...more,
    });
}

export const joinAlbumIds = (albums: readonly (AlbumInfo | null | undefined)[]): string =>
  albums.flatMap((album) => album?.albumId || []).join(';');

/** Opens a link with the parameters of the item's `utm` text. */
export function openWithUtm(link: string, { utm }: ExploreItem, more?: object): void {
  BridgeManager.navigateToURL(link, { ...parseQueryString(utm), ...more });
}

/** Returns the item's link, and logs if it is missing. */
export function checkedLink(item: ExploreItem): string | undefined {
  if (!item.itemScheme) {
    console.log('itemScheme error', JSON.stringify(item));
  }
  return item.itemScheme;
}
