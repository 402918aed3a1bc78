/*
 * Flies an icon for each entry of a goods list from one point to another. `flyGoods` works out
 * both points within the view, passes the flight to `holdAwards` and adds it to the view. The
 * flight then sends its icons off in turn and calls `landed` by the clock, upon which `flyGoods`
 * disposes it.
 */
import { holdAwards } from "@/core/common/holdAwards";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { type DisplayObject, Tween } from "@/engine";
import { BaseGetTweenItem } from "./BaseGetTweenItem";

const BEND = { x: 200, y: -200 };
const NEXT_MS = 100;
const CURVE_MS = 500;
const FLIGHT_MS = 700;
const SHRINK = 0.6;

/** Goods that hover, and fly one after another to where they are gathered. */
export class GoodsFlight extends BaseUI {
  constructor(
    private readonly goods: readonly GoodsAmount[],
    private readonly from: XY,
    private readonly to: XY,
    private readonly landed: () => void,
  ) {
    super("GoodsFlight");
    this.touchEnabled = false;
  }

  protected override initData(): void {
    const { from, to } = this;
    // The bend lies 200 right of and 200 above the start: from (100, 500) it is (300, 300).
    const curve = { beginPos: from, anchorPos: { x: from.x + BEND.x, y: from.y + BEND.y }, endPos: to };
    for (const [index, { tid }] of this.goods.entries()) {
      const item = new BaseGetTweenItem().set({ ...from, ...curve, includeInLayout: false });
      item.source = IconManager.getGoodsIconSrc(tid);
      this.addChild(item);
      // All icons are there at once and bob until their turn; the third leaves after 200 ms.
      ClockManager.setTimeout(this.fly, this, NEXT_MS * index, item);
    }
    // Three goods take 100 * 3 + 700 = 1000 ms. The last leaves at 200 and is gone at about 900,
    // so none is cut short. An empty list still lands, after 700 ms.
    ClockManager.setTimeout(this.landed, this, NEXT_MS * this.goods.length + FLIGHT_MS);
  }

  private fly(item: BaseGetTweenItem): void {
    // Two tweens share the icon: it arrives after 500 ms and goes on shrinking at the goal for
    // another 200.
    Tween.get<BaseGetTweenItem>(item).to({ curveTo: 1 }, CURVE_MS);
    Tween.get(item)
      .to({ scaleX: SHRINK, scaleY: SHRINK }, FLIGHT_MS)
      .call(() => item.dispose());
  }
}

/** Shows within a view how goods go from one of its parts to another. No reward box opens before they are there. */
export function flyGoods(view: BaseUI, goods: readonly GoodsAmount[], from: DisplayObject, to: DisplayObject): void {
  // The parts may have different parents, so their middles go through stage coordinates into the
  // view's own.
  const middleOf = (part: DisplayObject) => {
    const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
    return view.globalToLocal(x, y);
  };
  const flight = new GoodsFlight(goods, middleOf(from), middleOf(to), () => flight.dispose());
  holdAwards(flight);
  view.addChild(flight);
}
