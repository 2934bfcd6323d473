/*
 * Decides from three sources whether the link to the report is drawn. The parent pushes the scroll
 * offset through the ref, the result lists announce their content heights as events, and the
 * results of the selected tab come as props. Heights are kept per tab scope, so a return to an
 * earlier tab can use the height already known. While a search is running nothing is drawn, and an
 * idle tab without results shows the link at once.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { isSameScreen } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { FooterContentHeight, SearchResultListContentSizeChanged } from '../constants';
import type { SearchScopeState } from '../domain/records';
import sheet from '../styles';

export interface ReportFooterHandle {
  updateScrollOffset(offset: number): void;
}

interface Props {
  ref: Ref<ReportFooterHandle>;
  /** The selected tab. */
  tab: SearchScopeState;
  tabScope: number;
  onPress: () => void;
}

/** Opens the not-found report. Shown if all results fit on the screen, or after scrolling two screens. */
export default function ReportFooter({ ref, tab, tabScope, onPress }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, height, insetBottom, statusBarHeight, navigationBarHeight } = useNativeProps();
  const [showReportTip, setShowReportTip] = useState(false);
  const [contentHeights, setContentHeights] = useState<Record<number, number>>({});
  // The handle is rebuilt when the height changes, so that it compares with the current one. For a
  // height of 800 the offset has to exceed 1600. A height of 0 means no screen size yet and would
  // otherwise let the first scroll through. Only a boolean is stored, so most scroll events cause
  // no new render.
  useImperativeHandle(
    ref,
    () => ({ updateScrollOffset: (offset) => setShowReportTip(height > 0 && offset > 2 * height) }),
    [height],
  );
  useEmitterEvent(
    SearchResultListContentSizeChanged,
    (event: { rnAppId: Id; tabScope: number; contentHeight: number }) => {
      // The event reaches every mounted screen, so heights from another one are ignored.
      if (isSameScreen(event.rnAppId, rnAppId)) {
        setContentHeights((previous) => ({ ...previous, [event.tabScope]: event.contentHeight }));
      }
    },
  );

  const { searchResult, searchSubscribeResult } = tab;
  const hasResults = [searchResult?.results, searchResult?.relatedResults, searchSubscribeResult].some(
    (list) => list?.length,
  );
  // 0 stands for a height not announced yet, which does not count as fitting.
  const contentHeight = contentHeights[tabScope] ?? 0;
  const fits =
    contentHeight > 0 && contentHeight <= height - statusBarHeight - navigationBarHeight - insetBottom;
  // With a height of 800 and 122 points of bars and inset, contents of up to 678 fit.
  if (tab.searchStatus !== 'idle' || (hasResults && !fits && !showReportTip)) {
    return null;
  }
  return (
    <View style={[styles.reportFooter, { height: insetBottom + FooterContentHeight }]}>
      <CustomTouchable accessibilityRole="button" onPress={onPress}>
        <LKText style={styles.reportFooterText}>没找到想要的内容？请告诉我们帮助优化</LKText>
      </CustomTouchable>
    </View>
  );
}
