/*
 * Combines user, version, section and visible area into one log configuration for a page's rows.
 */
import { useMemo } from 'react';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { OvRecomScene } from 'src/Core/protos/reports';
import type { TopListPageProps } from '../domain/pageProps';

/** Telemetry settings for the rows of a page. Memoised, so that the rows need not render again. */
export function usePageLogConfig(
  { vid, appVersion, width, height, insetTop, insetBottom }: TopListPageProps,
  logScope: string,
  sectionId: string | undefined,
  sectionType: string,
): SectionLogConfig {
  // The dependencies are single values, not the props object: `ClassifyDetailPage` passes a fresh
  // spread on each render, which would defeat the memo. A new field must be added to this list
  // too.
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
