// Texts that users have typed but not sent. They are offered again.

import { savedState } from './savedState';
import type { State } from './state';

/** By vid and subject. */
const drafts = savedState('drafts', (): Record<number, Record<string, string>> => ({}));

export const draftActions = (state: State) => ({
  draft: (viewer: number, subject: string): string | undefined => drafts(state)[viewer]?.[subject],

  /** Without a text it deletes the draft. */
  keepDraft(viewer: number, subject: string, text?: string): void {
    const { [subject]: _, ...others } = drafts(state)[viewer] ?? {};
    drafts(state)[viewer] = text === undefined ? others : { ...others, [subject]: text };
  },
});
