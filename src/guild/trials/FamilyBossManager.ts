import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { isopen } from "@/core/switches/switchTests";
import { singleton } from "@/core/utils/singleton";
import type { BossCounts, BossPanel, TowerInfo, TrialBoss, TrialCounts } from "./protocol";
import { TrialsSwitch } from "./protocol";
import { goldKey, opensAt, stageDamage, stageOfDamage } from "./rules";
import { trailSort } from "./trialBosses";

/** Once a mode opens, the server takes a moment to call its foes. */
const OPENING_SECONDS = 5;

/** The guild's boss, its trial tower and its trial bosses (`App.familyboss`). */
export class FamilyBossManager {
  readonly fb_panelInfo: BossPanel = { l: 1, m: 0, h: 0 };
  readonly familyBossInfo: BossCounts = { c: 0, bc: 0, ccc: 0, sas: 0, stime: 0 };
  readonly trialTowerInfo: TowerInfo = {
    l: 1,
    familyDamage: 0,
    md: 0,
    count: 0,
    bc: 0,
    ccc: 0,
    sas: 0,
    cgs: 0,
    stime: 0,
  };
  readonly trialInfo: TrialCounts = { mcc: {}, cscore: 0, sas: 0, stime: 0 };
  trailBossList: TrialBoss[] = [];
  /** On the frame clock, when the player last called for help. */
  invite_time = Number.NEGATIVE_INFINITY;
  /** The round of the guild boss that the player fights. When he falls, the guild's own is the next already. */
  foughtRound = 1;
  /** The kind of the trial boss that the player fights. */
  curBossType = 0;

  static get instance(): FamilyBossManager {
    return singleton(FamilyBossManager);
  }

  get hasMyBoss(): boolean {
    return this.trailBossList.some(({ u, h }) => u === App.playerVo.uid && h > 0);
  }

  getSwitchType(isTower = false): number {
    return isTower ? TrialsSwitch.Tower : TrialsSwitch.Boss;
  }

  /** The server second at which a mode opens for the first time. */
  familyBossOpenTime(isTower = false): number {
    return opensAt(this.getSwitchType(isTower));
  }

  familyBossOpened(isTower = false): boolean {
    const opensAt = this.familyBossOpenTime(isTower) + OPENING_SECONDS;
    return isopen(this.getSwitchType(isTower), false) && App.clock.serverSecond >= opensAt;
  }

  readonly getTraiTowerHurt = stageDamage;
  readonly getTraiTowerStage = stageOfDamage;

  getFBRankEndTime(): number {
    return this.familyBossInfo.stime;
  }

  getTTRankEndTime(): number {
    return this.trialTowerInfo.stime;
  }

  getCutRound(): number {
    return this.fb_panelInfo.l || 1;
  }

  getMyRound(): number {
    return this.fb_panelInfo.m;
  }

  /** The gold that a fight against the guild boss brings a player at that place of the list. */
  getGoldNum(place?: number): number {
    return previewGoods(goldKey(place))[0]?.count ?? 0;
  }

  readonly trailSort = (a: TrialBoss, b: TrialBoss): number => trailSort(App.playerVo.uid, a, b);
}
