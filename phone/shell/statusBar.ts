// The status bar with time, signal and battery, and on phones without a home button the home indicator.

import type { PageDimensions } from '../host/dimensions';
import type { Page } from '../host/surface';
import { make } from './dom';

const SIGNAL = [4, 6, 8.5, 11]
  .map((height, at) => `<rect x="${at * 4.6}" y="${11 - height}" width="3.2" height="${height}" rx="1"/>`)
  .join('');

const PICTURES =
  `<svg width="17" height="11">${SIGNAL}</svg>` +
  '<svg width="24" height="12"><rect x=".5" y=".5" width="20.5" height="11" rx="3.3" fill="none" stroke="currentColor" opacity=".45"/>' +
  '<rect x="2" y="2" width="15" height="8" rx="2"/><rect x="22.3" y="4" width="1.4" height="4" rx=".7" opacity=".5"/></svg>';

export class StatusBar {
  private readonly bar: HTMLElement;
  private readonly line = make('div', 'thumb-line');

  constructor(root: HTMLElement) {
    const pictures = make('span');
    pictures.innerHTML = PICTURES;
    this.bar = make('div', 'status', make('b', '', '9:41'), pictures);
    this.bar.ariaHidden = 'true';
    root.append(this.bar, this.line);
  }

  fit({ statusBarHeight, modalInsetBottom }: PageDimensions): void {
    this.bar.classList.toggle('narrow', statusBarHeight < 40);
    this.line.hidden = modalInsetBottom === 0;
  }

  update(top: Page | undefined, isLight: boolean): void {
    this.bar.classList.toggle('light', isLight);
    // The player's page is dark down to its lower edge. Other pages with a light status bar are not.
    this.line.classList.toggle('light', isLight && top?.presentation === 'sheet');
  }
}
