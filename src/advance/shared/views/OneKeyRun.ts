import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { ClockManager } from "@/core/time/ClockManager";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import type { Button, Cancel, PointerTouch } from "@/engine";
import type { Verdict } from "../rules/Verdict";
import { actOn } from "./actOn";

const PAUSE_MS = 300;
const AHEAD_OF_CONTROLS = 99;

interface Feeding {
  /** Whether there is anything to feed, and room for it. */
  verdict(): Verdict;
  send(): void;
  /** The run has begun or ended. */
  switched(on: boolean): void;
}

/**
 * What a one-key button sets off: one feeding after another, until nothing is left to feed or the player touches the
 * screen. It waits while a pop-up announces what has been reached on the way. A guide teaches the tap, and then leads on.
 */
export class OneKeyRun {
  private _on = false;
  private cancelNext: Cancel | undefined;

  constructor(
    private readonly view: BaseUI<object>,
    private readonly button: Button<object>,
    private readonly feeding: Feeding,
  ) {
    view.addEnginEvent(StageManager.stage, "touchBegin", this.touched, this, true, AHEAD_OF_CONTROLS);
  }

  get on(): boolean {
    return this._on;
  }

  /** For the button's tap. */
  toggle(): void {
    const { feeding } = this;
    if (this._on) {
      this.stop();
      return;
    }
    actOn(feeding.verdict(), () => {
      this.turn(true);
      feeding.send();
    });
  }

  /** The server has answered. */
  goOn(): void {
    this.cancelNext?.();
    if (this._on) this.cancelNext = ClockManager.setTimeout(this.feedOn, this.view, PAUSE_MS);
  }

  stop(): void {
    if (this._on) this.turn(false);
  }

  private turn(on: boolean): void {
    this.cancelNext?.();
    this._on = on;
    this.feeding.switched(on);
  }

  private readonly feedOn = (): void => {
    if (App.layer.hasPopup) this.goOn();
    else if (this.feeding.verdict().ok && !App.guide.hasGuide) this.feeding.send();
    else this.stop();
  };

  private touched({ target }: PointerTouch): void {
    if (!App.layer.hasPopup && !this.button.contains(target)) this.stop();
  }
}
