// The plainest phone there is: screens as large as the glass, one over another, and the host's words as they come.

import type { HostSurface, Page, Question, ScreenPage, Tip } from '../host/surface';
import { isScreen } from '../host/surface';
import { isLoading, loadBundleOf, offeredScreens } from './bundles';

/**
 * Milliseconds until a tip disappears by itself. Tips of type `loading` have no such limit.
 */
const TIP_TIME = 2000;

/**
 * Sets the text through `textContent`, so markup in a title or parameter appears as plain
 * characters.
 */
function element(parent: Element, tag: string, style: string, text = ''): HTMLElement {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.textContent = text;
  parent.append(made);
  return made;
}

/** The screen's effects have run, so it hears the host's events. */
function untilMounted(place: Element): Promise<void> {
  // The timeout inside the frame callback runs after that frame's own work, which gives the screen
  // time to run its effects.
  const frame = (then: () => void) => requestAnimationFrame(() => setTimeout(then));
  return new Promise((resolve) => {
    // Looks again in each frame until the screen has put its first element into `place`.
    const look = () => frame(() => (place.firstChild ? resolve() : look()));
    look();
  });
}

export function plainSurface(root: HTMLElement, goBack: () => void): HostSurface {
  // Open pages by `rnAppId`. `unmount` is absent while a bundle loads, and for pages that are only
  // described.
  const places = new Map<number, { place: HTMLElement; unmount?: () => void }>();
  let tip: HTMLElement | undefined;
  let tabs: HTMLElement[] = [];

  async function mount(page: ScreenPage, place: HTMLElement): Promise<void> {
    await loadBundleOf(page.moduleName);
    const unmount = globalThis.orviaKit?.mount(page.moduleName, page.props, place);
    // Replaces the entry from `show` with one that can unmount. This comes before the wait, so
    // that `remove` can already clean up a screen that has not drawn anything yet.
    places.set(page.rnAppId, { place, unmount });
    await untilMounted(place);
  }

  function describe(page: Exclude<Page, ScreenPage>, place: HTMLElement): void {
    const box = element(place, 'div', 'margin: auto; font: 15px sans-serif; word-break: break-all');
    element(box, 'h1', 'font-size: 20px', page.name);
    for (const [name, value] of Object.entries(page.params)) element(box, 'p', '', `${name}: ${value}`);
    // Tabs get no back button. On other described pages it calls the `goBack` that the caller
    // passed in.
    if (page.presentation !== 'tab') element(box, 'button', '', '返回').onclick = goBack;
  }

  // Unmounts while the element is still in the document, then takes it out. An unknown id does
  // nothing.
  function remove(rnAppId: number): void {
    const held = places.get(rnAppId);
    held?.unmount?.();
    held?.place.remove();
    places.delete(rnAppId);
  }

  return {
    screens: () => offeredScreens,
    async show(page) {
      const place = element(root, 'div', 'position: absolute; inset: 0; display: flex; background: #f7f4ef');
      // Entered before mounting, so that `remove` in the `catch` below finds the element even if
      // the bundle fails to load.
      places.set(page.rnAppId, { place });
      if (page.presentation === 'tab') tabs.push(place);
      try {
        if (isScreen(page)) await mount(page, place);
        else describe(page, place);
      } catch (error) {
        remove(page.rnAppId);
        // The caller still learns of the failure, but no empty layer stays over the earlier
        // screens.
        throw error;
      }
    },
    remove,
    async reload(page) {
      const held = places.get(page.rnAppId);
      if (!held) return;
      // The new copy mounts into the same element, so the page keeps its position among the
      // layers.
      held.unmount?.();
      await mount(page, held.place);
    },
    selectTab() {
      tabs = tabs.filter((place) => place.isConnected);
    },
    dressBar() {},
    showTip({ type, message }: Tip) {
      // At most one tip is visible: a new one replaces the old one, including a `loading` tip.
      tip?.remove();
      const style =
        'position: fixed; top: 45%; left: 20%; right: 20%; padding: 12px; text-align: center; z-index: 2';
      const shown = element(
        document.body,
        'div',
        `${style}; color: #fff; background: #1d1915`,
        message ?? '…',
      );
      shown.setAttribute('role', 'status');
      tip = shown;
      // The timer removes `shown` and not `tip`, because `tip` may by then be a later message that
      // has to stay for its full time.
      if (type !== 'loading') setTimeout(() => shown.remove(), TIP_TIME);
    },
    hideTip: () => tip?.remove(),
    // Resolves with the `id` of the pressed choice. The dialog has no other way to close, so the
    // promise stays pending until then.
    ask: ({ title, text, address, choices }: Question) =>
      new Promise((resolve) => {
        const style =
          'position: fixed; inset: auto 0 0; padding: 24px; z-index: 1; background: #fff; max-height: 60%';
        const dialog = element(document.body, 'div', `${style}; overflow: auto; font: 15px sans-serif`);
        dialog.setAttribute('role', 'dialog');
        for (const line of [title, text, address]) if (line) element(dialog, 'p', '', line);
        for (const { id, name } of choices) {
          element(dialog, 'button', 'font-size: 15px; margin: 4px', name).onclick = () => {
            dialog.remove();
            resolve(id);
          };
        }
      }),
    write: ({ hint }) =>
      new Promise((resolve) => {
        const form = element(
          document.body,
          'form',
          'position: fixed; inset: auto 0 0; z-index: 1; display: flex',
        );
        const field = element(form, 'textarea', 'flex: 1; font: 16px sans-serif') as HTMLTextAreaElement;
        field.placeholder = hint;
        // Cancelling resolves with `undefined`, while sending an empty field resolves with an
        // empty string. Taking the form out during the click also keeps the browser from
        // submitting it and loading a new page.
        const close = (text?: string) => {
          form.remove();
          resolve(text);
        };
        element(form, 'button', '', '取消').onclick = () => close();
        element(form, 'button', '', '发送').onclick = () => close(field.value);
        field.focus();
      }),
    preview: ({ urls, targetIndex }) => console.info('[phone] picture viewer:', urls[targetIndex]),
    // Busy while a bundle is loading or any picture in the document has not finished.
    busy: () => isLoading() || Array.from(document.images).some((picture) => !picture.complete),
  };
}
