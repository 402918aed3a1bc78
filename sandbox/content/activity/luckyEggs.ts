/*
 * Defines the egg event: a draw paid in hammers, a ranking of eggs broken, and two activities that
 * hand out hammers for logins and charges. The four activities share a schedule and a group, and
 * the hammer's own entry links back to the egg page. The order of the constants matters, because
 * the sources of the hammer are worked out from the finished activity rows. Both egg pictures are
 * drawn here from one shell colour and one cushion.
 */
import { funnyType } from "@/activity/buttons/activityPages";
import { EGG_HAMMER, EGG_LUCK, EGGS_GROUP } from "@/activity/luckyEggs/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { activityLink } from "@/core/links/activityLinks";
import { RankType } from "@/social/ranks/RankType";
import { itemOf } from "../advance/shared/RowBook";
import { alpha } from "../art/color";
import { glow } from "../art/filters";
import { halo, vertical } from "../art/gradients";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { circle, ellipse, path } from "../art/svg";
import { text } from "../art/text";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { defineDraw } from "../draw/shared/defineDraw";
import { barIcons } from "../mainui/barButtons";
import { chests, gold, join, points } from "../shop/growthGoods";
import { activitySources } from "./activitySources";
import { calendar } from "./calendar";
import { activitiesFrom } from "./defineActivity";
import { raceSteps } from "./raceSteps";

/**
 * Used both for the activities and for the chapter of the button in the top bar, so that neither
 * appears without the other.
 */
const OPENS_AT = 20;
const MOST_REFRESHES = 30;
const LEAST_EGGS = 10;
/**
 * Stands alone in the rarest pool, with a chance of 5 where the four pools add up to 1000. The egg
 * page also receives it in `p3`, and it leads the preview.
 */
const GREAT = itemOf(petSystem.types.card, 4);
/**
 * The login and charge activities take this id and the next one, as their types are also in use
 * outside this group: news.ts links to both under FESTIVE_GROUP.
 */
const PACKS = 33_055;
/**
 * One hammer pays for one draw. Four days of logins give 5, 6, 7 and 8 of them, 26 in all.
 */
const hammers = (count: number) => `${EGG_HAMMER},${count}`;

/** A nest has eight eggs, of which one is fine: the first two pools make an eighth together. */
const draw = defineDraw({
  type: EGG_LUCK,
  prices: { 1: [EGG_HAMMER, 1] },
  pools: [
    { quality: 7, chance: 5, goods: [[GREAT, 1]] },
    {
      quality: 6,
      chance: 120,
      goods: [
        [Currency.point, 88],
        [SampleGoods.treasureChest, 4],
        [itemOf(wingSystem.types.card, 2), 1],
        [itemOf(rideSystem.types.card, 2), 1],
      ],
    },
    {
      quality: 5,
      chance: 375,
      goods: [
        [Currency.point, 18],
        [SampleGoods.treasureChest, 1],
      ],
    },
    {
      quality: 4,
      chance: 500,
      goods: [
        [Currency.gold, 20_000],
        [itemOf(wingSystem.types.grade ?? 0), 10],
        [itemOf(petSystem.types.grade ?? 0), 10],
      ],
    },
  ],
  preview: "eggs_show",
});

/**
 * The tiers go to the ranking and the previews to `previewtemp`. Both must come from the same call
 * to stay in agreement.
 */
const race = raceSteps(RankType.LUCKY_EGG_RANK);
const common = { schedule: calendar.luckyEggs, p5: EGGS_GROUP };
/**
 * Charges give a third of their sum in hammers, rounded: 6 yuan give 2, 98 give 33 and 198 give
 * 66. Chests and points take turns beside them, so 98 adds `chests(3)` and 198 adds 198 points.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    ...common,
    type: ActivityType.LuckyEggs,
    sort: 1,
    describe: "福运金蛋",
    art: ["big-egg", "gold"],
    p1: MOST_REFRESHES,
    p3: GREAT,
    tiers: [{ title: "", rewards: "" }],
  },
  {
    ...common,
    type: ActivityType.LuckyEggRank,
    sort: 2,
    describe: "砸蛋榜",
    art: ["honour-roll", "violet"],
    p2: LEAST_EGGS,
    tiers: race.tiers,
  },
  {
    ...common,
    type: ActivityType.LoginGift,
    id: PACKS,
    sort: 3,
    describe: "福锤相送",
    backicon: "egg_gifts",
    backbanner: "egg_gifts",
    art: ["flat-hammer", "orange"],
    tiers: [1, 2, 3, 4].map((day) => ({
      title: `累计登录${day}天`,
      target: day,
      rewards: join(hammers(4 + day), gold(20_000 * day)),
    })),
  },
  {
    ...common,
    type: ActivityType.TotalCharge,
    id: PACKS + 1,
    sort: 4,
    describe: "充值得锤",
    backicon: "egg_charge",
    backbanner: "egg_charge",
    art: ["gold-stack", "red"],
    tiers: [6, 30, 98, 198].map((yuan, index) => ({
      title: `累计充值${yuan}元`,
      target: yuan,
      rewards: join(hammers(Math.round(yuan / 3)), index % 2 ? points(yuan) : chests(index + 1)),
    })),
  },
]);

/**
 * Needs the finished rows of `activities`, so it cannot move above them. Its `jumpid` goes into
 * the hammer below and its `links` into the export; one without the other would leave the hammer
 * pointing at links that are not defined.
 */
const sources = activitySources(EGG_HAMMER, activities.tables.funnytemp);
const goods = defineGoods([
  {
    tid: EGG_HAMMER,
    name: "福运锤",
    qua: 5,
    desc: "福运金蛋活动中，一锤可砸开一枚金蛋。",
    jumpid: sources.jumpid,
    fucjumpid: activityLink(EGGS_GROUP, ActivityType.LuckyEggs),
    art: goodsIcon("flat-hammer", "gold"),
  },
]);

/**
 * Shared by the whole and the broken egg, so that both look like the same shell.
 */
const SHELL = vertical(0xfff3b8, 0xf2b93c, 0xb8741c);
const SCARLET = 0xd0432c;
/** They lie on red silk, as gifts do. */
const cushion = [
  path("M10 104Q54 92 98 104Q112 114 98 122Q54 128 10 122Q-4 114 10 104Z", {
    fill: vertical(0xff7a5c, SCARLET, 0x7a1a14),
    stroke: 0x5a120e,
    strokeWidth: 1.6,
  }),
  path("M12 113Q54 121 96 113", { fill: "none", stroke: 0xffd070, strokeWidth: 2 }),
  [6, 102].map((x) => circle(x, 113, 4, { fill: 0xffd070, stroke: 0x8a4a14 })),
];

/**
 * Later shapes cover earlier ones. The cushion comes last and hides the bottom of the egg, which
 * reaches down to y = 114, so the egg seems to sink into the silk.
 */
const whole = picture(108, 126, () => [
  circle(54, 62, 53, { fill: halo(0xffd86a, 0.5) }),
  glow(
    alpha(0xffd86a, 0.6),
    4,
    path("M54 10 C80 10 94 50 94 74 A40 40 0 0 1 14 74 C14 50 28 10 54 10Z", { fill: SHELL }),
  ),
  ellipse(40, 44, 9, 17, { fill: alpha(0xffffff, 0.6), transform: "rotate(18 40 44)" }),
  text("福", 54, 70, { size: 40, font: "heavySerif", fill: SCARLET }),
  cushion,
]);

/**
 * The jagged edge is written twice, once closed by the arc for the fill and once open for the
 * light line along the crack. Both lists of points must stay equal. Size and cushion match the
 * whole egg, so one frame can take the place of the other without a jump.
 */
const broken = picture(108, 126, () => [
  circle(54, 56, 52, { fill: halo(0xffe6a0, 0.7) }),
  path("M14 76 L26 66 L36 78 L48 64 L60 78 L72 65 L82 77 L94 68 A40 40 0 0 1 14 76Z", { fill: SHELL }),
  path("M14 76 L26 66 L36 78 L48 64 L60 78 L72 65 L82 77 L94 68", { fill: "none", stroke: 0xfff6d8, strokeWidth: 3 }),
  cushion,
]);

/**
 * `eggs_show` is the name the draw gives as its preview, and its goods are written out by hand,
 * not derived from the pools. A changed prize has to be changed in both places. In `eggs10` the
 * first gap takes a colour and the second the cost.
 */
export default defineContent(activities, draw, goods, sources.links, {
  tables: {
    previewtemp: {
      ...race.previews,
      eggs_show: join(
        `${GREAT},1`,
        `${itemOf(wingSystem.types.card, 2)},1`,
        `${itemOf(rideSystem.types.card, 2)},1`,
        points(88),
        chests(4),
        points(18),
        gold(20_000),
        `${itemOf(wingSystem.types.grade ?? 0)},10`,
        `${itemOf(petSystem.types.grade ?? 0)},10`,
      ),
    },
  },
  config: { VETERAN_EGG_GOODS: hammers(20) },
  images: pageScenery({ lucky_eggs: ["inferno", 0.45] }),
  staticData: { TOPTOOL_BAR_CONF: { [funnyType(EGGS_GROUP)]: { chapter: OPENS_AT } } },
  sheets: {
    ...barIcons({ [funnyType(EGGS_GROUP)]: ["big-egg", "金蛋", "gold"] }),
    luckyeggs: { group: "LuckyEggsView", frames: { egg_whole: whole, egg_broken: broken } },
  },
  texts: {
    eggs2: "金蛋大奖",
    eggs3: "一键砸蛋",
    eggs4: "换一窝",
    eggs6: "活动期间砸开的金蛋越多，名次越高",
    eggs7: "砸蛋次数",
    eggs8: "前往砸蛋",
    eggs10: "是否花费<font color={}>{}</font>仙玉换一窝金蛋？",
    eggs12: "是否免费换一窝金蛋？",
    eggs_how: "每窝八枚金蛋，必有一枚藏着珍宝",
    eggs_price: "{}仙玉",
    eggs_none: "金蛋已砸完，换一窝吧",
    eggs_rank: "砸蛋榜",
  },
});
