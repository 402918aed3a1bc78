/*
 * Shows the tasks of an event's trial together with a track of rewards for the number finished.
 * The trial object supplies texts, times, rewards and, if the tasks come day by day, the tabs and
 * tasks of each day. initData picks the opening day and subscribes to the events, and updateView
 * then redraws head, track and tabs before it ends in showTasks. Choosing another day goes
 * straight to showTasks, since nothing above the list depends on the day.
 */
import { AiDescView } from "@/advance/shared/views/parts/BaseAIDescView";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, image, list, type PartsOf, row, skin, spacer } from "@/engine";
import type { TaskRecord } from "@/guide/task/TaskRecord";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { rewardTrack, type TrackReward } from "@/widgets/kit/RewardTrack";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { goldPanel, page, sectionHeading } from "@/widgets/theme";
import { type DayTab, DayTabItem } from "../../dayTasks/views/DayTabItem";
import type { EditionEvent } from "../EditionEvent";

/** Tasks that come day by day. */
export interface TaskDays {
  /** The first is day 1. */
  tabs(): readonly DayTab[];
  /** Nothing before the day has come. */
  tasks(day: number): readonly TaskRecord[];
}

export interface EditionTrial {
  event: EditionEvent;
  /** The list of its tasks. */
  taskType: number;
  /**
   * Left out when the tasks don't come by days; then the tabs are hidden and all tasks of taskType
   * share one list.
   */
  days?: TaskDays;
  /** The text that heads the rewards. */
  headingKey?: string;
  /** What has changed when the page is drawn anew. */
  events: readonly EventName[];
  /** The picture that heads the page, and the text of what its figure says. */
  picture(): string;
  talkKey(): string;
  /** What so many finished tasks earn. */
  rewards(): readonly TrackReward[];
  endSecond(): number;
}

const HEAD_HEIGHT = 150;

const trialSkin = (id: string, { headingKey = "edition_trial", days }: EditionTrial) =>
  skin(id, () => {
    const headImg = image({ left: 0, top: 0 });
    const talk = new AiDescView().set({ left: 176, verticalCenter: 0 });
    const doneTxt = sectionHeading(headingKey);
    const timeLab = countdown("time_left", { endedKey: "public035" });
    const track = rewardTrack({ alignSelf: "center" });
    // Made even without days, so that the set of parts is the same for each trial; it is merely
    // hidden then.
    const dayList = list({
      renderer: DayTabItem,
      horizontal: true,
      gap: 3,
      requireSelection: true,
      visible: days !== undefined,
    });
    const emptyTip = emptyListTip("edition_day_ahead", { alignSelf: "center", visible: false });
    const taskList = claimList();
    const root = page(
      group({ height: HEAD_HEIGHT }, headImg, talk),
      goldPanel({ gap: 6 }, doneTxt, track, row(spacer(), timeLab)),
      dayList,
      emptyTip,
      taskList,
    );
    return { root, parts: { headImg, talk, timeLab, track, dayList, emptyTip, taskList } };
  });

/** The trial of an event: its tasks, and what finishing so many of them earns. */
export class EditionTrialView extends BaseUI<PartsOf<ReturnType<typeof trialSkin>>> {
  constructor(
    id: string,
    private readonly trial: EditionTrial,
  ) {
    super(id, trialSkin(id, trial));
  }

  protected override initData(): void {
    const { dayList, talk } = this.parts;
    const tabs = this.trial.days?.tabs() ?? [];
    // A day with a reward waiting goes first, else the latest that has begun. With days 1 to 3
    // begun and a reward on day 2 the index is 1; with no reward it is 2.
    const waiting = tabs.findIndex(({ hasReward }) => hasReward);
    dayList.selectedIndex = waiting >= 0 ? waiting : tabs.findLastIndex(({ hasBegun }) => hasBegun);
    dayList.on("change", () => this.showTasks());
    talk.setTemp(Language.getString(this.trial.talkKey()));
    // The bag's update is added to the trial's own events, so a change in the player's goods
    // redraws the page too.
    this.refreshOn([...this.trial.events, GEvent.GOODPACKAGE_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { event, taskType, days, picture, endSecond } = this.trial;
    const { headImg, timeLab, track, dayList } = this.parts;
    headImg.source = picture();
    timeLab.endSecond = endSecond();
    track.show({ rewards: this.trial.rewards(), count: event.getAllDemonTaskFinCount(taskType) });
    // The tabs are read again at each update, because their reward and begun marks can change
    // while the page is open.
    if (days) dayList.items = days.tabs();
    // Called outright, as the tasks may have changed while the chosen day has not.
    this.showTasks();
  }

  private showTasks(): void {
    const { taskType, days } = this.trial;
    const { dayList, emptyTip, taskList } = this.parts;
    // The list counts from 0 and the days from 1.
    const day = dayList.selectedIndex + 1;
    // The fallback is for trials without days alone. A day still ahead gives an empty list, which
    // is not nullish, so it stays empty instead of showing every task of the type.
    const tasks = days?.tasks(day) ?? Object.values(App.task.getTasksByType(taskType));
    const entries = tasks.toSorted(App.task.taskCompareFun2).map((task) => taskEntry(task));
    // Only an empty day brings the tip; an empty list in a trial without days does not.
    emptyTip.visible = days !== undefined && entries.length === 0;
    taskList.show(day, entries);
  }
}
