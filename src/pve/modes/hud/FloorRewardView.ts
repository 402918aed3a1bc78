/*
 * Shows the goods that one floor gives, under a caption with the floor's number. The caller passes
 * both to show, and may do so again for the next floor, which replaces the contents.
 */
import { App } from "@/core/App";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { caption, glassPanel, spacing } from "@/widgets/theme";

const floorRewardSkin = skin("FloorRewardView", () => {
  const floorTxt = caption({ textAlign: "center" });
  const goodsList = rewardStrip({ size: 44 });
  // The width is fixed, so the panel does not widen with the number of goods.
  const root = glassPanel(
    { left: 10, top: 190, width: 170, padding: spacing.sm, gap: spacing.xs },
    floorTxt,
    goodsList,
  );
  return { root, parts: { floorTxt, goodsList } };
});

/** What the floor that is being fought gives. As a bar, it steps back for the map's name, which stands there first. */
export class FloorRewardView extends BaseUI<PartsOf<typeof floorRewardSkin>> {
  constructor() {
    super("FloorRewardView", floorRewardSkin);
  }

  show(floor: number, rewards: readonly GoodsAmount[]): void {
    this.parts.floorTxt.text = Language.getString("floor_rewards_here", floor);
    this.parts.goodsList.goods = rewards;
    // Only a view without a parent is added, so a repeated call leaves it at its place in the
    // layer.
    if (!this.parent) App.layer.addToLayer(this, Layer.Bars);
  }
}
