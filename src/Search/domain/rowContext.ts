import type { LogConfig } from 'src/Common/components/LogReportWrapper';
import type { Identity } from 'src/Core/OssLog/writeReport';
import type { SearchResultRecord } from './records';

/** What the screen does for its result lists. The record keeps its identity. */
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

/** What all rows and cards of one list share. A further page leaves it unchanged. */
export interface RowContext extends ResultHandlers {
  keyword: string;
  segWords: string[];
  tabScope: number;
  darkMode: boolean;
  contentWidth: number;
  identity: Identity;
  /** The exposure viewport. */
  logConfig: LogConfig;
}

export interface RowProps {
  item: SearchResultRecord;
  list: RowContext;
}
