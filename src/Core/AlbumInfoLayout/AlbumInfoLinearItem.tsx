/*
 * Draws a list row for an album or a track and connects it to tap handling and exposure reports.
 * The data type decides the cover's size and side, the row height and the lines of text. The
 * texts, the data check, the tap and the report all work from the same props through the functions
 * in linearItem, so they concern the same item. A rank above 0 is set in front of the title.
 */
import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { checkData, type LinearItem, press, reportSeen, textsOf } from './utils/linearItem';
import { calcPaddingHorizontal } from './utils/SizeCalcHelper';

/**
 * The album row is exactly filled: an 80-point cover plus 12 points of padding above and below
 * make 104. The row takes its height from these constants, so a change of cover size or padding
 * must be matched here.
 */
export const AlbumInfoLinearItemHeight = 104;
/**
 * The 64-point cover and the padding need 88 points, which leaves 8 to spare.
 */
export const TrackInfoLinearItemHeight = 96;

interface AlbumInfoLinearItemProps extends LinearItem {
  coverTouchable?: boolean;
  style?: StyleProp<ViewStyle>;
  darkMode?: boolean;
}

const digits = { fontFamily: 'DIN-Regular' };
/**
 * Ranks 1 to 3 are drawn in the accent colour, later ones in the subtitle colour.
 */
const HIGH_RANKS = 3;

function TrackLine({ text, createdAt }: { text: string; createdAt?: number }) {
  // The stored time is multiplied by 1000, from seconds to milliseconds, before formatting:
  // 1700000000 becomes 1700000000000. A time of 0 counts as missing and shows no text.
  const time = createdAt ? BusinessUtils.formatTimeRelative(createdAt * 1000, false, true) : '';
  return (
    <LKText numberOfLines={1} ellipsizeMode="middle" style={[styles.secondLine, styles.trackLine]}>
      {text} · {time ? BusinessUtils.formatTextWithNumber(time, digits) : null}
    </LKText>
  );
}

/**
 * An unknown track count shows as 0, while a listen count of 0 is left out: 12 tracks without
 * listens read "12集".
 */
function CountLine({ albumInfo, listenCount }: { albumInfo?: AlbumInfo | null; listenCount: number }) {
  return (
    <LKText numberOfLines={1} style={styles.countLine}>
      <LKText style={digits}>{albumInfo?.trackCount ?? 0}</LKText>集
      {listenCount > 0 ? <> · {BusinessUtils.formatCountNumber(listenCount)}次收听</> : null}
    </LKText>
  );
}

/** A list row with one album or one track, and its rank if it has one. */
export default function AlbumInfoLinearItem(props: AlbumInfoLinearItemProps) {
  // albumIndex is the rank counted from 1; the default 0 means no rank.
  const { dataType, albumData, trackData, albumIndex = 0, listenCount = 0, logConfig } = props;
  const { coverTouchable = true, style, darkMode } = props;
  // Any type but track gets the album layout, yet the count line further down appears for
  // ItemDataType.album alone.
  const isTrack = dataType === ItemDataType.track;
  const { albumInfo, title, secondLine } = textsOf(props);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only new data needs another check
  useEffect(() => checkData(props), [dataType, albumData, trackData]);

  const coverSize = isTrack ? 64 : 80;
  // Built once and placed by type: before the texts for an album, after them for a track.
  const cover = (
    <AlbumCover
      style={{ width: coverSize, height: coverSize }}
      darkMode={darkMode}
      coverData={{
        albumId: albumInfo?.albumId ?? '',
        coverUrl: albumInfo?.cover ?? '',
        coverType: 'middle',
        coverSize,
        coverBoxInfo: albumInfo?.coverBoxInfo,
        touchable: coverTouchable,
        payType: albumInfo?.payType,
        cornerRadius: 6,
        useCornerRadius: true,
      }}
    />
  );
  // Shared by the ranked and the unranked branch. A track title may take two lines, since a track
  // row has no count line.
  const titleText: ReactNode = (
    <LKText numberOfLines={isTrack ? 2 : 1} style={styles.title}>
      {title}
    </LKText>
  );
  // The exposure handler ignores the data that the wrapper passes back and reports from the props,
  // as the tap does. The wrapper's label is the title, so the row is announced by it as one
  // button.
  return (
    <LogReportWrapper<recommendItem | null | undefined>
      logKey={logConfig.logKey}
      logScope={logConfig.logScope}
      logData={albumData}
      logConfig={logConfig.itemLogConfig}
      handleExposureReport={(scope, _data, seen) => reportSeen(props, scope, seen)}
      accessible
      accessibilityRole="button"
      accessibilityLabel={title}
      testID="ViewID_AlbumInfoLinearItem"
    >
      <CustomTouchable
        style={[
          styles.row,
          { height: isTrack ? TrackInfoLinearItemHeight : AlbumInfoLinearItemHeight },
          style,
        ]}
        activeBackgroundColor={styles.pressed.backgroundColor}
        onPress={() => press(props)}
      >
        {isTrack ? null : cover}
        <View style={isTrack ? layout.trackTexts : albumIndex > 0 ? layout.rankedTexts : layout.albumTexts}>
          {albumIndex > 0 ? (
            <View style={layout.titleLine}>
              <LKText style={[styles.rank, albumIndex <= HIGH_RANKS && styles.highRank]}>{albumIndex}</LKText>
              {titleText}
            </View>
          ) : (
            titleText
          )}
          {secondLine && isTrack ? (
            <TrackLine text={secondLine} createdAt={trackData?.trackInfo?.srcCtime} />
          ) : null}
          {secondLine && !isTrack ? (
            <LKText numberOfLines={1} style={styles.secondLine}>
              {secondLine}
            </LKText>
          ) : null}
          {dataType === ItemDataType.album ? (
            <CountLine albumInfo={albumInfo} listenCount={listenCount} />
          ) : null}
        </View>
        {isTrack ? cover : null}
      </CustomTouchable>
    </LogReportWrapper>
  );
}

/**
 * Used twice with opposite signs. The text block starts 40 points in and the rank is pulled back
 * by 40, so the rank fills the margin and the title begins at the block's edge, level with the
 * lines below it.
 */
const RANK_WIDTH = 40;

const layout = StyleSheet.create({
  albumTexts: { flex: 1, marginLeft: 16 },
  rankedTexts: { flex: 1, marginLeft: RANK_WIDTH },
  trackTexts: { flex: 1, marginLeft: 25, marginRight: 10, marginTop: 7 },
  titleLine: { flexDirection: 'row', alignItems: 'flex-start' },
});

const styles = EStyleSheet.create({
  pressed: { backgroundColor: BaseColorsFunc(Colour.pressedRow) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    // A function, so that $containerWidth is not read while this module loads but when the
    // stylesheet resolves the value.
    paddingHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
  },
  rank: {
    width: RANK_WIDTH,
    marginLeft: -RANK_WIDTH,
    textAlign: 'center',
    fontFamily: 'DIN-Medium',
    fontSize: 16,
    lineHeight: 22,
    color: BaseColorsFunc(Colour.subtitle),
  },
  highRank: { color: BaseColorsFunc(Colour.accent) },
  title: {
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  secondLine: { marginTop: 7, fontSize: 12, color: BaseColorsFunc(Colour.label) },
  trackLine: { color: BaseColorsFunc(Colour.subtitle) },
  countLine: { marginTop: 8, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.reviewer) },
});
