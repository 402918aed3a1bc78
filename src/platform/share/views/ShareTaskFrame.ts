/*
 * Builds the tabs for what invited friends earn: friend tasks, other tasks led by the activity
 * award, and the rebate. Every tab rests on a function that makes its entries anew from App.share,
 * and both the page and the red dot call it, so the two agree. Opening the frame asks for the
 * share data, whose pushes then update the model and fire the events that the tabs follow.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import type { ShareTaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { SHARE_UI_DATA } from "../protocol";
import { ACTIVITY_FOR_AWARD, ACTIVITY_PRIZE, REBATE_PER_YUAN } from "../rules";
import { shareTaskState } from "../ShareManager";
import { ShareMsgProxy } from "../ShareMsgProxy";
import { SHARE_TASK_EVENTS, ShareTaskView } from "./ShareTaskView";

/** What invited friends earn the player: tasks, and a rebate on their charges. */
export class ShareTaskFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      claimTab("share_friend_tasks", () => taskEntries(App.share.getFriendsTasks())),
      claimTab("share_other_tasks", () => [activityEntry(), ...taskEntries(App.share.getOtherTasks())]),
      // Nothing is to speak of paying where it is not allowed, unless friends have paid elsewhere.
      {
        ...claimTab("share_rebate", rebateEntries, "rebate"),
        // A rebate of 50 with 50 taken leaves 0 and hides the tab where charging is closed; with
        // 30 taken, the remaining 20 keeps it reachable.
        shown: () => App.platform.isOpenChange || App.share.rebateLeft > 0,
      },
    ]);
  }

  protected override initData(): void {
    CommonMsgProxy.getUiData(SHARE_UI_DATA);
  }
}

/**
 * The label serves three ends: tab key, text key and part of the banner's picture name. A new tab
 * therefore needs a text and a picture under the same name.
 */
function claimTab(label: string, entries: () => ClaimEntry[], howToTopic?: string): Tab {
  // Builds the whole list on each check, so entry functions should stay cheap and free of lasting
  // side effects.
  const check = () => entries().some(({ state }) => state === ClaimState.Claimable);
  const page = () => new ShareTaskView(`sharetask_json.${label}_png`, entries, howToTopic);
  return { key: label, label, page, redDot: { check, events: SHARE_TASK_EVENTS } };
}

function taskEntries(tasks: ShareTaskTemp[]): ClaimEntry[] {
  // Sorting changes the array in place. That is harmless to the config rows' order because
  // getFriendsTasks and getOtherTasks return freshly filtered arrays. The comparator is passed
  // without its object and so must not use this.
  return tasks.sort(App.share.sortShareTask).map((task) => ({
    title: task.desc ?? "",
    rewards: task.reward,
    progress: [task.prog ?? 0, task.value],
    state: shareTaskState(task),
    claim: () => ShareMsgProxy.claimTask(task.tid),
  }));
}

/**
 * The award can be earned again and again, so it never counts as claimed. With 23 days and 2
 * awards taken, 23 - 2 * 10 leaves 3 and the row shows 3 of 10; at 30 days it reaches 10 and can
 * be claimed. Days beyond 10 carry over to the next award.
 */
function activityEntry(): ClaimEntry {
  const { activeAward, activityLeft } = App.share;
  return {
    title: Language.getString("share_activity", activeAward),
    rewards: previewGoods(ACTIVITY_PRIZE),
    progress: [activityLeft, ACTIVITY_FOR_AWARD],
    state: claimStateOf(activityLeft >= ACTIVITY_FOR_AWARD, false),
    claim: ShareMsgProxy.claimActivity,
  };
}

/**
 * One row that is either claimable or unreached, never claimed, since later charges can add to the
 * total. With total 50 and taken 30 it offers 20.
 */
function rebateEntries(): ClaimEntry[] {
  const { rebateInfo, rebateLeft } = App.share;
  return [
    {
      title: Language.getString("share_rebate_desc", REBATE_PER_YUAN, rebateInfo.total),
      rewards: [{ tid: Currency.point, count: rebateLeft }],
      state: rebateLeft > 0 ? ClaimState.Claimable : ClaimState.Unreached,
      claim: ShareMsgProxy.claimRebate,
    },
  ];
}
