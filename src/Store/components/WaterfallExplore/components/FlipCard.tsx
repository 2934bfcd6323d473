/*
 * Draws a fixed promotional panel whose only variable text is the number of the current round. The
 * whole panel is one button that opens the item's link.
 */
import { StyleSheet } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import BusinessUtils from 'src/Core/BusinessUtils';
import { OvExploreAction } from 'src/Core/protos/reports';
import type { ExploreCardProps } from '../interface';
import CardFrame, { openWithUtm, useCardReport } from './CardFrame';
import { Pill, promotionStyles } from './promotion';

const BACKGROUND = ['#35507F', '#192846'];

/** Opens the weekly game in which the listener turns over cards to win an album. */
export default function FlipCard(card: ExploreCardProps) {
  const { item } = card;
  const report = useCardReport(card);

  // The report and the feed's callback come before navigation. Without a link the tap does
  // nothing.
  const open = () => {
    if (item.itemScheme) {
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
      openWithUtm(item.itemScheme, item);
    }
  };

  // The round falls through on 0 as well as on a missing value: a `flipActivityNum` of 0 with a
  // `Period` of 12 shows 12, and 1 appears if both are empty.
  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure, { cardStyle: 1 })}>
      <CustomTouchable accessibilityRole="button" onPress={open}>
        <LinearGradient colors={BACKGROUND} style={promotionStyles.content}>
          <LKText style={promotionStyles.title}>{'翻一翻\n每周专辑免费领'}</LKText>
          <LKText style={promotionStyles.subtitle}>
            {BusinessUtils.formatTextWithNumber(`第 ${item.flipActivityNum || item.Period || 1} 期`)}
          </LKText>
          <LKImage
            imageKey="iconContent"
            source={require('assets/icon_flip_v2.png')}
            style={styles.picture}
          />
          <Pill label="免费领取" color="#192846" backgroundColor="#E9C790" style={styles.button} />
        </LinearGradient>
      </CustomTouchable>
    </CardFrame>
  );
}

/**
 * The negative margins make the parts overlap. The button starts 44 points above the lower edge of
 * the picture, which is 145 points below its top, and is drawn over it because it comes later.
 */
const styles = StyleSheet.create({
  picture: { width: 166, height: 189, marginTop: -20 },
  button: { maxWidth: 200, marginTop: -44, marginBottom: 18 },
});
