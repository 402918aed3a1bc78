/*
 * Turns goods into a recipe's product, or a product back into its materials. A request first
 * passes recipeFor, which refuses unknown and locked recipes, and the recipe itself then settles
 * the direction. Both directions collect what they use up through take, which charges the player,
 * and hand out the result with give. Each finished job emits an event, and the listeners at the
 * end turn those events into task counts and, for equipment, a smelting event.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, serverEvent, when } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import type { ForgeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { type GoodsAmount, mergeGoods, multiplyGoods } from "@/core/goods/goodsList";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { equipmentPower, isStackable } from "@/core/goods/rules";
import { ItemTask } from "@/items/bag/ItemTask";
import {
  decomposes,
  isUnlocked,
  lacksBags,
  MOST_AT_ONCE,
  materialsOf,
  PICKED_BAGS,
  RecipeKind,
  wornBagsOf,
} from "@/items/compose/rules";
import { conditionTest } from "../core/conditions";
import { charge, chargeStack, countOf, give, templateOf } from "../core/goods/inventory";
import { type Stack, stacksIn, updateStack } from "../core/goods/stacks";
import { moveGoods } from "../core/goods/wearing";
import { refuseWithTip } from "../core/notices";
import { countTask } from "../guide/tasks/taskBook";
import { equipmentSmelted } from "./smelting";

export const goodsComposed = serverEvent<[recipe: ForgeTemp, times: number]>();
export const goodsDecomposed = serverEvent<[recipe: ForgeTemp, times: number]>();

function recipeFor(player: Player, id: number): ForgeTemp {
  const recipe = found(TemplateManager.getComposeTempById(id), "no such recipe");
  ensure(isUnlocked(recipe, conditionTest(player)), "the recipe is locked");
  return recipe;
}

/**
 * Materials for all copies are taken before the product is given. Only worn single pieces come
 * back from take, and each of them then gets a product put in its place.
 */
function compose(player: Player, recipe: ForgeTemp, times: number): void {
  ensure(recipe.mtype !== RecipeKind.GodSuit, "a god suit steps up where it is worn");
  ensure(!lacksBags(recipe), "the recipe names no bags");
  ensure(times <= MOST_AT_ONCE.composed, "too many at once");
  const wornBags = wornBagsOf(recipe);
  const wornPieces = multiplyGoods(materialsOf(recipe), times).flatMap((need) => take(player, need, wornBags));
  give(player, [{ tid: recipe.nmat, count: times }], GoodsReason.Compose);

  // A worn piece that went into the product is replaced by it. What the smith gave it stays, or the player would lose.
  const homeBag = templateOf(recipe.nmat).nbtype;
  for (const { btype, p1, p5 } of wornPieces) {
    // Looked up afresh on each turn, because the move below takes the product out of its home bag.
    // With two worn pieces the second turn therefore finds a different product, and fails if there
    // is none.
    const product = found(stacksOf(player, homeBag, recipe.nmat).at(-1), "nothing replaces the worn piece");
    updateStack(player, product, { p1, p5 });
    moveGoods(player, { fb: homeBag, tb: btype, id: product.id });
  }
  goodsComposed.emit(player, recipe, times);
}

/**
 * Products of all jobs are taken first, and the materials are merged into one list for a single
 * give.
 */
function decompose(player: Player, jobs: readonly [recipe: ForgeTemp, times: number][]): void {
  for (const [recipe, times] of jobs) {
    // A batch can reach this with 0 when the player holds none of a product. One such job refuses
    // the whole request.
    ensure(decomposes(recipe) && times > 0, "nothing to decompose");
    take(player, { tid: recipe.nmat, count: times });
    goodsDecomposed.emit(player, recipe, times);
  }
  const yields = jobs.flatMap(([recipe, times]) => multiplyGoods(materialsOf(recipe), times));
  give(player, mergeGoods(yields), GoodsReason.Reward);
}

/**
 * In the picked bags each repeated id stands for one piece: [7, 7, 9] gives 2 for recipe 7.
 * Elsewhere the whole holding goes, however often the id was sent.
 */
function timesInBatch(player: Player, { id, nmat }: ForgeTemp, recipeIds: readonly number[]): number {
  const isPicked = PICKED_BAGS.includes(templateOf(nmat).nbtype);
  return isPicked ? recipeIds.filter((each) => each === id).length : countOf(player, nmat);
}

/** Soul rings of one kind differ by their level alone. */
const byStrength = (a: Stack, b: Stack): number => equipmentPower(a) - equipmentPower(b) || (a.p3 ?? 0) - (b.p3 ?? 0);

/** Of single pieces the weakest go first, and worn ones last. Gives the worn ones that were taken. */
function take(player: Player, { tid, count }: GoodsAmount, wornBags: readonly number[] = []): Stack[] {
  // Stackable goods have no weaker or stronger pieces to choose between, so worn bags play no part
  // and the result is empty.
  if (isStackable(tid)) {
    charge(player, [{ tid, count }], GoodsReason.Compose);
    return [];
  }
  const spare = stacksOf(player, templateOf(tid).nbtype, tid).sort(byStrength);
  // With 2 spare, 1 worn and a count of 3, all go and the slice below returns the worn one. With a
  // count of 2 it returns nothing.
  const pieces = [...spare, ...wornBags.flatMap((bag) => stacksOf(player, bag, tid))].slice(0, count);
  if (pieces.length < count) refuseWithTip("goods_short", { tid });
  for (const piece of pieces) chargeStack(player, piece, 1, GoodsReason.Compose);
  return pieces.slice(spare.length);
}

function stacksOf(player: Player, bag: number, tid: number): Stack[] {
  return stacksIn(player, bag).filter((stack) => stack.tid === tid);
}

export default defineServerFeature({
  requests: [
    on(GoodsRequest.compose, [arg.count, arg.count], (player, recipeId, times) => {
      const recipe = recipeFor(player, recipeId);
      if (decomposes(recipe)) decompose(player, [[recipe, times]]);
      else compose(player, recipe, times);
      player.push(CommonPush.composeResult, { recipeId, success: true });
    }),
    on(GoodsRequest.composeBatch, [null, null, null, arg.list(arg.count)], (player, _a, _b, _c, recipeIds) => {
      // Repeats are dropped so that a holding isn't counted for two jobs, while timesInBatch still
      // gets the full list to count picks.
      const recipes = [...new Set(recipeIds)].map((id) => recipeFor(player, id));
      decompose(
        player,
        recipes.map((recipe) => [recipe, timesInBatch(player, recipe, recipeIds)]),
      );
    }),
  ],
  listeners: [
    when(goodsComposed, (player, { nmat }, times) => countTask(player, ItemTask.Compose, times, nmat)),
    when(goodsDecomposed, (player, { nmat }, times) => {
      countTask(player, ItemTask.Decompose, times, nmat);
      if (templateOf(nmat).nbtype === BagType.Equipment) equipmentSmelted.emit(player, times);
    }),
  ],
});
