/*
 * Shows the weekly card's seven days and, while no card runs, a button that buys one. Buying first
 * checks the player's points, then asks for confirmation.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { type HallStep, weeklySteps } from "../hallRules";
import { WEEKLY_CARD } from "../protocol";
import { RewardHallMsgProxy } from "../RewardHallMsgProxy";
import { HallPage, type StepEntry } from "./HallPage";

const cardPrice = () => IndulgenceGiftCate.instance.getTempById(WEEKLY_CARD.tid)?.price ?? 0;

/** The seven days of the weekly card, which is on sale while none runs. */
export class WeeklyCardView extends HallPage {
  constructor() {
    super("WeeklyCardView", "weekly", GEvent.REWARD_HALL_UPDATE);
  }

  protected steps(): HallStep[] {
    return weeklySteps(App.rewardHall);
  }

  protected entryOf(day: number): StepEntry {
    // The claim names no day, since at most one is claimable: with 3 days claimed and today's
    // still open, that is day 4.
    return { title: Language.getString("sign_day", day), claim: RewardHallMsgProxy.receiveWeeklyCardReward };
  }

  /**
   * HallPage hooks its change event in initData, so this override does not displace it.
   */
  protected override initEvent(): void {
    this.onTap(this.parts.actionBtn, this.buyCard);
  }

  protected override updateView(): void {
    // The rows come from HallPage; only the button and its footer are added here.
    super.updateView();
    this.parts.actionBtn.label = Language.getString("hall_weekly_buy", cardPrice());
    this.parts.actions.visible = !App.rewardHall.isWeeklyCard;
  }

  private buyCard(): void {
    // At a price of 300 with 120 points held, 180 are lacking and the player is shown how to get
    // them instead of the question.
    const lacking = cardPrice() - App.goods.getCountByTId(Currency.point);
    if (lacking > 0) {
      OutputAlert.show(Currency.point, lacking);
      return;
    }
    const confirm = () => App.directBuy.buy(WEEKLY_CARD.tid);
    Alert.show(Language.getString("hall_weekly_ask", cardPrice()), { confirm });
  }
}
