import { BaseMovePlugin, type MoveOptions } from "@/core/ui/plugins/BaseMovePlugin";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Tween } from "@/engine";
import { type BubbleParts, bubbleSkin } from "./TipBubble.skin";

/** What frame and tail take of a bubble's height, and how high it is at least. */
const FRAME_HEIGHT = 32;
const LEAST_HEIGHT = 60;

export interface BubbleLook {
  width: number;
  /** For the longest of its words. Fewer leave it lower, with its tail where it was. */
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
    const { contentGroup, desc, show_mc, show_mc2 } = this.parts;
    this.word = word;
    Tween.removeTweens(this);
    this.alpha = 1;
    this.visible = true;
    this.anchorOffsetX = this.width / 4;
    if (asMarkup) desc.richText = word;
    else desc.text = word;
    contentGroup.top = Math.max(0, this.height - Math.max(LEAST_HEIGHT, desc.textHeight + FRAME_HEIGHT));
    show_mc2.stop();
    show_mc.play();
    if (!this.look.swing || this.swinging) return;
    this.swinging = new BaseMovePlugin();
    this.swinging.registerTarget(this, this.look.swing);
  }

  /** Hook: the bubble has faded in. */
  protected shown(): void {}
}
