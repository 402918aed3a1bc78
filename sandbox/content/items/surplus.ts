import type { ConditionSubject } from "@/core/conditions/addCondition";
import type { ForgeTemp } from "@/core/config/rows";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import type { ConditionRecipe } from "../core/privilegeRows";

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
