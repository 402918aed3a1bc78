/*
 * Configures the same base view as the daily task page, but without a `days` entry, because these
 * tasks are not split by day. The end time and the rewards are functions, so they follow `App.dd`
 * instead of being fixed when the view is built.
 */
import { EditionTrialView } from "@/activity/editions/views/EditionTrialView";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TaskType } from "@/guide/task/protocol";
import { demonPicture } from "../demonArt";
import { DemonGifts } from "../rules";
import { trackRewards } from "./trackRewards";

/** Tasks for the whole edition. */
export class DemonDispalyTrialView extends EditionTrialView {
  constructor() {
    super("DemonDispalyTrialView", {
      event: App.dd,
      taskType: TaskType.DemonTrial,
      events: [GEvent.TASK_DEMON_DISPLAY_TRIAL, GEvent.DEMON_DISPLAY],
      picture: () => demonPicture("judge"),
      talkKey: () => "dd_trial_talk",
      endSecond: () => App.dd.endSecond,
      rewards: () => trackRewards(DemonGifts.TrialTrack),
    });
  }
}
