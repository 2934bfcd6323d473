// Questions to the user. Two choices are shown in a dialog in the middle, more in a sheet from below. The
// host's text input is a sheet too.

import type { Choice, HostSurface, Question } from '../host/surface';
import { button, icon, make } from './dom';
import { move } from './motion';

const down = { transform: 'translateY(100%)' };
const atRest = { transform: 'none' };

/** Opens a modal dialog over the whole glass. Returns the function that closes it. */
export function openDialog(
  className: string,
  content: HTMLElement,
  onCancel?: () => void,
): () => Promise<void> {
  const dialog = make('dialog', className, content);
  // The class name also selects the animation: with "sheet" in it the content slides up and down,
  // otherwise the dialog only fades.
  const fromBelow = className.includes('sheet');
  dialog.oncancel = (event) => {
    // Keeps the browser from closing the dialog at once. The closing is left to onCancel, so the
    // animation of the returned function can run.
    event.preventDefault();
    onCancel?.();
  };
  dialog.onclick = ({ target }) => {
    // A click inside the content has a descendant as its target. The dialog itself is the target
    // only when the click lands outside its content.
    if (target === dialog) {
      onCancel?.();
    }
  };
  document.body.append(dialog);
  dialog.showModal();
  void move(dialog, [{ opacity: 0 }, { opacity: 1 }]);
  if (fromBelow) {
    void move(content, [down, atRest]);
  }
  return async () => {
    if (fromBelow) {
      // Not awaited, because it runs alongside the fade below, and the dialog is removed after
      // that.
      void move(content, [atRest, down]);
    }
    await move(dialog, [{ opacity: 1 }, { opacity: 0 }]);
    dialog.remove();
  };
}

/**
 * Resolves with the id of the chosen button, or with dismissId on cancelling. The answer is
 * delivered before the closing animation ends, and a second tap during it can't change the answer.
 */
export function ask({ title, text, address, choices, dismissId }: Question): Promise<string> {
  return new Promise((resolve) => {
    // Placeholder until openDialog() returns the real function. answer() reads the variable when
    // it runs, so it gets the later value.
    let close = async () => {};
    const answer = (id: string) => {
      resolve(id);
      void close();
    };
    const isSheet = choices.length > 2;
    const choiceButton = (className: string, { id, name, strong }: Choice) =>
      button(strong ? `${className} strong` : className, [name], () => answer(id));
    const card = make('div', 'card');
    card.tabIndex = -1;
    // showModal() focuses the card instead of the first button. The tabIndex above makes the card
    // focusable without adding it to the tab order.
    card.autofocus = true;
    if (title) {
      card.append(make('h2', '', title));
    }
    if (text) {
      card.append(make('p', '', text));
    }
    if (address) {
      card.append(make('p', 'address', icon('address'), address));
    }
    const buttons = choices.map((choice) => choiceButton(isSheet ? 'row' : 'choice', choice));
    card.append(make('div', isSheet ? 'rows' : 'choices', ...buttons));
    // A sheet gets its own cancel button only if it may be dismissed and no choice already has
    // that id.
    if (isSheet && dismissId !== undefined && !choices.some(({ id }) => id === dismissId)) {
      card.append(choiceButton('choice', { id: dismissId, name: '取消' }));
    }
    // Without a dismissId there is no cancel handler, so a click outside the card does nothing.
    close = openDialog(
      isSheet ? 'question sheet' : 'question',
      card,
      dismissId === undefined ? undefined : () => answer(dismissId),
    );
    card.querySelector('.row.strong')?.scrollIntoView({ block: 'center' });
  });
}

/**
 * Runs the dialog's own cancel handler, so the draft is saved and the prompt resolves as if the
 * user had cancelled. Nothing happens if no prompt is open.
 */
export const cancelTextPrompt = () =>
  void document.querySelector('dialog.writing')?.dispatchEvent(new Event('cancel'));

/**
 * Resolves with the text when it is sent, even if empty, and with undefined when cancelled. Only
 * cancelling passes the text to saveDraft.
 */
export const openTextPrompt: HostSurface['promptText'] = ({ hint, text = '', saveDraft }) => {
  return new Promise((resolve) => {
    let close = async () => {};
    const end = (text?: string) => {
      resolve(text);
      void close();
    };
    const field = make('textarea');
    field.placeholder = hint;
    field.ariaLabel = hint;
    field.rows = 3;
    field.value = text;
    const card = make(
      'div',
      'card',
      field,
      button('choice strong', ['发送'], () => end(field.value)),
    );
    // The class "writing" is how cancelTextPrompt finds this dialog.
    close = openDialog('question sheet writing', card, () => {
      saveDraft?.(field.value);
      end();
    });
    field.focus();
  });
};
