import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { readStored } from 'src/Core/Recommend/api/storedPages';
import type { program } from 'src/Core/RecommendListSections/records';
import { logFailure } from 'src/Core/utils/async';

const STORAGE_KEY = 'newuserwelfare';

/** The welfare record is merged into the list's welfare section. It is a whole section or only its counts. */
export default {
  reload: (): Promise<program> => readStored<program>(STORAGE_KEY, '[NewUserWelfare] reload fail:'),
  sync: (params: object) => BridgeManager.getCGI<program | null>('/newuserwelfare/stat', params),
  save(record: program | null | undefined): void {
    if (record) {
      logFailure(LKStorage.setObject(STORAGE_KEY, record), '[NewUserWelfare] save fail:');
    }
  },
  calcCGIParams: () => ({}),
};
