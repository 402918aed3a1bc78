/*
 * Builds the content of a mine mode: vein pictures, an ore shop, reward previews, timings and
 * wording. Ore ties it together, being paid by the boxes, stages, revenge and rank lists and spent
 * in the shop. Rewards are worked out from short lists of numbers, where an entry's position gives
 * its floor, stage or place, counted from 1 in the keys. The helpers for those rewards are defined
 * before the export, which calls them while it is being built.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { UIConst } from "@/core/ui/UIConst";
import { mineArt } from "@/pvp/mine/mineArt";
import { MineJump, MineSwitch } from "@/pvp/mine/protocol";
import { MINE_BOUNTIES, MINE_GUILD_REWARDS, MINE_SELF_REWARDS, mineBoxGoods, stageGoods } from "@/pvp/mine/rules";
import { REVENGE_KINDS, revengeGoods } from "@/pvp/shared/revenge/rules";
import { SellType } from "@/shop/goods/rules";
import { itemOf } from "../advance/shared/RowBook";
import { shades, type Tone } from "../art/color";
import { halo } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { glint } from "../art/ornaments";
import { picture } from "../art/picture";
import { badge } from "../art/recipes/badge";
import { banner } from "../art/recipes/banner";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { allDay } from "../guide/daily/modeTimes";
import { evolutionStones, gold, points, prize, whetstones } from "../guide/daily/prizes";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { defineShops } from "../shop/defineShops";
import { ShopTag } from "../shop/shopTags";
import { PALACE_CHAPTER } from "./skyPalace/chapters";
import { coins, keys } from "./skyPalace/prizes";

/**
 * The spelling is that of the key in Currency and has to stay, since destructuring looks the key
 * up by name. The same id is the shop's currency, its price unit and the ore in the prizes.
 */
const { minestoen } = Currency;
const ore = (count: number): GoodsAmount => ({ tid: minestoen, count });

/** By quality: the vein, and its colour. */
const VEINS: readonly [subject: Subject, tone: Tone][] = [
  ["stone-pile", "bronze"],
  ["minerals", "jade"],
  ["crystal-cluster", "blue"],
  ["crystal-growth", "violet"],
];

/**
 * The side of the square vein picture. The halo's radius of 58 leaves a margin of 2 around it,
 * while the two glints sit at fixed points, so a new side would need new figures for them as well.
 */
const SIDE = 120;
/**
 * The layers go from back to front: the halo first, then the emblem over it, then the glints. With
 * the halo last, its glow would lie over the emblem. Halo and glints take the light shade of the
 * vein's own tone, so a new tone in the list recolours the whole picture.
 */
const vein = ([subject, tone]: (typeof VEINS)[number]) =>
  picture(SIDE, SIDE, () => [
    circle(SIDE / 2, SIDE / 2, 58, { fill: halo(shades(tone).light, 0.55) }),
    emblem(subject, SIDE / 2, SIDE / 2, 92, tone),
    glint(28, 30, 8, shades(tone).light),
    glint(94, 46, 6, shades(tone).light),
  ]);

/**
 * Gives two frames for each quality, a hexagonal badge for the floor and the larger picture for
 * the vein. The art paths count qualities from 1, hence index + 1.
 */
const frames = Object.fromEntries(
  VEINS.flatMap((each, index) => {
    // Keeps what stands between the first dot and the closing _png, so a path such as
    // sheet.vein2_png gives vein2. A path of another form gives an empty name, and frames with
    // equal names would replace one another in the object.
    const nameOf = (path: string) => /\.(.*)_png$/.exec(path)?.[1] ?? "";
    return [
      [nameOf(mineArt.floor(index + 1)), badge(each[0], each[1], { size: 64, shape: "hexagon" })],
      [nameOf(mineArt.vein(index + 1)), vein(each)],
    ];
  }),
);

/** What a box holds after half an hour, from the highest floor down. */
const BOXES = [12, 14, 17, 20, 24, 28, 33, 40];
/**
 * The thresholds handed to the config as a joined list. The stage rewards use just the position:
 * the first gives 60 ore, 10 whetstones and 8 coins, the sixth 360, 60 and 48. Changing a
 * threshold leaves its reward as it is, while adding one adds a further, larger reward.
 */
const STAGES = [10, 30, 60, 100, 160, 240];

/**
 * Prices are best weighed against the boxes. The poorest floor yields 12 ore a box, so ten boxes
 * buy the whetstones of row 1. The richest yields 40, so a card at 4800 takes 120 boxes.
 */
const shop = defineShops([
  {
    sellType: SellType.Mine,
    banner: 50,
    switchId: MineSwitch.Shop,
    currency: minestoen,
    art: banner("矿石商店", "ore", "silver", { subtitle: "地脉所生，皆可换珍" }),
    rows: {
      1: { sells: [ForgingGoods.whetstone, 20], price: [[minestoen, 120]], storaged: 5 },
      2: { sells: [ForgingGoods.evolutionStone, 5], price: [[minestoen, 160]], storaged: 5 },
      3: { sells: [gemId(3, 2), 2], price: [[minestoen, 200]], storaged: 3 },
      4: { sells: [gemId(4, 2), 2], price: [[minestoen, 200]], storaged: 3 },
      5: { sells: [SampleGoods.treasureChest, 1], price: [[minestoen, 400]], storaged: 1, typeicon: ShopTag.Today },
      6: { sells: [itemOf(petSystem.types.card, 3), 1], price: [[minestoen, 4800]], storagem: 3 },
      7: { sells: [itemOf(talismanSystem.types.card, 3), 1], price: [[minestoen, 4800]], storagem: 3 },
    },
  },
]);

/**
 * Both switches open at chapter 61, so ore can be spent as soon as it can be mined. The shop above
 * names the second switch as its own, and the two ids must stay the same.
 */
const functions = defineFunctions([
  { id: MineSwitch.Mine, name: "玄矿洞天", opens: atChapter(PALACE_CHAPTER + 1) },
  { id: MineSwitch.Shop, name: "矿石商店", opens: atChapter(PALACE_CHAPTER + 1) },
]);

/**
 * Turns a list of counts into rows keyed by preview and place: the first count lands under _1, the
 * second under _2. The order of the list is thus the order of the places, and a count put in the
 * middle moves the later ones down. The callback makes the goods, which lets miners and guilds
 * share the numbering with different prizes.
 */
const places = (preview: number | string, counts: readonly number[], goods: (count: number) => string) =>
  Object.fromEntries(counts.map((count, index) => [`${preview}_${index + 1}`, goods(count)]));

/** The ore for the places of the miners' list, and what comes with it. */
const MINERS = [1200, 900, 700, 450, 250, 100] as const;
/**
 * The divisions are not rounded, so a count should be a multiple of 10 to give whole coins and
 * points. The first place, 1200 ore, brings 240 coins and 600 points; the last, 100 ore, brings 20
 * and 50.
 */
const minerPrize = (count: number): string => prize(ore(count), coins(count / 5), points(count / 2));

/**
 * The rules text under MINE repeats figures held elsewhere: eight floors from the list of boxes,
 * thirty minutes from 1800 seconds and sixteen boxes from the limit in MINE_BOX. It is plain text
 * and does not follow them, so a change has to be made in both places. At those settings a vein
 * fills in eight hours, holding 192 ore on the poorest floor and 640 on the richest. Guild keys
 * are rounded up, so 450 ore comes with 3 keys and 150 with 1.
 */
export default defineContent(functions, shop, {
  tables: {
    modeltimetemp: allDay(MineJump.Mine),
    previewtemp: {
      ...Object.fromEntries(
        BOXES.map((count, index) => [mineBoxGoods(index + 1), prize(ore(count), gold(500 * count), points(index + 1))]),
      ),
      ...Object.fromEntries(
        STAGES.map((_, index) => [
          stageGoods(index + 1),
          prize(ore(60 * (index + 1)), whetstones(10 * (index + 1)), coins(8 * (index + 1))),
        ]),
      ),
      ...Object.fromEntries(
        REVENGE_KINDS.map((kind) => [
          revengeGoods(MINE_BOUNTIES, kind),
          prize(ore(60 + 60 * kind), gold(30_000 * (kind + 1))),
        ]),
      ),
      ...places(MINE_SELF_REWARDS.preview, MINERS, minerPrize),
      ...places(MINE_GUILD_REWARDS.preview, [800, 600, 450, 300, 150], (count) =>
        prize(ore(count), keys(Math.ceil(count / 200)), evolutionStones(count / 50)),
      ),
      // What the first miner earns, as it is told before the mine opens and as it does.
      "430_3": minerPrize(MINERS[0]),
      "458_2": minerPrize(MINERS[0]),
    },
  },
  config: {
    MINE_BOX: inOrder({ secondsEach: 1800, most: 16 }),
    MINE_REST: inOrder({ secondsEach: 240, mostSeconds: 900, priceOfMinute: 2 }),
    MINE_STAGES: STAGES.join(),
    MINE_REVENGE_COUNT: "3,2",
    MINE_REVENGE_IRONY: "20|60",
  },
  sheets: { mine: { group: UIConst.MINE, frames } },
  images: pageScenery({ mine: ["frost", 0.6, "grotto"] }),
  json: {
    output: { [MineJump.Mine]: "玄矿洞天", [MineJump.Shop]: "矿石商店" },
    desc: {
      MINE: "1.玄矿洞天共八层，越往深处，矿脉越是丰饶。每人同时只能占据一处矿脉。<br>2.矿脉每三十分钟装满一箱，至多存放十六箱，记得按时开箱。<br>3.击败守矿者即可夺矿；矿脉易主时，原主已采得的矿石分文不少。<br>4.出手会积累疲劳，过度疲劳后须完全恢复方可再战。<br>5.同盟道友在同一层采矿，每人增加5%收益，至多30%。<br>6.夺矿与开箱皆可获得积分。<br>7.每周日二十二点休战，午夜结算排名，诸矿皆空。",
    },
  },
  texts: {
    mine_title: "玄矿洞天",
    mine_shop: "矿石商店",
    mine_node: "矿脉",
    mine_find: "寻矿",
    mine_mine: "我的矿脉",
    mine_none: "你尚未占据矿脉",
    mine_reports: "战报",
    mine_vacant: "无主矿脉",
    mine_no_leader: "榜首虚位以待",
    mine_closes_in: "距休战：{}",
    mine_settles_in: "距结算：{}",
    mine_rest: "疲劳恢复：{}",
    mine_quicken: "立即恢复",
    mine_end_rest: "是否花费<font color=#41ff28>{}</font>仙玉消除疲劳？",
    mine_too_tired: "过度疲劳，须完全恢复方可再战",
    mine_at_peace: "洞天休战中，午夜后再来",
    mine_taken: "此矿刚被他人夺走",
    mine_no_box: "矿箱尚未装满",
    mine_yield: "每{}分钟产出一箱",
    mine_own: "这是你的矿脉",
    mine_attack: "夺矿",
    mine_leave: "离开矿脉",
    mine_present: "当前矿脉",
    mine_offered: "新矿脉",
    mine_fellows_here: "本层同盟道友：{}人　收益：+{}%",
    mine_fellows: "同盟道友在同一层采矿，收益更高",
    mine_call: `[font%color=#f5c65a]玄矿洞天[/font]正待开采，诸位同盟[a%href=event:sk=${MineJump.Mine}][u]速来共采[/u][/a]！`,
    mine_stages: "采矿功勋",
    mine_rank_self: "个人榜",
    mine_rank_guild: "仙盟榜",
    mine_lost: "夺矿失利",
    mine_grow: "提升实力，再来一战",
    mine_grow_theme: "主题活动",
    mine_grow_draw: "召唤仙灵",
    mine_grow_boss: "挑战首领",
    mine_grow_suit: "神装",
    mine_you: "你",
    mine_sought_won: "{}战胜<font color=#f5c65a>{}</font>，攻破第{}层的矿脉",
    mine_sought_lost: "{}挑战<font color=#f5c65a>{}</font>失利，未能拿下第{}层的矿脉",
    mine_answered_won: "{}击退了<font color=#f5c65a>{}</font>，守住第{}层的矿脉",
    mine_answered_lost: "{}不敌<font color=#f5c65a>{}</font>，失去第{}层的矿脉",
    campaign30: "邀请同盟",
    mine1: "第{}层",
    mine4: "矿区",
    mine16: "本周积分达到{}",
    mine19: "<font color={}>疲劳恢复：{}</font>",
    mine27: "此矿无主，可直接占领",
    mine28: "此矿刚刚易主，{}后方可争夺",
    mine29: "取而代之",
    mine30: "占领",
    mine31: "放弃",
    mine34: "精力充沛，随时可战",
    mine36: "你已过度疲劳，是否花费<font color=#41ff28>{}</font>仙玉立即恢复？",
    mine37: "离开后矿脉将无人看守，已采得的矿石会立即结算。是否离开？",
    mine38: "选择矿脉",
    mine49: "此矿刚刚易主，暂不可夺",
    mine51: "对方是同盟道友，仍要动手吗？",
    mine52: "积分：{}",
    mine55: "守矿妖兽",
    mine58: "已占领无主矿脉",
    mine59: "玄矿洞天已开，速去采矿！",
    mine60: "矿脉易手前采得的矿石，尽在于此",
    mine61: "采矿所得",
    mail_mine_stage_title: "采矿功勋",
    mail_mine_stage: "上周采矿功勋第{}档的奖励尚未领取，现随信奉上。",
    revenge: "复仇",
    revenge_title: "复仇",
    revenge_way_0: "亲自讨还",
    revenge_way_1: "天兵助阵",
    revenge_left: "今日剩余{}次",
    yaochi16: "今日复仇次数已用完",
    yaochi17: "已前去复仇",
  },
});
