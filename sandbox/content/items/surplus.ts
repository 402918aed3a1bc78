import { CARD_STAR_CONDITION, FULLY_FED_CONDITION } from "@/advance/shared/protocol";
import type { ConditionSubject } from "@/core/conditions/addCondition";
import type { ForgeTemp, UpgradeTemp } from "@/core/config/rows";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import type { ConditionRecipe } from "../core/privilegeRows";
import { upgradeId } from "../core/upgradeTrack";

/** The smelting coins that most materials yield, by their quality. */
export const COINS_PER_QUALITY = 5;

/**
 * Lets a material be decomposed into smelting coins once it has no other use: when what it feeds, which is `fed` to the
 * condition, has come to its top.
 */
export function surplusRecipe(
  nmat: number,
  coins: number,
  [conditionType, conditionValue]: ConditionRecipe,
  fed: ConditionSubject,
): ForgeTemp {
  const yields = { mat1: SmeltGoods.coin, ct1: coins, p2: 1 };
  return { id: nmat, mtype: RecipeKind.Decompose, nmat, ...yields, conditionType, conditionValue, p4: fed };
}

/** The same for goods that raise one row of the upgrade table, and nothing else. */
export function surplusOf(
  nmat: number,
  coins: number,
  { masType, sonType, maxgrade }: Pick<UpgradeTemp, "masType" | "sonType" | "maxgrade">,
): ForgeTemp {
  return surplusRecipe(nmat, coins, [CARD_STAR_CONDITION, maxgrade], upgradeId(masType, sonType, 1));
}

/** The same for goods that several rows take. */
export const surplusOfAll = (nmat: number, coins: number): ForgeTemp =>
  surplusRecipe(nmat, coins, [FULLY_FED_CONDITION, 1], nmat);
