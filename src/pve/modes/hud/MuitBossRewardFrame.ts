import { GEvent } from "@/core/events/GEvent";
import { previewGoods, previewKeys } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, panel, spacing } from "@/widgets/theme";

interface Tier {
  key: string;
  index: number;
}

const rewardItemSkin = skin("MuitBossRewardItem", () => {
  const titleTxt = heading();
  const goodsStrip = rewardStrip({ justify: "start" });
  return { root: panel(titleTxt, goodsStrip), parts: { titleTxt, goodsStrip } };
});

/** What one place in the ranking, or the owner, gets. */
class MuitBossRewardItem extends BaseItemRenderer<Tier, PartsOf<typeof rewardItemSkin>> {
  constructor() {
    super(rewardItemSkin);
  }

  protected override dataChanged({ key, index }: Tier): void {
    this.parts.titleTxt.text = Language.getString(`boss_reward_${index}`);
    this.parts.goodsStrip.goods = previewGoods(key);
  }
}

const bossRewardSkin = skin("MuitBossRewardFrame", () => {
  const rewardList = list({ renderer: MuitBossRewardItem, gap: spacing.sm });
  const frameGroup = popGroup("boss_reward_title", scroller({ maxHeight: 480 }, rewardList));
  return { root: frameGroup, parts: { frameGroup, rewardList } };
});

/** The rewards of a boss, from the first place down. */
export class MuitBossRewardFrame extends BasePopFrame<PartsOf<typeof bossRewardSkin>> {
  constructor() {
    super("MuitBossRewardFrame", bossRewardSkin);
  }

  override preData(keys: string | number | undefined): void {
    this.parts.rewardList.items = previewKeys(keys).map((key, index): Tier => ({ key, index: index + 1 }));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }
}
