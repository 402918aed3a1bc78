/*
 * Lays out an activity whose tasks are grouped by day and whose score unlocks rewards on a track.
 * Subclasses supply the tasks, the track and the score through hooks, and updateView reads all
 * three to fill the banner, the countdown, the track and the day tabs. Choosing a tab leads to
 * showTasks, which reads the tasks again from the current activity and sorts them into the list.
 * The first update that has days also picks the opening tab; later updates leave the selection
 * alone.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { rewardTrack, type TrackReward } from "@/widgets/kit/RewardTrack";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { listFor } from "@/widgets/rows/listFor";
import { bodyText, goldPanel, spacing } from "@/widgets/theme";
import { DeedItem } from "../../deeds/DeedItem";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { TierStatus } from "../../model/protocol";
import { isClaimedOut } from "../../model/rules";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { type DayTab, DayTabItem } from "./DayTabItem";

const viewSkin = (name: string, scenery: string) =>
  skin(name, () => {
    const banner = bannerView({ alignSelf: "center" });
    const totalScoreLab = bodyText();
    const timeLab = countdown("time_left", { endedKey: "public035" });
    const scoreTrack = rewardTrack({ alignSelf: "center" });
    const dayList = list({ renderer: DayTabItem, horizontal: true, gap: 3, requireSelection: true });
    const taskList = list({ renderer: DeedItem, gap: spacing.sm });
    const root = scenicPage(
      scenery,
      banner,
      goldPanel({ gap: 6 }, row(totalScoreLab, spacer(), timeLab), scoreTrack),
      dayList,
      scroller({ flex: 1 }, taskList),
    );
    return { root, parts: { banner, totalScoreLab, timeLab, scoreTrack, dayList, taskList } };
  });

/** Tasks by day, whose score fills a track of rewards. */
export abstract class DayTasksView extends ActivityView<PartsOf<ReturnType<typeof viewSkin>>> {
  /**
   * Set once a tab has been picked for the player, so that later updates do not pull them away
   * from the day they are looking at.
   */
  private hasChosenDay = false;

  constructor(
    id: string,
    /** The text that names the score. */
    private readonly scoreKey: string,
    scenery: string,
  ) {
    super(id, viewSkin(id, scenery));
  }

  /** Hook: the tasks of each day, from day 1 on. */
  protected abstract tasksOf(activity: FunnyVo): Readonly<Record<number, readonly FunnyBagVo[]>>;

  /** Hook: the rewards of the track, in order. */
  protected abstract track(activity: FunnyVo): readonly FunnyBagVo[];

  /**
   * The player's present score, in the same unit as the totalFinish of the track's tiers, since
   * the track compares the two.
   */
  protected abstract scoreOf(activity: FunnyVo): number;

  protected override initEvent(): void {
    this.parts.dayList.on("change", () => this.showTasks());
  }

  /**
   * Runs again on fresh data, so apart from the opening tab everything here is written anew.
   */
  protected updateView(activity: FunnyVo): void {
    const { banner, totalScoreLab, timeLab, scoreTrack, dayList } = this.parts;
    const score = this.scoreOf(activity);
    const today = App.funny.getQMKHCurDay(activity);
    const tasks = this.tasksOf(activity);
    // The highest day number sets how many tabs there are, and a day without tasks still gets one.
    // With tasks for days 1 and 3 there are three tabs, the second showing 0 of 0. The 0 keeps the
    // maximum finite when there are no tasks.
    const days = sequence(Math.max(0, ...Object.keys(tasks).map(Number)), 1).map((day) =>
      dayTab(day, tasks[day] ?? [], day <= today),
    );
    banner.funnyVo = activity;
    totalScoreLab.richText = Language.getString(this.scoreKey, score);
    showTimeLeft(timeLab, activity);
    scoreTrack.show({ count: score, rewards: this.track(activity).map(trackReward) });
    dayList.items = days;
    // While there are no days the flag stays unset, so the choice waits for an update that brings
    // some.
    if (!this.hasChosenDay && days.length > 0) {
      this.hasChosenDay = true;
      const waiting = days.findIndex(({ hasReward }) => hasReward);
      // The first day with a reward to claim wins, otherwise today. Today is capped to the last
      // tab: on day 9 of 7 days the index is 7 - 1 = 6.
      dayList.selectedIndex = waiting >= 0 ? waiting : Math.min(today, days.length) - 1;
    }
    // Called directly as well, because the tasks may have changed while the selected tab stays the
    // same.
    this.showTasks();
  }

  private showTasks(): void {
    // Tabs count from 0 and days from 1. The two match because the tabs run from day 1 without
    // gaps.
    const day = this.parts.dayList.selectedIndex + 1;
    const tasks = this.funnyData ? this.tasksOf(this.funnyData)[day] : undefined;
    // The sorted list is a copy, so the order of the activity's own tasks is left as it was.
    listFor(this.parts.taskList, day, (tasks ?? []).toSorted(App.funny.bagListSortFunc));
  }
}

/**
 * Passed straight to map, which supplies the index and the whole array; these two mark the last
 * tier as the great one.
 */
function trackReward(tier: FunnyBagVo, index: number, tiers: readonly FunnyBagVo[]): TrackReward {
  return {
    need: tier.totalFinish,
    goods: tier.rewardGoodsList,
    isClaimed: isClaimedOut(tier),
    waitsPale: true,
    isGreat: index === tiers.length - 1,
    // Sends the request and changes nothing locally, so the track looks the same until the
    // activity is updated.
    claim: () => FunnyMsgProxy.sendReceiveReward(tier.id),
  };
}

/**
 * A reward on a day still to come is left out of hasReward, so its tab carries no dot.
 */
function dayTab(day: number, tasks: readonly FunnyBagVo[], hasBegun: boolean): DayTab {
  // Counts by exact status, so a finished task whose reward still waits is not yet done. Of four
  // tasks with two claimed and one claimable, the tab shows 2 of 4 and a dot.
  const count = (wanted: TierStatus) => tasks.filter(({ status }) => status === wanted).length;
  return {
    day,
    hasBegun,
    done: count(TierStatus.Claimed),
    total: tasks.length,
    hasReward: hasBegun && count(TierStatus.Claimable) > 0,
  };
}
