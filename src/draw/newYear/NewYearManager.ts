/*
 * Holds what the server has told of the new-year event and answers questions about it. Three
 * partial records start empty and are filled in place from pushes, so the getters fall back to
 * defaults until the first push has come. Claimed rewards are looked up by joining a row of the
 * gift table to the ids in a record. Trial progress is not kept here but counted from the task
 * records.
 */
import type { EditionEvent } from "@/activity/editions/EditionEvent";
import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import { TaskType } from "@/guide/task/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { GiftStatus, type NewYearDraws, type NewYearHunt, type NewYearInfo, NewYearSwitch } from "./protocol";
import { giftRows, isTrialFinished, NewYearGifts } from "./rules";

const FIRST_EDITION = 1;

/** The new-year event (`App.newyear`). */
export class NewYearManager implements EditionEvent {
  /**
   * The proxy passes info and drawInfo on by reference when it registers, so these objects must be
   * filled and not replaced.
   */
  readonly info: Partial<NewYearInfo> = {};
  readonly drawInfo: Partial<NewYearDraws> = {};
  readonly hunterInfo: Partial<NewYearHunt> = {};

  /** The switch of each page, by the number of its tab from 1. */
  readonly opTypeDir: Readonly<Record<number, number>> = {
    1: NewYearSwitch.Draw,
    2: NewYearSwitch.Hunter,
    3: NewYearSwitch.Trial,
    4: NewYearSwitch.Camp,
    5: NewYearSwitch.Shop,
    6: NewYearSwitch.Rebate,
    7: NewYearSwitch.Rebate,
  };

  static get instance(): NewYearManager {
    return singleton(NewYearManager);
  }

  get currCount(): number {
    return this.info.c ?? FIRST_EDITION;
  }

  /**
   * The start second belongs to the event and the end second does not. With no info yet both are
   * 0, which counts as ended.
   */
  isEnd(): boolean {
    const { st = 0, et = 0 } = this.info;
    const now = App.clock.serverSecond;
    return now < st || now >= et;
  }

  /** 0 between two editions. */
  getEndTime(): number {
    return this.isEnd() ? 0 : (this.info.et ?? 0);
  }

  getOpenGiftStatus(): GiftStatus {
    return this.info.g ?? GiftStatus.Closed;
  }

  checkTrialFin(): boolean {
    return isTrialFinished(this.getAllDemonTaskFinCount(TaskType.NewYearTrial));
  }

  getAllDemonTaskFinCount(taskType: number): number {
    return Object.values(App.task.getTasksByType(taskType)).filter(({ fin }) => fin).length;
  }

  getCurrCampTemp(edition: number): CampTemp | undefined {
    return App.campaign.getCampsByType(CampType.NewYear).find(({ chapter }) => chapter === edition);
  }

  /**
   * Cleared floors are known for the present edition alone, so another edition gets 0.
   */
  getCurrChapter(edition: number): number {
    return edition === this.currCount ? (this.info.f ?? 0) : 0;
  }

  getDrawCount(): number {
    return this.drawInfo.n ?? 0;
  }

  /** Rewards are counted from 1, in the order of their table. */
  getDrawStatus(place: number): boolean {
    return isClaimed(NewYearGifts.Draws, place, this.drawInfo);
  }

  getHunterCount(): number {
    return this.hunterInfo.n ?? 0;
  }

  getHunterStatus(place: number): boolean {
    return isClaimed(NewYearGifts.Kills, place, this.hunterInfo);
  }

  getHunterHp(): number {
    return this.hunterInfo.hp ?? 0;
  }
}

/**
 * Place 1 is row 0 of the table. A place without a row looks for id 0, and a record without a list
 * has nothing claimed.
 */
function isClaimed(mastype: number, place: number, { b = [] }: Partial<NewYearDraws>): boolean {
  return b.includes(giftRows(mastype)[place - 1]?.tid ?? 0);
}
