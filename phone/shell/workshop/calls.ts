// The list of calls to the host, newest first. Telemetry reports are decoded.

import type { Call } from '../../host/control';
import { decodeReport } from '../../host/reports';
import { button, make } from '../dom';

/** Maximum length of the list. */
const KEPT = 300;

/**
 * Gives the name and content that a row shows. A report that fails to decode becomes a row with
 * the error, so one bad report doesn't stop write() for the whole batch.
 */
function read({ method, params }: Call): { name: string; content: unknown } {
  if (method !== 'osslog') {
    return { name: method, content: params };
  }
  try {
    return { name: params.logId, content: decodeReport(params.logId, params.content) };
  } catch (error) {
    return { name: `${params.logId} cannot be read`, content: String(error) };
  }
}

function row(call: Call): HTMLElement {
  const { name, content } = read(call);
  // JSON.stringify() returns undefined for undefined content, and slice() below needs a string.
  const short = JSON.stringify(content) ?? '';
  const line = make('summary', '', make('b', '', name), make('span', 'short', short.slice(0, 120)));
  const details = make('details', call.method === 'osslog' ? 'call report' : 'call', line);
  // The parameters are rendered only when the row is opened.
  details.ontoggle = () => {
    // One child means that only the summary exists. Opening the row again therefore adds no second
    // copy.
    if (details.childElementCount === 1) {
      details.append(make('pre', '', JSON.stringify(content, null, 2)));
    }
  };
  return details;
}

/**
 * add() collects calls, and write() turns them into rows once per frame. Both new rows and typing
 * in the filter go through sift().
 */
export class CallList {
  readonly element = make('section', 'calls');
  private readonly list = make('div', 'list');
  private waiting: Call[] = [];

  constructor() {
    const filter = make('input');
    filter.type = 'search';
    filter.placeholder = 'Filter calls';
    filter.ariaLabel = 'Filter calls';
    filter.oninput = () => {
      for (const entry of this.list.children) {
        this.sift(entry as HTMLElement, filter.value);
      }
    };
    this.sift = (entry, text = filter.value) => {
      // Matches the text now in the row: the name and the first 120 characters, plus the full
      // parameters once it has been opened. An empty filter matches every row.
      entry.hidden = !entry.textContent?.toLowerCase().includes(text.trim().toLowerCase());
    };
    const clear = button('plain', ['Clear'], () => this.list.replaceChildren());
    this.element.append(make('h2', '', 'Calls to the host', clear), filter, this.list);
  }

  add(...calls: Call[]): void {
    // Only the first call after a write requests a frame. Fifty calls before the next frame lead
    // to one write.
    if (this.waiting.length === 0) {
      requestAnimationFrame(() => this.write());
    }
    this.waiting.push(...calls);
  }

  private readonly sift: (entry: HTMLElement, text?: string) => void;

  private write(): void {
    // Takes the newest calls and puts the latest first. With 350 waiting, the oldest 50 never
    // become rows.
    const rows = this.waiting.slice(-KEPT).reverse().map(row);
    this.waiting = [];
    for (const entry of rows) {
      this.sift(entry);
    }
    this.list.prepend(...rows);
    // New rows go on top, so the oldest are removed from the bottom.
    while (this.list.childElementCount > KEPT) {
      this.list.lastElementChild?.remove();
    }
  }
}
