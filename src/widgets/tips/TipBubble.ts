import { BaseMovePlugin, type MoveOptions } from "@/core/ui/plugins/BaseMovePlugin";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Tween } from "@/engine";
import { type BubbleParts, bubbleSkin } from "./TipBubble.skin";

export interface BubbleLook {
  width: number;
  height: number;
  /** How it swings once shown, if it does. */
  swing?: MoveOptions;
}

/** A few words in a speech bubble, hidden until shown. Its owner places it by `x` and `y`; `x` is where the tail points. */
export class TipBubble extends BaseUI<BubbleParts> {
  word = "";

  private swinging: BaseMovePlugin | undefined;

  constructor(
    id: string,
    private readonly look: BubbleLook,
  ) {
    super(id, bubbleSkin(id, look.width, look.height));
    this.visible = false;
    this.touchEnabled = false;
    this.parts.show_mc.on("complete", () => this.shown());
  }

  protected present(word: string, asMarkup: boolean): void {
    const { desc, show_mc, show_mc2 } = this.parts;
    this.word = word;
    Tween.removeTweens(this);
    this.alpha = 1;
    this.visible = true;
    this.anchorOffsetX = this.width / 4;
    if (asMarkup) desc.richText = word;
    else desc.text = word;
    show_mc2.stop();
    show_mc.play();
    if (!this.look.swing || this.swinging) return;
    this.swinging = new BaseMovePlugin();
    this.swinging.registerTarget(this, this.look.swing);
  }

  /** Hook: the bubble has faded in. */
  protected shown(): void {}
}
