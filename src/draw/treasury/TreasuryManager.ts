import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";
import type { TreasuryPool } from "./protocol";
import { dropsLeft, slotsOf, takenOf } from "./rules";

const GREAT_SLOTS = 3;

/** One slot of the pool, for its list. */
export interface CrossArenaTreasuryVO {
  index: number;
  goodsInfo: GoodsInfo;
  dropnum: number;
  havenum: number;
  isBigReward: boolean;
}

/** The treasury's pool, and how it was before the last draw (`App.treasury`). */
export class TreasuryManager {
  curDrawData: TreasuryPool | undefined;
  lastDrawData: TreasuryPool | undefined;

  static get instance(): TreasuryManager {
    return singleton(TreasuryManager);
  }

  getDrawData(): CrossArenaTreasuryVO[] {
    const pool = this.curDrawData;
    if (!pool) return [];
    return Object.entries(pool.ag).map(([slot, { id, c, s }]) => ({
      index: Number(slot),
      goodsInfo: new GoodsInfo(id, c),
      dropnum: s,
      havenum: takenOf(pool, Number(slot)),
      isBigReward: Number(slot) <= GREAT_SLOTS,
    }));
  }

  /** The slots that the last draw has taken from; none of a pool that was dealt since. */
  getDrawItem(): number[] {
    const { curDrawData: now, lastDrawData: before } = this;
    if (!now || !before) return [];
    const slots = slotsOf(before);
    if (slots.some((slot) => before.ag[slot]?.itemid !== now.ag[slot]?.itemid)) return [];
    return slots.filter((slot) => takenOf(now, slot) > takenOf(before, slot));
  }

  /** Nothing before the server has told of a pool. */
  getReaminDrawNum(): number | undefined {
    return this.curDrawData && dropsLeft(this.curDrawData);
  }
}
