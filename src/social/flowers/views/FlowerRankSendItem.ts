/*
 * Draws one tier of the flower activity as a selectable plate with icon, name, points and the
 * count held. `dataChanged` fills it from the tier and the player's goods, and a goods update
 * refreshes it. Beside the selection runs a hold timer, started by a touch and cancelled by its
 * release, which opens the tips for the flower.
 */
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { type Cancel, column, type PartsOf, skin, ticker } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, highlightPlate, ONE_LINE, redDot, rowPlate } from "@/widgets/theme";
import { flowerOf } from "../rules";

/** 60 frames. */
const HOLD_MS = 1000;
/** A finger that has slid off the flower no longer holds it. */
const RELEASES = ["touchEnd", "touchCancel", "releaseOutside"] as const;

const flowerSkin = skin("FlowerRankSendItem", () => {
  // The icon takes no touches itself, so that a press on it counts for the whole item.
  const icon = goodsItem({ touchEnabled: false });
  const nameTxt = heading(ONE_LINE);
  const pointsTxt = caption({ ...ONE_LINE, width: 104 });
  const dot = redDot();
  const plate = rowPlate({ justify: "center" }, column({ align: "center", gap: 4 }, icon, nameTxt, pointsTxt));
  plate.addChild(dot);
  return { root: plate, parts: { icon, nameTxt, pointsTxt, dot }, states: { selected: [highlightPlate(plate)] } };
});

/** A kind of flower, and how many of it the player holds. */
export class FlowerRankSendItem extends BaseItemRenderer<FunnyBagVo, PartsOf<typeof flowerSkin>> {
  /**
   * Cancels the latest hold timer. It is not cleared after use, so it may be called again when
   * that timer has already run.
   */
  private cancelHold: Cancel | undefined;

  constructor() {
    super(flowerSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.GOODS_UPDATE]);
    this.on("touchBegin", this.startHolding, this);
    for (const end of RELEASES) this.on(end, () => this.cancelHold?.());
    this.own(() => this.cancelHold?.());
  }

  protected override dataChanged(tier: FunnyBagVo): void {
    const { icon, nameTxt, pointsTxt, dot } = this.parts;
    const { tid, points } = flowerOf(tier);
    // A kind the player has none of stays in the list with a count of 0; only its dot goes.
    const held = App.goods.getCountByTId(tid);
    icon.data = GoodsInfo.of({ tid, count: held });
    nameTxt.text = tier.bagTitle;
    pointsTxt.text = Language.getString("flower_points", points);
    dot.visible = held > 0;
  }

  /** A tap chooses the flower; a long press says more about it. */
  private startHolding(): void {
    this.cancelHold?.();
    // The icon's data is read when the time is up, so the tips show the count as refreshed
    // meanwhile.
    this.cancelHold = ticker.after(HOLD_MS, () => TipsManager.instance.show(this.parts.icon.data));
  }
}
