import { App } from "@/core/App";
import type { ChallengeInfo, TowerBosses, TowerRank } from "./protocol";

/** The state of the growth towers (`App.challenge`). */
export class ChallengeManager {
  readonly challengeInfo: ChallengeInfo = {};
  readonly avatarDict: TowerBosses = {};
  inTower = false;

  /** The type of the tower being played. */
  get curMapType(): number {
    return App.campaign.towerMapType;
  }

  /** The floor to be fought next; nothing until the server has told. */
  getCurRound(towerType: number): number | undefined {
    const { floors } = this.challengeInfo;
    return floors && (floors[towerType] ?? 0) + 1;
  }

  getHasSweepCount(towerType: number): number {
    return this.challengeInfo.sweeps?.[towerType] ?? 0;
  }

  getBossListByType(towerType: number): TowerBosses[string] {
    return this.avatarDict[towerType] ?? {};
  }

  getRankDataByLv(place: number): TowerRank | undefined {
    return this.challengeInfo.rank?.[place - 1];
  }
}
