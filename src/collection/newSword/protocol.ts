import { SetPart } from "@/core/config/cardTypes";
import { push, request } from "@/core/net/messages";

/** Master types of the upgrade table. A star part's and an up part's `p1` name the sword that they belong to. */
export const SwordType = { StarPart: SetPart.NewSword, Star: 336, Up: 337, UpPart: 338 } as const;

export const NEW_SWORD_SWITCH = 429;
export const NEW_SWORD_JUMP = 429;
/** To the page where swords are fed. */
export const SWORD_FEEDING_JUMP = 315_429;
/** The privilege rows that open the fight positions, by son type. */
export const FIGHT_POSITIONS = 124;
/** The super-VIP grade from which on the last fight position is listed. */
export const LAST_POSITION_GRADE = 8;

/** Stars by son type, and the sword in each fight position. A member that travels is complete. */
export interface SwordStars {
  sword: Record<number, number>;
  part: Record<number, number>;
  fight: Record<number, number>;
}

/** The exp that each sword has been fed, and the levels of its up parts. */
export interface SwordUps {
  exp: Record<number, number>;
  part: Record<number, number>;
}

export const NewSwordPush = { stars: push<Partial<SwordStars>>(1157), ups: push<Partial<SwordUps>>(1158) };

export const NewSwordRequest = {
  partStar: request<[none: null, sword: number, part: number]>(1057),
  upStar: request<[none: null, sword: number]>(1058),
  upGrade: request<[none: null, sword: number, zero: 0, item: number, count: number]>(1059),
  partGrade: request<[none: null, part: number]>(1060),
  /** With sword 0 the position falls empty. */
  swordFight: request<[none: null, position: number, sword: number]>(1061),
};
