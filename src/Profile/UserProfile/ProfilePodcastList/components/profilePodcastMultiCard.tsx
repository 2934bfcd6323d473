/*
 * Draws one card for several podcasts: a title with their total number, a strip with as many
 * covers as the width allows, and at the right the count of new events with an arrow. The card is
 * a single button that opens the page with the full list, so the covers have no press handlers
 * here. It keeps no state and requests nothing; the caller supplies the podcasts and the sum.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { BundleName, FontWeightBold, ModuleName, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { PodcastEntry } from '../../api/records';

interface Props {
  /**
   * Must not contain null entries, because the strip destructures each one. An entry without
   * `albumInfo` is accepted and uses its index as key.
   */
  podcasts: readonly PodcastEntry[];
  /** Number of new likes, reviews and subscribers of all podcasts. */
  newSum: number;
  vid: Id;
  width: number;
  darkMode: boolean;
}

const TITLE = '我的音频号';
const COVER = 72;
const GAP = 12;
const MARGIN = 16;
/** Width in points of the new count and the arrow. */
const RIGHT_WIDTH = 80;

export default function ProfilePodcastMultiCard({ podcasts, newSum, vid, width, darkMode }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Each cover takes 84 points with its gap; one gap is added to the width because n covers have n
  // - 1 gaps between them. A width of 375 gives 291 / 84, so 3 covers; a width of 200 gives 116 /
  // 84, which the lower limit raises from 1 to 2.
  const covers = Math.max(2, Math.floor((width - MARGIN - RIGHT_WIDTH + GAP) / (COVER + GAP)));
  // The target screen is chosen by bundle and module name; `vid` travels as `userVid`, the name
  // under which that page receives its user.
  const openAll = () =>
    BridgeManager.navigateToURL(SchemeAction.commonPage, {
      bundleName: BundleName.userProfile,
      moduleName: ModuleName.myPodcastDetailList,
      userVid: vid,
      title: TITLE,
    });
  return (
    <CustomTouchable style={styles.card} accessibilityRole="button" onPress={openAll}>
      <LKText style={styles.title}>
        {BusinessUtils.formatTextWithNumber(`${TITLE} · ${podcasts.length}`)}
      </LKText>
      <View style={styles.strip}>
        {podcasts.slice(0, covers).map(({ albumInfo }, index) => (
          <AlbumCover
            key={albumInfo?.albumId ?? index}
            style={styles.cover}
            albumInfo={albumInfo}
            darkMode={darkMode}
            coverData={{ coverType: 'middle', coverSize: COVER }}
          />
        ))}
        <View style={styles.end}>
          {newSum > 0 && <LKText style={styles.news}>{`+${newSum}`}</LKText>}
          <LKImage imageKey="iconArrow" source={require('assets/icon_tag_arrow.png')} style={styles.arrow} />
        </View>
      </View>
    </CustomTouchable>
  );
}

/**
 * `end` takes the rest of the strip and aligns its content to the right, so the arrow stays at the
 * card's edge however many covers there are.
 */
const sheet = EStyleSheet.create({
  card: { padding: MARGIN, borderRadius: 10, backgroundColor: BaseColorsFunc(Colour.card) },
  title: { fontSize: 15, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  strip: { marginTop: 15, flexDirection: 'row' },
  cover: { width: COVER, height: COVER, marginRight: GAP },
  end: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  news: { marginRight: 4, fontFamily: 'DIN-Bold', fontSize: 14, color: themeColors('white', Colour.accent) },
  arrow: { width: 6, height: 10, tintColor: BaseColorsFunc(Colour.arrow) },
});
