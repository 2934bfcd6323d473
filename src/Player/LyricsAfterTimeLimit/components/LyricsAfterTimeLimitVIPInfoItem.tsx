/*
 * Renders the membership card with its monthly price. Its button opens the membership page, unless
 * the login check gives a truthy result.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { SchemeAction } from 'src/Core/Constant';
import { logFailure } from 'src/Core/utils/async';
import type { AfterLimitWelfare } from '../api/lyricsWelfare';
import OfferCard from './OfferCard';

async function becomeMember(): Promise<void> {
  if (!(await BridgeManager.showGuestOrAccountLoginAlert())) {
    BridgeManager.navigateToURL(SchemeAction.member, {});
  }
}

/** `index` is the offer's position in the list. */
export default function LyricsAfterTimeLimitVIPInfoItem({
  welfare,
  index,
}: {
  welfare: AfterLimitWelfare;
  index: number;
}) {
  // With `||`, a promotional price of 0 falls back to the regular one: 990 and 1900 show "9.90",
  // but 0 and 1900 show "19.00". Without either number the card has no figure.
  const price = welfare.membercard?.promoPrice || welfare.membercard?.price;
  return (
    <OfferCard
      isWarm
      marginTop={index === 0 ? 24 : 12}
      figure={typeof price === 'number' ? { digits: (price / 100).toFixed(2), unit: '元/月' } : undefined}
      info={welfare.info}
      buttonText="成为会员"
      onPress={() => logFailure(becomeMember(), '[LyricsAfterTimeLimit]')}
    />
  );
}
