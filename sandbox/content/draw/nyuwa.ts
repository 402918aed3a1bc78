/*
 * Assembles the Nyuwa festival: a draw whose prizes improve by steps, a second draw for the mini
 * client, the activities around them, and their items, pictures and texts. greatOf picks the
 * finest prizes of a step, chances sets them into weighted pools, and shown writes them out as a
 * preview. The activities are built before the items, because the stone and the clay look up their
 * sources in the finished activity rows. The final defineContent call gathers the parts and merges
 * the previews and odds of the later steps by hand.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { activityLink } from "@/core/links/activityLinks";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { nyuwaTabIcon } from "@/draw/nyuwa/pictures";
import {
  miniClientOdds,
  NYUWA_JUMP,
  NYUWA_LISTS,
  NYUWA_LUCK,
  NYUWA_STEPS,
  NYUWA_SWITCH,
  nyuwaOdds,
} from "@/draw/nyuwa/rules";
import { LuckType } from "@/draw/shared/protocol";
import { RankType } from "@/social/ranks/RankType";
import { BonesData } from "@/widgets/bones/BonesData";
import { activitySources } from "../activity/activitySources";
import { calendar } from "../activity/calendar";
import { type ActivityRecipe, activitiesFrom } from "../activity/defineActivity";
import { raceSteps } from "../activity/raceSteps";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { tabIcons } from "../art/recipes/tabIcons";
import { treasure } from "../art/recipes/treasure";
import { rig, spin, swing } from "../art/rig";
import { polar } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { type ButtonArt, barButtons, barIcons } from "../mainui/barButtons";
import { card, chests, gold, join, points } from "../shop/growthGoods";
import { defineHowTo } from "../widgets/defineHowTo";
import { goddess, goddessHead } from "./goddess";
import { lotusMaiden } from "./lotusMaiden";
import { type DrawGoods, defineDraw, defineOdds, type PoolRecipe } from "./shared/defineDraw";
import { gourd, lotus } from "./shared/hangingArt";
import { cardOf, companionsOf, foodOf } from "./shared/poolGoods";
import { fiveColouredStone, SKY_TONES, skyStone } from "./skyStone";

/**
 * Used for the activities, the switch and the menu button, which keeps their opening chapters
 * equal.
 */
const OPENS_AT = 49;
/**
 * Spaces the two races. The first starts on the calendar's day and the second 14 days later, and
 * both repeat after 2 * 14 = 28 days, so they alternate. That period replaces whatever
 * calendar.nyuwa holds for every.
 */
const FORTNIGHT = 14;
/** Pays for the goddess's draw, and what takes its place; and what pays for that of the mini client. */
const SKY_STONE = 310701011;
/**
 * Three of these stand for one sky stone in the draw prices, and the item's description says so as
 * well; change them together.
 */
const CLAY = 310701012;
const SPRING_DEW = 310701013;
/**
 * Feeds both the item's description and the WX_NYUWA_RECHAGRE config, so the text shown and the
 * configured amount agree.
 */
const YUAN_FOR_DEW = 30;
const stones = (count: number) => `${SKY_STONE},${count}`;
const clay = (count: number) => `${CLAY},${count}`;

/**
 * greatOf puts one card from each of these in front of the companions. The card's number is 2 +
 * step, capped at 4, so step 1 gives 3 and steps 2 and 3 both give 4; past step 2 just the
 * companions improve, from 7 at step 1 up to 9 at step 3.
 */
const SYSTEMS = [wingSystem, petSystem, rideSystem];
/** The finest prizes of each step. */
const greatOf = (step: number): DrawGoods[] => [
  ...SYSTEMS.map((system) => cardOf(system, Math.min(4, 2 + step))),
  ...companionsOf(6 + Math.min(step, 3)),
];
/**
 * The top two pools split 40 between them, so the sum stays 1000 for any share: 14 leaves 26 for
 * quality 6. A share above 40 would make that chance negative.
 */
const chances = (great: readonly DrawGoods[], share: number): PoolRecipe[] => [
  { quality: 7, chance: share, goods: great },
  { quality: 6, chance: 40 - share, goods: SYSTEMS.map((system) => cardOf(system, 2)) },
  {
    quality: 5,
    chance: 160,
    goods: [
      [SampleGoods.treasureChest, 2],
      [Currency.point, 60],
    ],
  },
  { quality: 4, chance: 300, goods: SYSTEMS.map((system) => foodOf(system, 15)) },
  {
    quality: 3,
    chance: 500,
    goods: [
      [Currency.gold, 25_000],
      [SampleGoods.goldPouch, 1],
    ],
  },
];
/**
 * The finest prizes come first and the cut falls at the end, so a small count drops the jade and
 * the food before a great prize. Entries become id,count pairs parted by bars.
 */
const shown = (great: readonly DrawGoods[], count: number) =>
  [...great, [SampleGoods.treasureChest, 2], ...SYSTEMS.map((system) => foodOf(system, 15)), [Currency.point, 60]]
    .slice(0, count)
    .map((entry) => entry.join())
    .join("|");

/**
 * Counts from 1, as the odds names and the nyuwa_show keys do.
 */
const steps = Array.from({ length: NYUWA_STEPS }, (_, index) => index + 1);
/**
 * Top chance by step, read at step - 1. A step past the third finds no entry and takes 8.
 */
const SHARES = [8, 10, 14];
/**
 * Leaves out step 1, whose odds come with the draw itself. These results are not handed to
 * defineContent as parts, so their previews and config must be merged in at the export.
 */
const laterSteps = steps
  .slice(1)
  .map((step) => defineOdds(nyuwaOdds(step), chances(greatOf(step), SHARES[step - 1] ?? 8)));
/**
 * One draw costs 3 clay or 1 sky stone, ten cost 30 or 10. The pools are those of step 1, but the
 * guarantee at 60 draws already gives the prizes of step 3. The preview names one key for each
 * step, and the export must define them all.
 */
const draw = defineDraw({
  type: NYUWA_LUCK,
  oddsName: nyuwaOdds(1),
  prices: { 1: [CLAY, 3], 10: [CLAY, 30] },
  itemPrices: { 1: [SKY_STONE, 1], 10: [SKY_STONE, 10] },
  pools: chances(greatOf(1), SHARES[0] ?? 8),
  guarantees: [{ id: 401, draws: 60, goods: greatOf(3) }],
  preview: steps.map((step) => `nyuwa_show_${step}`).join(),
});
/**
 * Shared by the pool, the guarantee and the preview of the mini client's draw, so the three show
 * the same prizes.
 */
const EXCLUSIVE = greatOf(3);
/**
 * The guarantee's id, repeated in WX_NYUWADRAW_BIGREWARD_TYPE, which has to point at the same
 * guarantee.
 */
const BIG_DEW_PRIZE = 1401;
/**
 * Also sent as WX_NYUWA_BAODI, so the client's figure follows the guarantee. The goddess's draw
 * has a 60 of its own and does not change with it.
 */
const CERTAIN_AFTER = 60;
/**
 * Its share of 20 splits the top 40 evenly between qualities 7 and 6. The price is paid in spring
 * dew alone, with no second item in its place.
 */
const exclusive = defineDraw({
  type: LuckType.MiniClient,
  oddsName: miniClientOdds(1),
  prices: { 1: [SPRING_DEW, 1], 10: [SPRING_DEW, 10] },
  pools: chances(EXCLUSIVE, 20),
  guarantees: [{ id: BIG_DEW_PRIZE, draws: CERTAIN_AFTER, goods: EXCLUSIVE }],
  preview: "wx_nyuwa_show",
});

/** On this server, and a fortnight later across servers. */
const races = [ActivityType.Nyuwa, ActivityType.NyuwaCross].map(
  (type, turn, all): ActivityRecipe => ({
    type,
    schedule: {
      ...calendar.nyuwa,
      firstDay: calendar.nyuwa.firstDay + turn * FORTNIGHT,
      every: all.length * FORTNIGHT,
    },
    describe: turn ? "跨服补天" : "女娲补天",
    art: [goddessHead, turn ? "violet" : "jade"],
    p2: 10,
    tiers: raceSteps(NYUWA_LISTS[type] ?? RankType.NYUWA_DRAW).tiers,
  }),
);

/**
 * Login rewards gain a stone on every second day: 3 days give 2 stones and 30,000 gold, 4 days
 * give 3 and 40,000. The packs run on calendar.nyuwa unchanged, without the shift and the 28-day
 * period of the races. The pack priced 0 is free and sets no limit.
 */
const activities = activitiesFrom(OPENS_AT, [
  ...races,
  {
    type: ActivityType.NyuwaReady,
    schedule: calendar.nyuwaReady,
    describe: "补天将启",
    art: ["hourglass", "jade"],
    p1: SKY_STONE,
    p4: shown(greatOf(1), 6),
    tiers: [],
  },
  {
    type: ActivityType.NyuwaLogin,
    schedule: calendar.nyuwaLogin,
    describe: "补天签到",
    art: ["calendar", "cyan"],
    tiers: [1, 2, 3, 4, 6].map((days) => ({
      title: `累计登录${days}天`,
      target: days,
      p2: days,
      rewards: join(stones(1 + Math.floor(days / 2)), gold(10_000 * days)),
    })),
  },
  {
    type: ActivityType.NyuwaPack,
    schedule: calendar.nyuwa,
    describe: "炼石礼包",
    art: [fiveColouredStone, "orange"],
    p2: 1,
    tiers: [
      { title: "拾石", value: 0, rewards: join(clay(3), gold(10_000)) },
      { title: "抟土", value: 60, limit: 5, rewards: join(clay(6), gold(20_000)) },
      { title: "炼石", value: 280, limit: 3, rewards: join(stones(10), chests(1)) },
      { title: "补天", value: 680, limit: 2, rewards: join(stones(24), card(petSystem, 3), points(60)) },
    ],
  },
  {
    type: ActivityType.ExclusiveLottery,
    schedule: calendar.exclusiveDraw,
    describe: "瑶池灵泉",
    art: ["lotus-flower", "pink"],
    tiers: [],
  },
]);

/**
 * Reads the rows built above, so it must come after activities. The result holds the jump targets
 * for the item and the links that the export has to include.
 */
const stoneSources = activitySources(SKY_STONE, activities.tables.funnytemp);
const claySources = activitySources(CLAY, activities.tables.funnytemp);
/**
 * The spring dew comes from recharging and not from a reward listed here, so it names its source
 * in outsrc and has no jumpid.
 */
const goods = defineGoods([
  {
    tid: SKY_STONE,
    name: "五色石",
    qua: 6,
    desc: "女娲补天所用之石。献上一枚，可求得宝葫芦一只。",
    jumpid: stoneSources.jumpid,
    fucjumpid: NYUWA_JUMP,
    art: goodsIcon(fiveColouredStone, "jade", { precious: true }),
  },
  {
    tid: CLAY,
    name: "息壤",
    qua: 5,
    desc: "生生不息的神土。三份可抵一枚五色石。",
    jumpid: claySources.jumpid,
    fucjumpid: NYUWA_JUMP,
    art: goodsIcon("stone-pile", "orange"),
  },
  {
    tid: SPRING_DEW,
    name: "瑶池露",
    qua: 6,
    desc: `取自瑶池灵泉。活动期间每累计充值${YUAN_FOR_DEW}元可得一滴，用于灵泉祈愿。`,
    fucjumpid: activityLink(0, ActivityType.ExclusiveLottery),
    outsrc: "活动期间充值",
    art: goodsIcon("drop", "pink", { precious: true }),
  },
]);

/**
 * One length for the whole loop, so the wheel, the stones and the goddess's swing end together and
 * the animation repeats without a jump.
 */
const TURN_MS = 16_000;

/** The goddess among the stones of five colours, which pass before her cloud. */
const skyMender = rig<string>(
  [-150, -140, 300, 280],
  {
    body: { picture: treasure(goddess, "jade", { size: 280 }) },
    wheel: {},
    ...Object.fromEntries(
      SKY_TONES.map((tone, index) => {
        // Spaces the stones evenly on a circle of radius 112 around the wheel; five tones would
        // stand 72 degrees apart. The wheel has no picture and only carries them round. Their own
        // -360 turn in the same time counters its rotation, and the tracks find them by the same
        // stone names.
        const [x, y] = polar(0, 0, 112, (index * 360) / SKY_TONES.length);
        return [`stone${index}`, { parent: "wheel", x, y, picture: skyStone(tone) }];
      }),
    ),
  },
  {
    s: {
      duration: TURN_MS,
      tracks: {
        wheel: { rotation: spin(TURN_MS) },
        body: { y: swing(TURN_MS, 5, 0, 5) },
        ...Object.fromEntries(SKY_TONES.map((_, index) => [`stone${index}`, { rotation: spin(TURN_MS, -360) }])),
      },
    },
  },
);

const functions = defineFunctions([{ id: NYUWA_SWITCH, name: "女娲补天", opens: atChapter(OPENS_AT) }]);
/**
 * Shared by the menu button and the icon sheet, so the button and its picture cannot drift apart.
 */
const BUTTON: ButtonArt = [goddessHead, "补天", "jade"];
const button = barButtons("top", {
  NYUWA_DRAW: { art: BUTTON, index: 88, chapter: OPENS_AT, isTemp: 1 },
});
const guide = defineHowTo("nyuwa", "补天三步", "jade", [
  [fiveColouredStone, "集五色石", "每日签到与礼包均可得五色石。"],
  ["gourd", "求宝葫芦", "补天开启后，献石即可抽取葫芦中的珍宝。"],
  ["honour-roll", "登补天榜", "求取次数越多，名次越高，榜上更有大奖。"],
]);

const links = [stoneSources.links, claySources.links];
/**
 * Object.assign lets later sources win where keys meet, so the generated previews and odds
 * override the hand-written entries above them. Step previews show up to 8 prizes and the mini
 * client's up to 9.
 */
export default defineContent(functions, activities, draw, exclusive, goods, guide, button, ...links, {
  tables: {
    previewtemp: Object.assign(
      Object.fromEntries(steps.map((step) => [`nyuwa_show_${step}`, shown(greatOf(step), 8)])),
      { wx_nyuwa_show: shown(EXCLUSIVE, 9) },
      draw.tables.previewtemp,
      exclusive.tables.previewtemp,
      ...laterSteps.map(({ tables }) => tables.previewtemp),
      ...Object.values(NYUWA_LISTS).map((list) => raceSteps(list).previews),
    ),
  },
  config: Object.assign(
    {
      WX_NYUWA_RECHAGRE: String(YUAN_FOR_DEW),
      WX_NYUWA_BAODI: CERTAIN_AFTER,
      WX_NYUWADRAW_BIGREWARD_TYPE: `1,${BIG_DEW_PRIZE}`,
    },
    draw.config,
    exclusive.config,
    ...laterSteps.map(({ config }) => config),
  ),
  files: Object.fromEntries(tabIcons(nyuwaTabIcon, "ranks", "honour-roll", "gold")),
  sheets: {
    ...barIcons({ NYUWA_DRAW: BUTTON, NYUWA_DRAW_cross: [goddessHead, "跨服补天", "violet"] }),
    nyuwa: {
      group: UIConst.NYUWA_DRAW,
      resolution: 1.5,
      frames: { nd_gourd: gourd("jade"), nd_gourd_great: gourd("gold", true) },
    },
    wxnyuwa: {
      group: "WxNyuwaDrawView",
      resolution: 1.5,
      frames: {
        nd_lotus: lotus("pink"),
        nd_lotus_great: lotus("violet", true),
        nd_spring: treasure(lotusMaiden, "pink", { size: 260 }),
      },
    },
  },
  skeletons: { [IconManager.getBonesByName(BonesData.NYUWA_DRAW)]: { ...skyMender, resolution: 1.5 } },
  images: pageScenery({ nyuwa: ["forest", 0.45], nyuwa_spring: ["mystic", 0.45, "pond"] }),
  texts: {
    nyuwa_1: "获取{}",
    nyuwa_2: "莲花之中，藏有绝世珍宝",
    nyuwa_note: "当前第{}阶，抽取越多，葫芦中的珍宝越稀有",
    nyuwa_note_last: "已至最高阶，葫芦中的珍宝最为稀有",
    nyuwa_draw: "前往求宝",
    nyuwa_rank: "补天榜",
    nyuwa_rank_how: "求取宝葫芦越多，名次越高",
    nyw_1: "距补天开启：{}",
    nyw_3: "求取次数",
    nyw_4: "再求{}次必得绝世珍宝",
    public230: "当前持有",
    wx_nyuwa_tab: "灵泉",
    wx_nyw: "活动期间每充值{}元，可得瑶池露一滴",
  },
});
