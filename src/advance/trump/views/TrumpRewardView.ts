/*
 * Lists the reward packs of one system, each with its goal, its goods and a button to take it.
 * `preData` receives the code and `sonType` that the frame passes to `turnTo`, picks the backdrop
 * and loads the packs; `updateView` then sorts them into the list. The reward events repeat only
 * the sorting, as the set of packs changes only with the code or `sonType`.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp, packGoal } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, FILL, group, image, list, type PartsOf, scroller, skin } from "@/engine";
import { isPackBought } from "@/shop/packs/isPackBought";
import { BasePackOrShopItem } from "@/widgets/rows/BasePackOrShopItem";
import { page, spacing } from "@/widgets/theme";
import { REWARD_EVENTS, rewardedSystem, takeReward } from "../trumpRewards";

class TrumpRewardItem extends BasePackOrShopItem<GiftPackTemp> {
  protected override updateView(pack: GiftPackTemp): void {
    const { titleLab, rewardGroup, buyBtn, goBtn } = this.parts;
    const isDue = isGPackCanShowByTemp(pack);
    titleLab.richText = packGoal(pack);
    rewardGroup.items = App.goods.getGoodsListByPreId(pack.preview ?? "");
    // A pack not yet taken keeps its button while its goal is unmet, but disabled, so the player
    // sees what is to come.
    buyBtn.set({ label: Language.getString("trump_reward_take"), visible: !isPackBought(pack), enabled: isDue });
    showRedPoint(buyBtn, isDue);
    this.hideCostICon();
    goBtn.visible = false;
    // `!pack.price` holds for a missing price as well as for 0.
    this.showDone(isPackBought(pack), !pack.price);
  }

  protected override __buyHandler(): void {
    // A row may have no pack, and then the tap does nothing.
    if (this.data) takeReward(this.data);
  }
}

const rewardSkin = skin("TrumpRewardView", () => {
  const packList = list({ renderer: TrumpRewardItem, gap: spacing.sm });
  const bgImg = image(COVER);
  return { root: group(FILL, bgImg, page(scroller({ flex: 1 }, packList))), parts: { bgImg, packList } };
});

/** A line of free packs, those that are taken last. */
export class TrumpRewardView extends BaseUI<PartsOf<typeof rewardSkin>> {
  private packs: GiftPackTemp[] = [];

  constructor() {
    super("TrumpRewardView", rewardSkin);
  }

  preData(code: unknown, sonType: unknown): void {
    // Null clears the backdrop of the system shown before, when the new code has no system or no
    // art.
    this.parts.bgImg.source = rewardedSystem(Number(code))?.gradeArt?.backdrop ?? null;
    this.packs = IndulgenceGiftCate.instance.getTempByMasAndsontype(Number(code), Number(sonType));
    this.updateView();
  }

  protected override initEvent(): void {
    this.refreshOn(REWARD_EVENTS, this.updateView);
  }

  private updateView(): void {
    // `sort` works in place, so it gets a copy, and the array that came from the config keeps its
    // order.
    this.parts.packList.items = [...this.packs].sort(App.directBuy.packSort);
  }
}
