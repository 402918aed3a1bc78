import { push, request } from "@/core/net/messages";

/** The master types of the upgrade table by which the player's skills grow. */
export const SkillTrack = {
  Book: 1,
  BookStar: 198,
  BookStudy: 381,
  Shentong: 382,
  ShentongStar: 383,
  ShentongStudy: 384,
  Secret: 385,
  BigGrade: 147,
  BigStar: 148,
  BigPill: 205,
} as const;

export interface LearnedSkill {
  sonType: number;
  grade: number;
  star: number;
  /** The level of its study. */
  study?: number;
}

export interface BigSkillRecord {
  /** What the common grade of all big skills has been fed. */
  exp: number;
  /** By son type. */
  stars: Partial<Record<number, number>>;
  pills: number;
  /** The son type in each fight slot; 0 for none. */
  slots: number[];
  /** The one placed last, which the fight casts. */
  used: number;
}

/** What an inlay slot holds in place of a skill's son type. */
export const InlaySlot = { Locked: -1, Empty: 0 } as const;

export const InlayOp = {
  /** Into the first free slot, or else in place of the skill of the lowest order. */
  FirstEmptySlot: 4,
  TakeOff: 5,
  /** Fills the slots with the best skills; the son type is 0. */
  WearBest: 6,
} as const;

export const RaiseOp = {
  Grade: 1,
  /** As many grades at once as can be paid. */
  ManyGrades: 2,
  /** Learns or activates a skill that has no star yet. */
  Star: 3,
  Study: 4,
  /** Of all learned skills, the lowest first, as long as it can be paid; the son type is that of any. */
  AllGrades: 5,
} as const;

export const SkillPush = {
  /** All of them. */
  learned: push<LearnedSkill[]>(30521),
  inlaid: push<number[]>(30522),
  shentong: push<LearnedSkill[]>(30523),
  shentongWorn: push<number[]>(30524),
  /** The stars of the secret arts, by son type. */
  secrets: push<Partial<Record<number, number>>>(30525),
  big: push<BigSkillRecord>(30526),
};

export const SkillRequest = {
  /** @param track The `SkillTrack` of the books or of the shentong. */
  inlay: request<[slot: number, sonType: number, op: number, track: number]>(30521),
  raise: request<[track: number, op: number, sonType: number]>(30522),
  takeBigPills: request<[sonType: number, count: number]>(30523),
  placeBigSkill: request<[slot: number, sonType: number]>(30524),
};
