/** The numbers of the bags. A template's `nbtype` names the one in which its goods are held. */
export const BagType = {
  /** Counted values that have no field in the player record. It has no limit and no screen. */
  Counters: 1,
  WornEquipment: 2,
  InlaidGems: 4,
  WornGodSuit: 7,
  WornPojun: 8,
  WornQisha: 9,
  WornGold: 12,
  ChildrenSkills: 13,
  RandomCards: 44,
  Equipment: 502,
  Materials: 503,
  Cards: 504,
  Props: 505,
  GodWill: 506,
  Runes: 507,
  Gems: 509,
  SoulRings: 510,
  RoleFurnace: 511,
  LandGodFurnace: 512,
  SoulBody: 513,
  HeldRandomCards: 517,
  EudemonFurnace: 518,
} as const;

/** One bag for each of the five souls. */
export const SOUL_RING_BAGS = [31, 32, 33, 34, 35] as const;
export const SOUL_BODY_BAGS = [36, 37, 38, 39, 40] as const;
export const WORN_NEW_GOD_SUIT_BAGS = [42, 41, 43] as const;
export const HELD_NEW_GOD_SUIT_BAGS = [514, 515, 516] as const;
