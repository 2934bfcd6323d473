/*
 * Adapts the shared tile block to the classification page. Its variant has no `block`, so a
 * collapsed section would show its first tiles without a button for the rest.
 */
import { ClassificationHomePageScope } from '../api/constant';
import { reportTile, type TileLogConfig } from '../tiles';
import TileBlock, { type TileSectionProps } from './TileBlock';

interface CategorySectionProps extends TileSectionProps {
  sectionTitle?: string;
  logConfig: TileLogConfig;
}

export default function CategorySection({ sectionTitle, logConfig, ...section }: CategorySectionProps) {
  return (
    <TileBlock
      {...section}
      variant={{
        logScope: ClassificationHomePageScope,
        useMeasureInWindow: false,
        marginTop: sectionTitle ? 20 : 0,
        isLabelled: true,
        // The section's title is sent as the module, with the tile's own title as fallback.
        reportTile: (action, subCategory, index) =>
          reportTile(logConfig, action, subCategory, index, sectionTitle),
      }}
    />
  );
}
