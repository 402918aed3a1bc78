import type { CardRecord } from "@/advance/shared/CardSystem";
import type { Operations } from "@/advance/shared/operations";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { push, request } from "@/core/net/messages";

/** The master types of the upgrade table. */
export const ChildType = {
  Child: 236,
  Fetter: 237,
  Skill: 238,
  Talent: 239,
  Weapon: 240,
  Wing: 241,
  Awake: 262,
  WeaponAwake: 263,
  WingAwake: 264,
} as const;
export type GearType = typeof ChildType.Weapon | typeof ChildType.Wing;

export const ChildSwitch = {
  Main: 294,
  Awake: 321,
  WeaponAwake: 322,
  WingAwake: 323,
  Weapons: 31450,
  Wings: 31451,
} as const;

export const ChildJump = { family: 31450, cards: 31451, weapons: 31452, wings: 31453 } as const;

/** The conditions of the tasks on the children. */
export const ChildTask = {
  /** The player has `mv` children. */
  Owned: 31450,
  /** So many of them are at work. */
  AtWork: 31451,
} as const;

/** The rows of `privilegetemp` that open the places at work: one for each, by its number. */
export const WORK_PRIVILEGE = 31450;
export const WORK_PLACES = [1, 2, 3, 4, 5, 6] as const;

/** The skill with which the children at work join the fight. Its grade is their number. */
export const CHILD_SKILL = 19_001_001;

/** What a child has on: the son types of its gear. */
export interface ChildGear {
  w?: number;
  wing?: number;
}

export const GEAR_KEY = { [ChildType.Weapon]: "w", [ChildType.Wing]: "wing" } as const satisfies Record<
  GearType,
  keyof ChildGear
>;

/** What a child is to wear from now on; 0 for nothing. */
export interface Outfit {
  child: number;
  w: number;
  wing: number;
}

export interface FamilyRecord {
  /** By child. */
  gear: Record<number, ChildGear>;
  /** The child at work in each place. */
  work: Record<number, number>;
}

/** A child as other records list it. */
export interface ChildShown extends ChildGear {
  s: number;
  g: number;
}

export const BirthKind = { Normal: 1, Senior: 2 } as const;
export type BirthKind = (typeof BirthKind)[keyof typeof BirthKind];

export const ChildPush = {
  stars: push<CardRecord>(31450),
  awake: push<CardRecord>(31451),
  talents: push<CardRecord>(31452),
  fetters: push<CardRecord>(31453),
  weapons: push<CardRecord>(31454),
  weaponAwake: push<CardRecord>(31455),
  wings: push<CardRecord>(31456),
  wingAwake: push<CardRecord>(31457),
  /** Always whole. */
  family: push<FamilyRecord>(31458),
  /** What the partner's children give the partner; nothing while single. */
  partner: push<{ attrs: AttrValues }>(31459),
};

export const ChildRequest = {
  /** Puts a child to work in a place, from wherever it was; child 0 leaves the place empty. */
  work: request<[place: number, child: number]>(31451),
  dress: request<[changes: Outfit[]]>(31452),
  birth: request<[kind: BirthKind]>(31453),
};

const GROWTH_REQUEST = 31450;

/** The growth of children and gear has one request, whose first argument says of what. */
export const childOperations: Operations = {
  star: [GROWTH_REQUEST, ChildType.Child, "son"],
  awake: [GROWTH_REQUEST, ChildType.Awake, "son"],
  talent: [GROWTH_REQUEST, ChildType.Talent, "son"],
  fetter: [GROWTH_REQUEST, ChildType.Fetter, "son"],
};
export const weaponOperations: Operations = {
  star: [GROWTH_REQUEST, ChildType.Weapon, "son"],
  awake: [GROWTH_REQUEST, ChildType.WeaponAwake, "son"],
};
export const wingOperations: Operations = {
  star: [GROWTH_REQUEST, ChildType.Wing, "son"],
  awake: [GROWTH_REQUEST, ChildType.WingAwake, "son"],
};
