/*
 * Draws one album of a ranking as a pressable row with cover, rank, name, author and counts. The
 * row is wrapped for exposure logging, and its click and exposure reports take the same path
 * through `report` to `reportCategoryItem`. `viewport` describes the visible area for the exposure
 * check, while `logConfig` carries the section's telemetry values.
 */
import { memo } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper, { type LogConfig } from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { CategoryListOssLotScope } from '../constants';
import { type CategoryLogConfig, reportCategoryItem } from '../sectionReports';

interface SwipeRowProps {
  entry: recommendItem;
  rank: number;
  darkMode?: boolean;
  viewport: LogConfig;
  logConfig: CategoryLogConfig;
}

/**
 * Ranks 1 to 3 are drawn in the accent colour, and rank 4 is the first in the title colour.
 */
const HIGH_RANKS = 3;
const coverData = { coverSize: 80, coverType: 'middle', hideShadow: true } as const;

function SwipeRow({ entry, rank, darkMode, viewport, logConfig }: SwipeRowProps) {
  const styles = useEStyleSheetFix(sheet);
  const { albumInfo, albumInfoExtra } = entry;
  // With an empty author the whole line is left out, so the counts move up instead of leaving a
  // gap.
  const author = BusinessUtils.albumAuthorString(albumInfo);
  // The whole entry is passed on, since its `hints` and `utm` belong in the report. Without an
  // album the id is undefined, which `reportCategoryItem` turns into an empty string.
  const report = (action: CommAction) =>
    reportCategoryItem(logConfig, action, ItemType.album, albumInfo?.albumId, entry);
  const open = () => {
    Scheme.jumpToPlayer({ albumInfo });
    report(CommAction.comm_action_click);
  };
  // The exposure handler also receives a visibility flag, and nothing is reported while it is
  // false. Missing counts are shown as 0.
  return (
    <LogReportWrapper
      logKey={albumInfo?.albumId}
      logScope={CategoryListOssLotScope}
      logData={entry}
      logConfig={viewport}
      handleExposureReport={(_scope, _entry, visible) => visible && report(CommAction.comm_action_exposure)}
    >
      <CustomTouchable style={styles.row} accessibilityRole="button" onPress={open}>
        <AlbumCover style={styles.cover} darkMode={darkMode} albumInfo={albumInfo} coverData={coverData} />
        <View style={styles.rankColumn}>
          <LKText style={[styles.rank, rank <= HIGH_RANKS && styles.highRank]}>{rank}</LKText>
        </View>
        <View style={styles.texts}>
          <LKText numberOfLines={2} style={styles.name}>
            {albumInfo?.name}
          </LKText>
          {author ? (
            <LKText numberOfLines={1} style={styles.author}>
              {author}
            </LKText>
          ) : null}
          <LKText numberOfLines={1} style={styles.counts}>
            {BusinessUtils.formatCountNumber(albumInfo?.trackCount ?? 0)}集 ·{' '}
            {BusinessUtils.formatCountNumber(albumInfoExtra?.totalListenCnt ?? 0)}次收听
          </LKText>
        </View>
      </CustomTouchable>
    </LogReportWrapper>
  );
}

/**
 * The shallow comparison skips a render only while `viewport` and `logConfig` keep their identity,
 * so a parent should not build them anew on each render.
 */
export default memo(SwipeRow);

/**
 * The row height is fixed and must hold the longest text: two name lines (44), author (6 + 16) and
 * counts (6 + 14) make 86 of 104 points.
 */
const sheet = EStyleSheet.create({
  row: { height: 104, flexDirection: 'row', alignItems: 'center' },
  cover: { width: 80, height: 80 },
  rankColumn: { width: 40, height: 80, alignItems: 'center' },
  rank: {
    marginTop: 9,
    fontFamily: 'DIN-Medium',
    fontSize: 16,
    lineHeight: 20,
    color: BaseColorsFunc(Colour.title),
  },
  highRank: { color: BaseColorsFunc(Colour.accent) },
  texts: { flex: 1, marginRight: 20 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  author: { marginTop: 6, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.author) },
  counts: { marginTop: 6, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.description) },
});
