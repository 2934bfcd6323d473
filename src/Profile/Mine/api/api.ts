/*
 * Requests the me tab's record from the server, and reads and writes a normalised copy of it in
 * the phone's storage.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { albumInfoExtraSchema, albumInfoSchema, userSchema } from 'src/Core/dataSchema';
import type { MineInfo, NormalizedMineInfo } from '../domain/records';

export const mineInfoNetworkTemplate = {
  userInfo: userSchema,
  albumListInfo: [{ albumInfo: albumInfoSchema, albumInfoExtra: albumInfoExtraSchema }],
};

/**
 * The vid is part of the key, so two accounts on one phone keep separate records.
 */
const keyOf = (vid: Id) => `NewMineInfo_${vid}`;

export default {
  fetchMineInfo: () =>
    BridgeManager.templateGet<MineInfo | null>('/mine', {}, mineInfoNetworkTemplate, { sync: false }),

  loadMineInfo: (vid: Id) => LKStorage.getAnswer<NormalizedMineInfo>(keyOf(vid)),

  saveMineInfo(vid: Id, record: NormalizedMineInfo): void {
    LKStorage.setObject(keyOf(vid), record);
  },
};
