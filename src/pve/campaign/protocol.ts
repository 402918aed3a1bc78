import type { GoodsAmount } from "@/core/goods/goodsList";
import { push, request } from "@/core/net/messages";
import type { DamageInfo, RollEntry, WonGoods } from "@/world/map/protocol";

declare module "@/core/player/protocol" {
  interface PopInfo {
    firstsoloboss?: number;
  }
}

/** Numbers by id, or by a key that the mode chooses. */
export type Counters = Record<string, number>;

/** A boss's state. It is dead while `h` is 0 or less, until the server second `atktime`. */
export interface CampVo {
  h?: number;
  atktime?: number;
  /** No entry before this server second. */
  entrytime?: number;
  /** The player has beaten it, and so has the reward for that. */
  beaten?: boolean;
  /** The first killer's id and name, or the owner's, with sex, head and head frame. */
  fu?: number;
  fn?: string;
  ou?: number;
  onn?: string;
  sex?: number;
  head?: number;
  pf?: number;
}

/** The challenges left against the bosses of the shura realm, and the server second of the last recovery. */
export interface TaleInfo {
  taleNum?: number;
  taleTime?: number;
}

export class UltimateDemonVo {
  /** The selected boss's position among the camps of its type, from 1; 0 for none. */
  sel = 0;
  /** By the same positions. */
  info: Record<number, CampVo> = {};
}

/** Where the reward of a timed camp stands, once it has been earned. */
export const CampReward = { Claimable: 1, Claimed: 2 } as const;

/** All by map id. */
export class GodCampVo {
  progressDict: Counters = {};
  openTime: Counters = {};
  /** A `CampReward`. */
  rewardState: Counters = {};
  wipeCount = 0;
}

export class SuitCampInfo {
  /** The floors cleared by map id, and the wipes used by suit kind. */
  pd: Counters = {};
  sc: Counters = {};
  /** 1 by map id once the chapter's reward has been claimed. */
  rw: Counters = {};

  getSc(kind: number): number {
    return this.sc[kind] ?? 0;
  }
}

/** The camps cleared, the server second at which the chapter closes, and the `CampReward` of its reward. */
export interface ActivityProgress {
  c?: number;
  xs?: number;
  lxs?: number;
}

export const MonsterGodState = { Up: 1, Over: 2 } as const;

export interface MonsterGodInfo {
  state?: number;
  /** The server second of the next change. */
  time?: number;
  mhp?: number;
  nhp?: number;
  /** The leading guild and its damage. */
  nm?: string;
  score?: number;
}

export interface InfiniteCampInfo {
  /** The floor reached in this run, and the highest ever. */
  l_?: number;
  hl_?: number;
  /** The first win is done. */
  fw_?: number;
  prel?: number;
  skip?: number;
  /** Whether the camp's vault has been visited today. */
  visited?: boolean;
  /** A lost link has cut the last visit short, so the next one takes no ticket. */
  returns?: boolean;
}

/** The challenges left and bought, and the server second of the last recovery. */
export interface FieldBossCounts {
  c_?: number;
  time_?: number;
  bought?: number;
}

/** By map id: the server second before which it cannot be fought, and how often it has been beaten. */
export type VipBossInfo = Record<string, { time?: number; wins?: number }>;

export interface CrossBossPanel {
  hp: number;
  mhp?: number;
  /** The server second at which it revives or, while it stands, goes. */
  time: number;
  score: number;
  name: string;
}

/** Challenges bought, the bit mask of claimed damage rewards, and challenges left. */
export interface CrossBossCounts {
  cbb: number;
  cbdrr: number;
  cbrc: number;
  /** What the player has done to it today. */
  dmg: number;
}

export interface KillCounts {
  /** How many there are to kill, where that matters; in a camp of one visit, what they have yielded without bonuses. */
  t: number;
  c: number;
  /** The wardens among them, each of whom may guard a box. */
  b?: number;
}

/** How a camp of one visit has ended. */
export interface CampEnd extends KillCounts {
  awards: GoodsAmount[];
}

export const RollKind = { Opened: 1, Played: 2, Highest: 3 } as const;

export interface LuckyRoll {
  /** A `RollKind`. */
  t?: number;
  m?: Record<string, RollEntry>;
  item?: GoodsAmount;
  u?: RollEntry;
  a?: RollEntry;
}

export interface SweepResult {
  stype?: number;
  awards?: GoodsAmount[];
  /** Counts by goods id. */
  item?: Counters;
  /** The floor reached, and the highest ever. */
  level?: number;
  ct?: number;
  /** The player's damage, and what the boss has left of its life. */
  damage?: number;
  nhp?: number;
  mhp?: number;
}

/**
 * Entry cooldowns as server seconds: by map id for the monster camps, one for the sky-palace war, and one for whoever
 * has been beaten in the shura realm.
 */
export interface EntryTimes {
  shura?: number;
  ymjt?: Counters;
  hyjt?: Counters;
  wxzc?: number;
}

export const CampaignPush = {
  /** By camp id. */
  bossCamps: push<Record<string, CampVo>>(16),
  taleBoss: push<TaleInfo>(41),
  taleBossList: push<Record<string, CampVo>>(42),
  campKills: push<KillCounts>(855),
  campEnd: push<CampEnd>(856),
  devilDamageRank: push<DamageInfo>(886),
  ultimate: push<Partial<UltimateDemonVo>>(910),
  devil: push<Counters>(930),
  /** By chapter. */
  activityCamps: push<Record<string, ActivityProgress>>(933),
  /** The first boss sheds its disguise. */
  novicePlot: push(962),
  singleBoss: push<Counters>(967),
  fieldBossCounts: push<FieldBossCounts>(969),
  moreTaleBosses: push<Record<string, CampVo>>(970),
  vipBoss: push<VipBossInfo>(971),
  entryAllowed: push<{ mapId: number }>(991),
  multipleReward: push<{ ismu: boolean }>(1005),
  damageRank: push<DamageInfo>(1006),
  monsterKills: push<KillCounts>(1007),
  luckyRoll: push<LuckyRoll>(1008),
  /** All that has been won on this map so far. */
  mapRewards: push<{ stype: number; goods: GoodsAmount[] }>(1012),
  godCamp: push<Partial<GodCampVo>>(1015),
  monsterCoins: push<{ coin?: number }>(1016),
  suitCamp: push<Partial<Pick<SuitCampInfo, "pd" | "sc" | "rw">>>(1029),
  monsterGodRoll: push<RollEntry[]>(1047),
  monsterGod: push<MonsterGodInfo>(1057),
  sweepInfo: push<Counters>(1066),
  /** The latest victors; to one player alone, also how many tickets he has bought today. */
  palaceBoss: push<{ n?: string[]; bought?: number }>(1128),
  infiniteExp: push<InfiniteCampInfo>(1159),
  infiniteGold: push<InfiniteCampInfo>(1160),
  infiniteBatch: push<InfiniteCampInfo>(1161),
  crossBossRoll: push<RollEntry[]>(1187),
  crossBossCounts: push<Partial<CrossBossCounts>>(1188),
  crossBossPanel: push<Partial<CrossBossPanel>>(1189),
  palaceBossRoll: push<RollEntry[]>(1201),
  auctionDrops: push<WonGoods[]>(1330),
  /** Answers the entry into the palace: `s` is 1 if a boss stands there. */
  palaceEntry: push<{ t: number; s: number }>(32301),
  monsterGodEntry: push<{ t: number }>(32302),
  sweepResult: push<SweepResult>(1331),
};

/** The kinds of line in which somebody who has gone into a shared camp calls the others to it. */
export const CampCall = { Monster: 2, Palace: 3, God: 4 } as const;

export const CampaignRequest = {
  exit: request(32301),
  announceEntry: request<[channel: number, entry: { ac: number; mapid: number }]>(32302),
  sweep: request<[campType: number]>(32303),
  crossBoss: request<[op: number, value: number]>(32304),
  enterPalace: request<[op: number, campType: number]>(32305),
  buyPalace: request<[count: number]>(32306),
  buyFieldBoss: request<[campType: number, count: number]>(32307),
  monsterGod: request<[op: number]>(32308),
  multipleReward: request<[op: number, campType: number]>(32309),
  /** A chapter of the companion or the suit camps. */
  godCampReward: request<[mapId: number]>(32310),
  activityReward: request<[campId: number]>(32311),
  checkEntry: request<[mapId: number]>(32312),
};

export interface TowerRank {
  uid: number;
  name: string;
  cap: number;
  score: number;
}

export interface ChallengeInfo {
  /** The floors cleared and today's sweeps, by tower type. */
  floors?: Counters;
  sweeps?: Counters;
  /** By tower type, the floors whose reward has been claimed. */
  awards?: Record<string, number[]>;
  /** The best first. */
  rank?: TowerRank[];
}

/** By tower type and floor, the boss's head. */
export type TowerBosses = Record<string, Record<number, { h: number }>>;

export const ChallengePush = {
  info: push<ChallengeInfo>(875),
  bosses: push<TowerBosses>(923),
};

export const ChallengeRequest = {
  award: request<[null, towerType: number, floor: number]>(837),
  sweep: request<[null, towerType: number]>(838),
  knockOut: request<[null, towerType: number]>(839),
  bossInfo: request<[null, towerType: number]>(889),
  next: request<[null]>(10009),
};
