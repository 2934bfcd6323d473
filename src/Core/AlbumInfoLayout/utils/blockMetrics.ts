// Heights of a section's header and footer. Lists reserve space with line heights multiplied by the system
// font scale, although the texts are rendered unscaled.

import { fontScale } from 'src/Common/kit/device';

export enum TitleType {
  Large = 'Large',
  Middle = 'Middle',
  Default = 'Default',
  Tag = 'Tag',
}

export interface LineStyle {
  fontSize: number;
  lineHeight: number;
}

const titleLines: Record<TitleType, LineStyle> = {
  Large: { fontSize: 22, lineHeight: 30 },
  Middle: { fontSize: 20, lineHeight: 28 },
  Default: { fontSize: 18, lineHeight: 25 },
  Tag: { fontSize: 12, lineHeight: 16 },
};

export const scaleLine = (lineHeight: number, scaled?: boolean): number =>
  scaled ? lineHeight * fontScale() : lineHeight;

export function CalcTitleStyle(titleType?: TitleType, scaled?: boolean): LineStyle {
  const { fontSize, lineHeight } = titleLines[titleType ?? TitleType.Default] ?? titleLines.Default;
  return { fontSize, lineHeight: scaleLine(lineHeight, scaled) };
}

export function CalcSubTitleStyle(scaled?: boolean): LineStyle & { marginTop: number } {
  return { fontSize: 12, lineHeight: scaleLine(18, scaled), marginTop: 2 };
}

/** Height of a section's title and its subtitle, if it has one. */
export function calcTitlesHeight(titleType: TitleType | undefined, hasSubTitle: boolean): number {
  const subTitle = CalcSubTitleStyle(true);
  return (
    CalcTitleStyle(titleType, true).lineHeight + (hasSubTitle ? subTitle.lineHeight + subTitle.marginTop : 0)
  );
}

/** Height in points of the link at the right edge of a header. */
export const TAIL_HEIGHT = 24;

export const footerStyleConfig = { height: 44 } as const;
