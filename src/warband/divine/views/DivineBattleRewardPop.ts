/*
 * Lists the rewards that wait for the player, one line for each fallen boss, and claims them with
 * a single button. The list is read from the expedition info when the popup is initialised and no
 * update event is bound, so it stays as it was until the popup closes. With nothing to claim, a
 * notice takes the place of the list and the button.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, escapeMarkup, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, footer, primaryButton, RED_DOT, rowPlate, spacing } from "@/widgets/theme";
import { DivineExpeditionMsgProxy } from "../DivineExpeditionMsgProxy";
import type { BossReward } from "../protocol";

const lineSkin = skin("DivineBattleRewardPopItem", () => {
  const wordTxt = bodyText();
  const rewardList = rewardStrip({ size: 56, justify: "start" });
  return { root: rowPlate(column({ flex: 1, gap: spacing.sm }, wordTxt, rewardList)), parts: { wordTxt, rewardList } };
});

class DivineBattleRewardPopItem extends BaseItemRenderer<BossReward, PartsOf<typeof lineSkin>> {
  constructor() {
    super(lineSkin);
  }

  protected override dataChanged({ eid, name }: BossReward): void {
    const boss = TemplateManager.getTriggEventTempById(eid);
    // An id without a template leaves the line untouched, as both the place name and the reward
    // preview need the template.
    if (!boss) return;
    // The name goes into richText, so its markup characters have to be escaped.
    this.parts.wordTxt.richText = Language.getString("dexp_27", escapeMarkup(name), App.dem.getEventIndexName(boss));
    this.parts.rewardList.goods = previewGoods(boss.preview);
  }
}

const popSkin = skin("DivineBattleRewardPop", () => {
  const itemList = list({ renderer: DivineBattleRewardPopItem, gap: spacing.sm });
  const listView = scroller({ height: 420 }, itemList);
  const condTxt = bodyText("divineExp13", { textAlign: "center" });
  const getBtn = primaryButton("104");
  const frameGroup = popGroup("divineExp16", listView, condTxt, footer(getBtn));
  return { root: frameGroup, parts: { frameGroup, itemList, listView, condTxt, getBtn } };
});

/** What the band's fallen bosses have left for the player. */
export class DivineBattleRewardPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("DivineBattleRewardPop", popSkin);
  }

  protected override initData(): void {
    const { itemList, listView, condTxt, getBtn } = this.parts;
    const rewards = App.dem.divineInfo.reward ?? [];
    // A copy keeps the list apart from the shared array of rewards, and a missing array has
    // already become an empty one.
    itemList.items = [...rewards];
    listView.visible = rewards.length > 0;
    // Exactly the opposite condition of the list and the button: with 0 rewards only this text
    // shows, with 1 or more it is hidden.
    condTxt.visible = rewards.length === 0;
    getBtn.set({ visible: rewards.length > 0, icon: RED_DOT });
    this.onTap(getBtn, () => {
      // The claim names no single reward, and the popup closes at once without waiting for an
      // answer.
      DivineExpeditionMsgProxy.claimRewards();
      this.dispose();
    });
  }
}
