// The editors' topic service runs on a server of its own, so its requests need full URLs.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import settings from 'src/settings';

export interface TopicRecord {
  id?: Id;
  topic?: string;
  prefix?: string;
  icon?: string;
  name?: string;
  title?: string;
}

export interface RelationOption {
  label?: string;
  value?: unknown;
}

const address = (path: string) => `${settings.topicService}/api/v1/topic/${path}`;

async function getData<Data>(path: string, query: object): Promise<Data> {
  const answer = await BridgeManager.getCGI<{ data?: Data } | null>(address(path), query);
  if (!answer?.data) {
    throw new Error('invalid data');
  }
  return answer.data;
}

export default {
  /** Pages count from 1. */
  searchTopics: (keyword: string, page: number) =>
    getData<{ items?: TopicRecord[]; total?: number }>('list', { keyword, page }),

  getRelations: ({ prefix }: TopicRecord) =>
    getData<{ options?: RelationOption[] }>('relations', { prefix, type: 'album' }),

  /** Despite its name, `albumIds` takes one id. */
  addAlbum: (albumId: Id, { topic, id }: TopicRecord, relation: unknown) =>
    BridgeManager.postCGI<{ errmsg?: string } | null>(address('albums/create'), {
      albumIds: albumId,
      topic,
      id,
      relation,
    }),
};
