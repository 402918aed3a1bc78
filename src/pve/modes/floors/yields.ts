import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { ConditionTest } from "@/core/conditions/rules";
import { sumOf } from "@/core/utils/lists";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import { CAMP_YIELDS, type ResourceCamp } from "./protocol";

/** What they reward is the share, in per mille, by which the resource camps yield more. */
export const YIELD_PRIVILEGE = 32;

export const yieldRate = (camp: ResourceCamp, test?: ConditionTest): number =>
  PrivilegeTempCate.instance.getTotalReward(YIELD_PRIVILEGE, CAMP_YIELDS[camp], test);

/** What the role aura contributes to that once it is active. */
export function auraYield(camp: ResourceCamp): number {
  const rows = PrivilegeTempCate.instance.getTempByMasAndSonType(YIELD_PRIVILEGE, CAMP_YIELDS[camp]);
  return sumOf(
    rows.filter(({ condictionType }) => condictionType === AURA_CONDITION),
    ({ reward = 0 }) => reward,
  );
}
