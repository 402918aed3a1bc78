import { push, request } from "@/core/net/messages";
import { TREASURY_COIN } from "@/draw/treasury/protocol";

/** The tabs of the fairy road. Others add theirs by `addRoadTab`. */
export const RoadTab = { Home: 0, TimeDoor: 1, DarkShadow: 2, GodsPlane: 3 } as const;

/** The modes of the home page, in its order. */
export const RoadMode = { Wandering: 1, Arena: 2, JadePool: 3, DanBattle: 4, CrossArena: 5, WarGodHall: 6 } as const;
export type RoadMode = (typeof RoadMode)[keyof typeof RoadMode];

/** The function behind each mode. */
export const MODE_SWITCHES: Readonly<Record<RoadMode, number>> = {
  [RoadMode.Wandering]: 196,
  [RoadMode.Arena]: 197,
  [RoadMode.JadePool]: 331,
  [RoadMode.DanBattle]: 337,
  [RoadMode.CrossArena]: 198,
  [RoadMode.WarGodHall]: 344,
};

export const RoadSwitch = { Road: 172, TimeDoor: 173, BodySkills: 174, Shop: 250, DarkShadow: 470 } as const;
export const RoadJump = { Road: 31650, Shop: 31651, BodySkills: 31652 } as const;

/** The master types of the upgrade table. */
export const RoadTrack = {
  Step: 31650,
  Training: 31651,
  Skill: 182,
  BodySkill: 184,
  BodyEquip: 185,
  EquipSet: 186,
} as const;

/** The master types of the road's privilege, of the hints beside its button, and of its gift packs. */
export const ROAD_PRIVILEGE = 91;
export const ROAD_HINTS = 159;
export const ROAD_PACKS = 24;

/** The condition on the player's step. */
export const ROAD_STEP_CONDITION = 9;

export const RoadGoods = {
  /** What the modes of the road pay, and its shop takes. */
  coin: TREASURY_COIN,
  /** Burnt in training. */
  incense: 316_500_001,
  /** Raises the pieces of the body equipment. */
  essence: 316_500_002,
  /** Fills their magic slots. */
  sigil: 316_500_003,
  /** Teaches body skills. */
  scripture: 316_500_004,
} as const;

/** The roads to choose from. */
export const ROAD_TYPES = [1, 2] as const;

export interface RoadRecord {
  /** The road that the player has joined; 0 before that. */
  type: number;
  step: number;
  /** Whether the privilege is bought. */
  bought: boolean;
}

export interface TrainingRecord {
  grade: number;
  exp: number;
}

/** Grades by son type. */
export type BodySkills = Record<number, number>;

export interface BodyEquip {
  /** By son type. */
  grades: Record<number, number>;
  /** The attribute records in the magic slots of each piece; 0 for an empty slot. */
  magic: Record<number, number[]>;
  star: number;
}

export const RoadPush = {
  road: push<RoadRecord>(31650),
  training: push<TrainingRecord>(31651),
  bodySkills: push<BodySkills>(31652),
  bodyEquip: push<BodyEquip>(31653),
};

/** Training goes on until a step is due. */
export const RoadOp = { Train: 1, Step: 2 } as const;
export type RoadOp = (typeof RoadOp)[keyof typeof RoadOp];

export const RoadRequest = {
  join: request<[type: number]>(31650),
  advance: request<[op: RoadOp]>(31651),
  buyPrivilege: request(31652),
  raiseSkill: request<[skill: number]>(31653),
  raiseEquip: request<[piece: number]>(31654),
  /** Draws an attribute for a magic slot, in place of the one that it holds. */
  enchant: request<[piece: number, slot: number]>(31655),
  raiseStar: request(31656),
};
