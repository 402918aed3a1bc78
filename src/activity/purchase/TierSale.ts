/*
 * Drives one sale button through its three states: buy, take and done. The owner calls show
 * whenever the tier or activity changes, and run when the player taps. Both read the tier's status
 * afresh, so nothing about the sale is kept here between calls except the tap guard. The
 * activity's p2 decides whether the price is paid in points or through the ticket purchase.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import type { SimpleEffectBtn3 } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { FunnyMsgProxy } from "../model/FunnyMsgProxy";
import type { FunnyVo } from "../model/FunnyVo";
import { TierOp, TierStatus } from "../model/protocol";

/** Runs the button that buys and then takes a tier for sale, and the mark that takes its place afterwards. */
export class TierSale {
  private readonly guard = new TapGuard();

  constructor(
    private readonly button: SimpleEffectBtn3,
    private readonly doneMark: DisplayObject,
  ) {
    button.on("refused", () => showTip("directbuy13"));
  }

  show(activity: FunnyVo, tier: FunnyBagVo): void {
    const isClaimable = tier.status === TierStatus.Claimable;
    const price = priceOf(tier);
    if (isClaimable) this.button.set({ smallIcon: "", label: Language.getString("104") });
    else if (activity.p2) this.button.price = { tid: Currency.point, count: price };
    else this.button.set({ smallIcon: "", label: Language.getString("purchase02", price) });
    // A tier that can be taken keeps its button enabled even when the activity is no longer in
    // progress.
    this.button.set({
      visible: tier.status !== TierStatus.Claimed,
      enabled: isClaimable || activity.isProcessing,
    });
    this.doneMark.visible = tier.status === TierStatus.Claimed;
    showRedPoint(this.button, isClaimable);
  }

  /**
   * The order of the checks matters: the end time comes before both taking and buying, and the
   * balance is looked at only for a purchase in points.
   */
  run(activity: FunnyVo, tier: FunnyBagVo): void {
    const isClaimable = tier.status === TierStatus.Claimable;
    const price = priceOf(tier);
    // The status is tested first, so a tap on a claimed tier never reaches the guard.
    if (tier.status === TierStatus.Claimed || !this.guard.accept()) return;
    if (activity.endTime < App.clock.serverSecond) {
      showTip(isClaimable ? "directbuy14" : "directbuy13");
    } else if (isClaimable) {
      FunnyMsgProxy.sendReceiveReward(tier.id, null, { op: TierOp.Take });
    } else if (!activity.p2) {
      FunnyMsgProxy.buyFunnyBagWithTicket(tier.id, null, { op: TierOp.Buy }, price);
    } else if (App.goods.getCountByTId(Currency.point) < price) {
      // Asks only for what is lacking: with a price of 300 and 120 points held, it passes 180.
      OutputAlert.show(Currency.point, price - App.goods.getCountByTId(Currency.point));
    } else {
      // Same request as for taking; only the op tells the two apart.
      FunnyMsgProxy.sendReceiveReward(tier.id, null, { op: TierOp.Buy });
    }
  }
}

/**
 * A tier without condition info counts as costing 0.
 */
const priceOf = (tier: FunnyBagVo): number => tier.getConditionInfo()?.value ?? 0;
