import type { LogConfig } from 'src/Common/components/LogReportWrapper';
import type { Identity } from 'src/Core/OssLog/writeReport';
import type { SearchResultRecord } from './records';

/** Callbacks of the screen for its result lists. The object never changes, so rows do not render again. */
export interface ResultHandlers {
  handleAlbumItemClick(record: SearchResultRecord, searchIdx: number | undefined): void;
  handleFooterClick(record: SearchResultRecord): void;
  fetchClickReport(
    resultId: string,
    resultIdx: number | undefined,
    resultName: string,
    resultType?: number,
  ): void;
}

/** The values that all rows and cards of a list share. A further page does not change this object. */
export interface RowContext extends ResultHandlers {
  keyword: string;
  segWords: string[];
  tabScope: number;
  darkMode: boolean;
  contentWidth: number;
  identity: Identity;
  /** The area in which a row counts as seen. */
  logConfig: LogConfig;
}

export interface RowProps {
  item: SearchResultRecord;
  list: RowContext;
}
