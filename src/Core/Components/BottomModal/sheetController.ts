// State of a sheet, from opening until the host reports that it has closed. That takes a while, and meanwhile
// `show` and `hide` may be called again:
//
// - `hide` always resolves, immediately if the sheet is not open.
// - `show` during a close opens the sheet again as soon as the old host container has gone. A container that
//   is closing cannot be reopened.
// - `notifyClosed` is called once per close, as early as possible.

interface SheetState {
  /** Number of times the sheet has been opened. Each time it gets a new host container. */
  opening: number;
  visible: boolean;
  animateHide: boolean;
}

export const closedSheet: SheetState = { opening: 0, visible: false, animateHide: false };

export class SheetController {
  private state = closedSheet;
  /** Value of `opening` for which a host container is mounted, or 0. */
  private mountedOpening = 0;
  private wantsToReopen = false;
  private pendingHides: (() => void)[] = [];

  constructor(
    private readonly setSheetState: (state: SheetState) => void,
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
    if (visible && opening === this.mountedOpening) {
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
      this.update({ ...this.state, animateHide: true });
      this.notifyClosed();
    }
  };

  onRendered({ visible, opening }: SheetState): void {
    this.mountedOpening = visible ? opening : 0;
  }

  /** Called when the host reports that the container of this opening has closed. */
  onClosed(opening: number): void {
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

  /** Called when the component unmounts, even if the sheet is closed. */
  onUnmount(): void {
    if (this.state.visible) {
      this.close();
    }
    this.settleHides();
  }

  private open(): void {
    this.wantsToReopen = false;
    this.update({ opening: this.state.opening + 1, visible: true, animateHide: false });
  }

  private close(): void {
    this.wantsToReopen = false;
    this.update({ ...closedSheet, opening: this.state.opening });
  }

  private settleHides(): void {
    const pending = this.pendingHides;
    this.pendingHides = [];
    for (const settle of pending) {
      settle();
    }
  }

  private update(state: SheetState): void {
    this.state = state;
    this.setSheetState(state);
  }
}
