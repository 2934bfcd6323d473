/** Animates something frame by frame. Calls `ended` at the end, unless the animation was stopped. */
export class Movement {
  private frame = 0;

  constructor(private readonly ended: () => void) {}

  get isRunning(): boolean {
    return this.frame !== 0;
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
    this.frame = 0;
  }

  /** Calls `step` in every frame with the milliseconds since the last one, until it returns false. */
  run(step: (time: number) => boolean): void {
    this.stop();
    let before = performance.now();
    const next = (now: number) => {
      const { frame } = this;
      const goesOn = step(Math.max(0, now - before));
      before = now;
      if (this.frame === frame) {
        // The browser reports the scrolling of the last step at the start of the next frame.
        this.frame = requestAnimationFrame(goesOn ? next : end);
      }
    };
    const end = () => {
      this.frame = 0;
      this.ended();
    };
    this.frame = requestAnimationFrame(next);
  }

  /** Animates a value quickly at first, then ever more slowly. */
  ease(from: number, to: number, duration: number, show: (value: number) => void): void {
    let elapsed = 0;
    this.run((time) => {
      elapsed += time;
      const part = Math.min(1, elapsed / duration);
      show(to + (from - to) * (1 - part) ** 3);
      return part < 1;
    });
  }
}
