import { GMath } from "@/core/utils/GMath";
import type { SkillShow } from "../records/skillTables";
import { ActionId } from "./ActionId";
import { BattleAction } from "./BattleAction";

/** Shakes the scene as an attack lands, if the attack's chance of that comes up. */
export function shakeScreen({ shakeRate, shakeRange, bruiseDelay, shake, shakeTime }: SkillShow): void {
  if (!shakeRate || !GMath.rate(shakeRate)) return;
  BattleAction.instance.do(ActionId.Shake, undefined, shakeRange || 1, bruiseDelay ?? 0, undefined, shake ?? shakeTime);
}
