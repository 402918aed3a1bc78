/*
 * Defines goods that are opened for their contents, along with the key and ingot that go with
 * them. Each call of `box` does two jobs: it returns a goods recipe and, as a side effect, writes
 * one row of contents per part into `previewtemp`. The recipe's `p9` then names those rows. As the
 * recipes are built while the module loads, `previewtemp` is full by the time the default export
 * hands it over beside the goods and their drops.
 */
import { Currency } from "@/core/goods/currencies";
import { TipButton } from "@/core/goods/goodsKinds";
import { SourceJump } from "@/items/tips/protocol";
import { BoxCondition } from "@/items/tips/rules";
import { redEnvelope } from "../art/keepsakes";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../build/defineContent";
import { contentsKey, goodsText } from "../core/goods/boxContents";
import { defineGoods, type GoodsRecipe } from "../core/goods/defineGoods";
import { equipmentId, SampleGoods } from "../core/goods/sampleGoods";
import { SampleBoxes } from "./sampleBoxes";

/**
 * Borrowed from `goodsText`, so an entry here keeps whatever shape that function accepts.
 * `Contents[number]` is a single entry, a goods id with its count.
 */
type Contents = Parameters<typeof goodsText>;

const {
  bronzeKey,
  lockedBox,
  jadeBox,
  levelBox,
  agedWine,
  rebirthBox,
  weekBox,
  realmBox,
  newYearBox,
  weaponChoice,
  supplyChoice,
  goldIngot,
} = SampleBoxes;
const { gold, point } = Currency;
const [WEAPON, HELMET, ARMOUR, NECKLACE] = [2001, 2002, 2003, 2006];
const jumpid = String(SourceJump.Road);
/** In server seconds. */
const NEW_YEAR = Date.parse("2027-02-06T00:00+08:00") / 1000;

const previewtemp: Record<string, string> = {};

/** Each part is its description and its goods. */
function box(recipe: Omit<GoodsRecipe, "desc">, ...parts: [desc: string, ...goods: Contents][]): GoodsRecipe {
  // The first element of a part is its description and is skipped here; the rest are its goods.
  // The index goes into the key, so reordering the parts of a box changes which key holds which
  // contents.
  const keys = parts.map(([, ...goods], index) => {
    const key = contentsKey(recipe.tid, index);
    previewtemp[key] = goodsText(...goods);
    return key;
  });
  // `p9` and `desc` are both joined with "|" in the order of the parts, so the nth description
  // belongs to the nth key. The four parts of `weaponChoice` give four keys and four descriptions.
  // A description must not contain "|" itself, or the two lists fall out of step. These fields
  // follow the spread and so win over the same ones in a recipe.
  return { ...recipe, jumpid, p8: TipButton.Use, p9: keys.join("|"), desc: parts.map(([desc]) => desc).join("|") };
}

/**
 * A single piece of quality 6, of the first tier unless told otherwise.
 */
const piece = (part: number, tier = 1): Contents[number] => [equipmentId(part, 6, tier), 1];

/**
 * In a box, `p2` and `p3` go together: either goods and how many of them, as with two bronze keys,
 * or a `BoxCondition` and its value. The new year box uses `p4` for its moment instead, and its
 * description repeats that date, so the two change together.
 */
const goods = defineGoods([
  {
    tid: bronzeKey,
    name: "青铜钥匙",
    qua: 4,
    desc: "两把可以打开一只青铜宝箱。",
    jumpid,
    art: goodsIcon("key", "bronze"),
  },
  {
    tid: goldIngot,
    name: "金元宝",
    qua: 4,
    desc: "成色十足的元宝，可以卖个好价钱。",
    p8: TipButton.Sell,
    sellgold: 5000,
    outsrc: "开启青铜宝箱",
    art: goodsIcon("gold-bar", "gold"),
  },
  box({ tid: lockedBox, name: "青铜宝箱", qua: 4, p2: bronzeKey, p3: 2, art: goodsIcon("chest", "bronze") }, [
    "锈迹斑斑的宝箱，须用钥匙开启。",
    [goldIngot, 2],
    [point, 10],
  ]),
  box({ tid: jadeBox, name: "玲珑玉匣", qua: 6, p2: point, p3: 50, art: goodsIcon("chest", "jade") }, [
    "以仙玉为引，方可解开匣上的封印。",
    [gold, 100_000],
    [SampleGoods.curio(6), 1],
  ]),
  box(
    {
      tid: levelBox,
      name: "问道礼盒",
      qua: 5,
      needgrade: 30,
      p2: BoxCondition.Level,
      p3: 30,
      art: goodsIcon("present", "orange"),
    },
    ["一身行头，品阶随等级与转生而升", piece(WEAPON, 2), piece(ARMOUR, 2)],
    ["一份盘缠", [gold, 50_000], [point, 100]],
  ),
  box(
    { tid: agedWine, name: "陈年仙酿", qua: 5, p2: BoxCondition.DaysHeld, p3: 3, art: goodsIcon("jade-vase", "red") },
    ["窖藏三日之后开坛，灵气四溢。", [Currency.lingqi, 3000]],
  ),
  box(
    { tid: rebirthBox, name: "脱胎宝匣", qua: 6, p2: BoxCondition.Rebirth, p3: 4, art: goodsIcon("lotus", "violet") },
    ["匣中之物，非凡胎所能驾驭。", [SampleGoods.treasureChest, 3], [Currency.lingqi, 6000]],
  ),
  box(
    { tid: weekBox, name: "七日锦盒", qua: 5, p2: BoxCondition.DaysPlayed, p3: 7, art: goodsIcon("calendar", "jade") },
    ["入道七日，方知此中真味。", [point, 80], [gold, 80_000]],
  ),
  box(
    { tid: realmBox, name: "登真宝函", qua: 6, p2: BoxCondition.Realm, p3: 6, art: goodsIcon("tied-scroll", "cyan") },
    ["函上云篆流转，境界不到，一字不识。", [SampleGoods.treasureChest, 2], [Currency.fcul, 3000]],
  ),
  box(
    {
      tid: newYearBox,
      name: "丁未压岁封",
      qua: 5,
      p4: NEW_YEAR,
      art: goodsIcon(redEnvelope, "red", { mark: "岁" }),
    },
    ["除夕封好的压岁钱，丁未年正月初一（2027年2月6日）起方可拆开。", [point, 88], [gold, 88_000]],
  ),
  box(
    { tid: weaponChoice, name: "装备自选箱", qua: 6, art: goodsIcon("chest", "red", { mark: "选" }) },
    ["长剑\n随修行升阶", piece(WEAPON)],
    ["头冠\n随修行升阶", piece(HELMET)],
    ["战甲\n随修行升阶", piece(ARMOUR)],
    ["项链\n随修行升阶", piece(NECKLACE)],
  ),
  box(
    { tid: supplyChoice, name: "修行补给", qua: 4, art: goodsIcon("bundle", "violet", { mark: "选" }) },
    ["财货", [gold, 20_000], [goldIngot, 1]],
    ["修炼", [Currency.fcul, 500], [Currency.lingqi, 500]],
    ["寻宝", [lockedBox, 1], [bronzeKey, 2]],
  ),
]);

/**
 * The rows are keyed by `id`, so each needs its own; the pills, forging and refining fill a table
 * of the same name. The key is listed twice beside one chest, in the proportion of the two keys
 * that a chest takes.
 */
const drops = [
  { id: 30840, fromLevel: 15, chance: 2, goods: [bronzeKey, bronzeKey, lockedBox] },
  {
    id: 30841,
    fromLevel: 20,
    chance: 0.5,
    goods: [jadeBox, levelBox, agedWine, weekBox, newYearBox, weaponChoice, supplyChoice],
  },
  { id: 30838, fromLevel: 60, chance: 0.3, goods: [rebirthBox, realmBox] },
];

/**
 * Five of everything in `SampleBoxes`, the key and the ingot included, so an id added there joins
 * this list without a change here.
 */
export default defineContent(goods, {
  tables: { previewtemp, droptemp: rowsBy("id", drops) },
  config: { VETERAN_BOXES: goodsText(...Object.values(SampleBoxes).map((tid): Contents[number] => [tid, 5])) },
});
