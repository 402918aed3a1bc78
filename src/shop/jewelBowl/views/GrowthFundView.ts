/*
 * Shows one growth fund as a page: a banner, the button that buys the fund, and a list of rows to
 * claim. The fund number given to the constructor picks the banner, the price and the rewards.
 * App.jewelbowl holds a day record and a step record for the fund, and each of the two update
 * events rebuilds the list from both. A tap changes nothing on the page by itself: it leads to a
 * request, and the rows follow when an event arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { CHARGING_CLOSED, canOrder } from "@/core/player/charging";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { type PartsOf, skin } from "@/engine";
import { confirmTicket } from "@/shop/payment/confirmTicket";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { footer, page, primaryButton, stamp } from "@/widgets/theme";
import { JBOWL_BANNER } from "../bowlArt";
import { JewelBowlMsgProxy } from "../JewelBowlMsgProxy";
import { FundOp, type GrowthFundStepVo, type GrowthFundVo } from "../protocol";
import { canClaimStep, FUND_DAYS, FUND_PRICES, FUND_STEPS, fundReward, fundStepReward } from "../rules";

/**
 * A function and not one shared skin, because the banner depends on the fund. Any number other
 * than 1 gets the second banner.
 */
const fundSkin = (fund: number) =>
  skin("GrowthFundView", () => {
    const banner = bannerView({ alignSelf: "center", type: fund === 1 ? JBOWL_BANNER.fund1 : JBOWL_BANNER.fund2 });
    const buyBtn = primaryButton("shop6", { width: 160 });
    const boughtMark = stamp("flg_active", "jade");
    const itemList = claimList();
    return {
      root: page(banner, itemList, footer({ height: 60 }, buyBtn, boughtMark)),
      parts: { buyBtn, boughtMark, itemList },
    };
  });

/** A fund pays for every day on which the player comes, also for those before it was bought. */
export class GrowthFundView extends BaseUI<PartsOf<ReturnType<typeof fundSkin>>> {
  private readonly guard = new TapGuard();

  constructor(private readonly fund: number) {
    super("GrowthFundView", fundSkin(fund));
  }

  protected override initView(): void {
    addBtnEff(this.parts.buyBtn);
  }

  protected override initData(): void {
    this.onTap(this.parts.buyBtn, this.buy);
    this.refreshOn([GEvent.GROWTH_FUND_UPDATE, GEvent.GROWTH_FUND_STEP_UPDATE], this.updateView);
    this.updateView();
  }

  /** A voucher buys it also where paying is not allowed. */
  private get isPayable(): boolean {
    return canOrder(FUND_PRICES[this.fund] ?? 0);
  }

  private updateView(): void {
    const { buyBtn, boughtMark, itemList } = this.parts;
    const info = App.jewelbowl.getGrowthInfoByType(this.fund);
    const steps = App.jewelbowl.getGrowthStepInfoByType(this.fund);
    // Without a day record the fund counts as not bought, so the buy button can show while the
    // list is still empty.
    const isBought = Boolean(info?.ib);
    buyBtn.set({
      visible: !isBought && this.isPayable,
      label: Language.getString("purchase02", FUND_PRICES[this.fund] ?? 0),
    });
    boughtMark.visible = isBought;
    // A step row reads the claimed days from one record and the steps already taken from the
    // other, so with either absent the list stays empty. The steps stand above the days.
    itemList.entries =
      info && steps
        ? [
            ...FUND_STEPS.map((days) => this.describeStep(days, info, steps)),
            ...sequence(FUND_DAYS, 1).map((day) => this.describeDay(day, info)),
          ]
        : [];
  }

  private buy(): void {
    // The buy button and the go action of the day rows both end here, so they share one guard.
    if (!this.guard.accept()) return;
    confirmTicket(FUND_PRICES[this.fund] ?? 0, () => JewelBowlMsgProxy.sendGrowthFund(FundOp.Buy, this.fund));
  }

  /**
   * With nfd 6, hgd 4 and the fund bought, days 1 to 4 are claimed, 5 and 6 can be claimed, and 7
   * is still to come. Not bought, the days up to 6 offer the purchase, or the reason why it is
   * closed.
   */
  private describeDay(day: number, { nfd, hgd, ib }: GrowthFundVo): ClaimEntry {
    // On the days that have come, only the purchase is missing.
    const lacksFund = !ib && day <= nfd;
    return {
      title: Language.getString("public131", day),
      rewards: fundReward(this.fund, day),
      state: claimStateOf(ib > 0 && day <= nfd, day <= hgd),
      go: lacksFund && this.isPayable ? () => this.buy() : undefined,
      reason: lacksFund && !this.isPayable ? Language.getString(CHARGING_CLOSED) : undefined,
      goKey: "shop6",
      // The request names the fund but no day, so the row that was tapped makes no difference to
      // what is sent.
      claim: () => JewelBowlMsgProxy.sendGrowthFund(FundOp.Claim, this.fund),
    };
  }

  /**
   * Steps count claimed days, not days that have come. With hgd 7 and got holding 5, step 5 is
   * done and step 10 shows 7 of 10, not yet claimable.
   */
  private describeStep(days: number, info: GrowthFundVo, steps: GrowthFundStepVo): ClaimEntry {
    return {
      title: Language.getString("growthfund_step", days),
      rewards: fundStepReward(this.fund, days),
      progress: [info.hgd, days],
      state: claimStateOf(canClaimStep(info, steps, days), steps.got.includes(days)),
      claim: () => JewelBowlMsgProxy.sendGrowthFundStep(this.fund, days),
    };
  }
}
