/*
 * Ties LogReportWrapper to the feed's log scope and passes on only the reports that say "visible",
 * so a view that goes out of sight does not call `onExposure`. The scope follows the spread props,
 * so they cannot replace it.
 */
import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import LogReportWrapper, { type LogConfig } from 'src/Common/components/LogReportWrapper';
import { ExploreTrackCardLogScope } from '../constants';

interface ExposureViewProps extends Pick<ViewProps, 'style' | 'testID' | 'pointerEvents'> {
  logKey?: string;
  logConfig: LogConfig;
  onExposure: () => void;
  children?: ReactNode;
}

/** A view that calls `onExposure` whenever it becomes visible in the feed. */
export default function ExposureView({ onExposure, ...view }: ExposureViewProps) {
  return (
    <LogReportWrapper
      {...view}
      logScope={ExploreTrackCardLogScope}
      handleExposureReport={(_scope, _data, visible) => visible && onExposure()}
    />
  );
}
