/*
 * Words the fetter's next goal as reached parts out of all parts, or a fixed text once no goal is
 * left.
 */
import { Language } from "@/core/text/Language";
import { goalColor } from "../../views/attrText";
import type { SuitLine } from "../SuitLine";

export function fetterGoalText({ fetterGoal: goal, canRaiseFetter, parts }: SuitLine): string {
  if (!goal) return Language.getString("public014");
  return Language.getString("godsuit_fetter_goal", goal.grade, goalColor(canRaiseFetter), goal.reached, parts.length);
}
