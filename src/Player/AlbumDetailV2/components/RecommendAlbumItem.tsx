import { useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvPlayerAction, OvPlayScene } from 'src/Core/protos/reports';
import { useHalfSeenConfig } from 'src/Player/common/hooks/useReviewReports';
import { useOVPlayerOssLog } from 'src/Player/common/logger/OVPlayerOssLog';

/** Space between two albums of the row, in points. */
export const GAP = 16;

interface RecommendAlbumItemProps {
  albumInfo: AlbumInfo;
  darkMode: boolean;
  index: number;
  parentAlbumInfo?: AlbumInfo;
}

/** A related album. Three fill the row. It reports an exposure at every check, even while it is out of view. */
export default function RecommendAlbumItem({
  albumInfo,
  darkMode,
  index,
  parentAlbumInfo,
}: RecommendAlbumItemProps) {
  const { albumId, name, cover, coverBoxInfo } = albumInfo;
  const parentId = parentAlbumInfo?.albumId ?? '';
  const styles = useEStyleSheetFix(sheet);
  const logConfig = useHalfSeenConfig();
  const size = (logConfig.width - 2 * GAP - 4 * calcPaddingHorizontal(logConfig.width)) / 3;
  const report = useOVPlayerOssLog(
    OvPlayScene.player_list,
    useMemo(() => ({ albumId: parentId }), [parentId]),
    useMemo(() => ({ albumId: parentId, related_albumId: albumId, index }), [parentId, albumId, index]),
  );

  const open = () => {
    BridgeManager.navigateToURL(SchemeAction.player, { albumId });
    report(OvPlayerAction.player_action_click_related_album_album);
  };

  return (
    <LogReportWrapper
      logKey={`AlbumDetailPage_RecommendAlbumItem_${albumId}`}
      logScope="AlbumDetailPage_RecommendAlbumItemScope"
      logData={{ albumId, index }}
      logConfig={logConfig}
      handleExposureReport={() => report(OvPlayerAction.player_action_exposure_related_album_album)}
    >
      <CustomTouchable style={[styles.cell, { width: size }]} accessibilityRole="button" onPress={open}>
        <AlbumCover
          darkMode={darkMode}
          albumInfo={albumInfo}
          style={{ width: size, height: size }}
          coverData={{ albumId, coverUrl: cover, coverType: 'middle', coverSize: size, coverBoxInfo }}
        />
        <LKText numberOfLines={2} style={styles.name}>
          {name}
        </LKText>
      </CustomTouchable>
    </LogReportWrapper>
  );
}

const sheet = EStyleSheet.create({
  cell: { marginTop: 12 },
  name: {
    marginTop: 8,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
});
