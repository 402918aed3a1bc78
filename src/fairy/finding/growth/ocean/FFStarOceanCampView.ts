/*
 * Multiplies the reward of one floor by the floors gained since this view was made, and lists the
 * result over the map. The starting floor is taken once, at construction, so the view has to be
 * created before the first floor of a visit is cleared. Each monster reward event then counts
 * afresh from the record instead of adding to what is shown.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { multiplyGoods } from "@/core/goods/goodsList";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, skin } from "@/engine";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { colors, glassPanel, hint, spacing } from "@/widgets/theme";

/** Without its 0, what has yet to come would look like a first piece. */
class YieldItem extends GoodsItemRenderer2 {
  protected override initView(): void {
    this.parts.item.isDisplayZero = true;
  }
}

const panelSkin = skin("FFStarOceanCampView", () => {
  const goodsList = list({ renderer: YieldItem, gap: spacing.xs });
  const title = hint("pboss33", { textAlign: "center", textColor: colors.textGold });
  return {
    root: glassPanel(
      { right: 4, bottom: 400, padding: spacing.sm, gap: spacing.xs, align: "center" },
      title,
      goodsList,
    ),
    parts: { goodsList },
  };
});

/** At the right edge of the star ocean: what the floors of this visit have given. */
export class FFStarOceanCampView extends BaseUI<PartsOf<typeof panelSkin>> {
  private readonly entryFloor = App.ff.starOceanInfo.l_;

  constructor() {
    super("FFStarOceanCampView", panelSkin);
  }

  /**
   * A view that already has a parent is left where it is, so a second call does nothing.
   */
  show(): void {
    if (!this.parent) App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.MONSTER_REWARD_UPDATW, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const perFloor = App.campaign.luanxinghaiRewardArr;
    // Entered at 12 and now at 15, this gives 3. If the record falls below the entry floor, the
    // count stays at 0 instead of turning negative.
    const floors = Math.max(0, App.ff.starOceanInfo.l_ - this.entryFloor);
    // While no reward per floor is known, the list keeps what it shows.
    if (perFloor.length > 0) this.parts.goodsList.items = GoodsInfo.listOf(multiplyGoods(perFloor, floors));
  }
}
