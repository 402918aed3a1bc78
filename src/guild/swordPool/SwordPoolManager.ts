/*
 * Holds the state of the sword pool in one shared instance. The getters replace missing fields by
 * 0, false or an empty list, so readers need no checks of their own.
 */
import { singleton } from "@/core/utils/singleton";
import type { PoolSword, SwordPoolInfo } from "./protocol";

/** The guild's sword pool (`App.swordpool`). */
export class SwordPoolManager {
  mainInfo: SwordPoolInfo = {};
  /** The page of swords that is shown, from 1. */
  curPage = 1;

  static get instance(): SwordPoolManager {
    return singleton(SwordPoolManager);
  }

  get checkOpen(): boolean {
    // With num missing or 0 the pool counts as closed, as it does while mainInfo is still empty.
    return this.getActNum > 0;
  }

  get getActNum(): number {
    return this.mainInfo.num ?? 0;
  }

  get getLevel(): number {
    return this.mainInfo.level ?? 0;
  }

  get getCurExp(): number {
    return this.mainInfo.exp ?? 0;
  }

  /** In milliseconds. */
  get getRankEndTime(): number {
    return this.mainInfo.endtime ?? 0;
  }

  get isWorship(): boolean {
    return this.mainInfo.worship ?? false;
  }

  get getList(): readonly PoolSword[] {
    return this.mainInfo.list ?? [];
  }
}
