import { skillIdOf } from "@/battle/records/skillTables";

/** The family keys of the player's four skills. Their son types in the upgrade table are 1 to 4. */
export const InlaidSkill = { flame: 2001, frost: 2002, thunder: 2003, swords: 2004 } as const;

/** Those of the books that are learned from an item, with the son types 5 to 8. */
export const RareSkill = { gale: 2005, venom: 2006, golden: 2007, meteor: 2008 } as const;

/** The ids of the bosses' skills, which have one level each. */
export const BossSkill = {
  quake: skillIdOf(18001, 1),
  venom: skillIdOf(18002, 1),
  breath: skillIdOf(18003, 1),
  meteor: skillIdOf(18004, 1),
  frost: skillIdOf(18005, 1),
  thunder: skillIdOf(18006, 1),
  crescent: skillIdOf(18007, 1),
  needles: skillIdOf(18008, 1),
} as const;

export const SampleBuff = {
  burning: 30501,
  brittle: 30502,
  shocked: 30503,
  swordHeart: 30504,
  quaked: 30505,
  poisoned: 30506,
  stormArmour: 30507,
  lastStand: 30508,
  swordWill: 30509,
  venomBurst: 30510,
  polymorph: 30511,
  cleansed: 30512,
  unveiled: 30513,
  opening: 30514,
  overawed: 30515,
  tossed: 30516,
  sunlit: 30517,
  shared: 30518,
  desperate: 30519,
  mastery: 30520,
  seeping: 30521,
} as const;
