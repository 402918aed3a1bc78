import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Group, Scroller } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { frameMetrics } from "@/widgets/theme";

const PITCH = 92;
/** Beyond so many pixels the goods at the end that left the window joins the other end. */
const SLACK = 100;

/** One step of the endless run: where the strip stands, and whether a goods has changed ends. */
export function rollStrip(scrollH: number, direction: 1 | -1): { scrollH: number; turned: boolean } {
  const next = scrollH + direction;
  return Math.abs(next) > SLACK
    ? { scrollH: next - direction * PITCH, turned: true }
    : { scrollH: next, turned: false };
}

/** The ordinary prizes, running past without end. */
export class PrizeStrip extends Scroller<Group> {
  private readonly belt = new Group();
  private position = 0;

  /** @param direction 1 runs to the left, and −1 to the right. */
  constructor(private readonly direction: 1 | -1) {
    super(new Group());
    this.set({ height: frameMetrics.slotSize, touchEnabled: false });
    this.viewport.addChild(this.belt);
    App.enterFrame.registeEnterFrame2(this.roll, this);
    this.own(() => App.enterFrame.unRegisteEnterFrame2(this.roll, this));
  }

  /** @param key The preview key of the prizes. */
  set prizes(key: string | undefined) {
    this.belt.disposeChildren();
    const goods = previewGoods(key);
    // Short lists repeat, so that the window is always full.
    const filled = goods.length > 0 ? Array.from({ length: 12 }, (_, index) => goods[index % goods.length]) : [];
    for (const each of filled) if (each) this.belt.addChild(goodsItem({ data: GoodsInfo.of(each) }));
    this.place();
  }

  private roll(): void {
    const { numChildren } = this.belt;
    if (numChildren === 0 || !this.stage) return;
    const { scrollH, turned } = rollStrip(this.position, this.direction);
    this.position = scrollH;
    const mover = turned && this.belt.children[this.direction > 0 ? 0 : numChildren - 1];
    if (mover) this.belt.addChildAt(mover, this.direction > 0 ? numChildren - 1 : 0);
    if (mover) this.place();
    this.belt.x = -PITCH * 2 - this.position;
  }

  private place(): void {
    for (const [index, icon] of this.belt.children.entries()) icon.x = index * PITCH;
  }
}
