import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { NavBarItemTag, SchemeAction } from 'src/Core/Constant';

export const openJournal = () =>
  BridgeManager.navigateToURL(SchemeAction.timeWalletDetail, { title: '时间钱包明细' });

/** Opens the journal on a tap on the wallet button in the host's navigation bar. */
export function useJournalButton(rnAppId: Id): void {
  useHostEvent('PageNavBarItemClicked', rnAppId, ({ itemTag }) => {
    if (itemTag === NavBarItemTag.timeWallet) {
      openJournal();
    }
  });
}
