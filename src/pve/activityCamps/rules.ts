import { ConditionType } from "@/core/conditions/ConditionType";
import type { ConditionTest } from "@/core/conditions/rules";
import type { CampTemp } from "../campaign/camps";

/** Whether a player may leave the camp's fight out. */
export const canRolling = ({ npcp2 = 0 }: CampTemp, test: ConditionTest): boolean =>
  npcp2 > 0 && test(ConditionType.SuperVip, npcp2);
