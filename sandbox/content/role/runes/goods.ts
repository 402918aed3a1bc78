/*
 * Defines the runes, the materials for working them, and the odds of refining. Eight kinds are
 * crossed with five ranks, each pair giving one goods row and one attribute row under the same id;
 * a ninth kind exists at the top rank alone. The refining lots then name those runes by computing
 * the same ids with `runeId`. Attribute rows collect in `attrtemp` as a side effect of building
 * runes and random attributes, so the export comes last.
 */
import type { RuneLot } from "@sandbox/server/role/runes";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { qualityColor } from "@/core/goods/qualities";
import { SourceJump } from "@/items/tips/protocol";
import { RefineKind, RuneGoods, RuneJump } from "@/role/runes/protocol";
import { ESSENCE_RUNE, HIGH_QUALITY } from "@/role/runes/rules";
import type { DropTemp } from "@/world/drops/rules";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent, rowsBy } from "../../build/defineContent";
import { attributeRecord } from "../../core/attributeRecord";
import { defineGoods, type GoodsRecipe } from "../../core/goods/defineGoods";
import { qualityLetter } from "../../core/goods/qualityNames";
import { runeStone } from "./pictures";

/**
 * `attrs` are the values at strength 1; each rank multiplies them.
 */
interface RuneKind {
  sonType: number;
  name: string;
  attrs: AttrValues;
}

/** The eight trigrams. */
const KINDS: RuneKind[] = [
  { name: "乾天", attrs: { atk: 10, hp: 100 } },
  { name: "坤地", attrs: { hp: 300 } },
  { name: "震雷", attrs: { atk: 15 } },
  { name: "巽风", attrs: { dodge: 18 } },
  { name: "坎水", attrs: { block: 18 } },
  { name: "离火", attrs: { crit: 18 } },
  { name: "艮山", attrs: { def: 15 } },
  { name: "兑泽", attrs: { hit: 18 } },
].map((kind, index) => ({ ...kind, sonType: 7001 + index }));

/** `strength` multiplies a kind's attributes, and `cost` is the factor of its level-ups. */
const RANKS = [
  { qua: 3, strength: 1, cost: 5 },
  { qua: 4, strength: 2, cost: 10 },
  { qua: 5, strength: 3, cost: 20 },
  { qua: 6, strength: 5, cost: 35 },
  { qua: HIGH_QUALITY, strength: 8, cost: 60 },
];
/**
 * Common to the runes that `rune` builds, the primal one included. The essence rune, written out
 * by hand, goes without.
 */
const GROWTH = { p2: 10, p3: 20 };

/**
 * Kind 7001 at quality 5 gives 700100005. Lots and veteran goods rely on this to name a rune
 * without searching for it.
 */
export const runeId = (sonType: number, quality: number): number => sonType * 100_000 + quality;
/**
 * Has a single quality, 4, which its goods row repeats.
 */
const ESSENCE_RUNE_ID = runeId(ESSENCE_RUNE, 4);

/**
 * Filled while `runes`, `primalRunes` and `randomAttrIds` are built, and published whole in the
 * export.
 */
const attrtemp: Record<number, AttrValues> = {};

/**
 * Returns the goods row and also writes the attribute row, which `p1` points to by the shared
 * `tid`. Calling it twice with one id would overwrite the first attributes.
 */
function rune(tid: number, { name, attrs }: RuneKind, { qua, strength, cost }: (typeof RANKS)[number]) {
  // Takes `attrcap` out, and the next step drops zeros, so the row lists just what the rune
  // raises. The first kind at the top rank ends with 80 `atk` and 800 `hp`.
  const { attrcap: _, ...scaled } = scaleAttrs(attrs, strength);
  attrtemp[tid] = attributeRecord(Object.fromEntries(Object.entries(scaled).filter(([, value]) => value)));
  return {
    ...GROWTH,
    tid,
    name: `${qualityLetter(qua)}·${name}符`,
    qua,
    p1: tid,
    p5: cost,
    desc: "镶嵌在符阵中可提升属性，同名符文只能镶嵌一枚。",
    jumpid: String(RuneJump.Refine),
    art: runeStone(name.charAt(0), qualityColor(qua)),
  } satisfies GoodsRecipe;
}

/**
 * Eight kinds at five ranks make 40 runes.
 */
const runes = KINDS.flatMap((kind) => RANKS.map((rank) => rune(runeId(kind.sonType, rank.qua), kind, rank)));

/** A compose of the first kind's best ordinary rune makes a kind that refining never yields. */
const PRIMAL = { sonType: 7011, name: "混元", attrs: { atk: 12, hp: 160 } };
/**
 * `slice(-1)` keeps the top rank as a list of one. The id uses 1006 in place of the quality,
 * giving 701101006, while `qua` still comes from the rank. Strength 8 makes its attributes 96
 * `atk` and 1280 `hp`. The overrides must follow the spread, or the rank's own cost of 60 would
 * win over 35.
 */
const primalRunes = RANKS.slice(-1).map((rank) => ({
  ...rune(runeId(PRIMAL.sonType, 1006), PRIMAL, rank),
  // Its levels cost what its source's do, or resolving it would pay back more essence than they took.
  p5: RANKS.at(-2)?.cost,
  jumpid: String(RuneJump.Compose),
}));

const RANDOM_ATTRS: AttrValues[] = [{ atk: 4 }, { hp: 80 }, { def: 4 }, { crit: 5 }, { hit: 5 }];
/**
 * Ids run from 700001001 to 700001005, below the lowest rune id, 700100003, so both sorts fit in
 * `attrtemp`. The config lists them in this order.
 */
const randomAttrIds = RANDOM_ATTRS.map((attrs, index) => {
  const id = 700_001_001 + index;
  attrtemp[id] = attributeRecord(attrs);
  return id;
});

const road = String(SourceJump.Road);
const goods = defineGoods([
  ...runes,
  ...primalRunes,
  {
    tid: ESSENCE_RUNE_ID,
    name: "精华符",
    qua: 4,
    p5: 40,
    desc: "不能镶嵌，分解后可获得大量符文精华。",
    jumpid: String(RuneJump.Refine),
    art: runeStone("精", "jade"),
  },
  {
    tid: RuneGoods.essence,
    name: "符文精华",
    qua: 4,
    desc: "用于提升符文的等级。",
    jumpid: String(RuneJump.Resolve),
    fucjumpid: RuneJump.Inlay,
    art: goodsIcon("crystal-shine", "jade"),
  },
  {
    tid: RuneGoods.stone,
    name: "符石",
    qua: 4,
    desc: "尚未刻纹的灵石，可炼成符文。",
    jumpid: road,
    fucjumpid: RuneJump.Refine,
    art: goodsIcon("rune-stone", "cyan"),
  },
  {
    tid: RuneGoods.seal,
    name: "合符玉印",
    qua: 6,
    desc: "可将两枚高级符文合而为一。",
    jumpid: road,
    fucjumpid: RuneJump.Compose,
    art: goodsIcon("jade-seal", "jade", { precious: true }),
  },
]);

/** Weights by quality, and the quality that the end of a round promises. */
const ODDS = [
  { kind: RefineKind.Stone, promised: 5, essence: 150, weights: { 3: 450, 4: 300, 5: 75, 6: 20, 7: 5 } },
  { kind: RefineKind.Point, promised: 6, essence: 100, weights: { 4: 480, 5: 300, 6: 90, 7: 30 } },
];
/**
 * A lot's id is its kind times 100 plus the quality, with 0 left for the essence rune. Weights of
 * each kind add up to 1000, essence included: 150 + 450 + 300 + 75 + 20 + 5 for stones. The fine
 * lots thus hold 100 of 1000 with stones and 120 with points.
 */
const lots = ODDS.flatMap(({ kind, promised, essence, weights }): RuneLot[] => [
  { id: kind * 100, kind, weight: essence, fine: false, runes: [ESSENCE_RUNE_ID] },
  ...Object.entries(weights).map(([key, weight]) => {
    // Object keys arrive as strings; without the conversion the sum below would join text instead
    // of adding.
    const quality = Number(key);
    // One lot stands for all eight kinds of a quality. The primal rune stays out because `KINDS`
    // doesn't hold it. The weights write the top quality as 7, so `HIGH_QUALITY` has to agree for
    // these ids to name real goods.
    const ofQuality = KINDS.map(({ sonType }) => runeId(sonType, quality));
    return { id: kind * 100 + quality, kind, weight, fine: quality >= promised, runes: ofQuality };
  }),
]);

/**
 * Chances are per mille of each kill: 15 for a stone, 1 for a seal.
 */
const drops: DropTemp[] = [
  { id: 30940, chance: 15, goods: [RuneGoods.stone], fromLevel: 60 },
  { id: 30941, chance: 1, goods: [RuneGoods.seal], fromLevel: 80 },
];

export default defineContent(goods, {
  tables: { attrtemp, runelottemp: rowsBy("id", lots), droptemp: rowsBy("id", drops) },
  config: {
    RUNE_SLOT_LEVELS: "1,1,1,80,100,120,150,200",
    RUNE_REFINE_COST: `${RuneGoods.stone},1,10|${Currency.point},30,270`,
    RUNE_RANDOM_ATTRS: randomAttrIds.join(","),
    // Both rows make a value of the base times the grade.
    RUNE_RANDOM_ATTR_PARS: "1000000,1000000,0,1000000,1000000,1,0|1000000,1000000,0,1000000,1000000,1,0",
    VETERAN_RUNE_GOODS: formatGoodsList([
      { tid: RuneGoods.stone, count: 60 },
      { tid: RuneGoods.seal, count: 5 },
      { tid: RuneGoods.essence, count: 3000 },
      { tid: runeId(7003, HIGH_QUALITY), count: 2 },
      { tid: runeId(7006, HIGH_QUALITY), count: 1 },
      { tid: runeId(7001, 6), count: 1 },
      ...[7002, 7004, 7007].map((sonType) => ({ tid: runeId(sonType, 5), count: 1 })),
    ]),
  },
});
