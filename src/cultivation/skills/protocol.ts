import { SkillTrack } from "@/battle/skills/protocol";

export const SkillSwitch = { Book: 156, BookStar: 304, Shentong: 508, Secrets: 509 } as const;

export const SkillTab = { Books: 0, Shentong: 1, Secrets: 2, BigSkill: 3 } as const;

export const SkillJump = { Books: 3211, Shentong: 3212, Secrets: 3213, BigSkill: 3214 } as const;

export const SecretTab = { Attack: 140, Guard: 141, Generals: 142 } as const;

/** The go-to link to a tab of the secret arts. */
export const secretJump = (tab: number): number => 3300 + tab;

/** The master type of the privilege rows that open the fight slots of the big skills, in their order. */
export const BIG_SLOT_PRIVILEGE = 5;

/** The first big skill; the common grade of all has the same son type. */
export const FIRST_BIG_SKILL = 301;

/** What a school of skills grows by. */
export interface School {
  skill: number;
  star: number;
  study: number;
  switchId: number;
}

export const BOOKS: School = {
  skill: SkillTrack.Book,
  star: SkillTrack.BookStar,
  study: SkillTrack.BookStudy,
  switchId: SkillSwitch.Book,
};
export const SHENTONG: School = {
  skill: SkillTrack.Shentong,
  star: SkillTrack.ShentongStar,
  study: SkillTrack.ShentongStudy,
  switchId: SkillSwitch.Shentong,
};
