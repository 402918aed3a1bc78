import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { ClockManager } from "@/core/time/ClockManager";
import { BesselCurveUtil } from "@/core/ui/graphics/BesselCurveUtil";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { type DisplayObject, Tween } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";

const ICON = { width: 40, height: 40, includeInLayout: false } as const;
const BEND = { x: 200, y: -200 };
const NEXT_MS = 100;
const FLIGHT_MS = 700;
const SHRINK = 0.6;

/** Goods that fly to where they are gathered, one after another. */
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
    for (const [index, { tid }] of this.goods.entries()) {
      const icon = this.addChild(iconView({ ...ICON, ...this.from, source: IconManager.getGoodsIconSrc(tid) }));
      ClockManager.setTimeout(this.fly, this, NEXT_MS * index, icon);
    }
    ClockManager.setTimeout(this.landed, this, NEXT_MS * this.goods.length + FLIGHT_MS);
  }

  private fly(icon: DisplayObject): void {
    const { from, to } = this;
    const curve = new BesselCurveUtil();
    Object.assign(curve, { beginPos: from, endPos: to, anchorPos: { x: from.x + BEND.x, y: from.y + BEND.y } });
    curve.target = icon;
    this.own(() => curve.dispose());
    Tween.get(icon)
      .to({ scaleX: SHRINK, scaleY: SHRINK }, FLIGHT_MS)
      .call(() => icon.dispose());
  }
}

/** Shows within a view how goods go from one of its parts to another. */
export function flyGoods(view: BaseUI, goods: readonly GoodsAmount[], from: DisplayObject, to: DisplayObject): void {
  const middleOf = (part: DisplayObject) => {
    const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
    return view.globalToLocal(x, y);
  };
  const flight = new GoodsFlight(goods, middleOf(from), middleOf(to), () => flight.dispose());
  view.addChild(flight);
}
