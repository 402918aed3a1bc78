import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { StageManager } from "@/core/StageManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, ticker } from "@/engine";
import { closingNoticeSkin } from "./ClosingNotice.skin";

const STAYS_MS = 5000;
/** The answer holds for as long as it takes to close some pop-ups and the page below them. */
const HOLDS_MS = 2 * STAYS_MS;

/** Counts down to the moment at which the screen will close unasked, and goes once the player does anything. */
class ClosingNotice extends BaseUI<PartsOf<typeof closingNoticeSkin>> {
  private readonly endsAt = ticker.now + STAYS_MS;

  constructor(private readonly textKey: string) {
    super("ClosingNotice", closingNoticeSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  protected override initData(): void {
    this.addEnginEvent(StageManager.stage, "touchBegin", () => this.dispose(), this, true);
    this.refreshOn([QVEvent.HEARTBEAT], this.update);
    this.own(ticker.after(STAYS_MS, () => this.dispose()));
    this.update();
  }

  private update(): void {
    if (StageManager.stage.touches.restTime < STAYS_MS) {
      this.dispose();
      return;
    }
    const seconds = Math.max(1, Math.round((this.endsAt - ticker.now) / 1000));
    this.parts.msgTxt.richText = Language.getString(this.textKey, seconds);
  }
}

let warnedAt = Number.NEGATIVE_INFINITY;

/**
 * Whoever still reads a screen is told that it is about to close, in time to stay there by a touch. Ask again every second:
 * the answer is yes once the notice has stood to its end.
 */
export function hasBeenWarned(textKey: string): boolean {
  const sinceWarning = ticker.now - warnedAt;
  if (sinceWarning < Math.min(StageManager.stage.touches.restTime, HOLDS_MS)) return sinceWarning >= STAYS_MS;
  warnedAt = ticker.now;
  App.layer.stageTopLayer.addToLayer(new ClosingNotice(textKey));
  return false;
}
