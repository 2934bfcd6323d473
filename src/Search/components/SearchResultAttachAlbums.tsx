import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumInfoGridItem from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import { isBigScreen, isSuperBigScreen } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { writeItemAtPosition, writeSectionAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { SearchResultRecord } from '../domain/records';
import type { RowProps } from '../domain/rowContext';
import { attachedAlbumsOf } from '../domain/searchModel';
import AlbumsCard, { cellLayoutOf } from './AlbumsCard';
import { highlight } from './rowParts';

/** Returns the values that differ between a tag and an author. */
function subjectOf({ tagInfo, userInfo, userInfoExtra, albumCount }: SearchResultRecord) {
  return tagInfo
    ? {
        id: tagInfo.tagId,
        title: tagInfo.tagName,
        count: tagInfo.albumCount,
        scheme: tagInfo.scheme,
        type: ItemType.tag,
        row: `AttachTagBlock_${tagInfo.tagId ?? ''}_${tagInfo.tagType ?? ''}`,
        isReported: true,
        utmOf: (album: SearchResultRecord) => album.utm,
      }
    : {
        id: userInfo?.vid,
        title: userInfo?.name,
        count: albumCount,
        scheme: userInfoExtra?.authorScheme,
        type: ItemType.user,
        row: `AttachUserBlock_${userInfo?.vid ?? ''}_${userInfo?.name ?? ''}`,
        isReported: Boolean(userInfoExtra),
        utmOf: () => userInfoExtra?.utm,
      };
}

/** A tag or an author with one or two rows of albums. */
export default function SearchResultAttachAlbums({ item, list }: RowProps) {
  const styles = useEStyleSheetFix(sheet);
  const { identity, keyword, contentWidth } = list;
  const { id, title, count, scheme, type, row, isReported, utmOf } = subjectOf(item);
  const slots = cellLayoutOf(contentWidth).column * (isSuperBigScreen(contentWidth) ? 1 : 2);
  const albums = attachedAlbumsOf(item).slice(0, slots);
  const ids = albums.map(({ albumInfo }) => albumInfo?.albumId ?? '').join(',');
  const index = item.searchIdx ?? 0;

  // The ids of the shown albums are sent in `hints` for exposures, and in `context` for taps.
  const reportBlock = (action: CommAction, hints?: string, context?: string) =>
    isReported &&
    writeSectionAtPosition(identity, action, row, keyword, type, index, hints, item.utm, context);
  const reportAlbum = (action: CommAction, album: SearchResultRecord, hints?: string, context?: string) => {
    const albumId = album.albumInfo?.albumId ?? '';
    if (isReported) {
      writeItemAtPosition(
        identity,
        action,
        albumId,
        ItemType.album,
        row,
        keyword,
        index,
        hints,
        utmOf(album),
        context,
      );
    }
  };
  const openAll = () => {
    if (scheme) {
      BridgeManager.navigateToURL(scheme);
      reportBlock(CommAction.comm_action_rowclick, item.hints, ids);
    }
  };
  const openAlbum = (album: SearchResultRecord) => {
    Scheme.jumpToPlayer(album, parseQueryString(album.utm));
    reportAlbum(CommAction.comm_action_click, album, item.hints, ids);
  };

  return (
    <AlbumsCard
      list={list}
      logKey={id}
      onSeen={() => reportBlock(CommAction.comm_action_rowexposure, ids)}
      header={
        <CustomTouchable style={styles.header} accessibilityRole="button" onPress={openAll}>
          <LKText numberOfLines={1} style={styles.title}>
            <LKText style={styles.mark}># </LKText>
            {highlight(title, list)}
          </LKText>
          <LKText numberOfLines={1} style={styles.count}>{`  ·  ${count ?? 0}个作品`}</LKText>
        </CustomTouchable>
      }
      albums={albums}
      renderAlbum={(album, size) => (
        <AlbumInfoGridItem
          albumData={album}
          albumWidth={size}
          albumHeight={size}
          isLine1MultipleLines
          bigScreenMode={isBigScreen(contentWidth)}
          darkMode={list.darkMode}
          clickAlbum={openAlbum}
        />
      )}
      onAlbumSeen={(album) => reportAlbum(CommAction.comm_action_exposure, album, ids)}
      allText="查看全部"
      onPressAll={openAll}
    />
  );
}

const sheet = EStyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  mark: { color: '#FF0F54' },
  count: { flexShrink: 0, fontSize: 12, lineHeight: 22, color: BaseColorsFunc(Colour.subtitle) },
});
