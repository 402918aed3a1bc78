import { GEvent } from "@/core/events/GEvent";
import { Tween } from "@/engine";
import { TipBubble } from "./TipBubble";
import { BUBBLE_FADE_MS } from "./TipBubble.skin";

const DISPLAY_MS = 2000;

/** A bubble of rich text that fades away by itself. */
export class ShortTipsShow extends TipBubble {
  private _time = DISPLAY_MS;

  constructor() {
    super("ShortTipsShow", { width: 190, height: 66 });
    this.addGevent(GEvent.CLOSE_TIPSPP, this.hide);
    this.parts.show_mc2.on("complete", this.hide, this);
  }

  /** @param time In milliseconds, fading in and out included. */
  show(word: string | undefined, time = DISPLAY_MS): void {
    if (!word) return;
    this._time = time;
    this.present(word, true);
  }

  protected override shown(): void {
    Tween.get(this)
      .wait(Math.max(this._time - 2 * BUBBLE_FADE_MS, 0))
      .call(() => this.parts.show_mc2.play());
  }

  private hide(): void {
    Tween.removeTweens(this);
    this.visible = false;
  }
}
