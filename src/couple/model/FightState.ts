import { App } from "@/core/App";
import type { PvpInfo, Rival } from "../pvp/protocol";
import { pvpConf } from "../pvp/rules";
import type { TrialBoss, TrialInfo } from "../trial/protocol";
import { WallState } from "../wall/WallState";

/** What the couple fights together. */
export abstract class FightState extends WallState {
  trialInfo: TrialInfo = { mcsr: 0, score: 0, endtime: 0, bosses: {} };
  /** By map of the trial, the highest floor ever taken. */
  cpSweepInfo: Record<number, number> = {};

  cpPvpInfo: PvpInfo = { life: 0, round: 0, max: 0, buy: 0, box: 0, step: 1 };
  /** The couple that the player meets in the present duel, who of all four has fallen, and when it ends. */
  cpPvpEnemyInfo: readonly Rival[] = [];
  cpPvpDeathUids: number[] = [];
  cpPvpMapEndTime = 0;
  /** The page has yet to show that a life was lost. */
  hasLostLife = false;
  /** One duel follows the other. */
  isAutoPvp = false;

  getHpById(mapId: number): number {
    return this.trialBoss(mapId)?.hp ?? 0;
  }

  getMaxHpById(mapId: number): number {
    return this.trialBoss(mapId)?.mhp ?? 0;
  }

  getMaxDmgById(mapId: number): number {
    return this.trialBoss(mapId)?.dmg ?? 0;
  }

  /** The floor that the boss of a map guards now. */
  getTrialFloor(mapId: number): number {
    return this.trialBoss(mapId)?.floor ?? 1;
  }

  /**
   * The dungeon: the floors behind the couple, how many it has fought for, how often that has changed, a `CopyState`, and
   * the most floors ever.
   */
  readonly cpCamInfo = { pass: 0, fought: 0, jumpCount: 0, state: 0, best: 0 };
  /** The visits left today, and those that can be bought. */
  cpCopyCount = 0;
  cpCopyCanBuy = 0;
  /** The server second at which the present visit ends. */
  camOverTime = 0;

  /** The tickets for couple duels that the player holds. */
  getCpPvpTicket(): number {
    return App.goods.getCountByTId(pvpConf().ticket);
  }

  /** The season of the weekly ranking, which decides what its places earn. */
  getCpPvpStep(): number {
    return this.cpPvpInfo.step;
  }

  private trialBoss(mapId: number): TrialBoss | undefined {
    return this.trialInfo.bosses[mapId];
  }
}
