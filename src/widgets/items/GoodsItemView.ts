import { builder } from "../builder";
import { BaseItemView } from "./BaseItemView";
import { LongPress } from "./LongPress";
import { type TipFlag, TipsManager } from "./TipsManager";
import { MarkCorner, type TypeMark } from "./typeMarks";

/** The item icon that opens the tip of its goods. */
export class GoodsItemView extends BaseItemView {
  /** Off to leave out the level mark. Set it before `data`. */
  special_level = true;
  /** Handed on to the tip. */
  tipFlag: TipFlag = false;

  #longTouchShowTips = false;
  #longPress: LongPress | undefined;

  constructor(id = "GoodsItemView") {
    super(id);
  }

  /** Whether it takes a held press to open the tip, which leaves the tap to the icon's holder. */
  get longTouchShowTips(): boolean {
    return this.#longTouchShowTips;
  }

  set longTouchShowTips(onHold: boolean) {
    this.#longTouchShowTips = onHold;
    if (!onHold) return;
    this.#longPress ??= new LongPress(this, () => {
      if (this.#longTouchShowTips) this.showTips();
    });
  }

  override addTypeIcon(mark: TypeMark | undefined, extraIndex = 0): void {
    if (this.special_level || mark?.dir !== MarkCorner.Level) super.addTypeIcon(mark, extraIndex);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      if (!this.#longTouchShowTips) this.showTips();
    });
  }

  /** Hook: for icons whose tip takes more than the goods. */
  protected showTips(): void {
    TipsManager.instance.show(this.data, this.tipFlag);
  }
}

export const goodsItem = builder(GoodsItemView);
