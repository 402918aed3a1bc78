/*
 * Shows the play-time rewards as rows with minutes played against minutes needed, redrawn whenever
 * the hall changes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { MINUTE_SECONDS } from "@/core/time/units";
import { type HallStep, onlineSteps } from "../hallRules";
import { RewardHallMsgProxy } from "../RewardHallMsgProxy";
import { HallPage, type StepEntry } from "./HallPage";

/** The rewards for the time played today. */
export class OnlineTimeView extends HallPage {
  constructor() {
    super("OnlineTimeView", "online", GEvent.REWARD_HALL_UPDATE);
  }

  protected steps(): HallStep[] {
    return onlineSteps(App.rewardHall);
  }

  /**
   * Progress rounds down, so with 1,799 seconds a 30-minute step reads 29 and is not yet reached.
   */
  protected entryOf(minutes: number, index: number): StepEntry {
    return {
      title: Language.getString("hall_online_step", minutes),
      progress: [Math.floor(App.rewardHall.onlinetime / MINUTE_SECONDS), minutes],
      // Claimed by place in the row, from 0, not by its minutes.
      claim: () => RewardHallMsgProxy.sendGetOnlineTimeAward(index),
    };
  }
}
