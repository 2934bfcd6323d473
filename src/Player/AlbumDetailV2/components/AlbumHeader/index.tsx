import { memo, type ReactNode, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import { CoverLargeUrl } from 'src/Common/components/AlbumCover/coverUrl';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { BundleName, FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { useAlbumHistory } from '../../hooks/useAlbumHistory';
import { useAutoPlayInfo } from '../../hooks/useAutoPlayInfo';
import AlbumHeaderAuthor from './components/AlbumHeaderAuthor';
import AlbumHeaderControl from './components/AlbumHeaderControl';
import AlbumHeaderIntro from './components/AlbumHeaderIntro';
import AlbumHeaderListenStat from './components/AlbumHeaderListenStat';
import AlbumHeaderStat from './components/AlbumHeaderStat';
import RankingTagList from './components/RankingTagList';
import {
  UIAuthorHeight,
  UIAuthorMarginTop,
  UICoverMarginTop,
  UICoverSize,
  UIStatMarginTop,
  UITitleHeight,
  UITitleMarginTop,
} from './constants';

const coverData = { coverSize: UICoverSize, coverType: 'large', cornerRadius: 12 } as const;

interface AlbumHeaderProps {
  albumInfo: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra | null;
  /** Rendered below the header, over the full width. */
  footerComponent?: ReactNode;
  /** Editor mode: a tap on the cover shows the tags and a link to the topic tool. */
  isBonus?: boolean;
}

/** Top of the album page: white text over the blurred cover. */
function AlbumHeader({ albumInfo, albumInfoExtra, footerComponent, isBonus }: AlbumHeaderProps) {
  const { albumId, name, cover, coverBoxInfo, intro } = albumInfo;
  const { width, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const darkMode = useTheme() === 'dark';
  const [showsTags, setShowsTags] = useState(false);
  const localHistory = useAlbumHistory(albumInfo);
  const [autoPlay] = useAutoPlayInfo({
    playListType: PlayListType.PlayListType_Album,
    playListId: albumId ?? '',
  });
  const firstTrackId = localHistory?.trackId || autoPlay?.trackId || albumInfo.firstTrackId;
  const tags = withoutNulls(albumInfo.tagList);
  const album = { albumInfo, albumInfoExtra };

  const pressCover = () => {
    if (isBonus) {
      setShowsTags(!showsTags);
    } else if (cover) {
      BridgeManager.previewImages({
        urls: [CoverLargeUrl(coverBoxInfo?.custom_cover || cover)],
        targetIndex: 0,
      });
    }
  };
  const addToTopic = () =>
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.addToTopicUtil,
      moduleName: ModuleName.addToTopicUtil,
      hideNavigationBar: 0,
      albumId,
    });

  return (
    <>
      <View
        style={[
          styles.column,
          {
            paddingTop: statusBarHeight + navigationBarHeight,
            paddingHorizontal: calcPaddingHorizontal(width),
          },
        ]}
      >
        <CustomTouchable
          style={styles.coverButton}
          accessibilityRole="button"
          accessibilityLabel="专辑封面"
          testID="ViewID_PlayerDetailAlbumCoverButton"
          onPress={pressCover}
        >
          <AlbumCover albumInfo={albumInfo} darkMode={darkMode} coverData={coverData} style={styles.cover} />
        </CustomTouchable>
        <LKText style={[styles.title, { fontWeight: Platform.OS === 'ios' ? '900' : 'bold' }]}>{name}</LKText>
        <AlbumHeaderAuthor {...album} style={styles.author} />
        <AlbumHeaderStat {...album} style={styles.stat} />
        {intro ? <AlbumHeaderIntro {...album} /> : null}
        {isBonus && showsTags && tags.length > 0 && (
          <>
            <RankingTagList tagList={tags} darkMode={darkMode} style={styles.tags} />
            <CustomTouchable
              style={styles.addToTopic}
              hitSlop={8}
              accessibilityRole="button"
              onPress={addToTopic}
            >
              <LKText style={styles.addToTopicText}>添加到主题</LKText>
            </CustomTouchable>
          </>
        )}
        <AlbumHeaderControl
          {...album}
          firstTrackId={firstTrackId}
          localHistory={localHistory}
          style={styles.controls}
        />
        <AlbumHeaderListenStat
          albumInfo={albumInfo}
          firstTrackId={firstTrackId}
          localHistory={localHistory}
        />
      </View>
      {footerComponent}
    </>
  );
}

export default memo(AlbumHeader);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  coverButton: { marginTop: UICoverMarginTop },
  cover: { width: UICoverSize, height: UICoverSize },
  title: {
    marginTop: UITitleMarginTop,
    fontSize: 21,
    lineHeight: UITitleHeight,
    textAlign: 'center',
    color: 'white',
  },
  author: { marginTop: UIAuthorMarginTop, height: UIAuthorHeight },
  stat: { marginTop: UIStatMarginTop },
  tags: { width: '100%', marginTop: 12 },
  addToTopic: { alignSelf: 'flex-start', marginTop: 10, marginLeft: 8 },
  addToTopicText: { fontSize: 14, lineHeight: 20, fontWeight: FontWeightBold, color: 'white' },
  controls: { alignSelf: 'stretch', marginVertical: 16 },
});
