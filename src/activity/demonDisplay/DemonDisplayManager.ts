import type { EditionEvent } from "@/activity/editions/EditionEvent";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { previewGoods } from "@/core/goods/goodsList";
import { MS_PER_SECOND } from "@/core/time/units";
import { DateUtil } from "@/core/utils/DateUtil";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import type { TaskRecord } from "@/guide/task/TaskRecord";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { heldNodes } from "./defence/rules";
import { magicAttrs, magicRow, monkeyAttrs, monkeyRow } from "./growth/rules";
import type { DemonChargeInfo, DemonDisplayInfo, DemonGrowthInfo, MonkeyState } from "./protocol";
import { dayOfEdition, dayOfTask, displayDays, prizesOf } from "./rules";

/** The display of demons, which comes back in editions (`App.dd`). */
export class DemonDisplayManager implements EditionEvent {
  readonly serverInfo: Partial<DemonDisplayInfo> = {};
  readonly chargeInfo: Partial<DemonChargeInfo> = {};
  readonly monkeyInfo: Partial<DemonGrowthInfo> = {};
  /** The frame clock when the time online was last told. */
  lastTime = 0;
  curDefendChapter = 1;
  curDefendRound = 0;

  /** The defence is a camp of its own, whose floors are its nodes. */
  readonly defence: EditionEvent = {
    currCount: 1,
    isEnd: () => this.isEnd(),
    getAllDemonTaskFinCount: (taskType) => this.getAllDemonTaskFinCount(taskType),
    getCurrCampTemp: () => App.campaign.getCampsByType(CampType.DemonDefence)[0],
    getCurrChapter: () => heldNodes(this.curDefendRound),
  };

  static get instance(): DemonDisplayManager {
    return singleton(DemonDisplayManager);
  }

  get currCount(): number {
    return this.serverInfo.c ?? 1;
  }

  get endSecond(): number {
    return this.serverInfo.end_t ?? 0;
  }

  /** Whether it has opened for the player. */
  get isEntered(): boolean {
    return Boolean(this.serverInfo.dr);
  }

  /** How long the player has been online today, in seconds. */
  get onlineSeconds(): number | undefined {
    const { olt } = this.serverInfo;
    return olt === undefined ? undefined : olt + Math.floor((GApp.timer - this.lastTime) / MS_PER_SECOND);
  }

  /** Also true before the first edition. */
  isEnd(): boolean {
    const { ac_t = 0, end_t = 0 } = this.serverInfo;
    const now = App.clock.serverSecond;
    return now < ac_t || now >= end_t;
  }

  // Tasks

  getDayData(): number[] {
    return displayDays();
  }

  getCurrentDay(): number {
    return dayOfEdition(DateUtil.getCurrDayZeroBySec(this.serverInfo.ac_t ?? 0), App.clock.serverSecond);
  }

  /** Nothing counts as done before its day has come. */
  getTaskTempsByDay(day: number): TaskRecord[] {
    const hasBegun = day <= this.getCurrentDay();
    return taskRows(TaskType.DemonDisplay)
      .filter((row) => dayOfTask(row) === day)
      .map((tem) => {
        const known = hasBegun ? App.task.getTaskByIdAndType(tem.tid, tem.tt) : undefined;
        return known ?? { tid: tem.tid, tt: tem.tt, pro: 0, fin: false, tem };
      });
  }

  getAllDemonTaskFinCount(taskType: number): number {
    const tasks =
      taskType === TaskType.DemonDisplay
        ? this.getDayData().flatMap((day) => this.getTaskTempsByDay(day))
        : Object.values(App.task.getTasksByType(taskType));
    return tasks.filter(({ fin }) => fin).length;
  }

  /** Whether a reward for finished tasks has been claimed. */
  isGetReward(tid: number): boolean {
    return this.serverInfo.m?.includes(tid) ?? false;
  }

  isGetChargeReward(tid: number): boolean {
    return this.chargeInfo.g?.includes(tid) ?? false;
  }

  // The camp

  getCurrCampTemp(edition: number): CampTemp | undefined {
    return App.campaign.getCampsByType(CampType.DemonDisplay).find(({ chapter }) => chapter === edition);
  }

  getCurrChapter(edition: number): number {
    return edition === this.currCount ? (this.serverInfo.f ?? 0) : 0;
  }

  // What grows in the sixth edition

  getMonkey(sonType: number): MonkeyState | undefined {
    return this.monkeyInfo.monkeys?.[sonType];
  }

  getMonkeyGrade(sonType: number): number {
    return this.getMonkey(sonType)?.grade ?? 0;
  }

  getMonkeystarGrade(sonType: number): number {
    return this.getMonkey(sonType)?.star ?? 0;
  }

  getMonkeyActiveStatue(sonType: number): boolean {
    return this.getMonkey(sonType) !== undefined;
  }

  getMonkeyMaxGrade(sonType: number): number {
    return monkeyRow(sonType)?.maxgrade ?? 0;
  }

  /** Of one that is not activated, the power that it would begin with. */
  getMonkeyCap(sonType: number): number {
    const row = monkeyRow(sonType);
    return row ? capOf(monkeyAttrs(row, this.getMonkey(sonType) ?? { grade: 1, star: 0 })) : 0;
  }

  /** Without a son type, the stars of all together. */
  getMagicalstarGrade(sonType?: number): number {
    const { magic = {} } = this.monkeyInfo;
    return sonType ? (magic[sonType] ?? 0) : sumOf(Object.values(magic), (star) => star);
  }

  getMagicalActiveStatue(sonType: number): boolean {
    return this.monkeyInfo.magic?.[sonType] !== undefined;
  }

  getMagicalCap(sonType: number): number {
    const row = magicRow(sonType);
    return row ? capOf(magicAttrs(row, this.getMagicalstarGrade(sonType))) : 0;
  }

  /** The finest prize of the draw, which its place on the hub shows. */
  getTid(): number {
    return previewGoods(prizesOf(this.currCount))[0]?.tid ?? 0;
  }
}
