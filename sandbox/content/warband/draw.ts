/*
 * Defines the band's treasure draw: three sets of great prizes, the ordinary prizes that they
 * share, the token that pays for a draw, and the art and texts of the page. Each set becomes odds
 * of its own, named by setOdds with numbers from 1. The draw's row refers to these by name, and
 * the export merges the tables and settings they produce. Set order, odds names and preview keys
 * thus all hang on the position in SETS.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { LuckTemplate } from "@/core/config/rows";
import { SkgmType } from "@/shikigami/model/protocol";
import { BEAST_EXP, SKIN_POINT } from "@/warband/beast/rules";
import { BAND_LUCK, BAND_TOKEN, VAULT_JUMP } from "@/warband/draw/protocol";
import { setOdds } from "@/warband/draw/rules";
import { BAND_JUMP } from "@/warband/model/rules";
import { itemOf } from "../advance/shared/RowBook";
import { alpha } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { circle, ellipse, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { defineOdds, type PoolRecipe } from "../draw/shared/defineDraw";
import { ForgingGoods } from "../items/forging/goods";
import { companionCard } from "../shikigami/roster";
import { BandHerb } from "./furnace";

type Goods = readonly [tid: number, count: number];

/** The great prizes, six on show at a time. */
const SETS: readonly (readonly Goods[])[] = [
  [
    [companionCard(10), 1],
    [itemOf(petSystem.types.card, 2), 1],
    [itemOf(bladeSystem.types.card, 2), 1],
    [itemOf(talismanSystem.types.card, 2), 1],
    [SKIN_POINT, 120],
    [BandHerb.bone, 5],
  ],
  [
    [companionCard(11), 1],
    [itemOf(petSystem.types.card, 3), 1],
    [itemOf(bladeSystem.types.card, 3), 1],
    [itemOf(SkgmType.Card, 3), 1],
    [SKIN_POINT, 180],
    [BandHerb.bone, 8],
  ],
  [
    [companionCard(12), 1],
    [itemOf(rideSystem.types.card, 4), 1],
    [itemOf(wingSystem.types.card, 4), 1],
    [itemOf(SkgmType.Card, 4), 1],
    [SKIN_POINT, 240],
    [BandHerb.bone, 12],
  ],
];

/**
 * These chances add up to 970, and the great pool's 30 makes 1000, so each reads as a share in a
 * thousand: 3% for a great prize, 50% for the lowest pool. Raising one means lowering another to
 * keep that reading.
 */
const ORDINARY: readonly PoolRecipe[] = [
  {
    quality: 5,
    chance: 150,
    goods: [
      [BandHerb.bone, 1],
      [SKIN_POINT, 8],
    ],
  },
  {
    quality: 4,
    chance: 320,
    goods: [
      [BandHerb.moonstone, 1],
      [BEAST_EXP, 8],
      [ForgingGoods.evolutionStone, 3],
    ],
  },
  {
    quality: 3,
    chance: 500,
    goods: [
      [BandHerb.grass, 1],
      [BEAST_EXP, 3],
      [ForgingGoods.whetstone, 12],
    ],
  },
];

/**
 * The great pool has to stand first, because the preview below asks for the pool numbered 1.
 * ORDINARY is one list used by all three sets, so an edit there changes every set.
 */
const oddsOfSets = SETS.map((goods, index) =>
  defineOdds(setOdds(index + 1), [{ quality: 7, chance: 30, goods }, ...ORDINARY]),
);
/**
 * One draw costs 10 tokens and ten cost 100, so drawing in tens saves nothing. Only the first set
 * is named as the pools, while the preview lists all three.
 */
const row: LuckTemplate = {
  type: BAND_LUCK,
  cost1: `1,${BAND_TOKEN},10|10,${BAND_TOKEN},100`,
  pools: setOdds(1),
  // The first pool of each set holds its great prizes.
  preview: SETS.map((_set, index) => `${setOdds(index + 1)}_1`).join(","),
};

/**
 * The tid is the one that cost1 charges, so this item is the currency of the draw.
 */
const goods = defineGoods([
  {
    tid: BAND_TOKEN,
    name: "战队令",
    qua: 5,
    desc: "战队共历艰险的凭证，可开启战队宝藏。",
    jumpid: String(BAND_JUMP),
    outsrc: "战队签到、远征、接力与试炼",
    fucjumpid: VAULT_JUMP,
    art: goodsIcon("command-token", "gold", { mark: "队" }),
  },
]);

/** A stone stand with a gilded rim, lit from above. */
const stand = picture(120, 130, () => [
  ellipse(60, 46, 56, 46, { fill: halo(0xffd98a, 0.5) }),
  path("M24 92 H96 L104 122 H16Z", { fill: vertical(0x6c6f8c, 0x33364e) }),
  rect(18, 84, 84, 12, { rx: 5, fill: metal("gold") }),
  circle(60, 108, 7, { fill: 0x5fd0ff, stroke: alpha(0xffffff, 0.6) }),
]);

/**
 * Object.assign lets a later key replace an earlier one, so setOdds must give each set a name of
 * its own, or one set would overwrite another's pools. The empty object in front takes the merged
 * entries and leaves the results of defineOdds unchanged.
 */
export default defineContent(goods, {
  tables: {
    lucktemp: { [BAND_LUCK]: row },
    previewtemp: Object.assign({}, ...oddsOfSets.map(({ tables }) => tables.previewtemp)),
  },
  config: Object.assign({}, ...oddsOfSets.map(({ config }) => config)),
  images: pageScenery({ band_vault: ["inferno", 0.6, "grotto"] }),
  sheets: {
    battleteamdraw: {
      group: "BattleTeamDrawFrame",
      frames: { btd_stand: stand, btd_chest: treasure("open-treasure-chest", "gold", { size: 230 }) },
    },
  },
  texts: {
    band_draw: "战队宝藏",
    band_draw_one: "开一次",
    band_draw_ten: "开十次",
    band_prize_won: "已得",
    band_season_left: "赛季还剩{}",
  },
});
