/*
 * Shows the offer for new listeners as one row: a title block above a tappable card with three
 * pictures and a button-like strip. A tap first lets the host show its guest prompt, and only if
 * that resolves to a falsy value does it navigate, report the click and tell the parent through
 * onClick. The wrapper reports the row when it becomes visible, and both reports go through the
 * same helper, so they carry the same section data.
 */
import { StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { parseQueryString } from 'src/Common/URLUtil';
import AlbumBlockHeader, { CalcTitleStyle, TitleType } from 'src/Core/AlbumInfoLayout/AlbumBlockHeader';
import {
  calcPaddingHorizontal,
  kSectionListItemStyleConfig,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { reportSection, type SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { FontWeightBold } from 'src/Core/Constant';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import { logFailure } from 'src/Core/utils/async';
import { LEFT_TO_RIGHT, OFFER_COLOURS } from 'src/Store/common/gradients';

interface StoreListNewUserItemProps {
  section: StoreListSection;
  /** Window width in points. */
  width: number;
  darkMode: boolean;
  /** Called after a tap, unless the host asks a guest to log in. */
  onClick?: () => void;
  logConfig: SectionLogConfig;
}

export const kNewUserCardHeight = 192;

const { itemPaddingBottom } = kSectionListItemStyleConfig;
const HEADER = { paddingTop: 20, paddingBottom: 13 };
const PICTURES = { marginTop: 18, marginBottom: 20 };

/** A card that offers free albums to a new listener. */
export default function StoreListNewUserItem({
  section,
  width,
  darkMode,
  onClick,
  logConfig,
}: StoreListNewUserItemProps) {
  // The new logData is written after the spread, so it replaces any logData that logConfig already
  // has.
  const report = (action: CommAction) => {
    // A missing recType must become an empty string before String() is applied, otherwise the text
    // "undefined" would be logged. A recType of 0 is kept as "0".
    const logData = {
      sectionId: section.id,
      sectionType: String(section.recType ?? ''),
      sectionUtm: section.utm,
    };
    reportSection({ ...logConfig, logData }, action, ItemType.navigate);
  };
  // The prompt is awaited before anything else, so a guest who gets it causes no navigation,
  // report or callback. A rejection ends the tap in the same way and reaches logFailure in
  // onPress.
  const handleSectionClick = async () => {
    if (await BridgeManager.showGuestBonusAlert()) {
      return;
    }
    // Without a scheme nothing opens, but the tap is still reported and onClick still runs.
    // Parameters from utm are spread last, so a ps in utm would override the 1.
    if (section.scheme) {
      BridgeManager.navigateToURL(section.scheme, { ps: 1, ...parseQueryString(section.utm) });
    }
    report(CommAction.comm_action_rowclick);
    onClick?.();
  };
  return (
    <LogReportWrapper
      style={{ paddingHorizontal: calcPaddingHorizontal(width), paddingBottom: itemPaddingBottom }}
      logKey={logConfig.logKey}
      logScope={logConfig.logScope}
      logData={section}
      logConfig={logConfig.sectionLogConfig}
      handleExposureReport={(_scope, _section, visible) =>
        visible && report(CommAction.comm_action_rowexposure)
      }
    >
      <AlbumBlockHeader
        titleText="新手福利"
        titleType={TitleType.Middle}
        subTitleText="听听世界，全场专辑免费领"
        darkMode={darkMode}
        style={HEADER}
      />
      <CustomTouchable
        style={[styles.card, { backgroundColor: darkMode ? 'rgb(38, 38, 38)' : 'rgb(245, 245, 245)' }]}
        accessibilityRole="button"
        onPress={() => logFailure(handleSectionClick(), 'showGuestBonusAlert fail:')}
      >
        <View style={styles.pictures}>
          {['card1', 'card2', 'card3'].map((key) => (
            <LKImage
              key={key}
              imageKey={key}
              source={require('assets/img_welfare_card.png')}
              style={styles.picture}
            />
          ))}
        </View>
        <LinearGradient {...LEFT_TO_RIGHT} colors={OFFER_COLOURS} style={styles.button}>
          <LKText style={styles.buttonText}>翻一翻，试试你的手气</LKText>
        </LinearGradient>
      </CustomTouchable>
    </LogReportWrapper>
  );
}

StoreListNewUserItem.CalcItemHeight = (): number =>
  HEADER.paddingTop +
  CalcTitleStyle(TitleType.Middle, true).lineHeight +
  HEADER.paddingBottom +
  PICTURES.marginTop +
  kNewUserCardHeight +
  PICTURES.marginBottom +
  itemPaddingBottom;

/**
 * Inside the card of 192 points the pictures take 18 + 90 + 20 = 128 and the button 44, which
 * leaves 20 below the button. The text's line height equals the button's height, which centres a
 * single line.
 */
const styles = StyleSheet.create({
  card: { height: kNewUserCardHeight, borderRadius: 12 },
  pictures: { ...PICTURES, flexDirection: 'row', justifyContent: 'space-evenly' },
  picture: { width: 90, height: 90 },
  button: { height: 44, marginHorizontal: 16, borderRadius: 22 },
  buttonText: {
    fontSize: 15,
    lineHeight: 44,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: '#fff',
  },
});
