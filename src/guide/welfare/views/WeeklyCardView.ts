import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { type HallStep, weeklySteps } from "../hallRules";
import { WEEKLY_CARD } from "../protocol";
import { RewardHallMsgProxy } from "../RewardHallMsgProxy";
import { HallPage, type StepEntry } from "./HallPage";

/** The seven days of the weekly card, which is on sale while none runs. */
export class WeeklyCardView extends HallPage {
  constructor() {
    super("WeeklyCardView", "weekly", GEvent.REWARD_HALL_UPDATE);
  }

  protected steps(): HallStep[] {
    return weeklySteps(App.rewardHall);
  }

  protected entryOf(day: number): StepEntry {
    return { title: Language.getString("sign_day", day), claim: RewardHallMsgProxy.receiveWeeklyCardReward };
  }

  protected override initEvent(): void {
    this.onTap(this.parts.actionBtn, () => App.directBuy.buy(WEEKLY_CARD.tid));
  }

  protected override updateView(): void {
    super.updateView();
    const price = IndulgenceGiftCate.instance.getTempById(WEEKLY_CARD.tid)?.price ?? 0;
    this.parts.actionBtn.label = Language.getString("hall_weekly_buy", price);
    this.parts.actions.visible = !App.rewardHall.isWeeklyCard;
  }
}
