/*
 * Draws a category section through `TileBlock`, which gets the section's props and a variant for
 * the category list. The variant's callbacks turn clicks, exposures and reveals into reports that
 * share one `logConfig`.
 */
import { CommAction, ItemType } from 'src/Core/protos/reports';
import TileBlock, { type TileSectionProps } from 'src/Store/ClassificaitonHomePage/components/TileBlock';
import { CategoryListOssLotScope } from '../constants';
import { type CategoryLogConfig, reportCategoryItem, reportCategorySection } from '../sectionReports';

const actions = { click: CommAction.comm_action_click, exposure: CommAction.comm_action_exposure };

export default function CategorySection({
  logConfig,
  ...section
}: TileSectionProps & { logConfig: CategoryLogConfig }) {
  return (
    <TileBlock
      {...section}
      variant={{
        logScope: CategoryListOssLotScope,
        useMeasureInWindow: true,
        marginTop: 20,
        isLabelled: false,
        // The tile itself is the last argument because its own `hints` and `utm` go into the
        // report.
        reportTile: (action, tile) =>
          reportCategoryItem(logConfig, actions[action], ItemType.category, tile.categoryId, tile),
        block: {
          logKey: logConfig.sectionKey,
          reportExposure: () =>
            reportCategorySection(logConfig, CommAction.comm_action_rowexposure, ItemType.category),
          // Revealing the collapsed tiles counts as a row click.
          reportReveal: () =>
            reportCategorySection(logConfig, CommAction.comm_action_rowclick, ItemType.category),
        },
      }}
    />
  );
}
