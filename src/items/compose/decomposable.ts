import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { ForgeTemp } from "@/core/config/rows";
import { Registry } from "@/core/features/Registry";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsUtils } from "@/core/goods/GoodsUtils";
import { FIRST_SERIES_STEPS } from "@/core/player/rebirth";
import { sequence } from "@/core/utils/lists";
import { isUnlocked, PICKED_BAGS } from "./rules";

const SOURCE_BAGS = [
  BagType.Equipment,
  BagType.Materials,
  BagType.Cards,
  BagType.Props,
  BagType.GodWill,
  BagType.ChildrenSkills,
];
const LAST_SMELTED_QUALITY = 6;

/** Beyond the first series of rebirths, that series' equipment goes to the furnace instead. */
function isOutgrown({ isEquip, quality, templateInfo }: GoodsInfo): boolean {
  const isOld = isEquip && quality <= LAST_SMELTED_QUALITY && (templateInfo?.step ?? 0) <= FIRST_SERIES_STEPS;
  return isOld && App.player.revolveLifeInfo.grade > FIRST_SERIES_STEPS;
}

/** By the bag that holds a set's spare pieces, whether one of them is worth wearing. */
export const worthWearing = new Registry<number, (piece: GoodsInfo) => boolean>("pieces worth wearing");

/** How many the player can do without: all but the pieces that are worth wearing. */
export function spareCount(recipe: ForgeTemp): number {
  const bag = GoodsUtils.getNbtypeByTid(recipe.nmat);
  const isKept = worthWearing.find(bag);
  const kept = isKept ? App.goods.getGoodsListByTIDAndBagType(bag, recipe.nmat).filter(isKept) : [];
  return App.compose.getCountByTemp(recipe) - kept.length;
}

const isPicked = ({ nmat }: ForgeTemp): boolean => PICKED_BAGS.includes(GoodsUtils.getNbtypeByTid(nmat));

/** How many of a chosen goods a batch takes. Where it can pick, what is worth wearing stays as long as there is more. */
export const batchCount = (recipe: ForgeTemp): number =>
  (isPicked(recipe) && spareCount(recipe)) || App.compose.getCountByTemp(recipe);

/** How a batch names a chosen goods. */
export const batchIds = (recipe: ForgeTemp): number[] =>
  isPicked(recipe) ? sequence(batchCount(recipe)).map(() => recipe.id) : [recipe.id];

/** Whether a batch leaves all that is worth keeping. */
export const fitsBatch = (recipe: ForgeTemp): boolean => spareCount(recipe) === batchCount(recipe);

/** The recipes of the goods that the player could decompose now, the most plentiful first. */
export function decomposableRecipes(): ForgeTemp[] {
  const { compose, goods } = App;
  const held = SOURCE_BAGS.flatMap((bag) => goods.getGoodsListByBagType(bag));
  const tids = new Set(held.filter((stack) => stack.resolve && !isOutgrown(stack)).map(({ tid }) => tid));
  return [...tids]
    .flatMap((tid) => compose.resolveDic[tid] ?? [])
    .filter((recipe) => isUnlocked(recipe, PrivilegeHelp.checkReachByCondType))
    .sort((a, b) => compose.getCountByTemp(b) - compose.getCountByTemp(a) || a.id - b.id);
}
