import { ModuleName } from 'src/Core/Constant';

export const CoverSize = 64;
export const CoverMarginRight = 16;
export const CoverBorderRadius = 4;

/** The exposure scope of every result row and card. */
export const LogReportKeyResult = `${ModuleName.search}-Result`;
/** Announced while the default page scrolls. */
export const LogReportKeyDefault = `${ModuleName.search}-Default`;

/** The not-found footer's height above the bottom inset. */
export const FooterContentHeight = 48;

/** The in-process event with which a result list tells its content height. */
export const SearchResultListContentSizeChanged = 'SearchResultListContentSizeChanged';

/** The server names the tabs and their scopes; these few are treated specially. */
export enum Scope {
  /** Also searches the viewer's subscriptions. */
  all = 0,
  /** Comes in short pages; a hit's footer opens its own link. */
  lists = 10,
  /** A hit's footer is a small link. */
  linked = 11,
  /** Drawn as a playlist card. */
  playlist = 12,
}
