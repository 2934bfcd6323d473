import { isRecord } from 'src/Common/NativeModelManager/normalize';

/** Fields that hold a text, a number or a flag in all answers. Screens show them, or leave out a row because of them. */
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
  return (
    !isRecord(value) ||
    Object.entries(value).every(
      ([name, field]) =>
        typeof field !== 'object' || field === null || (!PLAIN_FIELDS.has(name) && isSound(field)),
    )
  );
}

/**
 * For answers that are stored, and whose `synckey` the next request sends back. An answer with a record or a list in the
 * place of a text loses its `synckey`, so that everything is asked for again. Otherwise the server would say that nothing
 * is new, and what is wrong would stay.
 */
export function keepSynckeyIfSound<Answer extends { synckey?: number } | null | undefined>(
  answer: Answer,
): Answer {
  return answer?.synckey && !isSound(answer) ? { ...answer, synckey: undefined } : answer;
}
