/*
 * Draws a promotion card with fixed texts and a fixed picture; from the item it uses the link and
 * the id. A tap first waits for the login check, and only then reports the click, tells the feed
 * and opens the link. CardFrame triggers the exposure report.
 */
import { StyleSheet } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { OvExploreAction } from 'src/Core/protos/reports';
import type { ExploreCardProps } from '../interface';
import CardFrame, { openWithUtm, useCardReport } from './CardFrame';
import { FooterStrip, promotionStyles } from './promotion';

const BACKGROUND = ['#CF5B36', '#A93526'];

/** The gift for new listeners. A guest has to log in first. */
export default function NoviceCard(card: ExploreCardProps) {
  const { item } = card;
  const report = useCardReport(card);

  const open = async () => {
    // A rejected check counts as "must log in". The tap then ends quietly instead of opening the
    // gift for a guest.
    const mustLogIn = await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true);
    // Everything below depends on both conditions, so a tap by a guest who does not log in is
    // neither reported nor passed to the feed.
    if (!mustLogIn && item.itemScheme) {
      report(OvExploreAction.click);
      card.onClickCard?.(item.itemId);
      openWithUtm(item.itemScheme, item);
    }
  };

  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure, { cardStyle: 1 })}>
      <CustomTouchable accessibilityRole="button" onPress={open}>
        <LinearGradient colors={BACKGROUND} style={promotionStyles.content}>
          <LKText style={promotionStyles.title}>新手福利</LKText>
          <LKText numberOfLines={2} style={promotionStyles.subtitle}>
            翻一翻免费领专辑
          </LKText>
          <LKImage
            imageKey="iconContent"
            source={require('assets/icon_content.png')}
            style={styles.picture}
          />
          <FooterStrip text="试试你的手气" />
        </LinearGradient>
      </CustomTouchable>
    </CardFrame>
  );
}

const styles = StyleSheet.create({ picture: { width: 150, height: 96, marginVertical: 18 } });
