/*
 * Shows the seven login rewards as rows with days come against the day needed, redrawn whenever
 * the hall changes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { type HallStep, loginSteps } from "../hallRules";
import { RewardHallMsgProxy } from "../RewardHallMsgProxy";
import { HallPage, type StepEntry } from "./HallPage";

/** The rewards of the first seven days on which the player comes. */
export class SevenLoginView extends HallPage {
  constructor() {
    super("SevenLoginView", "login", GEvent.REWARD_HALL_UPDATE);
  }

  protected steps(): HallStep[] {
    return loginSteps(App.rewardHall);
  }

  /**
   * The target is the day itself, so the index is not needed.
   */
  protected entryOf(day: number): StepEntry {
    return {
      title: Language.getString("hall_login_step", day),
      progress: [App.rewardHall.logindays, day],
      // Sends the day, from 1, though its bit in the mask is day - 1.
      claim: () => RewardHallMsgProxy.sendgetSevenLoginReward(day),
    };
  }
}
