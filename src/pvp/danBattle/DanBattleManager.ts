import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { DanBattleInfo, DanRival } from "./protocol";
import { DAN_RANKS, firstPlaceVip } from "./rules";

/** The ladder of the dans (`App.danbattle`). */
export class DanBattleManager {
  readonly danBattleInfo: DanBattleInfo = {
    count: 0,
    bought: 0,
    et: 0,
    hhl: 0,
    hh: 0,
    rfs: {},
    rks: [],
    reach_status: {},
  };

  static get instance(): DanBattleManager {
    return singleton(DanBattleManager);
  }

  /** The player's dan, from 1. */
  get dan(): number {
    return this.danBattleInfo.ll ?? 1;
  }

  /** Nobody in any dan stands above the player, and no fight brings him further. */
  get isAtTop(): boolean {
    return this.dan === DAN_RANKS.length && this.danBattleInfo.rk === 1;
  }

  /** Whether a rank of the player's dan is better than his own. Nothing is to be won from whoever holds another. */
  isBetterRank(rank: number): boolean {
    const { rk = 0 } = this.danBattleInfo;
    return rk === 0 || rank < rk;
  }

  /** Whether only the first place is left to be won in the player's dan. */
  get isSecond(): boolean {
    return this.danBattleInfo.rk === 2;
  }

  /** Whether there is a rank that the player may fight for. Not everybody may challenge the first place. */
  get canRise(): boolean {
    return this.isSecond ? this.getChallengeNeedVip() <= App.vip.svipGrade : !this.isAtTop;
  }

  get first(): DanRival | undefined {
    return this.danBattleInfo.rfs.rp_0;
  }

  /** The others whom the player may challenge, the best first. */
  get rivals(): DanRival[] {
    const { rp_0: _first, ...others } = this.danBattleInfo.rfs;
    return Object.values(others).sort((a, b) => a.rank - b.rank);
  }

  getChallengeNeedVip(): number {
    return firstPlaceVip(this.dan);
  }

  getStepRewardStatus(tid: number): boolean {
    return this.danBattleInfo.reach_status[tid] !== undefined;
  }
}
