import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { recipesIn } from "./ComposeManager";

/**
 * Whether a piece can be made that the hero would wear. The rest has its dots within the page: it is made at will, of
 * an essence that always suffices for some of it.
 */
export function checkComposeRedPoint(): boolean {
  return recipesIn(App.compose.getSortEquipCompose()).some(
    (recipe) => App.compose.checkCanCompose(recipe) && App.goods.compareWearEquip(new GoodsInfo(recipe.nmat)),
  );
}
