import { push, request } from "@/core/net/messages";

/** The words of the buffs that the guild boss's page shows have a switch of their own. */
export const TrialsSwitch = { Boss: 333, BossBuff: 334, Tower: 576, Trial: 31900 } as const;

/** The pages of the guild's trials. */
export const TrialsTab = { Trial: 0, Tower: 1, Boss: 2 } as const;

export const TrialsJump = { Trial: 31900, Tower: 31901, Boss: 31902 } as const;

/** The frame of comments that tells who has fought the guild's boss; a line is "name,damage". */
export const BOSS_COMMENTS = 31900;

/** The guild's boss, and the player's awards for the rounds passed. */
export interface BossPanel {
  /** The round, from 1. Above the last one all are passed. */
  l: number;
  /** The awards that the player has taken, from the first round on. */
  m: number;
  /** The boss's life in per mille. */
  h: number;
  /** What the guild's fighters are blessed with. */
  buffId?: number;
}

/** What the player has done in the guild boss's period. */
export interface BossCounts {
  /** The challenges left, and those bought and made in the period. */
  c: number;
  bc: number;
  ccc: number;
  /** The boxes taken for challenges, as bits. */
  sas: number;
  /** When the period ends, in milliseconds. */
  stime: number;
}

export interface TowerInfo {
  /** The stage that the guild's damage has reached, from 1. Above the last one all are passed. */
  l: number;
  familyDamage: number;
  /** The player's best fight of the period. */
  md: number;
  /** The challenges left, and those bought and made in the period. */
  count: number;
  bc: number;
  ccc: number;
  /** The highest mark of challenges whose box the player has taken. */
  sas: number;
  /** The awards that the player has taken, from the first stage on. */
  cgs: number;
  /** When the period ends, in milliseconds. */
  stime: number;
}

export interface TrialCounts {
  /** Which of the kinds that can be woken once a day have been. */
  mcc: Record<number, number>;
  /** The score of the week, and the awards taken for it, as bits. */
  cscore: number;
  sas: number;
  /** When the week ends, in milliseconds. */
  stime: number;
}

export interface TrialBoss {
  /** Who has woken it. */
  u: number;
  pn: string;
  onId: number;
  /** Its kind, a `TrialKind`. */
  bt: number;
  /** Its life in per mille. Only those who have helped to kill it still see it at 0. */
  h: number;
  /** The server second at which it leaves. */
  t: number;
  /** Stands for the player's own boss while there is none. */
  isFake?: boolean;
}

export const FamilyBossPush = {
  panel: push<BossPanel>(31901),
  counts: push<BossCounts>(31902),
  tower: push<TowerInfo>(31903),
  trial: push<TrialCounts>(31904),
  trialBosses: push<TrialBoss[]>(31905),
  /** The way to a trial boss is free. */
  trialMap: push<{ map: number }>(31906),
  /** A member has woken a boss of this kind, or calls for help with it. */
  trialAwake: push<{ bt: number }>(31907),
};

export const TrialOp = { Awake: 1, Award: 2, Help: 3, Ask: 4, Claim: 6, Challenge: 8, ClaimAll: 9 } as const;
export const TowerOp = { Award: 1, Buy: 2, Sweep: 3 } as const;

/** `value` is a kind or a score, `target` one boss or several. */
type TrialArgs = [op: number, value: number | null, empty: null, target: number | number[] | null];

export const FamilyBossRequest = {
  trial: request<TrialArgs>(31901),
  bossAward: request<[]>(31902),
  tower: request<[op: number, stage?: number]>(31903),
  buyBoss: request<[]>(31904),
  /** Claims the box of a camp type for a number of challenges. */
  box: request<[type: number, target: number]>(31905),
};
