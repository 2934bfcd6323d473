import { ModuleName } from 'src/Core/Constant';

export const CoverSize = 64;
export const CoverMarginRight = 16;
export const CoverBorderRadius = 4;

/** `logScope` of all result rows and cards. */
export const LogReportKeyResult = `${ModuleName.search}-Result`;
/** `logScope` of the default page. */
export const LogReportKeyDefault = `${ModuleName.search}-Default`;

/** Height of the not-found footer in points, without the bottom inset. */
export const FooterContentHeight = 48;

/** Event that a result list emits when its content height changes. */
export const SearchResultListContentSizeChanged = 'SearchResultListContentSizeChanged';

/** Each result tab has a scope, which comes from the server. The app treats these scopes in a special way. */
export enum Scope {
  /** Also searches the viewer's subscriptions. */
  all = 0,
  /** Has short pages. The footer of a result opens a link from the server. */
  lists = 10,
  /** The footer of a result is a small link. */
  linked = 11,
  /** A result is shown as a playlist card. */
  playlist = 12,
}
