/*
 * Lays a small glass panel over the map with the prize for the player's rebirth grade. The skin
 * builds the parts, and the constructor fills the strip and puts the view on its layer, so
 * creating the view is enough to show it.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { colors, glassPanel, hint, spacing } from "@/widgets/theme";
import type { MapPanel } from "../../modes/boss/BossMapObiter";
import { adventPrize } from "../rules";

const previewSkin = skin("AKBattlePreView", () => {
  const rewardList = rewardStrip({ size: 44 });
  const root = glassPanel(
    { horizontalCenter: 0, top: 250, width: 300, padding: spacing.sm },
    hint("adventking01", { textColor: colors.textGold, textAlign: "center" }),
    rewardList,
  );
  return { root, parts: { rewardList } };
});

/** Over the map: what the boss's fall gives to everybody who has hurt it. */
export class AKBattlePreView extends BaseUI<PartsOf<typeof previewSkin>> implements MapPanel {
  constructor() {
    super("AKBattlePreView", previewSkin);
    // Read once, at creation. Grades 1 to 3 take the first key and 4 to 6 the second, as far as
    // there are keys.
    this.parts.rewardList.goods = previewGoods(adventPrize(App.player.revolveLifeInfo.grade));
    App.layer.addToLayer(this, Layer.MapOverlay);
  }
}
