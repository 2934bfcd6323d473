/*
 * Renders the card that offers extra listening minutes. Its button only opens another page;
 * nothing is claimed here.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { SchemeAction } from 'src/Core/Constant';
import type { AfterLimitWelfare } from '../api/lyricsWelfare';
import OfferCard from './OfferCard';

/**
 * A `freeTime` of 30 shows as "+30 分钟", a missing one as "+0 分钟".
 */
export default function LyricsAfterTimeLimitTimeExchangeItem({ welfare }: { welfare: AfterLimitWelfare }) {
  return (
    <OfferCard
      marginTop={12}
      figure={{ digits: `+${welfare.freeTime ?? 0}`, unit: '分钟' }}
      info={welfare.info}
      buttonText="领 取"
      onPress={() => BridgeManager.navigateToURL(SchemeAction.memberBonusShareToGet, {})}
    />
  );
}
