// The editors' topic service. Screens request it by its full address.

import { coverUrl } from '../pictures/addresses';
import type { Answers } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { addedToTopics, topicsOf } from '../world/selection';

const PAGE = 8;

const RELATIONS = [
  { label: '主打专辑', value: 'lead' },
  { label: '相关专辑', value: 'related' },
  { label: '延伸收听', value: 'further' },
];

export const topicServiceAnswers: Answers = {
  '/api/v1/topic/list'({ state, text, number }) {
    const keyword = text('keyword');
    // An empty keyword finds nothing instead of everything. Otherwise one match in the id, title
    // or intro is enough, and case matters.
    const found = topicsOf(state).filter(
      ({ id, title, intro }) => keyword && [id, title, intro].some((words) => words.includes(keyword)),
    );
    // Pages count from 1, and lower numbers mean the first: page 3 starts at entry 16.
    const start = (Math.max(1, number('page')) - 1) * PAGE;
    // The field names shift here: name carries the topic's title, and title carries its intro.
    const items = found.slice(start, start + PAGE).map(({ id, title, intro, members }) => ({
      id,
      topic: `editorial/${id}`,
      prefix: 'editorial',
      icon: members.length > 0 ? coverUrl(members[0]) : '',
      name: title,
      title: intro,
    }));
    return { data: { items, total: found.length } };
  },

  '/api/v1/topic/relations': () => ({ data: { options: RELATIONS } }),

  '/api/v1/topic/albums/create'({ state, body }) {
    // Only listed topics can be extended; ids of author and related topics are not found here.
    const topic = topicsOf(state).find(({ id }) => id === body.id);
    if (!topic) {
      return { succ: 0, errmsg: '：主题不存在' };
    }
    const album = findAlbum(state, body.albumIds);
    if (topic.members.includes(album.id)) {
      return { succ: 0, errmsg: '：专辑已在该主题中' };
    }
    const added = addedToTopics(state);
    // The first addition to a topic has no list yet, hence the empty fallback.
    added[topic.id] = [...(added[topic.id] ?? []), album.id];
    return { succ: 1 };
  },
};
