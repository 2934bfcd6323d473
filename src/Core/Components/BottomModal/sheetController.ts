// A sheet from its opening to the host's report that it has gone. The host takes its time for that, and the owner may
// change its mind meanwhile:
//
// - `hide` always settles, at once when there is nothing to hide.
// - `show` during a close opens the sheet again as soon as the old one has gone: a host container that is on its way
//   out cannot be called back.
// - The owner is told once per close, as early as it is known.

interface SheetState {
  /** Counts the openings. Each gets a new host container. */
  opening: number;
  visible: boolean;
  animateHide: boolean;
}

export const closedSheet: SheetState = { opening: 0, visible: false, animateHide: false };

export class SheetController {
  private state = closedSheet;
  /** The opening for which a host container is mounted. */
  private drawnOpening = 0;
  private wantsToReopen = false;
  private pendingHides: (() => void)[] = [];

  constructor(
    private readonly draw: (state: SheetState) => void,
    private readonly notifyClosed: () => void,
  ) {}

  show = (): void => {
    if (!this.state.visible) {
      this.open();
    } else if (this.state.animateHide) {
      this.wantsToReopen = true;
      this.settleHides();
    }
  };

  hide = (): Promise<true> => {
    const { visible, opening } = this.state;
    if (visible && opening === this.drawnOpening) {
      const hidden = new Promise<true>((resolve) => this.pendingHides.push(() => resolve(true)));
      this.startClose();
      return hidden;
    }
    if (visible) {
      // The sheet was hidden before its container was mounted, so the host will not report a close.
      this.close();
      this.notifyClosed();
    }
    return Promise.resolve(true);
  };

  startClose = (): void => {
    this.wantsToReopen = false;
    if (this.state.visible && !this.state.animateHide) {
      this.move({ ...this.state, animateHide: true });
      this.notifyClosed();
    }
  };

  drawn({ visible, opening }: SheetState): void {
    this.drawnOpening = visible ? opening : 0;
  }

  /** Called when the host reports that the container of that opening has closed. */
  gone(opening: number): void {
    const { visible, animateHide } = this.state;
    if (!visible || opening !== this.state.opening) {
      return;
    }
    if (this.wantsToReopen) {
      this.open();
    } else {
      this.close();
    }
    if (!animateHide) {
      this.notifyClosed();
    }
    this.settleHides();
  }

  /** Called when the sheet unmounts, open or not. */
  leave(): void {
    if (this.state.visible) {
      this.close();
    }
    this.settleHides();
  }

  private open(): void {
    this.wantsToReopen = false;
    this.move({ opening: this.state.opening + 1, visible: true, animateHide: false });
  }

  private close(): void {
    this.wantsToReopen = false;
    this.move({ ...closedSheet, opening: this.state.opening });
  }

  private settleHides(): void {
    const pending = this.pendingHides;
    this.pendingHides = [];
    for (const settle of pending) {
      settle();
    }
  }

  private move(state: SheetState): void {
    this.state = state;
    this.draw(state);
  }
}
