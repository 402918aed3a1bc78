/*
 * Builds the recipes for composing and decomposing, with the texts and background of their
 * screens. For each tier and each equipment part, `equipmentRecipes` returns a pair of rows, one
 * that makes a red piece and one that takes it apart for divine iron and coins. That iron feeds
 * the handwritten recipes for props, so worn-out gear flows back into composing. The tiers also
 * supply the names of the sub categories, through the same `shelfOf` that files the recipes, which
 * keeps both on the same numbers.
 */
import type { ForgeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { FIRST_SERIES_STEPS, getRevolveLifeGrade } from "@/core/player/rebirth";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { materialsOf, RecipeKind } from "@/items/compose/rules";
import { backdrop } from "../art/recipes/backdrop";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { toRow } from "../build/references";
import { defineGoods } from "../core/goods/defineGoods";
import { DECOMPOSED_QUALITY } from "../core/goods/equipment";
import { effortOf, TIERS } from "../core/goods/equipmentTiers";
import { equipmentId, SampleGoods } from "../core/goods/sampleGoods";
import { atRebirth } from "../cultivation/rebirthCurve";
import { PART_NAMES } from "./equipmentIcons";
import { ComposeCategory, DIVINE_IRON, DIVINE_IRON_RECIPE } from "./recipeIds";

/** The sub categories of what the reborn wear follow this number. */
const REBORN_SHELF = 200;
/**
 * The offset keeps these numbers apart from the plain tier numbers and from the 101 of the props.
 * A rebirth grade of 3 gives shelf 203.
 */
const shelfOf = (step: number): number => REBORN_SHELF + getRevolveLifeGrade(step);
/**
 * Past the first series the count starts again at 1: the step right after `FIRST_SERIES_STEPS` is
 * named 神转1重.
 */
const shelfName = (step: number): string =>
  step > FIRST_SERIES_STEPS ? `神转${step - FIRST_SERIES_STEPS}重` : `${getRevolveLifeGrade(step)}转`;

const goods = defineGoods([
  {
    tid: DIVINE_IRON,
    name: "神铁",
    qua: 6,
    desc: "分解红色装备所得的精铁，可用于合成珍稀道具。",
    jumpid: [BagJump.Decompose, BagJump.Compose].join(),
    fucjumpid: BagJump.Compose,
    art: goodsIcon("metal-bar", "red", { precious: true }),
  },
]);

/** Three orange pieces make a red one, which gives some of that back when decomposed. Both go by the red one's id. */
function equipmentRecipes(part: number, position: number, tier: number, step = 0): ForgeTemp[] {
  // The id of the red piece, which doubles as the id of its compose row.
  const nmat = equipmentId(part, DECOMPOSED_QUALITY, tier);
  const material = { mat1: equipmentId(part, DECOMPOSED_QUALITY - 1, tier), ct1: 3 };
  // Step 0 means wear from before any rebirth, which is filed under its tier. Later steps are
  // filed under their rebirth shelf.
  const place = {
    p1: ComposeCategory.Equipment,
    p2: step ? shelfOf(step) : tier,
    sort: position,
  };
  const cost = { mat4: Currency.gold, ct4: 5000 * effortOf(tier) };
  // Both grow with the tier: a piece of tier 3 gives 3 divine iron and 60 coins.
  const yields = { mat1: DIVINE_IRON, ct1: tier, mat2: SmeltGoods.coin, ct2: 20 * tier, p2: 2 };
  // Nobody takes apart what awaits his next rebirth.
  const [conditionType, conditionValue] = atRebirth(step);
  // For step 0 this is `false`, and spreading `false` adds nothing, so the row carries no
  // condition at all.
  const condition = step > 0 && { conditionType, conditionValue };
  // `mat1` and `ct1` are what goes in for the first row and what comes out for the second, while
  // `nmat` is the red piece in both. The offset of 100 lets the pair share one table, which holds
  // only while no red piece has an id exactly 100 above another's.
  return [
    { id: nmat, mtype: RecipeKind.Compose, nmat, ...material, ...cost, ...place },
    { id: nmat + 100, mtype: RecipeKind.Decompose, nmat, ...yields, ...condition },
  ];
}

/**
 * Shared by the handwritten recipes. Sub category 101 takes its name from the text
 * `smelting47_101`, and the amount of gold is left to each recipe as `ct4`.
 */
const PROPS = { mtype: RecipeKind.Compose, p1: ComposeCategory.Others, p2: 101, mat4: Currency.gold };

/**
 * Positions and tiers count from 1, array indexes from 0, hence the additions.
 */
const recipes: ForgeTemp[] = [
  ...TIERS.flatMap(({ step }, tierIndex) =>
    GoodsSonTypeArray.EQUIP_TYPE_ARRAY.flatMap((part, index) => equipmentRecipes(part, index + 1, tierIndex + 1, step)),
  ),
  { ...PROPS, id: DIVINE_IRON_RECIPE, name: "神铁", nmat: DIVINE_IRON, mat1: SmeltGoods.essence, ct1: 10, ct4: 2000 },
  { ...PROPS, id: 30812, name: "宝箱", nmat: SampleGoods.treasureChest, mat1: DIVINE_IRON, ct1: 5, ct4: 10_000 },
  { ...PROPS, id: 30813, name: "改名卡", nmat: SampleGoods.renameCard, mat1: DIVINE_IRON, ct1: 20, ct4: 50_000 },
];

export default defineContent(goods, {
  tables: { forgetemp: rowsBy("id", recipes) },
  references: {
    // Lists the goods rows that a recipe depends on: its `nmat` and whatever `materialsOf` finds
    // in it.
    forgetemp: (row) => [row.nmat, ...materialsOf(row).map(({ tid }) => tid)].map((tid) => toRow("goodstemp", tid)),
  },
  images: { "bag_smelting_bg.jpg": backdrop("night", { height: 756, dim: 0.6, place: "grotto" }) },
  groups: { SmeltingAnalysisView: ["bag_smelting_bg_jpg"] },
  json: { output: { [BagJump.Compose]: "合成", [BagJump.Decompose]: "分解" } },
  texts: {
    ...Object.fromEntries(PART_NAMES.map((name, index) => [`smelting_3title_${index + 1}`, name])),
    bag_compose: "合成",
    bag_decompose: "分解",
    bag18: "请先选择要分解的物品",
    smelting23: "分解",
    smelting27: "分解数量超过了拥有的数量",
    smelting29: "没有可以分解的物品",
    smelting36: "合成",
    smelting37: "材料不足，无法合成",
    smelting39: '确定分解<font color="{}">{}</font>×{}吗？',
    smelting42: "可分解物品",
    smelting44: "{}阶",
    [`smelting46_${ComposeCategory.Equipment}`]: "红装",
    [`smelting46_${ComposeCategory.Others}`]: "杂物",
    smelting47_101: "道具",
    ...Object.fromEntries(
      TIERS.flatMap(({ step }) => (step ? [[`smelting47_${shelfOf(step)}`, shelfName(step)]] : [])),
    ),
    smelting52: "批量分解",
    smelting_materials: "所需材料",
    smelting_worn: "身上的装备也可作材料，合成后自动换上",
    smelting_for_drops: "背包已满，分解后才会继续掉落",
    smelting_nothing: "暂无可分解的物品",
    smelting_kept: "余下的更适合穿戴",
    smelting_yields: "分解可得",
    smelting_choose: "点选要分解的物品，长按查看详情",
    smelting_all: "全选",
  },
});
