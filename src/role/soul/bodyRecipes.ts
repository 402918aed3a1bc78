import { App } from "@/core/App";
import type { RecipeTree } from "@/items/compose/ComposeManager";

/** The compose recipes of one body type, by group and sub group. */
export function bodyRecipes(bodyType: number): RecipeTree {
  const tree: RecipeTree = {};
  for (const [group, subs] of Object.entries(App.compose.getSoulEquipSortEquipCompose())) {
    const own = Object.entries(subs)
      .map(([sub, recipes]) => [sub, recipes.filter(({ stype }) => stype === bodyType)] as const)
      .filter(([, recipes]) => recipes.length > 0);
    if (own.length > 0) tree[Number(group)] = Object.fromEntries(own);
  }
  return tree;
}
