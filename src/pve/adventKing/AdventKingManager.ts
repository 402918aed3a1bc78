/*
 * Keeps the server's latest news of the world boss and works out from it how long the player must
 * wait to return and whether a damage reward can be claimed.
 */
import { serverClock } from "@/core/time/ServerClock";
import { singleton } from "@/core/utils/singleton";
import type { DamageRank } from "@/world/map/protocol";
import { hasClaimableStep } from "../modes/steps/damageSteps";
import type { AdventFight, AdventPanel } from "./protocol";
import { adventSteps, EXIT_WAIT } from "./rules";

/** The boss that comes for the whole server (`App.adventking`). */
export class AdventKingManager {
  readonly panelInfo: AdventPanel = { hp: 0, mhp: 0, time: 0, list: [], index: 0, nowstate: 0, hurt: 0 };
  readonly battleInfo: AdventFight = { bin: 0, over: 0 };
  battleRankInfo: DamageRank = {};

  static get instance(): AdventKingManager {
    return singleton(AdventKingManager);
  }

  /** The seconds until the player may come back. */
  get exitTime(): number {
    // Having left at second 1000, the player reads 20 at second 1010, and 0 from 1030 on.
    return Math.max(0, this.battleInfo.over + EXIT_WAIT - serverClock.serverSecond);
  }

  get hasAward(): boolean {
    const { mhp, hurt } = this.panelInfo;
    // A life of 0 would put the steps' targets at 1, so nothing counts before the life is known.
    return mhp > 0 && hasClaimableStep(adventSteps(mhp), hurt, this.battleInfo.bin);
  }
}
