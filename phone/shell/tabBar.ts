import { button, type IconName, icon, make } from './dom';

const TABS: [string, IconName, IconName][] = [
  ['发现', 'discover', 'discoverChosen'],
  ['在听', 'listen', 'listenChosen'],
  ['我的', 'mine', 'mineChosen'],
];

export class TabBar {
  readonly element = make('nav', 'tabs');
  private readonly buttons: HTMLButtonElement[];

  constructor(choose: (index: number) => void) {
    this.buttons = TABS.map(([name, rest, chosen], index) =>
      button('', [icon(rest), icon(chosen), name], () => choose(index)),
    );
    this.element.append(...this.buttons);
  }

  choose(index: number): void {
    for (const [at, tab] of this.buttons.entries()) tab.ariaCurrent = at === index ? 'page' : null;
  }
}
