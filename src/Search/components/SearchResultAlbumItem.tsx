import { StyleSheet, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { MACHINE_VOICE } from 'src/Core/BusinessUtils/albumLines';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { AlbumType } from 'src/Core/Interface/iEntity';
import { CoverMarginRight, CoverSize, Scope } from '../constants';
import { albumNameOf, authorsOf, isProgramme, rightsHolderOf, titleOf } from '../domain/albumTexts';
import type { SearchAlbumInfo } from '../domain/records';
import type { RowContext, RowProps } from '../domain/rowContext';
import { Divider, highlight, Separator, sideOf } from './rowParts';

function SubTitle({ album, isTrack, list }: { album: SearchAlbumInfo; isTrack: boolean; list: RowContext }) {
  const styles = useEStyleSheetFix(sheet);
  const renderText = (label: string, text = '') => (
    <LKText numberOfLines={1} style={styles.subTitle}>
      {label}
      {highlight(text, list)}
    </LKText>
  );
  if (isTrack) {
    return <View style={styles.line}>{renderText('', albumNameOf(album))}</View>;
  }
  const { bookAuthor, anchor } = authorsOf(album);
  if (isProgramme(album) || (!bookAuthor && !anchor && album.type !== AlbumType.TTS)) {
    return null;
  }
  return (
    <View style={styles.line}>
      {bookAuthor ? renderText('原著: ', bookAuthor) : null}
      {bookAuthor && anchor ? <Divider /> : null}
      {anchor ? renderText('主播: ', anchor) : null}
      {bookAuthor || anchor ? null : renderText(MACHINE_VOICE)}
    </View>
  );
}

function ResultTag({ text, color }: { text: string; color: string }) {
  return (
    <View style={sheet.tag}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: 0.1 }]} />
      <LKText style={[sheet.tagText, { color }]}>{text}</LKText>
    </View>
  );
}

interface Props extends RowProps {
  searchIdx: number | undefined;
  enableBottomBorder: boolean;
  /** Shows the record's track as the title, and the album's name below it. */
  isTrack?: boolean;
}

/** One album or one track among the results. */
export default function SearchResultAlbumItem({
  item,
  list,
  searchIdx,
  enableBottomBorder,
  isTrack = false,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { albumInfo, resultTag } = item;
  if (!albumInfo) {
    return <LKText style={styles.broken}>数据出错</LKText>;
  }
  const trackInfo = isTrack ? item.trackInfo : undefined;
  const createdAt = trackInfo?.srcCtime ?? 0;
  const info = BusinessUtils.albumOtherInfoText({
    albumInfo,
    trackInfo,
    showFinishStatus: !isTrack,
    listenCount: (trackInfo ?? item).listenCount ?? 0,
    timeString: createdAt > 0 ? BusinessUtils.formatTimeRelative(createdAt * 1000, false, true) : '',
  });
  const rightsHolder = rightsHolderOf(albumInfo, item.showCpPublisher);
  return (
    <CustomTouchable
      style={[styles.row, { paddingHorizontal: sideOf(list) }]}
      accessibilityRole="button"
      onPress={() => list.handleAlbumItemClick(item, searchIdx)}
    >
      <AlbumCover
        style={styles.cover}
        darkMode={list.darkMode}
        albumInfo={albumInfo}
        hasPlayImage={isTrack && list.tabScope === Scope.all}
        coverData={{ coverType: 'middle', coverSize: CoverSize, hideShadow: true }}
      />
      <View style={styles.texts}>
        <LKText numberOfLines={2} style={styles.title}>
          {highlight(titleOf(albumInfo, trackInfo), list)}
        </LKText>
        <SubTitle album={albumInfo} isTrack={isTrack} list={list} />
        <View style={[styles.line, { marginTop: albumInfo.off ? 5 : 4 }]}>
          <LKText numberOfLines={1} style={styles.info}>
            {info}
          </LKText>
          {resultTag ? <ResultTag text={resultTag} color={item.resultTagTintColor || '#FF3C5A'} /> : null}
        </View>
        {rightsHolder ? (
          <LKText numberOfLines={1} style={[styles.info, styles.rights]}>
            版权方: {highlight(rightsHolder, list)}
          </LKText>
        ) : null}
      </View>
      {enableBottomBorder && <Separator list={list} />}
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  row: { minHeight: 89, flexDirection: 'row', alignItems: 'center' },
  cover: { width: CoverSize, height: CoverSize },
  texts: { flex: 1, marginLeft: CoverMarginRight, paddingVertical: 15 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  line: { marginTop: 4, flexDirection: 'row', alignItems: 'center' },
  subTitle: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.author) },
  info: { flexShrink: 1, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
  rights: { marginTop: 5 },
  tag: {
    height: 16,
    marginLeft: 12,
    paddingHorizontal: 6,
    justifyContent: 'center',
    borderRadius: 4,
    overflow: 'hidden',
  },
  tagText: { fontSize: 9, fontWeight: FontWeightBold },
  broken: { marginLeft: 20, marginVertical: 20, color: BaseColorsFunc(Colour.subtitle) },
});
