import type { CardRecord } from "@/advance/shared/CardSystem";
import { codedOperations, type Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";
import type { BlessRecord, LevelRecord, MainSkillRecord } from "./PhantomRecords";

/** The master types of its rows, most of which are also op codes of its one request. */
export const PhantomType = {
  mainSkill: 309,
  card: 310,
  talent: 313,
  part: 315,
  suit: 316,
  grade: 322,
  skill: 375,
  blessStep: 481,
  fightSlot: 137,
} as const;

const PHANTOM_REQUEST = 1021;
const PILL_OP = 314;
const FIGHT_OP = 31101;

export const PhantomOp = {
  Unveil: PhantomType.mainSkill,
  Part: PhantomType.part,
  Suit: PhantomType.suit,
  Skill: PhantomType.skill,
  /** Puts a card into a fight slot, or takes it out. */
  Fight: FIGHT_OP,
} as const;

export const phantomOperations: Operations = {
  ...codedOperations(PHANTOM_REQUEST, { card: PhantomType.card, talent: PhantomType.talent, pill: PILL_OP }),
  grade: [PHANTOM_REQUEST, PhantomType.grade, "oneKey"],
};

export const PhantomRequest = {
  phantom: request<[op: number, a: number | null, b: number | null, c: number | null]>(PHANTOM_REQUEST),
  bless: request<[null]>(1111),
};

export const PhantomPush = {
  mainSkill: push<MainSkillRecord>(1108),
  stars: push<CardRecord>(1109),
  grade: push<CardRecord>(1110),
  parts: push<LevelRecord>(1111),
  talents: push<CardRecord>(1142),
  suits: push<LevelRecord>(1143),
  pills: push<CardRecord>(1144),
  skills: push<LevelRecord>(1218),
  bless: push<Partial<BlessRecord>>(1237),
};

/** Its doors: the transformation itself, the qi parts, the talent skills, the demon and the gods space. */
export const PhantomSwitch = { God: 356, Parts: 465, Demon: 492, Skills: 494, GodsSpace: 565 } as const;

/** The tabs of its frame. */
export const PhantomPage = { Grade: 0, Cards: 1, Parts: 2, Skills: 3 } as const;

/** The go-to links to the pages of its frame, the demons and the blessing. */
export const PhantomJump = { grade: 3141, cards: 3142, demon: 3143, bless: 3144, parts: 3145, skills: 3146 } as const;

/** The condition of tasks that count active cards, and that of privilege rows on the same number. */
export const PhantomTask = { ActiveCards: 31101 } as const;
export const ACTIVE_CARDS_CONDITION = 93;
