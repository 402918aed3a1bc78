import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { singleton } from "@/core/utils/singleton";
import type { OfflineRecord } from "./protocol";
import { incomeGoods, MIN_OFFLINE_SECONDS, offlineSeconds, type SweepOffer, sweepOffer } from "./rules";

/** What the pops offer: the waiting income comes before any sweep. */
export const OpType = { None: 0, Receive: 1, FreeSweep: 2, PaidSweep: 3, Exhausted: 4 } as const;
export type OpType = (typeof OpType)[keyof typeof OpType];

/** Seconds until the income is worth a red dot; early in the game it is so sooner. */
const DOT_AFTER = { early: 1800, late: 14_400, lastEarlyChapter: 100 };

/** The offline income and today's sweeps (`App.raid`). */
export class RaidManager {
  count = 0;
  offliner: OfflineRecord = { faiCount: 0, box: 0, gp: 0, eq: 0, r_t: 0 };

  constructor() {
    DispatcherManager.addListener(QVEvent.UPDATE_HOUR24, () => {
      this.count = 0;
      this.offliner.mwc = 0;
      DispatcherManager.dispatch(GEvent.RAID_INFO_UPDATE);
    });
  }

  static get instance(): RaidManager {
    return singleton(RaidManager);
  }

  get elapsed(): number {
    return offlineSeconds(this.offliner.r_t, App.clock.serverSecond);
  }

  /** The record may be from before the income began. */
  get isCanGet(): boolean {
    return incomeGoods(this.offliner).length > 0 || this.elapsed >= MIN_OFFLINE_SECONDS;
  }

  get isWorthReceiving(): boolean {
    return this.elapsed >= (App.playerVo.chapter <= DOT_AFTER.lastEarlyChapter ? DOT_AFTER.early : DOT_AFTER.late);
  }

  get offer(): SweepOffer | undefined {
    return sweepOffer(this.count, this.offliner.mwc ?? 0, checkReachByCondType);
  }

  get opType(): OpType {
    const { offer } = this;
    if (!offer) return OpType.None;
    if (this.isCanGet) return OpType.Receive;
    if (offer.isFree) return OpType.FreeSweep;
    return offer.left > 0 ? OpType.PaidSweep : OpType.Exhausted;
  }
}
