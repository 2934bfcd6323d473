// Exposure reports of the page's two cards. A card is reported after its layout, but not while scrolling.

import type { ReactNode } from 'react';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { CommAction } from 'src/Core/protos/reports';
import {
  PlayHistoryListenHistoryKey,
  PlayHistoryListenHistoryScope,
  PlayHistoryListenSummaryKey,
  PlayHistoryListenSummaryScope,
  topOfPage,
} from '../constant';
import { type Card, reportCard } from '../utils/logs';

/**
 * The keys are the values of Card, so one name picks the settings here and also identifies the
 * card in the report.
 */
const wrappers = {
  listen_summary: {
    logKey: PlayHistoryListenSummaryKey,
    logScope: PlayHistoryListenSummaryScope,
    useMeasureInWindow: false,
  },
  listen_history: { logKey: PlayHistoryListenHistoryKey, logScope: PlayHistoryListenHistoryScope },
};

/**
 * The top inset comes from the function that also positions the list, so both agree on where the
 * host's bars end: 0 on Android, the height of the bars plus 7 on iOS.
 */
export function CardExposure({ card, children }: { card: Card; children: ReactNode }) {
  const nativeProps = useNativeProps();
  const { width, height, insetBottom } = nativeProps;
  return (
    <LogReportWrapper
      {...wrappers[card]}
      logConfig={{ width, height, insetBottom, insetTop: topOfPage(nativeProps).topInset }}
      handleExposureReport={() => reportCard(nativeProps, CommAction.comm_action_rowexposure, card)}
    >
      {children}
    </LogReportWrapper>
  );
}

/**
 * HistoryList takes a component as its frame, not an element, so the card's name is bound here.
 * Defined once in the module, it keeps its identity between renders and its content stays mounted.
 */
export const HistoryExposure = ({ children }: { children: ReactNode }) => (
  <CardExposure card="listen_history">{children}</CardExposure>
);
