// The phone's own input. What somebody typed about a subject and did not send is offered again there: the sheet was
// closed beside it, or the network failed.

import type { Server } from '../server';
import type { HostSurface } from './surface';

interface Dependencies {
  surface: HostSurface;
  server: Server;
  viewer(): number;
}

interface TextPrompt {
  /** Names what the text is about. */
  subject: string;
  hint: string;
  mayBeEmpty?: boolean;
  /** Answers whether the text has arrived. */
  send(text: string): Promise<boolean>;
}

export type PromptForText = (prompt: TextPrompt) => Promise<void>;

export function createTextPrompt({ surface, server, viewer }: Dependencies): PromptForText {
  return async ({ subject, hint, mayBeEmpty, send }) => {
    const writer = viewer();
    const saveDraft = (text: string) => server.world.keepDraft(writer, subject, text);
    const text = await surface.promptText({ hint, text: server.world.draft(writer, subject), saveDraft });
    if (text === undefined) {
      return;
    }
    saveDraft('');
    if (!text.trim() && !mayBeEmpty) {
      return;
    }
    // Something newer may have been typed while this was on its way.
    if (!(await send(text)) && !server.world.draft(writer, subject)) {
      saveDraft(text);
    }
  };
}
