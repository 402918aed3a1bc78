import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { currencyField } from "@/core/goods/currencies";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { GoodsUtils } from "@/core/goods/GoodsUtils";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import { totalCount } from "@/core/goods/goodsList";
import { singleton } from "@/core/utils/singleton";
import { lacksBags, materialsOf, RecipeKind, timesComposable, wornBagsOf } from "./rules";
import { firstRecipes, getGodSuitComposeByMat } from "./setRecipes";

/** Recipes by category and then by sub category, in the order of the table. */
export type RecipeTree = Record<number, Record<number, ForgeTemp[]>>;

export const recipesIn = (tree: RecipeTree): ForgeTemp[] =>
  Object.values(tree).flatMap((subs) => Object.values(subs).flat());

const { COLOR_EQUIP_TYPE_ARRAY, POJUNEQUIPGOODS_LIST, QISHAQUIPGOODS_LIST, COlOR2_EQUIP_TYPE_ARRAY } =
  GoodsSonTypeArray;

/** The recipes, and how often the player can make each (`App.compose`). */
export class ComposeManager {
  /** By goods id, the recipe that decomposes it. */
  resolveDic: Record<number, ForgeTemp> = {};
  /** By goods id, its special recipe. */
  specialDic: Record<number, ForgeTemp> = {};
  private recipes: readonly ForgeTemp[] = [];
  private equipTree: RecipeTree = {};
  private soulTree: RecipeTree = {};
  private newGodSuitTree: RecipeTree = {};

  static get instance(): ComposeManager {
    return singleton(ComposeManager);
  }

  constructor() {
    this.analyzeTemp();
  }

  analyzeTemp(): void {
    this.recipes = TemplateManager.getRows("forgetemp");
    this.resolveDic = byProduct(this.ofKind(RecipeKind.Decompose));
    this.specialDic = byProduct(this.ofKind(RecipeKind.Special));
    this.equipTree = treeOf(this.ofKind(RecipeKind.Compose, RecipeKind.Further));
    this.soulTree = treeOf(this.ofKind(RecipeKind.SoulBody));
    this.newGodSuitTree = treeOf(this.ofKind(RecipeKind.NewGodSuit));
  }

  // Categories

  getSortEquipCompose(): RecipeTree {
    return this.equipTree;
  }

  getSoulEquipSortEquipCompose(): RecipeTree {
    return this.soulTree;
  }

  getNGSuitSortEquipCompose(): RecipeTree {
    return this.newGodSuitTree;
  }

  getSoulSortEquipCompose(category: number): Record<number, ForgeTemp[]> {
    return this.soulTree[category] ?? {};
  }

  getEquipComposeBytypeSotrBB(category: number, sub: number): ForgeTemp[] {
    return this.equipTree[category]?.[sub] ?? [];
  }

  getSoulEquipComposeBytypeSotrBB(category: number, sub: number): ForgeTemp[] {
    return this.soulTree[category]?.[sub] ?? [];
  }

  getNewGodSuitComposeBytypeSotrBB(category: number, sub: number): ForgeTemp[] {
    return this.newGodSuitTree[category]?.[sub] ?? [];
  }

  // Set equipment

  readonly getGodSuitComposeByMat = getGodSuitComposeByMat;

  /** The recipes of gold equipment that take this goods. */
  getimmComposeByMat(tid: number): ForgeTemp[] {
    return this.recipes.filter(
      (recipe) =>
        recipe.mtype !== RecipeKind.Decompose &&
        COlOR2_EQUIP_TYPE_ARRAY.includes(sonTypeOf(recipe.nmat)) &&
        takes(recipe, tid),
    );
  }

  readonly getTidByColorEquipSubType = firstRecipes("COMPOSE_EQUIP_FIRST", COLOR_EQUIP_TYPE_ARRAY);
  readonly getTidByPojunEquipSubType = firstRecipes("COMPOSE_POJUN_EQUIP_FIRST", POJUNEQUIPGOODS_LIST);
  readonly getTidByQishaEquipSubType = firstRecipes("COMPOSE_QISHA_EQUIP_FIRST", QISHAQUIPGOODS_LIST);
  readonly getTidByGoldEquipSubType = firstRecipes("COMPOSE_GOLD_EQUIP_FIRST", COlOR2_EQUIP_TYPE_ARRAY);

  // What can be made. A recipe's kind says which worn pieces count, so these serve every kind.

  /** The stacks of a material: those in its own bag, then those worn. */
  getMaterials(recipe: ForgeTemp, tid: number): GoodsInfo[] {
    if (lacksBags(recipe)) return [];
    const bags = [GoodsUtils.getNbtypeByTid(tid), ...wornBagsOf(recipe)];
    return bags.flatMap((bag) => App.goods.getGoodsListByTIDAndBagType(bag, tid));
  }

  getHeldCount(recipe: ForgeTemp, tid: number): number {
    if (currencyField(tid)) return App.goods.getCountByTId(tid);
    return totalCount(this.getMaterials(recipe, tid));
  }

  getComposeNum(recipe: ForgeTemp): number {
    return timesComposable(recipe, (tid) => this.getHeldCount(recipe, tid));
  }

  /** How many of its first material one takes. */
  getComposeNeedCount(recipe: ForgeTemp): number {
    return materialsOf(recipe)[0]?.count ?? 0;
  }

  checkCanCompose(recipe: ForgeTemp): boolean {
    return this.getComposeNum(recipe) > 0;
  }

  /** The count on a recipe's icon: how often it can be made, or how many there are to decompose. */
  getCountByTemp(recipe: ForgeTemp): number {
    if (recipe.mtype === RecipeKind.Compose) return this.getComposeNum(recipe);
    const stacks = App.goods.getGoodsListByTIDAndBagType(GoodsUtils.getNbtypeByTid(recipe.nmat), recipe.nmat);
    return totalCount(stacks);
  }

  canComposeAny(tree: RecipeTree): boolean {
    return recipesIn(tree).some((recipe) => this.checkCanCompose(recipe));
  }

  private ofKind(...kinds: number[]): ForgeTemp[] {
    return this.recipes.filter(({ mtype }) => kinds.includes(mtype));
  }
}

const takes = (recipe: ForgeTemp, material: number) => materialsOf(recipe).some(({ tid }) => tid === material);

function byProduct(recipes: readonly ForgeTemp[]): Record<number, ForgeTemp> {
  return Object.fromEntries(recipes.map((recipe) => [recipe.nmat, recipe]));
}

function treeOf(recipes: readonly ForgeTemp[]): RecipeTree {
  const tree: RecipeTree = {};
  for (const recipe of recipes) {
    const { p1: category = 0, p2: sub = 0 } = recipe;
    tree[category] = { ...tree[category], [sub]: [...(tree[category]?.[sub] ?? []), recipe] };
  }
  return tree;
}
