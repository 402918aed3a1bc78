import { checkReachByCondType } from "@/core/conditions/addCondition";
import { serverClock } from "@/core/time/ServerClock";
import { sequence } from "@/core/utils/lists";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { singleton } from "@/core/utils/singleton";
import type { FurnaceRecord, FurnaceSlot } from "./protocol";
import { currentIndex, openSlotCount, speedableIndexes } from "./rules";

/** The role's own furnace (`App.refin`). */
export class RefiningManager {
  /** The slot that was refining when the record came, or −1. */
  currIndex = 0;
  /** The slot that the player is filling. */
  Index = 0;
  /** The length of the slot list when the slots were last drawn. */
  posNum = 0;
  private readonly record: FurnaceRecord = {};

  static get instance(): RefiningManager {
    return singleton(RefiningManager);
  }

  get info(): FurnaceRecord {
    return this.record;
  }

  /** Fields that the payload lacks keep their values. */
  set info(payload: FurnaceRecord) {
    ObjectUtil.oto(payload, this.record);
    this.currIndex = this.getCurrentIndexByTime();
  }

  get currentSlot(): FurnaceSlot | undefined {
    return this.slotAt(this.getCurrentIndexByTime());
  }

  /** The slots that are unlocked and empty. */
  get freeIndexes(): number[] {
    const unlocked = sequence(openSlotCount(checkReachByCondType));
    return unlocked.filter((index) => !this.slotAt(index));
  }

  slotAt(index: number): FurnaceSlot | undefined {
    return this.record.pis?.[index] ?? undefined;
  }

  getCurrentIndexByTime(): number {
    return currentIndex(this.record, serverClock.serverSecond);
  }

  getCanSpeedIndexs(): number[] {
    return speedableIndexes(this.record, serverClock.serverSecond);
  }
}
