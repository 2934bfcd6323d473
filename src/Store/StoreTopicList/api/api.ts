/*
 * Fetches a topic from the server and keeps topics and the paging session in local storage.
 * Storage keys contain the viewer's id, so viewers on one device do not share records.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { albumInfoExtraSchema, albumInfoSchema, userSchema } from 'src/Core/dataSchema';
import type { SingleTopic, StoredTopic } from '../domain/records';

export const singleTopicTemplate = {
  userInfo: userSchema,
  albumList: [{ albumInfo: albumInfoSchema, albumInfoExtra: albumInfoExtraSchema }],
};

/** Version of the stored record's format. */
const topicVer = 1;

/**
 * Viewer 1001 and topic `p1` give `SingleTopic_1001_p1`.
 */
const topicKey = (userVid: Id, topicId: string) => `SingleTopic_${userVid}_${topicId}`;
/** All topics share one session for each viewer. */
const sessionKey = (userVid: Id) => `SingleTopic_SessionId_${userVid}`;

export default {
  fetchSingleTopic: (topicId: string, sessionId?: string | null) =>
    BridgeManager.templateGet<SingleTopic | null>(
      '/topic/single',
      { topicId, sessionId: sessionId ?? '', topicVer },
      singleTopicTemplate,
      { sync: false },
    ),

  async loadSingleTopic(userVid: Id, topicId: string): Promise<StoredTopic | undefined> {
    const stored = await LKStorage.getAnswer<StoredTopic>(topicKey(userVid, topicId));
    // A record without a `topicVer` is treated as absent. The number is not compared, so raising
    // the constant does not discard older records.
    return stored?.topicVer ? stored : undefined;
  },

  saveSingleTopic(userVid: Id, topicId: string, record?: StoredTopic): void {
    if (record) {
      // Writes the version into the caller's own object before storing it. Without it,
      // `loadSingleTopic` would ignore the record.
      record.topicVer = topicVer;
      LKStorage.setObject(topicKey(userVid, topicId), record);
    }
  },

  getSessionIdFormKv: (userVid: Id) => LKStorage.getObject<string>(sessionKey(userVid)),

  setSessionIdToKV(userVid: Id, sessionId?: string): void {
    LKStorage.setObject(sessionKey(userVid), sessionId);
  },
};
