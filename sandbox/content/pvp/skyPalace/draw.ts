/*
 * Builds the sky palace's treasury: a draw paid in tokens, a shop that takes its own coin, gifts
 * for the number of draws, and the wording and wall picture of the page. Tokens and coins run in a
 * circle, as the shop sells tokens for coins, draws give some coins back, and the gifts hold both.
 * The card lists at the top feed the draw's pools, and the best one feeds its guarantee too. The
 * three definitions are joined with the page's texts and pictures in the export.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { STAGE_GIFT_TYPE } from "@/draw/luck/protocol";
import { DRAW_TOKEN, PALACE_LUCK, PALACE_ODDS, PALACE_SELL_TYPE, SHOP_COIN } from "@/pvp/skyPalace/draw/protocol";
import { SEATS, Seat, seatSwitch } from "@/pvp/skyPalace/palace";
import { PyxType } from "@/pvp/skyPalace/pyx/PyxState";
import { SEAT_TICKET, THRONE_TOKEN, THRONE_VIP } from "@/pvp/skyPalace/seats/rules";
import { SkgmType } from "@/shikigami/model/protocol";
import { itemOf } from "../../advance/shared/RowBook";
import { darken, shades } from "../../art/color";
import { palace } from "../../art/emblems";
import { halo, metal, vertical } from "../../art/gradients";
import { picture } from "../../art/picture";
import { banner } from "../../art/recipes/banner";
import { circle, path, rect } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineDraw } from "../../draw/shared/defineDraw";
import { ForgingGoods, gemId } from "../../items/forging/goods";
import { companionCard } from "../../shikigami/roster";
import { definePacks } from "../../shop/definePacks";
import { defineShops } from "../../shop/defineShops";

const { whetstone, evolutionStone } = ForgingGoods;
/**
 * One list serves both the rarest pool and the guarantee, so a card added here enters the two
 * together and they cannot drift apart.
 */
const grand = [companionCard(12), itemOf(rideSystem.types.card, 4), itemOf(wingSystem.types.card, 4)] as const;
const fine = [
  itemOf(petSystem.types.card, 3),
  itemOf(bladeSystem.types.card, 3),
  itemOf(talismanSystem.types.card, 3),
  itemOf(SkgmType.Card, 4),
] as const;

/**
 * The chances add up to 1000, so 6 stands for 0.6% of the total and 34 for 3.4%. Raise one and
 * another has to fall by as much to keep that reading. Ten draws cost ten tokens, the same for
 * each as a single one. The guarantee is set at 80 draws and holds just the best cards, not those
 * of the second pool.
 */
const draw = defineDraw({
  type: PALACE_LUCK,
  oddsName: PALACE_ODDS,
  prices: { 1: [DRAW_TOKEN, 1], 10: [DRAW_TOKEN, 10] },
  pools: [
    { quality: 7, chance: 6, goods: grand.map((tid) => [tid, 1]) },
    { quality: 6, chance: 34, goods: fine.map((tid) => [tid, 1]) },
    {
      quality: 5,
      chance: 160,
      goods: [
        [THRONE_TOKEN, 1],
        [evolutionStone, 10],
      ],
    },
    {
      quality: 4,
      chance: 300,
      goods: [
        [SEAT_TICKET, 1],
        [SHOP_COIN, 20],
        [itemOf(171), 15],
      ],
    },
    {
      quality: 3,
      chance: 500,
      goods: [
        [whetstone, 20],
        [gemId(1, 1), 3],
        [SHOP_COIN, 5],
      ],
    },
  ],
  guarantees: [{ id: 32_634, draws: 80, goods: grand.map((tid) => [tid, 1]) }],
});

/**
 * Rows 1 to 9 are written out, and the food of each seat's godware follows at 9 + seat, so seat 1
 * takes row 10. Seats must be numbered from 1: the spread comes last, and a seat 0 would replace
 * row 9. A tenth fixed row would meet seat 1 in the same way, so the offset has to grow with the
 * fixed rows.
 */
const shops = defineShops([
  {
    sellType: PALACE_SELL_TYPE,
    banner: 45,
    switchId: seatSwitch(Seat.Emperor),
    currency: SHOP_COIN,
    art: banner("天宫宝阁", palace, "gold"),
    rows: {
      1: { sells: [DRAW_TOKEN, 1], price: [[SHOP_COIN, 30]], storaged: 3 },
      2: { sells: [SEAT_TICKET, 1], price: [[SHOP_COIN, 20]], storaged: 5 },
      3: { sells: [THRONE_TOKEN, 1], price: [[SHOP_COIN, 120]], storagew: 2, p1: THRONE_VIP },
      4: { sells: [evolutionStone, 5], price: [[SHOP_COIN, 15]], storaged: 5 },
      5: { sells: [whetstone, 20], price: [[SHOP_COIN, 10]], storaged: 5 },
      6: { sells: [itemOf(petSystem.types.card, 3), 1], price: [[SHOP_COIN, 380]], storagem: 3 },
      7: { sells: [itemOf(bladeSystem.types.card, 3), 1], price: [[SHOP_COIN, 380]], storagem: 3 },
      8: { sells: [companionCard(12), 1], price: [[SHOP_COIN, 880]], storagem: 2, p1: 3 },
      9: { sells: [itemOf(PyxType.Skill), 1], price: [[SHOP_COIN, 25]], storaged: 5 },
      ...Object.fromEntries(
        SEATS.map((seat) => [
          9 + seat,
          { sells: [itemOf(UpgradeType.Godware, seat), 5], price: [[SHOP_COIN, 20]], storaged: 2 },
        ]),
      ),
    },
  },
]);

/**
 * The goods grow with the position, not with the number of draws: 10 draws give 2 tokens and 20
 * coins, 800 give 9 tokens and 160 coins, each with one throne token. The ids have room for ten
 * stages, since the position fills the last digit.
 */
const stages = definePacks(
  [10, 30, 60, 100, 200, 300, 500, 800].map((value1, index) => ({
    tid: PALACE_LUCK * 10 + index,
    mastype: STAGE_GIFT_TYPE,
    sontype: PALACE_LUCK,
    value1,
    goods: `${DRAW_TOKEN},${2 + index}|${SHOP_COIN},${20 * (index + 1)}|${THRONE_TOKEN},1`,
  })),
);

/**
 * The niche darkens this shade by 0.2 and by 0.65 for the two ends of its gradient. Its gold
 * outline is a second path, drawn after the glow so that it stays crisp, and left open at the
 * foot, where the ledge covers its ends.
 */
const { dark } = shades("violet");

/** A niche in the treasury's wall, lit from behind. */
const niche = picture(124, 128, () => [
  path("M8 124V44Q8 6 62 4Q116 6 116 44V124Z", { fill: vertical(darken(dark, 0.2), darken(dark, 0.65)) }),
  circle(62, 56, 46, { fill: halo(0xffd890, 0.5) }),
  path("M8 124V44Q8 6 62 4Q116 6 116 44V124", { fill: "none", stroke: metal("gold"), strokeWidth: 3 }),
  rect(2, 118, 120, 8, { rx: 3, fill: metal("gold") }),
]);

/**
 * The group asks for skytreasury_json, which is the sheet's key with _json added, so the two names
 * have to change together. The goods in the config are written as id,count pairs parted by bars,
 * like those of the stages.
 */
export default defineContent(shops, draw, stages, {
  config: {
    VETERAN_PALACE_GOODS: `${DRAW_TOKEN},12|${SHOP_COIN},600|${SEAT_TICKET},3|${THRONE_TOKEN},2`,
  },
  sheets: { skytreasury: { group: "LingXiaoDrawFrame", frames: { niche } } },
  groups: { LingXiaoDrawView: ["skytreasury_json"] },
  texts: {
    lx_shop: "宝阁",
    lx_draw: "秘藏",
    lx_draw_one: "开启1次",
    lx_draw_ten: "开启10次",
    lx_draws_left: "再开启{}次必得至宝",
    lx23: "次数奖励",
    lx_stages: "秘藏礼",
    lx_stages_note: "开启秘藏次数越多，回礼越丰厚",
    lx_stage: "累计开启{}次",
    yc_5: "宝藏录",
    yc_33: "{}开启秘藏，得到了<font color={}>{}</font>",
  },
});
