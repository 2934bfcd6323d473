/*
 * Draws the weekly card: a coloured band with this week's listening time, and under it one row for
 * each offer. The rows come from `offersOf`, and their titles, subtitles and buttons are derived
 * from the offer by shared helpers. The card holds no state of its own: a tap goes through
 * `OfferButton` to `onClaim`, and a claimed offer looks different only once the parent passes new
 * `data`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { fullMinutes } from 'src/Core/BusinessUtils/times';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import OfferButton from 'src/Core/TimeWallet/OfferButton';
import { offerSubtitle, offersOf, offerTitle } from 'src/Core/TimeWallet/offers';
import type { TimeWalletInfo, WeeklyExchangeItem } from 'src/Core/TimeWallet/records';

/**
 * `onClaim` receives the whole offer and not its index, because `itemIdx` can be missing and the
 * claim has to identify the offer later.
 */
interface Props {
  data: TimeWalletInfo;
  onClaim: (item: WeeklyExchangeItem) => void;
}

function WeeklyExchange({ data, onClaim }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Decides between two forms of the band. With 135 minutes it reads 本周已收听 and 135 分钟; with 0 it
  // invites to exchange and leaves the number out.
  const minutes = fullMinutes(data.weeklyListenSeconds);
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={['#EB607B', '#AB4CE4']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.band}
      >
        <LKText style={styles.bandTitle}>{minutes > 0 ? '本周已收听' : '每周换免费时长'}</LKText>
        {minutes > 0 && (
          <LKText style={styles.unit}>
            {BusinessUtils.formatTextWithNumber(`${minutes} 分钟`, styles.minutes)}
          </LKText>
        )}
      </LinearGradient>
      {offersOf(data).map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no state, and `itemIdx` can be missing
        <View key={index} style={styles.row}>
          <View style={styles.texts}>
            <LKText numberOfLines={2} style={styles.title}>
              {BusinessUtils.formatTextWithNumber(offerTitle(item))}
            </LKText>
            <LKText numberOfLines={2} style={styles.subtitle}>
              {BusinessUtils.formatTextWithNumber(offerSubtitle(item, '可领取'))}
            </LKText>
          </View>
          <OfferButton item={item} claimText="分享领取" pendingColour={Colour.text} onClaim={onClaim} />
        </View>
      ))}
    </View>
  );
}

/**
 * Renders again only when `data` or `onClaim` is a different reference, so a wallet changed in
 * place would not show here.
 */
export default memo(WeeklyExchange);

/**
 * `overflow` on the card clips the square band to the rounded corners. The minutes have a style
 * apart from `unit`, so the digits are larger than the text next to them.
 */
const sheet = EStyleSheet.create({
  card: {
    marginVertical: 15,
    paddingBottom: 8,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  band: {
    height: 64,
    marginBottom: 8,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  bandTitle: { fontSize: 18, fontWeight: FontWeightBold, color: 'white' },
  unit: { fontSize: 12, fontWeight: FontWeightBold, color: 'white' },
  minutes: { fontFamily: 'DIN-Medium', fontSize: 24, fontWeight: 'normal' },
  row: { minHeight: 64, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 21, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  subtitle: { marginTop: 2, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.subtitle) },
});
