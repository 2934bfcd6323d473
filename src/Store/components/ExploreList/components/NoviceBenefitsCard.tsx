/*
 * Draws the benefit as a feed card of its own: a title, three copies of one picture and a coloured
 * bar, all inside a single touchable. The picture size is derived from the card width by
 * `novicePictureLayout`, and the texts come from the item with built-in fallbacks. Exposure and
 * click reports both carry `STAND_ALONE`.
 */
import { StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { parseQueryString } from 'src/Common/URLUtil';
import { calcSpreadLayoutSize } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import { LEFT_TO_RIGHT, OFFER_COLOURS } from 'src/Store/common/gradients';
import { innerWidthOf } from '../albumCards';
import type { ExploreCardProps } from '../interface';
import feedStyles from '../styles';
import { reportCard } from '../utils';
import ExposureView from './ExposureView';

/**
 * `onClickedCard` is split off in the component, so the object handed to `reportCard` holds the
 * plain card props.
 */
interface NoviceBenefitsCardProps extends ExploreCardProps {
  /** Called when the benefit's page is opened. */
  onClickedCard?: () => void;
}

/** Distinguishes reports of this card from those of the benefit's cell inside an album card. */
const STAND_ALONE = { cardStyle: 1 };
/**
 * Serves as the list of keys and, through its length, as the divisor in `novicePictureLayout`. A
 * fourth entry would also need three gaps there instead of two.
 */
const PICTURES = [0, 1, 2];

/** Side length of the three pictures and the gap between them, in points. Together they fit into the card. */
export function novicePictureLayout(fullWidth: number): { itemSize: number; columnSpace: number } {
  const width = innerWidthOf(fullWidth);
  // At most 460 points of the inner width enter the calculation, so the pictures do not spread
  // further on wide screens. Below 320 points the size passed in drops from 96 to 80.
  const { itemSize, columnSpace } = calcSpreadLayoutSize(Math.min(width, 460), width < 320 ? 80 : 96, 16);
  // Caps the size so that three pictures and two gaps stay within the width. With a width of 300
  // and a gap of 16, the cap is floor((300 - 32) / 3) = 89, which takes up 3 * 89 + 32 = 299
  // points. Without rounding down, fractions could add up to more than the row holds.
  return {
    itemSize: Math.min(itemSize, Math.floor((width - 2 * columnSpace) / PICTURES.length)),
    columnSpace,
  };
}

/** Invites a new listener to take a free album. */
export default function NoviceBenefitsCard({ onClickedCard, ...card }: NoviceBenefitsCardProps) {
  const shared = useEStyleSheetFix(feedStyles);
  const { item, logConfig } = card;
  const { itemSize, columnSpace } = novicePictureLayout(logConfig.width);
  const open = () => {
    console.log('ClickNoviceBenefits', item.itemScheme);
    // An item without a link stops here, so neither the callback nor the click report runs for a
    // tap that opens nothing.
    if (!item.itemScheme) {
      return;
    }
    onClickedCard?.();
    BridgeManager.navigateToURL(item.itemScheme, parseQueryString(item.utm));
    reportCard(card, OvExploreAction.click, STAND_ALONE);
  };
  // The gradient bar is not a touchable of its own. A tap on it runs `open` like a tap anywhere
  // else on the card.
  return (
    <ExposureView
      testID="ViewID_ExploreNoviceCard"
      style={shared.itemCommStyle}
      logKey={item.itemId}
      logConfig={logConfig}
      onExposure={() => reportCard(card, OvExploreAction.exposure, STAND_ALONE)}
    >
      <CustomTouchable style={styles.card} accessibilityRole="button" onPress={open}>
        <LKText numberOfLines={1} style={[shared.headerTitle, shared.redTitle]}>
          {item.title || '新手福利'}
        </LKText>
        <View style={[styles.pictures, { columnGap: columnSpace }]}>
          {PICTURES.map((index) => (
            <LKImage
              key={index}
              source={require('assets/icon_novicebenefits.png')}
              imageKey="noviceImage"
              style={{ width: itemSize, height: itemSize }}
            />
          ))}
        </View>
        <LinearGradient {...LEFT_TO_RIGHT} colors={OFFER_COLOURS} style={styles.button}>
          <LKText numberOfLines={1} style={styles.buttonText}>
            {item.subtitle || '翻一翻 · 试试你的手气'}
          </LKText>
        </LinearGradient>
      </CustomTouchable>
    </ExposureView>
  );
}

/**
 * These styles hold no theme colours, so a plain sheet is enough. The gap and the picture size
 * depend on the width and are added inline.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 14, paddingBottom: 16 },
  pictures: { flexDirection: 'row', justifyContent: 'center', paddingTop: 12, paddingBottom: 16 },
  button: { height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  buttonText: { fontSize: 14, fontWeight: FontWeightBold, color: '#fff' },
});
