import { Tween } from "@/engine";
import { TipBubble } from "./TipBubble";

const HIDE_MS = 200;

/** A bubble of plain text that calls back once it has faded in. */
export class TipsShowView extends TipBubble {
  protected callBack: ((bubble: TipsShowView) => void) | undefined;

  show(word: string | undefined, callBack?: (bubble: TipsShowView) => void): void {
    if (!word) return;
    this.callBack = callBack;
    this.present(word, false);
  }

  protected override shown(): void {
    this.callBack?.(this);
  }
}

/** Swings sideways. */
export class TipsShowView2 extends TipsShowView {
  constructor() {
    super("TipsShowView2", { width: 165, height: 66, swing: { interval: 60 } });
  }
}

/** Bobs up and down. */
export class TipsShowView4 extends TipsShowView {
  constructor() {
    super("TipsShowView4", { width: 165, height: 66, swing: { angle: 90 } });
  }
}

/** Stands still. A tap hides it, after which it calls back again. */
export class TipsShowView5 extends TipsShowView {
  constructor() {
    super("TipsShowView5", { width: 165, height: 95 });
    this.touchEnabled = true;
    this.onTap(this, this.hide);
  }

  hide(): void {
    Tween.removeTweens(this);
    Tween.get<TipsShowView5>(this)
      .to({ alpha: 0 }, HIDE_MS)
      .set({ visible: false })
      .call(() => this.callBack?.(this));
  }
}
