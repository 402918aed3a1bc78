const PARTS = {
  PART_BODY: "b",
  PART_WEAPON: "w",
  PART_MOUNT: "m",
  PART_WING: "wing",
  PART_CLOAK: "c",
  PART_SOUL: "s",
  PART_HEADWEAR: "h",
  PART_ACCESSORY: "a",
} as const;

export type PartKey = (typeof PARTS)[keyof typeof PARTS];

/** One of the eight facings, from `B_B` (1, towards the viewer) round by the right to `L_B` (8). */
export type Direction = number;

const { PART_BODY, PART_WEAPON, PART_MOUNT, PART_WING, PART_CLOAK, PART_SOUL, PART_HEADWEAR, PART_ACCESSORY } = PARTS;

type Stacking = readonly PartKey[];

const FROM_FRONT: Stacking = [PART_SOUL, PART_MOUNT, PART_WING, PART_CLOAK, PART_BODY, PART_WEAPON];
const FROM_BEHIND: Stacking = [PART_SOUL, PART_MOUNT, PART_CLOAK, PART_BODY, PART_WEAPON, PART_WING];
const ON_SCREENS: Stacking = [
  PART_SOUL,
  PART_MOUNT,
  PART_WING,
  PART_CLOAK,
  PART_WEAPON,
  PART_BODY,
  PART_ACCESSORY,
  PART_HEADWEAR,
];
const BY_DIRECTION: Readonly<Record<Direction, Stacking>> = {
  1: FROM_FRONT,
  2: FROM_FRONT,
  3: FROM_BEHIND,
  4: FROM_BEHIND,
  5: FROM_BEHIND,
  6: FROM_BEHIND,
  7: FROM_BEHIND,
  8: FROM_FRONT,
};

/** The vocabulary of figures. Part key, action key and art direction together name a sheet, as in "baI2". */
export const AvatarConsts = {
  // Only 1 to 5 have art; the three that face left mirror 4, 3 and 2.
  B_B: 1,
  R_B: 2,
  R_R: 3,
  R_T: 4,
  T_T: 5,
  L_T: 6,
  L_L: 7,
  L_B: 8,
  DIR_MIN: 1,
  DIR_NUM: 8,

  ...PARTS,

  ACTION_ENTER: "e",
  ACTION_SHOW: "show",
  ACTION_STAND: "s",
  ACTION_WALK: "w",
  ACTION_ATTACK: "a",
  ACTION_ATTACK_I: "aI",
  ACTION_ATTACK_II: "aII",
  ACTION_ATTACK_III: "aIII",
  ACTION_ATTACK_IV: "aIV",
  ACTION_JUMP: "jI",
  ACTION_JUMP_II: "jII",
  ACTION_DIE: "d",
  ACTION_HIT: "h",
  ACTION_ROTATE: "r",
  ACTION_BRUISE: "b",
  ACTION_BRUISE_II: "bII",

  MODEL_REALM: "realm",
  /** How many milliseconds an attack holds a unit before it may act again. */
  TIME_ATTACK: 600,
  TIME_ATTACK_NPC: 600,

  // Stacking orders, bottom to top.
  FIGURE_LAYER: ON_SCREENS,
  AVATAR_LAYER: FROM_FRONT,
  AVATAR_DIR_LAYER: BY_DIRECTION,
  /** By art direction: whether the cloak, or the wings, are in front of the body. */
  CLOAK_FRONT: [false, false, true, true, true, true],
  WING_FRONT: [false, false, false, true, true, true],
} as const;
