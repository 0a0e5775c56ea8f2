export type SendControl = {
  onProgress(fraction: number): void;
  /** For a transfer that can be broken off. */
  setCanceler(cancel: () => void): void;
};

/** One entry on its way to the server. Once it has been cancelled, nobody hears of it any more. */
export class Flight {
  isCancelled = false;
  private breakOff = () => {};

  constructor(
    readonly id: string,
    private readonly show: (progress: number) => void,
  ) {}

  cancel(): void {
    this.isCancelled = true;
    this.breakOff();
  }

  readonly control: SendControl = {
    onProgress: (fraction) => {
      if (!this.isCancelled) this.show(Math.min(Math.max(fraction, 0), 1));
    },
    setCanceler: (cancel) => {
      this.breakOff = cancel;
      if (this.isCancelled) cancel();
    },
  };
}
