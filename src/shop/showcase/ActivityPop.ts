import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierOp, TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { OfferPop, type OfferTexts } from "./OfferPop";

/** The window of activities that each sell one thing for money: it is bought first, then claimed. */
export abstract class ActivityPop extends OfferPop<FunnyVo> {
  private readonly guard = new TapGuard();

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    this.parts.timeTxt.set({ textKey: "directbuy11", endedKey: "directbuy12" });
  }

  protected describe({ bagList: [bag], p3, p4, endTime }: FunnyVo): OfferTexts {
    const rewards = bag ? App.funny.getGoodsListByBagData(bag) : [];
    return { rewards, rebate: p3, desc: p4.split("|")[0], endSecond: endTime };
  }

  protected showAction({ bagList: [bag] }: FunnyVo): void {
    const { buyBtn, getImg } = this.parts;
    const isClaimable = bag?.status === TierStatus.Claimable;
    const price = Language.getString("purchase02", bag?.getConditionInfo()?.value ?? 0);
    buyBtn.set({
      smallIcon: "",
      label: isClaimable ? Language.getString("104") : price,
      visible: bag !== undefined && bag.status !== TierStatus.Claimed,
    });
    getImg.visible = bag?.status === TierStatus.Claimed;
    showRedPoint(buyBtn, isClaimable);
  }

  protected act({ bagList: [bag], endTime }: FunnyVo): void {
    if (!bag || !this.guard.accept()) return;
    const isClaimable = bag.status === TierStatus.Claimable;
    if (endTime < App.clock.serverSecond) {
      showTip(isClaimable ? "directbuy14" : "directbuy13");
    } else if (isClaimable) {
      FunnyMsgProxy.sendReceiveReward(bag.id, null, { op: TierOp.Take });
    } else {
      const price = bag.getConditionInfo()?.value ?? 0;
      FunnyMsgProxy.buyFunnyBagWithTicket(bag.id, null, { op: TierOp.Buy }, price);
    }
  }
}
