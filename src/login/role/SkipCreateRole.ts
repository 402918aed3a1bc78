import { MS_PER_SECOND } from "@/core/time/units";
import { ticker } from "@/engine";

const PATIENCE_SECONDS = 60;

/** The countdown after which a player who touches nothing enters with the role on show. */
export class SkipCreateRole {
  private cancel: (() => void) | undefined;

  constructor(
    /** Told the seconds left, or nothing while the countdown rests. */
    private readonly onChange: (secondsLeft?: number) => void,
    private readonly onEnd: () => void,
  ) {}

  resetCountDown(): void {
    this.stop();
    let countDown = PATIENCE_SECONDS;
    this.onChange(countDown);
    this.cancel = ticker.every(MS_PER_SECOND, () => {
      if (--countDown > 0) return this.onChange(countDown);
      this.stop();
      this.onEnd();
    });
  }

  stop(): void {
    this.cancel?.();
    this.cancel = undefined;
    this.onChange();
  }
}
