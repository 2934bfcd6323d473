import { memo } from 'react';
import { ScrollView } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import AlbumBaseCard from 'src/Core/Components/AlbumBaseCard';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { openTopicPage } from 'src/Core/TopicCard/openTopicPage';
import { useHalfSeenConfig } from 'src/Player/common/hooks/useReviewReports';
import useAlbumDetailOssLog from '../loggers/useAlbumDetailOssLog';
import RecommendAlbumItem, { GAP } from './RecommendAlbumItem';

interface RelatedAlbumsProps {
  albums: AlbumInfo[];
  /** The topic that "查看更多" opens. */
  topicId: Id | undefined;
  parentAlbumInfo: AlbumInfo;
}

function RelatedAlbums({ albums, topicId, parentAlbumInfo }: RelatedAlbumsProps) {
  const { albumId } = parentAlbumInfo;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const logConfig = useHalfSeenConfig();
  const padding = calcPaddingHorizontal(logConfig.width);
  const report = useAlbumDetailOssLog(albumId);

  const openTopic = () => {
    if (topicId) {
      report(OvPlayerAction.player_action_click_related_album_block, { albumId });
      openTopicPage(topicId, 1);
    }
  };

  return (
    <LogReportWrapper
      logKey="AlbumDetailPage_RecommandAlbumSection_Key"
      logScope="AlbumDetailPage_RecommandAlbumSection_Scope"
      logData={{ albumId }}
      logConfig={logConfig}
      handleExposureReport={() =>
        report(OvPlayerAction.player_action_exposure_related_album_block, { albumId })
      }
    >
      <AlbumBaseCard style={[styles.panel, { paddingHorizontal: padding }]}>
        <LKText style={styles.title}>相关专辑</LKText>
        <ScrollView
          {...HORIZONTAL_ROW}
          // Otherwise a row that fits could be pulled sideways on iOS.
          alwaysBounceHorizontal={false}
          // Albums scroll to the panel's edges, and no shadow is cut off above or below them.
          style={{ margin: -padding }}
          contentContainerStyle={[styles.row, { padding }]}
        >
          {albums.map((album, index) => (
            <RecommendAlbumItem
              key={album.albumId}
              albumInfo={album}
              index={index}
              darkMode={darkMode}
              parentAlbumInfo={parentAlbumInfo}
            />
          ))}
        </ScrollView>
        <CustomTouchable style={styles.more} accessibilityRole="button" onPress={openTopic}>
          <LKText style={styles.moreText}>查看更多</LKText>
        </CustomTouchable>
      </AlbumBaseCard>
    </LogReportWrapper>
  );
}

export default memo(RelatedAlbums);

const sheet = EStyleSheet.create({
  panel: { paddingVertical: 16, overflow: 'hidden' },
  title: {
    // Above the row, whose padding reaches as far as here.
    zIndex: 1,
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 17,
    lineHeight: 24,
    color: BaseColorsFunc(Colour.sectionTitle),
  },
  row: { flexGrow: 1, justifyContent: 'space-between', columnGap: GAP },
  more: {
    height: 40,
    marginTop: 16,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  moreText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
});
