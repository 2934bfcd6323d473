// Header and rows of the published tracks. Together they look like one card.

import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useContainerWidth } from 'src/Core/hooks/useContainerWidth';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { PublishedTrackItem } from '../api/api';
import { panel } from './panel';

/**
 * The list divides its height by this number to choose how many items to render first. The row
 * style uses it too, so both follow a change here.
 */
export const TRACK_ROW_HEIGHT = 75;

/**
 * Without tracks there is no row to close the card at the bottom. The header then adds the hint
 * area itself and gives it the rounded corners of a last row.
 */
export const PublishedHeader = memo(({ trackCount, isEmpty }: { trackCount: number; isEmpty: boolean }) => {
  const styles = useEStyleSheetFix(sheet);
  return (
    <>
      <View style={styles.header}>
        <LKText style={styles.heading}>已发布</LKText>
        <LKText
          style={styles.count}
        >{` · ${BusinessUtils.formatCountNumber(trackCount, undefined, false)}集`}</LKText>
      </View>
      {isEmpty && (
        <View style={[styles.empty, styles.last]}>
          <LKText style={styles.emptyText}>还没有发布节目</LKText>
        </View>
      )}
    </>
  );
});

/**
 * `isLast` rounds the bottom corners. `onPress` receives the item, so the list need not create a
 * function for each row, which would defeat the memo.
 */
interface TrackRowProps {
  item: PublishedTrackItem;
  isLast: boolean;
  onPress(item: PublishedTrackItem): void;
}

export const TrackRow = memo(({ item, isLast, onPress }: TrackRowProps) => {
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  // On the narrowest phones, columns would cut off the counts.
  const hasColumns = useContainerWidth() >= 360;
  const { trackInfo, trackData } = item;
  const time = trackInfo?.srcCtime;
  const fact = (share: number, text: string) => (
    <LKText numberOfLines={1} style={[styles.fact, hasColumns && { flex: share }]}>
      {text}
    </LKText>
  );
  // A row without `trackInfo` is still drawn, with an empty title, and still reports taps, so the
  // handler has to check for the track. Missing counts are shown as 0.
  return (
    <CustomTouchable
      accessibilityRole="button"
      testID={`ViewID_PublishedTrack_${trackInfo?.trackId}`}
      style={[styles.row, isLast && styles.last]}
      activeBackgroundColor={themeColors(theme, Colour.pressedRow)}
      onPress={() => onPress(item)}
    >
      <LKText numberOfLines={2} style={styles.title}>
        {trackInfo?.title}
      </LKText>
      <View style={styles.facts}>
        {fact(111, time ? `发布于 ${BusinessUtils.formatTimeRelative(time * 1000, false, true)}` : '')}
        {fact(70, `收听 ${trackData?.listenCnt ?? 0}`)}
        {fact(52, `赞 ${trackData?.likeCnt ?? 0}`)}
        {fact(88, `评论 ${trackData?.commentCnt ?? 0}`)}
      </View>
      <View style={styles.line} />
    </CustomTouchable>
  );
});

/**
 * Header, hint area and rows all spread `panel`, which gives them the same margins and background
 * and lets them join into one card. The header rounds the top corners and `last` the bottom ones.
 * `line` is positioned absolutely, so the separator takes no space from the centred texts of the
 * row.
 */
const sheet = EStyleSheet.create({
  header: {
    ...panel,
    flexDirection: 'row',
    alignItems: 'center',
    height: 52,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.separator),
  },
  heading: { fontSize: 16, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  count: {
    marginTop: 3,
    marginLeft: 2,
    fontSize: 12,
    fontFamily: 'DIN-Medium',
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
  empty: { ...panel, alignItems: 'center', justifyContent: 'center', height: 102 },
  emptyText: {
    fontSize: 15,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  last: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  row: { ...panel, justifyContent: 'center', height: TRACK_ROW_HEIGHT },
  title: { fontSize: 15, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  facts: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  fact: { fontSize: 11, lineHeight: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.subtitle) },
  line: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: 0,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.separator),
  },
});
