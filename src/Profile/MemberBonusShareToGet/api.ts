import BridgeManager from 'src/Common/BridgeManager';

const fetchGiftGet = (params: { giftId: string; scene: string }) =>
  BridgeManager.postCGI<{ succ?: boolean | number } | null>('/gift/get', params);

export default { fetchGiftGet };
