import { type PushId, push, request } from "@/core/net/messages";

/** The areas of the plane, from the lowest up, with the function behind each. Only the first can be entered. */
export const PlaneArea = { Olympus: 1, Second: 2, Third: 3, Fourth: 4 } as const;
export const AREA_SWITCHES: Readonly<Record<number, number>> = { 1: 557, 2: 900, 3: 901, 4: 902 };

/** The functions of the plane. */
export const PlaneSwitch = {
  Plane: 556,
  Olympus: 557,
  Achievements: 561,
  Labyrinth: 564,
  PhantomSpace: 565,
  Athena: 566,
  GodsSpace: 572,
  GodsSpaceOutput: 575,
  GodsSpaceDraw: 32553,
  AthenaDefend: 32580,
  Zodiac: 585,
} as const;

/** The link to the plane's map. */
export const PLANE_JUMP = 32501;

/**
 * What other features may ask for: the finished trials, the grade of the gold clothes, whether the plane is activated,
 * its areas that are, and the grade of a part of the goddess's weapon.
 */
export const PlaneCondition = { Trials: 106, Clothes: 130, Activated: 135, Areas: 136, WeaponPart: 31014 } as const;

/** The condition on the grade of a goddess. */
export const GODDESS_GRADE = 108;

/** Her son type in the upgrade table, where a further goddess would have another. */
export const ATHENA = 1;

/** The master types of what grows here. The grade-1 row of a son type carries its whole track. */
export const PlaneTrack = {
  Favour: 401,
  WeaponPart: 402,
  WeaponSuit: 403,
  ClothesPart: 404,
  ClothesSuit: 405,
  StarSign: 406,
  StarSignSkill: 407,
  Zodiac: 408,
} as const;

// What the server stores

export interface PlanePanel {
  /** When the plane was activated, in server seconds; 0 before that. */
  at: number;
  /** The function of the last area to be activated, and how many there are. */
  mp: number;
  as: number;
  /** When each area was activated, by its function. */
  mat: Record<number, number>;
  /** Finished trials by the function that they lead to. */
  tfm: Record<number, number>;
}

export interface PlaneAchievements {
  /** How many boxes have been taken. */
  index: number;
  score: number;
}

/** When each goddess was activated, by her function. */
export type GoddessActivation = Record<number, number>;

export interface GoddessFavour {
  /** All the exp ever gained, by goddess. She that has not been won is not listed. */
  exp: Record<number, number>;
  /** The name that the player has given her. */
  name: string;
}

export interface Labyrinth {
  /** The floor reached in this climb. */
  l_: number;
  /** The highest floor ever reached. */
  hl_: number;
  /** The last change was a jump, from the floor `prel`. */
  skip?: boolean;
  prel?: number;
  /** A lost link has cut the last visit short, so the next one takes no ticket. */
  returns?: boolean;
}

export interface GoddessWeapon {
  /** Grades by part. */
  parts: Record<number, number>;
  /** Steps by suit. */
  suits: Record<number, number>;
}

export interface ClothesPart {
  grade: number;
  /** The attribute records blessed into it, by slot from 1. */
  attrs: Record<number, number>;
  /** What the last refresh of each slot offers, until one of them is taken. */
  offers?: Record<number, number[]>;
}

export interface GoldClothes {
  ce: Record<number, ClothesPart>;
  /** Grades by suit. */
  suits: Record<number, number>;
}

export interface StarSigns {
  /** Steps by sign. */
  steps: Record<number, number>;
  skill: number;
}

/** The open signs. */
export type Zodiac = Record<number, { grade: number; exp: number }>;

/** One kind of monster of the floor that a defence has reached. */
export interface DefenceMonster {
  spx: number;
  count: number;
  avate: string;
  name: string;
  /** The number of its head. */
  icon: number;
  nodeType: number;
  attrid: number;
}

export interface AthenaDefence {
  /** Goods by id that this run has collected, and those of its final reward. */
  csr: Record<number, number>;
  cspr?: Record<number, number>;
  /** The highest floor by map. */
  floors: Record<number, number>;
  monsters: DefenceMonster[];
}

/** What has been said to a character: see the plot dialogues. */
export interface DialogueRecord {
  /** The lines said, in order. */
  dp: number[];
  /** The lines whose reward has been taken. */
  rr: number[];
  /** The line with a reward that ended today's chat. */
  o1?: number;
}

/** All of a player's plane, under the names of the model's records. */
export interface PlaneRecords {
  panel_info: PlanePanel;
  achvInfo: PlaneAchievements;
  athenaActInfo: GoddessActivation;
  athenaFavorInfo: GoddessFavour;
  mazeInfo: Labyrinth;
  athenaWeaponInfo: GoddessWeapon;
  goldClothesInfo: GoldClothes;
  starSignInfo: StarSigns;
  zodiacInfo: Zodiac;
}
export type PlaneFacet = keyof PlaneRecords;

/** Each record is pushed whole whenever it has changed. */
export const PlanePush: { readonly [Facet in PlaneFacet]: PushId<PlaneRecords[Facet]> } = {
  panel_info: push(32501),
  achvInfo: push(32502),
  athenaActInfo: push(32503),
  athenaFavorInfo: push(32504),
  mazeInfo: push(32505),
  athenaWeaponInfo: push(32506),
  goldClothesInfo: push(32507),
  starSignInfo: push(32508),
  zodiacInfo: push(32509),
};

export const DefencePush = {
  defence: push<Partial<AthenaDefence>>(32510),
};

export const DialoguePush = {
  /** By plot type. */
  dialogues: push<Record<number, DialogueRecord>>(32511),
};

export const OpenOp = { Plane: 1, Area: 2 } as const;
export const DialogueOp = { Say: 1, Claim: 2, Ask: 3, EndDay: 4 } as const;
export const GoddessOp = { Activate: 1, Give: 2, Name: 3, Show: 4 } as const;
export const WeaponOp = { Part: 1, Suit: 2 } as const;
export const ClothesOp = { Part: 1, AllParts: 2, Suit: 3, Refresh: 4, Bless: 5 } as const;
export const StarSignOp = { Sign: 1, Skill: 2 } as const;
export const DefenceOp = { Start: 1, Cleared: 2, Lost: 3 } as const;
export const ZodiacOp = { Activate: 0, Upgrade: 1 } as const;
export const AchievementOp = { Ask: 1, Claim: 2 } as const;

export const PlaneRequest = {
  /** The plane itself, or an area by its function. */
  open: request<[op: number, switchId: number]>(32501),
  dialogue: request<[op: number, plotType: number, line?: number]>(32502),
  weapon: request<[op: number, sonType: number]>(32503),
  /** A start names the map; a cleared floor and a loss come with 1. */
  defend: request<[op: number, value: number]>(32504),
  zodiac: request<[op: number, sonType: number]>(32505),
  achievements: request<[op: number]>(32506),
  activateGoddess: request<[op: number, switchId: number]>(32507),
  /** As many as her next grade takes. */
  giveGift: request<[op: number, goddess: number, goods: number]>(32507),
  nameGoddess: request<[op: number, name: string]>(32507),
  clothes: request<[op: number, sonType: number, slot?: number, attr?: number]>(32508),
  starSign: request<[op: number, sonType: number]>(32509),
};
