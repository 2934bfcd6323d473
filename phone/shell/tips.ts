// Short messages that disappear by themselves, and the loading indicator, which stays until it is hidden.

import type { Tip } from '../host/surface';
import { button, icon, make } from './dom';
import { move } from './motion';

/** Milliseconds that a message is shown. Long messages stay longer. */
const readingTime = (text: string) => Math.min(2000 + Math.max(text.length - 16, 0) * 60, 5000);

export class Tips {
  private shown: HTMLElement | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  show({ type, message = '' }: Tip): void {
    this.hide();
    const tip = make('div', 'tip');
    if (type === 'loading') {
      tip.append(make('i', 'spinner'));
    }
    if (type === 'success' || type === 'error') {
      tip.append(icon(type));
    }
    if (message) {
      tip.append(make('span', '', message));
    } else {
      tip.ariaLabel = '正在加载';
    }
    tip.role = 'status';
    // In the browser's top layer, so that a message also shows above a dialog.
    tip.popover = 'manual';
    document.body.append(tip);
    tip.showPopover();
    void move(tip, [{ opacity: 0 }, { opacity: 1 }]);
    this.shown = tip;
    if (type !== 'loading') {
      this.timer = setTimeout(() => this.hide(), readingTime(message));
    }
  }

  hideLoading(): void {
    if (this.shown?.querySelector('.spinner')) {
      this.hide();
    }
  }

  private hide(): void {
    clearTimeout(this.timer);
    const tip = this.shown;
    this.shown = undefined;
    if (tip) {
      void move(tip, [{ opacity: 1 }, { opacity: 0 }]).then(() => tip.remove());
    }
  }
}

/** Milliseconds that a notification is shown: long enough to remember the code in it. */
const NOTIFICATION_TIME = 6000;

/**
 * Shows a message at the top of the glass for a few seconds. A tap closes it earlier, and the next message
 * replaces it.
 */
export function notify(message: string): void {
  for (const earlier of document.querySelectorAll('.notification')) {
    earlier.remove();
  }
  const notification = button('notification', [message], () => notification.remove());
  // In the browser's top layer, because a phone shows it above everything.
  notification.popover = 'manual';
  document.body.append(notification);
  notification.showPopover();
  void move(notification, [{ opacity: 0 }, { opacity: 1 }]);
  setTimeout(async () => {
    await move(notification, [{ opacity: 1 }, { opacity: 0 }]);
    notification.remove();
  }, NOTIFICATION_TIME);
}
