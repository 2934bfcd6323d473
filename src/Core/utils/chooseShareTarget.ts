import BridgeManager from 'src/Common/BridgeManager';

const FEATURE = 'share_to_mivo_friend';
const [TO_FRIEND, TO_FEED] = [0, 1];

/**
 * Returns 0 if a free offer is shared to a friend, 1 if it is shared to the feed. The latter applies if the
 * host's feature is "0" or cannot be read.
 */
export async function chooseShareTarget(log = console.log): Promise<number> {
  try {
    const features = await BridgeManager.getFeatures({ keys: [FEATURE] });
    log(`feature ${FEATURE}`, features);
    const value = features?.[FEATURE];
    return value && Number.parseInt(value, 10) === 0 ? TO_FEED : TO_FRIEND;
  } catch {
    return TO_FEED;
  }
}
