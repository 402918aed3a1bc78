import type { CardRecord } from "@/advance/shared/CardSystem";
import type { Operations } from "@/advance/shared/operations";
import { push, request } from "@/core/net/messages";

/** The master types of the soul's rows in the upgrade table. */
export const SoulType = {
  bone: 243,
  boneSuit: 244,
  force: 245,
  skill: 246,
  guideCard: 253,
  guideFetter: 254,
  bigSkill: 272,
  body: 332,
} as const;

export const SoulTab = { Rings: 0, Body: 1, Skills: 2, Bones: 3, Guide: 4 } as const;
export type SoulTab = (typeof SoulTab)[keyof typeof SoulTab];

export const GuidePage = { Cards: 0, Fetters: 1 } as const;

export const SOUL_SWITCH = 427;
export const TAB_SWITCHES: Readonly<Record<SoulTab, number>> = {
  [SoulTab.Rings]: 426,
  [SoulTab.Body]: 425,
  [SoulTab.Skills]: 289,
  [SoulTab.Bones]: 288,
  [SoulTab.Guide]: 313,
};

/** The go-to link that leads to a tab. */
export const soulJump = (tab: SoulTab): number => 961 + tab;

/** The family of privilege rows that opens a soul's force, and the body of the same number. */
export const SOUL_PRIVILEGE = 154;

/** The master type of the free packs that a soul's force earns: the son type is the soul's number, `p1` the grade. */
export const FORCE_PACK_TYPE = 30960;

export const PILL_KINDS = [1, 2, 3] as const;
export type PillKind = (typeof PILL_KINDS)[number];

/** By soul index, or by son type. What is absent is 0. */
type Levels = Record<number, number>;

export interface RingRecord {
  /** The worn-ring bags that have been unlocked. */
  openBags: number[];
  fuseTimes: Levels;
  /** By soul number, which is the index plus one. */
  bigSkills: Levels;
}

export interface ForceRecord {
  /** In total, by soul number. */
  exp: Levels;
  skills: Levels;
  /** By soul number, and then by kind. */
  pills: Record<number, Levels>;
}

export interface SoulRecord {
  rings: RingRecord;
  force: ForceRecord;
  bodyStars: Levels;
}

export function emptySoulRecord(): SoulRecord {
  return {
    rings: { openBags: [], fuseTimes: {}, bigSkills: {} },
    force: { exp: {}, skills: {}, pills: {} },
    bodyStars: {},
  };
}

export const SoulPush = {
  rings: push<RingRecord>(30960),
  force: push<ForceRecord>(30961),
  bodyStars: push<Levels>(30962),
  /** These two carry the stars together with the grades of their suits. */
  bones: push<CardRecord>(30963),
  guide: push<CardRecord>(30964),
};

export const SoulRequest = {
  unlock: request<[bag: number]>(30960),
  fuse: request<[bag: number]>(30961),
  bigSkill: request<[bag: number]>(30962),
  feed: request<[soul: number, oneKey: 0 | 1]>(30963),
  learnSkill: request<[sonType: number]>(30964),
  takePills: request<[soul: number, kind: PillKind]>(30965),
  raiseBody: request<[bodyType: number]>(30966),
};

/** The first argument of a collection's request; the son type follows. */
const CollectionOp = { Star: 1, Suit: 2 } as const;

const collectionOperations = (id: number): Operations => ({
  star: [id, CollectionOp.Star, "son"],
  fetter: [id, CollectionOp.Suit, "son"],
});

export const soulBoneOperations = collectionOperations(30967);
export const soulGuideOperations = collectionOperations(30968);
