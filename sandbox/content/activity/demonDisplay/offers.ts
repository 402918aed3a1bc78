/*
 * Builds what the demon activity hands out and sells: reward tracks, charge and feedback packs,
 * priced packs, the draw, the soul shop, the pass, its switches and banners. Gourds pay for draws,
 * while souls come back from tasks, packs and the draw and are spent in the shop and on one
 * special pack. The sixth edition has odds and rewards of its own, built around peaches, scrolls
 * and monkey items. The default export merges the parts and adds the banner and preview rows,
 * whose keys have to match those that the draw and the shop use.
 */
import { DEMON_BANNERS } from "@/activity/demonDisplay/demonArt";
import { DemonTrack } from "@/activity/demonDisplay/growth/rules";
import {
  DEMON_LUCK,
  DemonGoods,
  DemonSwitch,
  MAGICAL_STAR_CONDITION,
  SIXTH_EDITION,
} from "@/activity/demonDisplay/protocol";
import { DemonGifts, demonOdds, EVERY_EDITION, prizesOf } from "@/activity/demonDisplay/rules";
import { petSystem } from "@/advance/pet/petSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ALBUM_JUMP } from "@/collection/album/protocol";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { ForgingJump } from "@/items/forging/protocol";
import { ShikigamiCondition, ShikigamiJump } from "@/shikigami/model/protocol";
import { SellType } from "@/shop/goods/rules";
import { FOR_MONEY } from "@/shop/packs/rules";
import { PassType, passRule } from "@/shop/passes/rules";
import { POINTS_PER_YUAN } from "@/shop/recharge/rules";
import { BannerType } from "@/widgets/progress/bannerKinds";
import { itemOf } from "../../advance/shared/RowBook";
import { banner } from "../../art/recipes/banner";
import { times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { SampleGoods } from "../../core/goods/sampleGoods";
import { atChapter } from "../../core/privilegeRows";
import { type DrawGoods, defineDraw, defineOdds, type PoolRecipe } from "../../draw/shared/defineDraw";
import { cardOf, companionsOf, foodOf } from "../../draw/shared/poolGoods";
import { definePacks, type PackRecipe } from "../../shop/definePacks";
import { defineShops } from "../../shop/defineShops";
import { featuredPacks } from "../../shop/featuredPacks";
import { chests, food, gold, join, points } from "../../shop/growthGoods";
import { definePasses } from "../../shop/passes/definePass";
import { EDITIONS, OPENS_AT } from "./editions";
import { gourds, souls } from "./tasks";

const peaches = (count: number) => `${DemonGoods.peach},${count}`;
const hairs = (monkey: number, count: number) => `${itemOf(DemonTrack.Monkeys, monkey)},${count}`;
const scrolls = (power: number, count: number) => `${itemOf(DemonTrack.Magic, power)},${count}`;
/**
 * Decides what an edition grants: the sixth gives peaches, and scrolls for charges, where the
 * others give souls.
 */
const isSixth = (edition: number) => edition === SIXTH_EDITION;
/**
 * The number must stay below 100, or it runs into the next edition: number 103 of edition 1 would
 * get the same id as number 3 of edition 2, since both add 203 to the thousands of the mastype.
 */
const idIn = (mastype: number, edition: number, number: number) => mastype * 1000 + edition * 100 + number;
/**
 * Editions count from 1, while EDITIONS is indexed from 0; the feedback banners below use the raw
 * index instead.
 */
const editions = EDITIONS.map((_, index) => index + 1);

// Rewards for finished tasks

const track = (mastype: number, needs: readonly number[]) =>
  needs.map((p2, index) => ({
    tid: idIn(mastype, 0, index + 1),
    mastype,
    sontype: 1,
    p2,
    goods: join(index % 2 ? gourds(index + 2) : souls(60 * (index + 1)), chests(index + 1), gold(20_000 * (index + 1))),
  }));

// For payments

const YUAN = [6, 30, 68, 128, 328, 648];

/**
 * Each edition gets six rows of its own, one for each sum in YUAN, with the sum in p1.
 */
const chargeRewards = editions.flatMap((sontype) =>
  YUAN.map((p1, index): PackRecipe => {
    const step = index + 1;
    // The remainder walks through scroll kinds 1, 2, 3 and starts again. At 128 yuan the step is
    // 4, so the sixth edition grants 80 peaches and 8 scrolls of kind 1, and another edition
    // grants 400 souls.
    const own = isSixth(sontype) ? join(peaches(20 * step), scrolls(1 + (index % 3), 2 * step)) : souls(100 * step);
    return {
      tid: idIn(DemonGifts.Charge, sontype, step),
      mastype: DemonGifts.Charge,
      sontype,
      p1,
      goods: join(gourds(2 * step), own, chests(2 * step)),
    };
  }),
);

// Feedback: what an edition counts, and where that grows

const FEEDBACK = [
  { type: ConditionType.GodForce, targets: [20, 60, 150, 400, 1000], desc: "神力达到{}", jump: ALBUM_JUMP },
  {
    type: ConditionType.Power,
    targets: [200_000, 400_000, 800_000, 1_600_000, 3_200_000],
    desc: "战力达到{}",
    jump: ForgingJump.Strengthen,
  },
  { type: ShikigamiCondition.LightCards, targets: [1, 2, 3], desc: "拥有光系伙伴{}", jump: ShikigamiJump.Slots },
] as const;
/**
 * Prices in points for the first three paid steps; the steps after them cost money and read
 * YUAN_PRICES from its start.
 */
const PRICES = [60, 180, 300];
const YUAN_PRICES = [30, 68];

interface Goals {
  type: number;
  targets: readonly number[];
  desc: string;
  jump?: number;
}

/**
 * Makes two packs for each target: one without a price, and a richer one to buy. Both carry the
 * same condition, so they differ only in id, price and goods. The paid ids start 50 higher, which
 * keeps the two runs apart while there are fewer than 50 targets.
 */
function feedback(mastype: number, sontype: number, { type, targets, desc, jump }: Goals): PackRecipe[] {
  const own = (step: number) => (isSixth(sontype) ? peaches(10 * step) : souls(40 * step));
  return targets.flatMap((p2, index) => {
    const step = index + 1;
    const pack = { mastype, sontype, type1: type, value1: 0, p2, p3: step, p7: jump, desc };
    const price = PRICES[index];
    // Index 3 costs 30, index 4 costs 68 and anything later 98. Below index 3 the lookup is
    // negative and also yields 98, but that value goes unused because a point price exists.
    const yuan = YUAN_PRICES[index - PRICES.length] ?? 98;
    const paid = price ? { buytype: Currency.point, price } : { buytype: FOR_MONEY, price: yuan };
    // The paid pack holds three times the souls or peaches of the free one. Step 4 of a usual
    // edition costs 30 yuan and brings 12 gourds, 480 souls, chests(4) and the points that 30 yuan
    // are worth; packs bought with points give none back.
    const things = join(gourds(3 * step), own(3 * step), chests(step));
    return [
      { ...pack, tid: idIn(mastype, sontype, step), goods: own(step) },
      {
        ...pack,
        ...paid,
        tid: idIn(mastype, sontype, 50 + step),
        goods: price ? things : join(points(POINTS_PER_YUAN * yuan), things),
      },
    ];
  });
}

/**
 * The sixth edition's magic goals go under a mastype of their own, because their edition and step
 * numbers would otherwise repeat the ids of a Feedback set for that edition. They pass no jump, so
 * p7 stays undefined.
 */
const feedbackPacks = [
  ...editions.flatMap((edition) => {
    // Editions 1, 2 and 3 take the goals in order and edition 4 begins again with the first. The
    // remainder never leaves the list.
    const goals = FEEDBACK[(edition - 1) % FEEDBACK.length];
    return goals ? feedback(DemonGifts.Feedback, edition, goals) : [];
  }),
  ...feedback(DemonGifts.SixthFeedback, SIXTH_EDITION, {
    type: MAGICAL_STAR_CONDITION,
    targets: [1, 3, 6, 10, 15],
    desc: "神通总星数达到{}",
  }),
];

// Packs

const sale = (edition: number, number: number, name: string, price: number, limit: number, goods: string) => ({
  tid: idIn(DemonGifts.Packs, edition, number),
  mastype: DemonGifts.Packs,
  sontype: edition,
  name,
  limit,
  goods,
  ...(price > 0 && { buytype: Currency.point, price }),
});

/** The finest of the market, bought from its banner once enough souls are gathered. */
const marketPrize: PackRecipe = {
  ...sale(EVERY_EDITION, 4, "万妖珍匣", 0, 1, join(`${itemOf(petSystem.types.card, 3)},1`, gourds(5), chests(3))),
  buytype: DemonGoods.soul,
  price: 300,
};
/**
 * A price of 0 makes sale leave out buytype and price, so the last row can add its money price
 * after the spread. Number 4 belongs to marketPrize, which shares this mastype and edition; a new
 * pack needs another number. The prize stays out of this list because the list also fills the
 * packs banner, while the prize is shown on the shop's.
 */
const usualSales = [
  sale(EVERY_EDITION, 1, "收妖见面礼", 0, 1, join(gourds(1), gold(20_000))),
  sale(EVERY_EDITION, 2, "收妖小袋", 60, 5, join(gourds(2), gold(10_000))),
  sale(EVERY_EDITION, 3, "收妖大袋", 480, 3, join(gourds(18), chests(3))),
  { ...sale(EVERY_EDITION, 5, "收妖厚礼", 0, 2, join(gourds(12), points(300))), buytype: FOR_MONEY, price: 30 },
];

/**
 * The last steps of the two tracks, 20 and 8, equal the number of goals in DAYS and TRIAL in
 * tasks.ts, so the lists and the needs should change together.
 */
const packs = definePacks([
  ...track(DemonGifts.TaskTrack, [4, 8, 12, 16, 20]),
  ...track(DemonGifts.TrialTrack, [2, 4, 6, 8]),
  ...chargeRewards,
  ...feedbackPacks,
  ...usualSales,
  marketPrize,
  sale(SIXTH_EDITION, 1, "蟠桃小宴", 80, 10, peaches(30)),
  sale(SIXTH_EDITION, 2, "花果山礼盒", 380, 3, join(peaches(100), hairs(3, 5), hairs(4, 2))),
  sale(SIXTH_EDITION, 3, "神通秘卷", 580, 3, join(scrolls(1, 6), scrolls(2, 4), scrolls(3, 2))),
]);

// The draw

const GREAT: readonly DrawGoods[] = [cardOf(petSystem, 4), cardOf(wingSystem, 4), ...companionsOf(7, 8)];
/**
 * Seven entries, three Magic items and four Monkeys items. The index starts at 0 and the items at
 * 1, hence the added one.
 */
const GROWTH: readonly DrawGoods[] = [
  ...times(3, (index): DrawGoods => [itemOf(DemonTrack.Magic, index + 1), 2]),
  ...times(4, (index): DrawGoods => [itemOf(DemonTrack.Monkeys, index + 1), 2]),
];

/**
 * Both sets of odds share this frame and differ only in the quality 6 goods and in the first prize
 * of quality 4. The chances add up to 1000, so raising one means lowering another if the total is
 * to hold.
 */
const pools = (own: readonly DrawGoods[], common: DrawGoods): PoolRecipe[] => [
  { quality: 7, chance: 8, goods: GREAT },
  { quality: 6, chance: 92, goods: own },
  {
    quality: 5,
    chance: 200,
    goods: [
      [SampleGoods.treasureChest, 2],
      [Currency.point, 50],
    ],
  },
  { quality: 4, chance: 300, goods: [common, [SampleGoods.goldPouch, 1]] },
  {
    quality: 3,
    chance: 400,
    goods: [[Currency.gold, 20_000], foodOf(wingSystem, 10), foodOf(petSystem, 10)],
  },
];

const USUAL = [cardOf(petSystem, 3), cardOf(wingSystem, 3), ...companionsOf(6)];
/**
 * The guarantee after 80 draws picks from GREAT, the same list as the quality 7 pool, so a change
 * there reaches both. The preview key must be the one written to previewtemp below.
 */
const draw = defineDraw({
  type: DEMON_LUCK,
  oddsName: demonOdds(EVERY_EDITION),
  prices: { 1: [DemonGoods.gourd, 1], 10: [DemonGoods.gourd, 10] },
  pools: pools(USUAL, [DemonGoods.soul, 30]),
  guarantees: [{ id: 2101, draws: 80, goods: GREAT }],
  preview: prizesOf(EVERY_EDITION),
});
/**
 * Only the odds are defined anew here; prices and guarantee are given once, in the draw above.
 */
const sixthOdds = defineOdds(demonOdds(SIXTH_EDITION), pools(GROWTH, [DemonGoods.peach, 10]));

const listOf = (goods: readonly DrawGoods[]) => formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));
/**
 * Cuts each preview to eight prizes, so order matters. GROWTH already fills seven places, which
 * leaves room for just the first card of GREAT in the sixth edition's preview.
 */
const SHOWN = 8;

// The shop and the pass

const shops = defineShops([
  {
    sellType: SellType.DemonDisplay,
    switchId: DemonSwitch.Shop,
    currency: DemonGoods.soul,
    art: banner("万妖集市", undefined, "cyan", { subtitle: "以魂易物，童叟无欺" }),
    rows: {
      1: { sells: [DemonGoods.gourd, 1], price: [[DemonGoods.soul, 30]], storaged: 5 },
      2: { sells: [SampleGoods.treasureChest, 1], price: [[DemonGoods.soul, 20]], storaged: 10 },
      3: { sells: cardOf(petSystem, 3), price: [[DemonGoods.soul, 240]], storaged: 1 },
      4: { sells: cardOf(wingSystem, 3), price: [[DemonGoods.soul, 240]], storaged: 1 },
      5: { sells: foodOf(petSystem, 20), price: [[DemonGoods.soul, 25]], storaged: 5 },
      6: { sells: foodOf(wingSystem, 20), price: [[DemonGoods.soul, 25]], storaged: 5 },
    },
  },
]);

/**
 * Needs rise by 40, from 40 to 480. Even indexes give gold and wing food, odd ones a chest and pet
 * food. Index 5, for example, needs 240 and brings chests(1), then 2 gourds, 45 points and 10 pet
 * food.
 */
const passes = definePasses([
  {
    type: PassType.DemonDisplay,
    name: "收妖战令",
    subtitle: "日日收妖，层层有赏",
    art: ["command-token", "violet"],
    from: atChapter(OPENS_AT),
    price: [30, 98],
    steps: [
      times(12, (index) => [
        40 * (index + 1),
        index % 2 ? chests(1) : gold(10_000 * (index + 1)),
        join(gourds(1 + Math.floor(index / 3)), points(20 + 5 * index), food(index % 2 ? petSystem : wingSystem, 10)),
      ]),
    ],
  },
]);

/**
 * The pass takes its switch id from its own rule, so that the two can't drift apart; if there were
 * no rule, the row would get id 0.
 */
const functions = defineFunctions([
  { id: DemonSwitch.Main, name: "万妖录", opens: atChapter(OPENS_AT) },
  { id: DemonSwitch.Button, name: "万妖录入口" },
  { id: DemonSwitch.Trial, name: "妖界试炼", opens: atChapter(OPENS_AT) },
  { id: DemonSwitch.Shop, name: "万妖集市", opens: atChapter(OPENS_AT) },
  { id: DemonSwitch.Camp, name: "讨妖营地", opens: atChapter(OPENS_AT) },
  { id: DemonSwitch.Charge, name: "充值回馈", opens: atChapter(OPENS_AT) },
  { id: DemonSwitch.Feedback, name: "成就回馈", opens: atChapter(OPENS_AT) },
  { id: passRule(PassType.DemonDisplay)?.switchId ?? 0, name: "收妖战令" },
]);

/**
 * Feedback banners take consecutive ids, one per entry of EDITIONS. The other banner ids must lie
 * outside that run, because Object.fromEntries keeps only the last of two equal keys.
 */
const banners = Object.fromEntries([
  ...EDITIONS.map(({ demon, art: [subject, tone] }, index) => [
    IconManager.getBannerImg(DEMON_BANNERS.feedback + index),
    banner("降妖回馈", subject, tone, { subtitle: `${demon}现世，成长有礼` }),
  ]),
  [
    IconManager.getBannerImg(DEMON_BANNERS.packs),
    banner("收妖礼包", undefined, "red", { subtitle: "每期限量，售完即止" }),
  ],
  [
    IconManager.getBannerImg(DEMON_BANNERS.sixthFeedback),
    banner("神通回馈", "third-eye", "gold", { subtitle: "修成神通，另有厚礼" }),
  ],
  [
    IconManager.getBannerImg(DEMON_BANNERS.charge),
    banner("充值回馈", "gold-stack", "orange", { subtitle: "本期累计，逐档领取" }),
  ],
]);

/**
 * The shop's banner row is keyed by its SellType, and the preview rows by the same prizesOf names
 * that the draw uses. Renaming a key on one side alone would cut the link.
 */
export default defineContent(shops, functions, passes, draw, sixthOdds, packs, {
  tables: {
    bannertemp: {
      [DEMON_BANNERS.packs]: { maintype: BannerType.NextPack, giftList: featuredPacks(usualSales) },
      [SellType.DemonDisplay]: { maintype: BannerType.Exchange, giftList: featuredPacks([marketPrize]) },
    },
    previewtemp: {
      [prizesOf(EVERY_EDITION)]: listOf([...GREAT, ...USUAL].slice(0, SHOWN)),
      [prizesOf(SIXTH_EDITION)]: listOf([...GROWTH, ...GREAT].slice(0, SHOWN)),
    },
  },
  files: banners,
});
