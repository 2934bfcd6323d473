import { useMemo } from 'react';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { OvRecomScene } from 'src/Core/protos/reports';
import type { TopListPageProps } from '../domain/pageProps';

/** How the rows of a page appear in telemetry. The record keeps its identity while rows come and go. */
export function usePageLogConfig(
  { vid, appVersion, width, height, insetTop, insetBottom }: TopListPageProps,
  logScope: string,
  sectionId: string | undefined,
  sectionType: string,
): SectionLogConfig {
  return useMemo(() => {
    const viewport = { width, height, insetTop, insetBottom };
    return {
      logKey: sectionId,
      logScope,
      logData: { sectionId, sectionType },
      logBaseInfo: { vid, appVersion, logScene: OvRecomScene.recom_scenecategory },
      itemLogConfig: viewport,
      sectionLogConfig: viewport,
    };
  }, [vid, appVersion, width, height, insetTop, insetBottom, logScope, sectionId, sectionType]);
}
