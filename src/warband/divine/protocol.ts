import { PhantomType } from "@/advance/phantom/protocol";
import { push, request } from "@/core/net/messages";
import { PlaneTrack } from "@/pve/godsPlane/protocol";
import { SkgmType } from "@/shikigami/model/protocol";

/** A blow that a member has dealt to a boss of the band. */
export interface BandAttack {
  uid: number;
  name: string;
  /** The server second. */
  time: number;
  /** What the blow took, and what that member has taken from this boss in all. */
  d: number;
  ed: number;
}

declare module "@/core/common/protocol" {
  interface TriggerEventRecord {
    /** The life that a boss of the expedition has left, in per mille, and who has struck it, the latest last. */
    nhp?: number;
    damage?: BandAttack[];
  }
}

declare module "@/core/config/rows" {
  interface TriggerEventTemp {
    /** The place of an event of the expedition: see `positions.ts`. */
    index?: number;
    /** A model and its scale. */
    avatar?: string;
    /** The preview key of what each member gets. */
    preview?: string;
    /** The legion of a boss of the expedition, the skill that it casts, and the element that hurts it more. */
    miniattrid?: number;
    miniskillid?: string;
    weak?: number;
  }
}

/** Leads to the divine area. */
export const DIVINE_JUMP = 32_156;

/** Who fights in the expedition, by the master type of their growth. */
export const FighterKind = {
  Companion: SkgmType.Card,
  Phantom: PhantomType.card,
  Athena: PlaneTrack.Favour,
} as const;
export type FighterKind = (typeof FighterKind)[keyof typeof FighterKind];

export const FIGHTER_KINDS = [FighterKind.Athena, FighterKind.Phantom, FighterKind.Companion] as const;

/** The fighters' son types in the order of their places, by kind. */
export type LineUp = Partial<Record<number, number[]>>;

/** The type of trigger event that is a boss of the expedition. */
export const EXPEDITION_BOSS = 100;

/** A fallen boss whose reward waits, and who struck the last blow. */
export interface BossReward {
  eid: number;
  name: string;
}

export interface ExpeditionState {
  /** How far the band has come; 0 without a band. */
  layer?: number;
  /** The challenges that the player has left today. */
  point?: number;
  /** The mining event that the player has started. */
  meid?: number;
  reward?: BossReward[];
}

// A fight, as the server has decided it. Sides are named by keys.

export interface SkillEffect {
  /** The side that it befalls, what that side loses, and what it regains. */
  _t: string;
  _kx?: number;
  _jx?: number;
}

export interface SkillCast {
  /** The id of a `MiniSkillTemp`. */
  _bf: number;
  _eff: SkillEffect[];
}

export interface BattleRound {
  /** Athena's blessing, the skill of a phantom god, those of the companions, and the boss's own, in this order. */
  _as?: SkillCast;
  _pg?: SkillCast;
  _sk?: SkillCast[];
  _bs?: SkillCast;
  /** Then both sides charge: who is faster, and what each charge deals. A side that has fallen deals nothing. */
  _x_lv?: string;
  _x_dmg?: number;
  _h_dmg?: number;
  /** What each takes besides in the clash. */
  _x_fs?: number;
  _h_fs?: number;
  _x_bf?: SkillEffect[];
  _h_bf?: SkillEffect[];
  /** The faster side may strike once more. */
  _a_dmg?: number;
  _a_bf?: SkillEffect[];
}

export interface BattleSide {
  name: string;
  /** A full bar, and the life with which the side begins and ends. */
  hp: number;
  now: number;
  left: number;
  /** The god force. */
  cap: number;
}

export interface BattleLog {
  /** The key of the player's side. */
  self: string;
  lvs: Record<string, BattleSide>;
  /** What the boss has left, in per mille; 0 when it has fallen. */
  nhp: number;
  logs: { round: BattleRound[] };
}

export const LineUpOp = { Replace: 1, Add: 2 } as const;
export const DivineOp = { ClaimRewards: 1 } as const;
/** The only line-up that there is. */
export const LINE_UP = 1;

export const DivinePush = {
  lineUp: push<LineUp>(1336),
  /** What the player shares with the band, and what is the player's own. */
  band: push<ExpeditionState>(1342),
  own: push<ExpeditionState>(1343),
  battle: push<BattleLog>(1347),
};

export const DivineRequest = {
  /** Replaces the lists of some kinds, or adds one fighter of a kind. */
  lineUp: request<[op: number, lineUp: number, kind: number, value: number | LineUp]>(1167),
  expedition: request<[op: number, first: number, zero: number]>(25021),
  /** Fights a boss. */
  battle: request<[zero: number, eventId: number, lineUp: number]>(1177),
};
