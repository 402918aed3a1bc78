/*
 * Sets up the workshop in which captured players mine: its ore, shop, opening chapter, the prices
 * and effects of what can be done with a miner, and its art and texts. The ore ties the parts
 * together: miners yield it, a rescue is thanked with it and the shop takes it as payment. Orders
 * to a miner are paid in another currency, point. The switch BlackFactory governs both the
 * function and the shop. Figures for the rules are exported as config strings, and the texts leave
 * gaps for them.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { Currency } from "@/core/goods/currencies";
import { SellType } from "@/shop/goods/rules";
import { BEAST_EXP, SKIN_POINT } from "@/warband/beast/rules";
import { BAND_TOKEN } from "@/warband/draw/protocol";
import { GALLERY } from "@/warband/factory/factoryArt";
import { FACTORY_JUMP, FACTORY_PRODUCT } from "@/warband/factory/protocol";
import { RESCUE_THANKS } from "@/warband/factory/rules";
import { BandSwitch } from "@/warband/model/rules";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, darken } from "../art/color";
import { halo, vertical } from "../art/gradients";
import { glints } from "../art/ornaments";
import { picture } from "../art/picture";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { ellipse, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { atChapter } from "../core/privilegeRows";
import { prize } from "../guide/daily/prizes";
import { ForgingGoods } from "../items/forging/goods";
import { defineShops } from "../shop/defineShops";
import { BandHerb } from "./furnace";
import { miner } from "./miner";

/**
 * The chapter at which the workshop's switch opens, and the shop with it, as both name the same
 * switch.
 */
const OPENS_AT = 41;
/**
 * Paid for every order given to a miner, through terms.
 */
const { point } = Currency;
/**
 * A price is a list of pairs, here with a single one: price(10) is [[FACTORY_PRODUCT, 10]]. The
 * declared return type keeps the pair a tuple; without it TypeScript would infer number[][].
 */
const price = (count: number): [[number, number]] => [[FACTORY_PRODUCT, count]];

const goods = defineGoods([
  {
    tid: FACTORY_PRODUCT,
    name: "黑曜矿晶",
    qua: 5,
    desc: "黑心工坊的苦工们挖出的矿晶，可在工坊商店换取珍宝。",
    outsrc: "黑心工坊",
    jumpid: String(FACTORY_JUMP),
    art: goodsIcon("crystal-growth", "ink"),
  },
]);
/**
 * The id has to match the shop's switchId below.
 */
const functions = defineFunctions([{ id: BandSwitch.BlackFactory, name: "黑心工坊", opens: atChapter(OPENS_AT) }]);
/**
 * Currency and prices must name the same item, which holds because price fills in FACTORY_PRODUCT
 * itself. Prices are for the whole bundle: 15 ore buys 5 evolution stones, so 3 apiece.
 */
const shop = defineShops([
  {
    sellType: SellType.Factory,
    switchId: BandSwitch.BlackFactory,
    currency: FACTORY_PRODUCT,
    art: banner("工坊商店", "crystal-growth", "violet", { subtitle: "苦工血汗，颗颗晶莹" }),
    rows: {
      1: { sells: [ForgingGoods.whetstone, 20], price: price(10), storaged: 5 },
      2: { sells: [ForgingGoods.evolutionStone, 5], price: price(15), storaged: 5 },
      3: { sells: [BEAST_EXP, 10], price: price(20), storaged: 3 },
      4: { sells: [BAND_TOKEN, 1], price: price(30), storaged: 3 },
      5: { sells: [SKIN_POINT, 10], price: price(60), storagew: 5 },
      6: { sells: [BandHerb.bone, 1], price: price(120), storagew: 3 },
      7: { sells: [itemOf(petSystem.types.card, 3), 1], price: price(900), storagem: 2 },
    },
  },
]);

/**
 * Only the foot of the rock and the spread of the glints follow this size. Arch, beams and lamp
 * have fixed coordinates centred on x 75, so another width would leave them off centre. The dark
 * opening is painted over the rock, the beams over its edges and the lamp's glow over the beams.
 */
const { width, height } = GALLERY;
/** The mouth of a gallery in the rock, held by beams and lit by a lamp. */
const gallery = picture(width, height, () => [
  path(`M4 ${height}V52Q20 8 75 6Q130 8 146 52V${height}Z`, { fill: vertical(0x6a5f78, 0x2c2638) }),
  path(`M24 ${height}V60Q36 28 75 26Q114 28 126 60V${height}Z`, { fill: vertical(0x120d1c, 0x2a2034) }),
  rect(18, 50, 10, 80, { fill: vertical(0xa87846, 0x5c3c20) }),
  rect(122, 50, 10, 80, { fill: vertical(0xa87846, 0x5c3c20) }),
  rect(14, 40, 122, 12, { rx: 3, fill: vertical(0xc08a50, 0x6c4626) }),
  ellipse(75, 62, 34, 26, { fill: halo(0xffc468, 0.55) }),
  ellipse(75, 124, 54, 8, { fill: alpha(darken(0x6a5f78, 0.2), 0.9) }),
  glints(width, 118, 6, 0xc79cff, "gallery"),
]);

/**
 * Settings are stored as JSON text. The values are spread after costId, so a costId among them
 * would replace point. An assessment becomes an object with costId, costCount 20 and rate 2.
 */
const terms = (values: Record<string, number>): string => JSON.stringify({ costId: point, ...values });

/**
 * The keys become part of the text names, and lines count from 1: the second line of kaohe is
 * kugong_hudong_kaohe_2. Renaming a key renames its texts, and a removed line shifts the numbers
 * of those after it.
 */
const SAYINGS: Readonly<Record<string, readonly string[]>> = {
  jiaban: [
    "又要加班？我的腰啊……",
    "月亮都下山了，我还没下工！",
    "多挖一筐，能多吃一碗饭吗？",
    "工头大人，您歇着，我来！",
  ],
  kaohe: ["这个月的指标又涨了！", "我挖得够快了，别念了！", "考核？我可是工坊第一铲！", "再扣工钱，我可要哭了。"],
  maishen: ["白纸黑字，这下走不脱了。", "多干几个时辰，就当修行。", "我怎么就按了手印呢？", "管饭就行，管饭就行。"],
};

/**
 * Overtime fits the output: 7200 seconds are two hours, and at 6 ore an hour that makes the 12 in
 * addNum. Change these three together. Selling oneself adds 14,400 seconds, or four hours. The
 * orders are numbered alike in btf_option, btf_77 and kugong_hudong_tips: 1 overtime, 2
 * assessment, 3 longer contract, 4 feeding the dog, 5 release. Reordering one group would put the
 * wrong words to an order. In the same way btf_won and btf_lost share 1 for a catch, 3 for a
 * rescue and 4 for breaking free.
 */
export default defineContent(functions, shop, goods, {
  tables: {
    previewtemp: { [RESCUE_THANKS]: prize({ tid: FACTORY_PRODUCT, count: 6 }) },
  },
  config: {
    BLACK_WORKSHOP_CATCHES: inOrder({ aDay: 3, forSale: 5, price: 20 }),
    BLACK_WORKSHOP_RESCUES: inOrder({ aDay: 3, forSale: 5, price: 20 }),
    BLACK_WORKSHOP_OUTPUT: "6",
    BLACK_WORKSHOP_SLAVE_WORK_OVERTIME: terms({ costCount: 20, addNum: 12, time: 7200 }),
    BLACK_WORKSHOP_SLAVE_ASSESSMENT: terms({ costCount: 20, rate: 2 }),
    BLACK_WORKSHOP_SLAVE_SELLONESELF: terms({ costCount: 20, addTime: 14_400 }),
    BLACK_WORKSHOP_SLAVE_KILL: terms({ costCount: 10, rewardCount: 10 }),
  },
  images: pageScenery({ black_factory: ["inferno", 0.65, "grotto"] }),
  sheets: {
    blackfactory: {
      group: "BlackFactoryFrame",
      frames: {
        gallery,
        miner,
      },
    },
  },
  json: {
    output: { [FACTORY_JUMP]: "黑心工坊" },
    desc: {
      BLACK_FACTORY: [
        "在“抓捕”中击败他人，可将其抓来做矿工；工坊有两条矿道，每名矿工劳作十二小时。",
        "矿工每小时产出黑曜矿晶，加班、考核、续契与饲犬可让其多出力；离去者挖出多少，都记在“工账”里。",
        "被抓不会损失任何物品；可向仙盟、仙侣或战队求救，也可自行反抗。",
        "战队成员被抓时，可为其解救并得到谢礼。",
      ].join("\n"),
    },
  },
  texts: {
    black_factory: "黑心工坊",
    btf_people: "抓捕",
    btf_miners: "矿道",
    btf_shop: "工坊商店",
    btf_catch: "抓捕",
    btf_rescue: "解救",
    btf_jeer: "嘲讽",
    btf_defy: "反抗",
    btf_look: "换一批",
    btf_collect: "领取",
    btf_ignore: "置之不理",
    btf_nobody: "四下无人",
    btf_free: "自由之身",
    btf_keeps: "手下矿工：{}名",
    btf_kept_by: "被{}抓去挖矿",
    btf_caught_by: "你被{}抓去挖矿了！",
    btf_free_in: "{}后重获自由",
    btf_jeers: "{}正在嘲笑你",
    btf_jeered: "一番嘲讽，神清气爽",
    btf_defied: "刚刚反抗过，先攒攒力气，{}后再试",
    btf_empty: "空矿道",
    btf_go_catch: "去抓矿工",
    btf_book: "工账",
    btf_book_title: "矿工工账",
    btf_ended_1: "<font color=#ffd46a>{}</font>期满离去，共挖出<font color=#41ff28>{}</font>枚矿晶",
    btf_ended_2: "<font color=#ffd46a>{}</font>被人救走，共挖出<font color=#41ff28>{}</font>枚矿晶",
    btf_ended_3: "<font color=#ffd46a>{}</font>趁饲犬时溜走，共挖出<font color=#41ff28>{}</font>枚矿晶",
    btf_ended_4: "<font color=#ffd46a>{}</font>被你放归，共挖出<font color=#41ff28>{}</font>枚矿晶",
    btf_ended_5: "<font color=#ffd46a>{}</font>将你击败后离去，共挖出<font color=#41ff28>{}</font>枚矿晶",
    btf_product: "待领取矿晶：{}",
    btf_catches: "抓捕次数：{}/{}",
    btf_rescues: "解救次数：{}/{}",
    btf_rescues_left: "剩余解救次数：<font color={}>{}</font>/{}",
    btf_option_1: "加班",
    btf_option_2: "考核",
    btf_option_3: "续契",
    btf_option_4: "饲犬",
    btf_option_5: "释放",
    btf_45: "求救",
    btf_46_11: "向仙侣求救",
    btf_46_13: "向仙盟求救",
    btf_46_17: "向战队求救",
    btf_47: "{}（{}后可再次求救）",
    btf_48: "刚刚求救过，{}后再试",
    btf_49: "求救",
    btf_54: "解救道友",
    btf_55: "{}秒后才能再次嘲讽",
    btf_59: "战队中只有你一人",
    btf_66: "访仙尚未开启",
    btf_67: "鸿蒙仙子尚未开启",
    btf_69: "请先加入战队",
    btf_70: "塑灵纷争",
    btf_71: "黑心工坊",
    btf_72_1: "你被<font color=#ff8a6a>{}</font>抓去挖矿",
    btf_72_2: "<font color=#41ff28>{}</font>将你救出了工坊",
    btf_72_3: "<font color=#ff8a6a>{}</font>放走了你的矿工",
    btf_72_4: "<font color=#ff8a6a>{}</font>击败了你的分身，取其形炼成塑灵",
    btf_72_5: "<font color=#ff8a6a>{}</font>不甘为你挖矿，将你击败后离去",
    btf_73: "抓捕记录",
    btf_74: "　<font color=#b9a9d8>{}</font>",
    btf_75: "对方已是自由之身",
    factory_miner_gone: "对方已不是你的矿工",
    btf_76: "这可是你自己的矿工",
    btf_77_1: "矿工挥汗如雨，多挖了不少",
    btf_77_2: "矿工不敢怠慢，干得更快了",
    btf_77_3: "矿工按下手印，要多干一阵",
    btf_77_4: "恶犬饱餐，叼回一堆矿晶",
    btf_77_5: "矿工千恩万谢地走了",
    btf_tips_code_1: "对方已是别人的矿工",
    btf_tips_code_2: "矿道已满，容不下更多矿工",
    btf_tips_code_3: "对方刚刚重获自由，暂且放过他吧",
    btf_tips_code_4: "你自身难保，先想办法脱身",
    btf_tips_code_5: "对方已重获自由",
    btf_won_1: "成功抓住<font color=#41ff28>{}</font>，去矿道看看吧",
    btf_won_3: "成功救出<font color=#41ff28>{}</font>",
    btf_won_4: "击败<font color=#41ff28>{}</font>，重获自由",
    btf_lost_1: "<font color=#ff8a6a>{}</font>挣脱逃走了",
    btf_lost_3: "未能救出<font color=#ff8a6a>{}</font>",
    btf_lost_4: "不敌<font color=#ff8a6a>{}</font>，继续挖矿吧",
    chatitem24: '我被抓去挖矿了，<a href="event:rescue"><u>快来救我</u></a>！',
    email3: "清空",
    public277: "请先加入战队",
    kugong_hudong_tips1: "花费{}仙玉让矿工加班，立刻多得{}矿晶（相当于{}小时的活）？",
    kugong_hudong_tips2: "花费{}仙玉考核矿工，此后每劳作12小时多得{}矿晶？",
    kugong_hudong_tips3: "花费{}仙玉与矿工续签工契，让其多干{}小时？",
    kugong_hudong_tips4: "花费{}仙玉买肉饲犬，让它叼回{}矿晶？矿工会趁机溜走。",
    kugong_hudong_tips5: "是否释放这名矿工？已挖出的矿晶仍归你所有。",
    ...Object.fromEntries(
      Object.entries(SAYINGS).flatMap(([kind, lines]) =>
        lines.map((line, index) => [`kugong_hudong_${kind}_${index + 1}`, line]),
      ),
    ),
  },
});
