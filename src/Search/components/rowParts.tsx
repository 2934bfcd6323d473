// Small components that the result rows and cards share.

import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { hairline } from 'src/Common/kit/device';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { whenSeen } from 'src/Core/OssLog/listReports';
import { createHighlightComponent } from 'src/Core/Search/UIHelper';
import { LogReportKeyResult } from '../constants';
import type { RowContext } from '../domain/rowContext';

/** Returns the text with highlighted keywords, to be rendered inside a text. */
export const highlight = (text: string | undefined, { segWords, keyword }: RowContext) =>
  createHighlightComponent(text, segWords, keyword);

/** The horizontal margin of a row, in points. */
export const sideOf = ({ contentWidth }: RowContext) => calcPaddingHorizontal20(contentWidth);

/** A thin line at the bottom of a row. */
export function Separator({ list }: { list: RowContext }) {
  const backgroundColor = themeColors(useTheme(), Colour.separator);
  const side = sideOf(list);
  return (
    <View
      style={{
        position: 'absolute',
        bottom: 0,
        left: side,
        right: side,
        height: hairline(),
        backgroundColor,
      }}
    />
  );
}

/** A vertical line between two texts. */
export function Divider() {
  return (
    <View
      style={{
        width: 0.8,
        height: 12,
        marginHorizontal: 6,
        backgroundColor: themeColors(useTheme(), Colour.unchecked),
      }}
    />
  );
}

interface ExposureProps {
  list: RowContext;
  logKey: unknown;
  /** Called each time the content comes into view. */
  onSeen: () => void;
  useMeasureInWindow?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

export function Exposure({ list, onSeen, ...wrapper }: ExposureProps) {
  return (
    <LogReportWrapper
      {...wrapper}
      logScope={LogReportKeyResult}
      logConfig={list.logConfig}
      handleExposureReport={whenSeen(LogReportKeyResult, onSeen)}
    />
  );
}
