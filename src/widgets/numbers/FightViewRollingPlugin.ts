import { Tween } from "@/engine";

interface RolledView {
  update(value: number): void;
  readonly disposed?: boolean;
}

const PLAY_MS = 1000;

/** Rolls a power view from one value to another. A roll ends with its view. */
export class FightViewRollingPlugin {
  private roll: Tween<{ value: number }> | undefined;

  play(view: RolledView | undefined, from: number, to: number, ms = PLAY_MS): void {
    if (!view) return;
    this.clear();
    const shown = { value: from };
    const onChange = () => (view.disposed ? this.clear() : view.update(Math.floor(shown.value)));
    view.update(from);
    this.roll = Tween.get(shown, { onChange }).to({ value: to }, ms);
  }

  /** Leaves the view at the value that it shows. */
  clear(): void {
    this.roll?.stop();
    this.roll = undefined;
  }

  dispose(): void {
    this.clear();
  }
}
