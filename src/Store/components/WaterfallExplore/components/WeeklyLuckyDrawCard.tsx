/*
 * Draws a promotion card for a prize draw, with pictures and colours chosen by theme. A tap starts
 * the login check and, without waiting for it, tells the feed, asks it to remove the card and
 * reports the click. The link opens later, when the check has succeeded and the item has one.
 */
import { StyleSheet } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { OvExploreAction } from 'src/Core/protos/reports';
import type { ExploreCardProps } from '../interface';
import CardFrame, { useCardReport } from './CardFrame';
import { Pill } from './promotion';

/**
 * The pictures change with the theme as well as the colours. The button entry is spread into Pill,
 * so its keys must match the names of Pill's props.
 */
const themeStyles = {
  white: {
    background: ['#FCF0DC', '#F5D9B6'],
    title: require('assets/img_title.png'),
    turntable: require('assets/img_turntable.png'),
    subtitle: '#8A4A32',
    button: { color: 'white', backgroundColor: '#BC442C' },
  },
  dark: {
    background: ['#46351F', '#2E241B'],
    title: require('assets/img_title_dark.png'),
    turntable: require('assets/img_turntable_dark.png'),
    subtitle: '#CDB298',
    button: { color: '#2E241B', backgroundColor: '#E9C790' },
  },
};

/** The weekly lucky draw. The feed removes the card after a tap, even if a guest does not log in. */
export default function WeeklyLuckyDrawCard(card: ExploreCardProps) {
  const { item } = card;
  const themeStyle = themeStyles[useTheme()];
  // The reports get this fixed id, while the feed's callbacks below still receive the item and its
  // own id.
  const report = useCardReport(card, { itemId: 'WEEKLY_DRAW' });

  const open = () => {
    // The promise is not awaited. Its callback holds the item itself and not the card's state, so
    // the link can still open after the card has left the feed.
    BridgeManager.showGuestOrAccountLoginAlert().then(
      (mustLogIn) => {
        // Only the navigation depends on the login. A guest who declines stays in the feed, and so
        // does a user whose item has no link.
        if (!mustLogIn && item.itemScheme) {
          BridgeManager.navigateToURL(item.itemScheme);
        }
      },
      (error) => console.log('[WeeklyLuckyDrawCard] login check failed', error),
    );
    // These three calls run in the same turn as the tap, before the login check can settle. Moving
    // them into the callback above would keep the card in the feed for guests who decline, and
    // their taps would go unreported.
    card.onClickCard?.(item.itemId);
    card.handleClickDisappear?.(item);
    report(OvExploreAction.click);
  };

  return (
    <CardFrame card={card} onExposure={() => report(OvExploreAction.exposure)}>
      <CustomTouchable activeOpacity={0.75} accessibilityRole="button" onPress={open}>
        <LinearGradient colors={themeStyle.background} style={styles.content}>
          <LKImage imageKey="IconTitle" source={themeStyle.title} style={styles.title} />
          <LKText style={[styles.subtitle, { color: themeStyle.subtitle }]}>做任务增加中奖概率</LKText>
          <LKImage imageKey="IconTurntable" source={themeStyle.turntable} style={styles.turntable} />
          <Pill label="点击抽奖" {...themeStyle.button} style={styles.button} />
        </LinearGradient>
      </CustomTouchable>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  content: { height: 260, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  title: { width: 80, height: 22 },
  subtitle: { marginTop: 6, fontSize: 11, lineHeight: 16 },
  turntable: { width: 116, height: 116, marginVertical: 14 },
  button: { width: '100%', maxWidth: 200 },
});
