import { App } from "@/core/App";
import { singleton } from "@/core/utils/singleton";
import type { CampTemp } from "../campaign/camps";
import { FIRST_KILL_REWARDS, FIRST_KILL_TURNS, type FirstKillRecord, FirstKillState } from "./protocol";

/** Who felled the field bosses first, and what that has earned the player (`App.kill`). */
export class FirstKillManager {
  /** By map id. */
  readonly info: Record<string, FirstKillRecord> = {};
  readonly borc: Record<string, string> = {};

  static get instance(): FirstKillManager {
    return singleton(FirstKillManager);
  }

  /** The bosses with rewards, by turn. */
  get turns(): [turn: number, bosses: CampTemp[]][] {
    const { first, last } = FIRST_KILL_TURNS;
    return Object.entries(App.campaign.getAllManyBossTempDict())
      .map(([turn, bosses]): [number, CampTemp[]] => [Number(turn), bosses])
      .filter(([turn]) => turn >= first && turn <= last);
  }

  getRewardInfo(mapId: number): FirstKillRecord | undefined {
    return this.info[mapId];
  }

  /** Whether a reward is left to take, now or one day. */
  getAllReward(): boolean {
    return this.turns.some(([, bosses]) =>
      bosses.some(({ mapid }) => {
        const record = this.getRewardInfo(mapid);
        return FIRST_KILL_REWARDS.some((reward) => record?.[reward] !== FirstKillState.Taken);
      }),
    );
  }
}
