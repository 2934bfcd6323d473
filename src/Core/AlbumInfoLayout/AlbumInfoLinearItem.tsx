import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { forget } from 'src/Core/utils/async';
import { calcPaddingHorizontal } from './utils/SizeCalcHelper';
import { isSeenIn, reportItem, type SectionLogConfig } from './utils/sectionLog';
import { openTrack } from './utils/trackTap';

export const AlbumInfoLinearItemHeight = 104;
export const TrackInfoLinearItemHeight = 96;

type AlbumReport = (logId: string, logIndex: number) => void;

export interface AlbumInfoLinearItemProps {
  dataType: ItemDataType;
  /** Of an album's row. A track's row only stores it with the host. */
  albumData?: recommendItem | null;
  trackData?: recommendItem | null;
  /** The rank; none for 0. */
  albumIndex?: number;
  listenCount?: number;
  /** Take the player's place. */
  clickAlbum?: (albumData: recommendItem) => void;
  clickTrack?: (trackData: recommendItem) => void;
  coverTouchable?: boolean;
  logConfig: SectionLogConfig;
  /** Take the place of an album's own reports. */
  exposureAlbumOssLogCallback?: AlbumReport;
  clickAlbumOssLogCallback?: AlbumReport;
  ossLogId?: string;
  ossLogIndex?: number;
  style?: StyleProp<ViewStyle>;
  darkMode?: boolean;
}

const digits = { fontFamily: 'DIN-Regular' };
const HIGH_RANKS = 3;

interface RowTexts {
  albumInfo?: AlbumInfo | null;
  title: string;
  secondLine: string;
}

function textsOf({ dataType, albumData, trackData }: AlbumInfoLinearItemProps): RowTexts {
  if (dataType === ItemDataType.album && albumData) {
    const { albumInfo } = albumData;
    const secondLine = albumInfo ? BusinessUtils.albumAuthorString(albumInfo) : '';
    return { albumInfo, title: albumInfo?.name ?? '', secondLine };
  }
  if (dataType === ItemDataType.track && trackData) {
    const { albumInfo, trackInfo, userInfo } = trackData;
    const secondLine = albumInfo?.name || BusinessUtils.formatUserInfoName(userInfo);
    return { albumInfo, title: trackInfo?.title ?? '', secondLine };
  }
  return { title: '', secondLine: '' };
}

function checkData({ dataType, albumData, trackData }: AlbumInfoLinearItemProps): void {
  const isTrack = dataType === ItemDataType.track;
  const { albumInfo, trackInfo } = (isTrack ? trackData : albumData) ?? {};
  if (!albumInfo?.cover || !albumInfo.name || (isTrack && !trackInfo?.title)) {
    console.warn('ErrorDataLog AlbumInfoLinearItem', isTrack ? trackData : albumData);
  }
}

function clickAlbumRow(props: AlbumInfoLinearItemProps): void {
  const { albumData, clickAlbum, clickAlbumOssLogCallback, ossLogId = '', ossLogIndex = 0 } = props;
  if (!albumData) {
    return;
  }
  if (clickAlbum) {
    clickAlbum(albumData);
  } else {
    Scheme.jumpToPlayer(albumData, parseQueryString(albumData.utm));
  }
  if (clickAlbumOssLogCallback) {
    clickAlbumOssLogCallback(ossLogId, ossLogIndex);
  } else if (albumData.albumInfo) {
    const { albumId } = albumData.albumInfo;
    reportItem(props.logConfig, CommAction.comm_action_click, ItemType.album, albumId, albumData);
  }
}

function clickTrackRow({ albumData, trackData, clickTrack, logConfig }: AlbumInfoLinearItemProps): void {
  if (!trackData) {
    return;
  }
  const { albumId, albumInfo, utm } = trackData;
  const trackId = trackData.trackInfo?.trackId;
  if (clickTrack) {
    clickTrack(trackData);
  } else if (trackId && albumId) {
    openTrack({ trackId, albumId, albumInfo, utm, autoPlay: 1 });
    if (albumData) {
      const models = [{ albumInfo: albumData.albumInfo }];
      forget(BridgeManager.saveModels('albumInfo', models), 'saveModels albumInfos error =');
    }
  }
  reportItem(logConfig, CommAction.comm_action_click, ItemType.track, trackId, trackData);
}

function reportSeen(props: AlbumInfoLinearItemProps, scope: string, seen: boolean): void {
  const { dataType, albumData, trackData, logConfig, exposureAlbumOssLogCallback } = props;
  if (!isSeenIn(logConfig, scope, seen)) {
    return;
  }
  const action = CommAction.comm_action_exposure;
  if (dataType === ItemDataType.album) {
    if (exposureAlbumOssLogCallback) {
      exposureAlbumOssLogCallback(props.ossLogId ?? '', props.ossLogIndex ?? 0);
    } else if (albumData) {
      reportItem(logConfig, action, ItemType.album, albumData.albumInfo?.albumId, albumData);
    }
  } else if (dataType === ItemDataType.track) {
    if (trackData) {
      reportItem(logConfig, action, ItemType.track, trackData.trackInfo?.trackId, trackData);
    }
  } else {
    console.error('unknown dataType');
  }
}

function press(props: AlbumInfoLinearItemProps): void {
  if (props.dataType === ItemDataType.album) {
    clickAlbumRow(props);
  } else if (props.dataType === ItemDataType.track) {
    clickTrackRow(props);
  } else {
    console.error('unknown dataType');
  }
}

function TrackLine({ text, createdAt }: { text: string; createdAt?: number }) {
  const time = createdAt ? BusinessUtils.formatTimeRelative(createdAt * 1000, false, true) : '';
  return (
    <LKText numberOfLines={1} ellipsizeMode="middle" style={[styles.secondLine, styles.trackLine]}>
      {text} · {time ? BusinessUtils.formatTextWithNumber(time, digits) : null}
    </LKText>
  );
}

function CountLine({ albumInfo, listenCount }: { albumInfo?: AlbumInfo | null; listenCount: number }) {
  return (
    <LKText numberOfLines={1} style={styles.countLine}>
      <LKText style={digits}>{albumInfo?.trackCount ?? 0}</LKText>集
      {listenCount > 0 ? <> · {BusinessUtils.formatCountNumber(listenCount)}次收听</> : null}
    </LKText>
  );
}

/** One album or one track of a list, with its rank where it has one. */
export default function AlbumInfoLinearItem(props: AlbumInfoLinearItemProps) {
  const { dataType, albumData, trackData, albumIndex = 0, listenCount = 0, logConfig } = props;
  const { coverTouchable = true, style, darkMode } = props;
  const isTrack = dataType === ItemDataType.track;
  const { albumInfo, title, secondLine } = textsOf(props);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other data are looked at again
  useEffect(() => checkData(props), [dataType, albumData, trackData]);

  const coverSize = isTrack ? 64 : 80;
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
  const titleText: ReactNode = (
    <LKText numberOfLines={isTrack ? 2 : 1} style={styles.title}>
      {title}
    </LKText>
  );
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

const RANK_WIDTH = 40;

const layout = StyleSheet.create({
  albumTexts: { flex: 1, marginLeft: 16 },
  rankedTexts: { flex: 1, marginLeft: RANK_WIDTH },
  trackTexts: { flex: 1, marginLeft: 25, marginRight: 10, marginTop: 7 },
  titleLine: { flexDirection: 'row', alignItems: 'flex-start' },
});

const styles = EStyleSheet.create({
  pressed: { backgroundColor: BaseColorsFunc(104) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
  },
  rank: {
    width: RANK_WIDTH,
    marginLeft: -RANK_WIDTH,
    textAlign: 'center',
    fontFamily: 'DIN-Medium',
    fontSize: 16,
    lineHeight: 22,
    color: BaseColorsFunc(9),
  },
  highRank: { color: BaseColorsFunc(17) },
  title: {
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(0),
  },
  secondLine: { marginTop: 7, fontSize: 12, color: BaseColorsFunc(5) },
  trackLine: { color: BaseColorsFunc(9) },
  countLine: { marginTop: 8, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(7) },
});
