import { isRecord } from 'src/Common/NativeModelManager/normalize';

/** Fields that always contain a text, a number or a flag. A wrong type would break a screen or hide a row. */
const PLAIN_FIELDS = new Set([
  ...[
    'name',
    'title',
    'subTitle',
    'subtitle',
    'desc',
    'intro',
    'text',
    'buttonText',
    'buttonDesc',
    'delTips',
  ],
  ...['scheme', 'cover', 'avatar', 'authorName', 'bookAuthor', 'themeTag', 'finishStatus', 'recommendText'],
  ...['isDel', 'createTime', 'duration', 'listenCount', 'likesCount', 'commentsCount', 'totalCount'],
]);

function isSound(value: unknown): boolean {
  if (Array.isArray(value)) {
    return value.every(isSound);
  }
  if (isRecord(value)) {
    // Hermes has no JIT compiler, and needs more than twice as long for `Object.entries`.
    for (const name in value) {
      const field = value[name];
      if (typeof field === 'object' && field !== null && (PLAIN_FIELDS.has(name) || !isSound(field))) {
        return false;
      }
    }
  }
  return true;
}

/**
 * For answers that are stored and whose `synckey` is sent with the next request. Removes the `synckey` from
 * an answer that has an object or a list in place of a text, so that everything is requested again. Otherwise
 * the server would report that nothing has changed, and the wrong data would stay.
 */
export function keepSynckeyIfSound<Answer extends { synckey?: number } | null | undefined>(
  answer: Answer,
): Answer {
  return answer?.synckey && !isSound(answer) ? { ...answer, synckey: undefined } : answer;
}
