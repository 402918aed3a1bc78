import { singleton } from "@/core/utils/singleton";
import type { ArenaInfo } from "./protocol";

/** The server's own arena (`App.arena`). */
export class ArenaManager {
  readonly arenaVo: ArenaInfo = { list: [], count: 0, bought: 0, etime: 0, best: 0, claimed: [] };

  static get instance(): ArenaManager {
    return singleton(ArenaManager);
  }

  /** The player's best place ever; 0 for none. */
  getMaxRank(): number {
    return this.arenaVo.best;
  }

  /** Whether the reward of a tier has been claimed. */
  getStatusByTid(tid: number): boolean {
    return this.arenaVo.claimed.includes(tid);
  }
}
