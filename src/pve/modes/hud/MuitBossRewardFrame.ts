/*
 * Lists the rewards of a boss by tier, each as a title above a strip of goods. The caller's keys
 * and map type go through rewardTiers, which yields one entry per row, and each row looks up its
 * own goods. The contents are set once by preData, and no event refreshes them.
 */
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, panel, spacing } from "@/widgets/theme";
import { type RewardTier, rewardTiers } from "./rewardTiers";

const rewardItemSkin = skin("MuitBossRewardItem", () => {
  const titleTxt = heading();
  const goodsStrip = rewardStrip({ justify: "start" });
  return { root: panel(titleTxt, goodsStrip), parts: { titleTxt, goodsStrip } };
});

/** What one place in the ranking gets, or the owner. */
class MuitBossRewardItem extends BaseItemRenderer<RewardTier, PartsOf<typeof rewardItemSkin>> {
  constructor() {
    super(rewardItemSkin);
  }

  /**
   * Title and goods are both replaced, so a row that is given another tier keeps nothing of the
   * one before.
   */
  protected override dataChanged({ title, key }: RewardTier): void {
    this.parts.titleTxt.text = title;
    // A tier carries only a key, which is turned into goods when the row receives it.
    this.parts.goodsStrip.goods = previewGoods(key);
  }
}

const bossRewardSkin = skin("MuitBossRewardFrame", () => {
  const rewardList = list({ renderer: MuitBossRewardItem, gap: spacing.sm });
  const frameGroup = popGroup("boss_reward_title", scroller({ maxHeight: 480 }, rewardList));
  return { root: frameGroup, parts: { frameGroup, rewardList } };
});

/** The rewards of a boss, the best first. */
export class MuitBossRewardFrame extends BasePopFrame<PartsOf<typeof bossRewardSkin>> {
  constructor() {
    super("MuitBossRewardFrame", bossRewardSkin);
  }

  override preData(keys: string | number | undefined, mapType?: number): void {
    // The rows stand in the order in which rewardTiers returns them, as the list does not sort.
    // Undefined keys are passed on as they are.
    this.parts.rewardList.items = rewardTiers(keys, mapType);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }
}
