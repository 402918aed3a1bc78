import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { UpgradeTemp } from "@/core/config/rows";
import { MS_PER_SECOND } from "@/core/time/units";
import { sequence } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { SkgmType } from "@/shikigami/model/protocol";
import type { CampTemp } from "../campaign/camps";
import { floorsOf, noProgress } from "../outputCamps/rules";
import type { TimeBossRecord, TimeTravel, UpInfo } from "./protocol";
import { UP_SLOTS } from "./protocol";
import { slotToTake, TimeCamps, UP_PLACES, type UpSlot } from "./rules";

const NO_BOSS: TimeBossRecord = { l: 1, hp: 0, mhp: 0, best: 0 };

/** The three worlds behind the space-time door (`App.timeplay`): their camps and bosses, and the up selection. */
export class TimePlayManager {
  upInfo: UpInfo = {};
  readonly timeTravelInfo: TimeTravel = { etime: 0, b: {} };
  readonly camps = new TimeCamps(
    noProgress(),
    () => App.clock.serverSecond,
    () => this.getUpRare(),
  );

  static get instance(): TimePlayManager {
    return singleton(TimePlayManager);
  }

  // The up selection

  /** 0 for an empty slot. */
  getUpSubtypeByIndex(slot: number): number {
    return this.upInfo.k?.[slot] ?? 0;
  }

  getUpRare(): number {
    return this.upInfo.pre ?? 0;
  }

  getIsUpBySub(card: number): boolean {
    return this.getIndexBySub(card) > 0;
  }

  /** 0 for a companion that is in no slot. */
  getIndexBySub(card: number): number {
    return sequence(UP_PLACES, 1).find((slot) => this.getUpSubtypeByIndex(slot) === card) ?? 0;
  }

  isSlotOpen(slot: number): boolean {
    return PrivilegeHelp.isReachByMasTypeAndSonType(UP_SLOTS, slot);
  }

  /** What a newcomer must exceed: 0 while an open slot is empty. */
  getCurrUpMinCap(): number {
    return slotToTake(this.openSlots)?.power ?? Number.POSITIVE_INFINITY;
  }

  /** Those that the player owns. */
  get companions(): UpgradeTemp[] {
    return rowsOf(SkgmType.Card).filter(({ sonType }) => App.shikigami.getStarByType(sonType) > 0);
  }

  powerOf(card: number): number {
    return App.shikigami.getStarCapByType(card) + App.shikigami.getGodWareCapBySub(card);
  }

  private get openSlots(): UpSlot[] {
    return sequence(UP_PLACES, 1)
      .filter((slot) => this.isSlotOpen(slot))
      .map((slot) => {
        const card = this.getUpSubtypeByIndex(slot);
        return { slot, card, power: card ? this.powerOf(card) : 0 };
      });
  }

  // The camps and the bosses

  /** The first camp of a world that is not cleared, or else the last one. */
  getCanChallengeCamp(world: number): CampTemp | undefined {
    const camps = this.camps.campsOfArea(world);
    return camps.find((camp) => this.camps.getCampFloor(camp) < floorsOf(camp)) ?? camps.at(-1);
  }

  /** The server second at which all bosses begin anew. */
  get seasonEnd(): number {
    return this.timeTravelInfo.etime / MS_PER_SECOND;
  }

  bossOf({ mapid }: CampTemp): TimeBossRecord {
    return this.timeTravelInfo.b[mapid] ?? NO_BOSS;
  }
}
