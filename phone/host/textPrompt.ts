// The host's text input. A text that was not sent, because the user cancelled or the network failed, is
// offered again for the same subject.

import type { Server } from '../server';
import type { HostSurface } from './surface';

interface Dependencies {
  surface: HostSurface;
  server: Server;
  viewer(): number;
}

interface TextPrompt {
  /** Key of what the text is about. */
  subject: string;
  hint: string;
  /** Text that the input contains if there is no draft. */
  text?: string;
  mayBeEmpty?: boolean;
  /** Resolves to true if the text has been sent. */
  send(text: string): Promise<boolean>;
}

export type PromptForText = (prompt: TextPrompt) => Promise<void>;

export function createTextPrompt({ surface, server, viewer }: Dependencies): PromptForText {
  return async ({ subject, hint, text: initial = '', mayBeEmpty, send }) => {
    const writer = viewer();
    // Any text that differs from the initial one is a draft, even an empty one.
    const saveDraft = (text: string) =>
      server.world.keepDraft(writer, subject, text === initial ? undefined : text);
    const offered = server.world.draft(writer, subject) ?? initial;
    const text = await surface.promptText({ hint, text: offered, saveDraft });
    if (text === undefined) {
      return;
    }
    server.world.keepDraft(writer, subject);
    if (!text.trim() && !mayBeEmpty) {
      return;
    }
    // The user may have typed a newer draft while this text was being sent.
    if (!(await send(text)) && !server.world.draft(writer, subject)) {
      saveDraft(text);
    }
  };
}
