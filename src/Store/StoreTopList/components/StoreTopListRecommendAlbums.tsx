/*
 * Draws up to three tappable album rows with cover, name and quoted introduction. Each row is
 * wrapped for exposure logging, and its click and exposure reports go through the same `report`
 * closure, so both carry the same album id, section and position. That position counts the shown
 * rows from 0, not the entries of the `albums` prop.
 */
import { Image, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { whenSeen, writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { OssLogStoreTopList1Scope } from '../constants';

/**
 * Adds the optional `customIntro`, the text shown under the album's name. Without it, only the
 * indent and the quote icon are left.
 */
interface RecommendedAlbum extends recommendItem {
  albumInfoExtra?: (AlbumInfoExtra & { customIntro?: string }) | null;
}

interface Props {
  albums: RecommendedAlbum[];
  darkMode: boolean;
  logConfig: SectionLogConfig;
}

const SHOWN = 3;
/**
 * Serves both as the `coverSize` and as the width and height in the style, so one change keeps
 * them equal.
 */
const COVER = 80;
/** Leaves space for the quote icon at the start of the text. */
const INDENT = ' '.repeat(7);

/** The first albums of a "recommend" section, each with a short introduction. */
export default function StoreTopListRecommendAlbums({ albums, darkMode, logConfig }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const side = calcPaddingHorizontal20(useDimensionInfo().width);
  // These defaults replace undefined but not null. Without `logData`, both section fields are
  // reported as empty strings.
  const { logBaseInfo = {}, logData: { sectionType = '', sectionId = '' } = {} } = logConfig;

  const renderAlbum = (album: RecommendedAlbum, index: number) => {
    const { albumInfo, albumInfoExtra, utm } = album;
    const albumId = albumInfo?.albumId ?? '';
    const report = (action: CommAction) =>
      writeItemAtPosition(logBaseInfo, action, albumId, ItemType.album, sectionType, sectionId, index);
    // The jump comes first, so no click is reported if `jumpToPlayer` throws. The parsed fields of
    // `utm` go along with the jump.
    const open = () => {
      Scheme.jumpToPlayer(album, parseQueryString(utm));
      report(CommAction.comm_action_click);
    };
    return (
      <LogReportWrapper
        key={index}
        logKey={albumId}
        logScope={OssLogStoreTopList1Scope}
        logConfig={logConfig.itemLogConfig}
        handleExposureReport={whenSeen(OssLogStoreTopList1Scope, () =>
          report(CommAction.comm_action_exposure),
        )}
      >
        <CustomTouchable
          style={[styles.row, { paddingHorizontal: side }]}
          activeBackgroundColor={styles.pressed.backgroundColor}
          accessibilityRole="button"
          onPress={open}
        >
          <AlbumCover
            style={styles.cover}
            darkMode={darkMode}
            albumInfo={albumInfo}
            coverData={{ coverType: 'middle', coverSize: COVER }}
          />
          <View style={styles.texts}>
            <LKText numberOfLines={1} style={styles.name}>
              {albumInfo?.name}
            </LKText>
            <View style={styles.quote}>
              <LKText numberOfLines={2} style={styles.intro}>
                {INDENT + (albumInfoExtra?.customIntro ?? '')}
              </LKText>
              <Image source={require('assets/icon_symbol_3x_white.png')} style={styles.quoteIcon} />
            </View>
          </View>
        </CustomTouchable>
      </LogReportWrapper>
    );
  };

  // Filtering must come before cutting: if the first of five entries has no `albumInfo`, the
  // second to fourth are shown, whereas cutting first would leave two rows. With fewer usable
  // albums the block is shorter, and with none it is an empty view that keeps its margins.
  const shown = albums.filter(({ albumInfo }) => albumInfo).slice(0, SHOWN);
  return <View style={styles.block}>{shown.map(renderAlbum)}</View>;
}

/**
 * `quoteIcon` is positioned absolutely and lies over the first text line, in the gap left by
 * `INDENT`; it covers 2 to 15 of that line's height of 20. Changing the icon's width or the font
 * size of `intro` means adjusting the indent. `pressed` is not applied as a style; only its colour
 * is read.
 */
const sheet = EStyleSheet.create({
  block: { marginTop: 5, marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  pressed: { backgroundColor: BaseColorsFunc(Colour.pressedRow) },
  cover: { width: COVER, height: COVER },
  texts: { flex: 1, marginLeft: 16 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  quote: { marginTop: 7 },
  intro: { fontSize: 13, lineHeight: 20, color: BaseColorsFunc(Colour.description) },
  quoteIcon: {
    position: 'absolute',
    top: 2,
    left: 0,
    width: 18,
    height: 13,
    tintColor: BaseColorsFunc(Colour.text, 0.12),
  },
});
