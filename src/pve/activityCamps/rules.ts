import { ConditionType } from "@/core/conditions/ConditionType";
import type { ConditionTest } from "@/core/conditions/rules";
import type { CampTemp } from "../campaign/camps";

const CAMPS_PER_CHAPTER = 5;
/** The stories begin with guards that the other camps show late. */
const FIRST_LOOK = 20;

/** Whether a player may leave the camp's fight out. */
export const canRolling = ({ npcp2 = 0 }: CampTemp, test: ConditionTest): boolean =>
  npcp2 > 0 && test(ConditionType.SuperVip, npcp2);

/** The floor whose guard stands in the camp at this position, from 0. */
export const lookOf = ({ chapter = 1 }: CampTemp, position: number): number =>
  FIRST_LOOK + CAMPS_PER_CHAPTER * (chapter - 1) + position;
