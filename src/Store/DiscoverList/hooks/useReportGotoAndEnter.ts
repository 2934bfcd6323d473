/*
 * Reports visits to the pages of the discover tab. When the host shows the whole tab, only an
 * enter is reported, and a switch between two pages adds a goto from the old page to the new one.
 */
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { OvEnterReport, OvGotoReport } from 'src/Core/OssLog/OssReport';
import type { DiscoverTab } from '../api/interface';

const SCHEME = 'home';
/**
 * The title `Top` gives `tab=0#explore&explore_tab=Top`.
 */
const contextOf = ({ title = '' }: DiscoverTab) => `tab=0#explore&explore_tab=${title}`;

/** Reports which page of the discover tab the viewer opens, and which page was open before. */
export function useReportGotoAndEnter(rnAppId: Id, tabIndex: number, tabs: DiscoverTab[]) {
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed && tabs[tabIndex]) {
      OvEnterReport(SCHEME, contextOf(tabs[tabIndex]));
    }
  });

  const reportGotoAndEnter = (fromIndex: number, toIndex: number) => {
    const [from, to] = [tabs[fromIndex], tabs[toIndex]];
    // Choosing the open tab again, or an index without a tab, reports nothing.
    if (fromIndex !== toIndex && from && to) {
      OvEnterReport(SCHEME, contextOf(to));
      OvGotoReport(SCHEME, SCHEME, contextOf(from), contextOf(to));
    }
  };
  return { reportGotoAndEnter };
}
