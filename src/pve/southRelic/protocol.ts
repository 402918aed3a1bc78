import { push, request } from "@/core/net/messages";
import type { DamageRankEntry, MapResult } from "@/world/map/protocol";

export const RELIC_SWITCH = 290;
export const RELIC_JUMP = 32261;
/** Marks that the player has seen the event. */
export const RELIC_CLICK = 10052;

/** The pages of the event. Links and open helpers name them by these keys, whichever others are present. */
export const RelicTab = { Boss: 0, Shop: 1, Tasks: 2, Pack: 3, Pack2: 4, Charge: 5, GuildTasks: 6 } as const;
export type RelicTab = (typeof RelicTab)[keyof typeof RelicTab];

/** The ticket stands in for a challenge, and the shop takes the coin. */
export const RelicGoods = { ticket: 500401200, coin: 117300001 } as const;

/** What the tasks of the pass ask for: the `value` of a tier's condition. */
export const RelicDeed = { Summon: 1, Fight: 2, Victory: 3, Purchase: 4 } as const;

/** A boss is over once it has fallen, and then pays until it is claimed. */
export const BOSS_OVER = 1;

export interface SouthRelicBossVo {
  id: number;
  /** Who has called it. */
  owner: number;
  name: string;
  grade: number;
  /** `BOSS_OVER`, or 0. */
  type: number;
  hp: number;
  mhp: number;
  /** The server second at which it leaves. */
  bct: number;
  /** The player's place by damage, or 0. */
  r: number;
  /** Those who have hurt it most. */
  rank: DamageRankEntry[];
}

export interface SouthRelicInfo {
  bosses: SouthRelicBossVo[];
  /** The grade of the player's next boss. */
  grade: number;
  /** The challenges left, and the server second from which the next one returns. */
  count: number;
  countTime: number;
  /** Today's challenges and purchases. */
  made: number;
  bought: number;
  /** The player's best fight against the bosses of each owner. */
  best: Record<number, number>;
  /** The server second of the last call for help. */
  helped: number;
}

/** What the player did in a fight, or would have done in the one that was skipped. */
export type RelicSweep = MapResult & { grade?: number };

export const SouthRelicPush = {
  /** The coins of the monster camp come by the same push, and have none of these keys. */
  info: push<Partial<SouthRelicInfo>>(1016),
  /** The text key of what stood in the way of a sweep. */
  sweepError: push<{ tip: string }>(1134),
  sweep: push<RelicSweep>(1141),
};

export const RelicOp = { ClaimShop: 1, Unlock: 2, Summon: 3, Ask: 4, Claim: 5, Buy: 6, Help: 7 } as const;

export const SouthRelicRequest = {
  /** It shares its id with the claims of activities, which have no operation. */
  act: request<[op: number, null, null, tierId: number, bossId: number | null]>(86),
  sweep: request<[bossId: number, null, null, null]>(1039),
};
