import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import LogReportWrapper, { type LogConfig } from 'src/Common/components/LogReportWrapper';
import { ExploreTrackCardLogScope } from '../constants';

interface SeenProps extends Pick<ViewProps, 'style' | 'testID' | 'pointerEvents'> {
  logKey?: string;
  logConfig: LogConfig;
  onSeen: () => void;
  children?: ReactNode;
}

/** A view in the feed's exposure scope. `onSeen` runs whenever it is reported visible. */
export default function Seen({ onSeen, ...view }: SeenProps) {
  return (
    <LogReportWrapper
      {...view}
      logScope={ExploreTrackCardLogScope}
      handleExposureReport={(_scope, _data, visible) => visible && onSeen()}
    />
  );
}
