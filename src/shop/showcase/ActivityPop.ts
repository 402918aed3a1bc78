import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierSale } from "@/activity/purchase/TierSale";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { OfferPop, type OfferTexts } from "./OfferPop";

/** The window of activities that each sell one thing: it is bought first, then claimed. */
export abstract class ActivityPop extends OfferPop<FunnyVo> {
  private readonly sale = new TierSale(this.parts.buyBtn, this.parts.getImg);

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    this.parts.timeTxt.set({ textKey: "directbuy11", endedKey: "directbuy12" });
  }

  /** Opens on what has been bought and waits, or else on the first offer that is not done with. */
  protected openOnNews(): void {
    const waiting = this.offers.findIndex(({ hasReceiveBag }) => hasReceiveBag);
    const open = this.offers.findIndex((activity) => !App.funny.checkHasGetOver(activity));
    this.index = Math.max(0, waiting >= 0 ? waiting : open);
  }

  protected describe({ bagList: [bag], p3, p4, endTime }: FunnyVo): OfferTexts {
    const rewards = bag ? App.funny.getGoodsListByBagData(bag) : [];
    return { rewards, rebate: p3, desc: p4.split("|")[0], endSecond: endTime };
  }

  protected showAction(activity: FunnyVo): void {
    const [bag] = activity.bagList;
    if (bag) this.sale.show(activity, bag);
    else this.parts.buyBtn.visible = this.parts.getImg.visible = false;
  }

  protected act(activity: FunnyVo): void {
    const [bag] = activity.bagList;
    if (bag) this.sale.run(activity, bag);
  }
}
