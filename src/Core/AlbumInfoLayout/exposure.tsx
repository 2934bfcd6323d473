import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { SectionLogConfig, SectionLogData } from './utils/sectionLog';

/** Exposure scope for screens that do not set one. Nobody listens to it, so nothing is reported. */
export const UNKNOWN = 'unknown';

interface ItemExposureProps<Item> {
  logConfig?: SectionLogConfig | null;
  /** The item's id. */
  logKey?: string;
  /** Defaults to the screen's scope. */
  logScope?: string;
  item: Item;
  onExposure: (scope: string, item: Item, visible: boolean) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Calls `onExposure` when one item of a section becomes visible or hidden. */
export function ItemExposure<Item>({
  logConfig,
  logKey,
  logScope,
  item,
  onExposure,
  style,
  children,
}: ItemExposureProps<Item>) {
  if (!logConfig) {
    return children;
  }
  return (
    <LogReportWrapper<Item>
      style={style}
      logKey={logKey}
      logScope={logScope ?? logConfig.logScope ?? UNKNOWN}
      logData={item}
      logConfig={logConfig.itemLogConfig}
      handleExposureReport={onExposure}
    >
      {children}
    </LogReportWrapper>
  );
}

export interface SectionExposureProps {
  logConfig?: SectionLogConfig | null;
  onExposure: (scope: string, section: SectionLogData | undefined, visible: boolean) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Calls `onExposure` when the section's content, without header and footer, becomes visible or hidden. */
export function SectionExposure({ logConfig, onExposure, style, children }: SectionExposureProps) {
  if (!logConfig) {
    return children;
  }
  return (
    <LogReportWrapper<SectionLogData | undefined>
      style={style}
      logKey={logConfig.logData?.sectionId ?? UNKNOWN}
      logScope={logConfig.logScope ?? UNKNOWN}
      logData={logConfig.logData}
      logConfig={logConfig.sectionLogConfig}
      handleExposureReport={onExposure}
    >
      {children}
    </LogReportWrapper>
  );
}
