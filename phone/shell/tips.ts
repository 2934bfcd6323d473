// A sentence over everything else that goes by itself, or the sign of waiting, which stays until it is taken away.

import type { Tip } from '../host/surface';
import { button, icon, make } from './dom';
import { move } from './motion';

/** Long sentences stay longer, for they must be read. */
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
    // In the top layer, so that a tip also shows over a question.
    tip.popover = 'manual';
    document.body.append(tip);
    tip.showPopover();
    void move(tip, [{ opacity: 0 }, { opacity: 1 }]);
    this.shown = tip;
    if (type !== 'loading') {
      this.timer = setTimeout(() => this.hide(), readingTime(message));
    }
  }

  endWaiting(): void {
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

/** A message at the top of the glass. A tap closes it, and the next one takes its place. */
export function notify(message: string): void {
  for (const earlier of document.querySelectorAll('.notification')) {
    earlier.remove();
  }
  const notification = button('notification', [message], () => notification.remove());
  // In the top layer, as a phone shows it over everything.
  notification.popover = 'manual';
  document.body.append(notification);
  notification.showPopover();
  void move(notification, [{ opacity: 0 }, { opacity: 1 }]);
}
