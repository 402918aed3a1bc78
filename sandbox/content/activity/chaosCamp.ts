/*
 * Assembles a boss tower event: floors, tickets and crystals, a draw, a treasure hunt, tasks,
 * packs and a ranking. Floors pay crystals, which the draw and the hunt take as their price, while
 * tasks and packs hand out tickets. Rewards are built as strings and placed in activity tiers; the
 * finished activity table is then searched for the sources of both goods, so those goods have to
 * be defined after the activities. Floor rewards and draw prizes meet again in the exported
 * preview table, under text keys that must match those in the camps and the draw row.
 */
import { funnyType } from "@/activity/buttons/activityPages";
import {
  CHAOS_GROUP,
  CHAOS_LUCK,
  CHAOS_STEPS,
  ChaosGoods,
  ChaosTask,
  chaosBigKey,
  chaosPoolsName,
  nextGreatFloor,
} from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { activityLink } from "@/core/links/activityLinks";
import { sequence } from "@/core/utils/lists";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { RankType } from "@/social/ranks/RankType";
import { itemOf } from "../advance/shared/RowBook";
import { alpha } from "../art/color";
import { blur } from "../art/filters";
import { halo } from "../art/gradients";
import { rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle, path, rect, times } from "../art/svg";
import { bossLife } from "../battle/foes";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { SampleGoods } from "../core/goods/sampleGoods";
import { defineDraw, type PoolRecipe } from "../draw/shared/defineDraw";
import { barIcons } from "../mainui/barButtons";
import { guardsOf } from "../pve/landGuards";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { activitySources } from "./activitySources";
import { calendar } from "./calendar";
import { activitiesFrom } from "./defineActivity";
import { raceSteps } from "./raceSteps";

/**
 * Serves as the chapter of the activities and of the bar button, and as the level from which the
 * bosses' life is reckoned, so changing it also changes how hard the floors are.
 */
const OPENS_AT = 22;
const MAP = 33_051;
const FIRST_CAMP = 330_510_001;
/**
 * Crystals for one draw and for one hunt alike.
 */
const DRAW_PRICE = 5;
const HUNT_ROUNDS = 5;
/** An activity's link. */
const linkTo = (type: number) => activityLink(CHAOS_GROUP, type);

/** Where the growth of the bosses starts over, and how much stronger than the first they are there. */
const BANDS = [
  { from: 1, factor: 1 },
  { from: 31, factor: 10 },
  { from: 61, factor: 30 },
  { from: 101, factor: 100 },
];
/**
 * The last band starts at 101, so the top floor alone has a hundred times the base life.
 */
const FLOORS = 101;
/**
 * Takes the index in BANDS, not a floor. Camps and attribute rows both get their id here, so
 * floors 61 to 100 (band 2) share row 33051002.
 */
const attrOf = (band: number) => MAP * 1000 + band;

const SYSTEMS = [wingSystem, rideSystem, petSystem, bladeSystem];
/**
 * Goes round the four systems by remainder: turn 1 is rides, 3 is blades, 4 is wings again. A
 * whole turn from 0 up never reaches the fallback.
 */
const systemOf = (turn: number): CardSystem => SYSTEMS[turn % SYSTEMS.length] ?? wingSystem;

/**
 * Every fifth floor swaps the food for points, and a floor that nextGreatFloor returns unchanged
 * swaps the gold for chests. Floor 7, if not a great one, gives 3 crystals, food(bladeSystem, 17)
 * and 17,000 gold.
 */
const floorReward = (floor: number) =>
  join(
    `${ChaosGoods.crystal},${3 + Math.floor(floor / 10)}`,
    floor % 5 === 0 ? points(30 + 2 * floor) : food(systemOf(floor), 10 + floor),
    nextGreatFloor(floor) === floor ? chests(Math.ceil(floor / 10)) : gold(10_000 + 1000 * floor),
  );

const camps = sequence(FLOORS, 1).map((floor): CampTemp => {
  // The last band that starts at or below the floor wins, so BANDS must stay in rising order and
  // begin at 1; floor 45 gets band 1. A floor below every start would give -1, an id without an
  // attribute row.
  const band = BANDS.findLastIndex(({ from }) => floor >= from);
  return {
    tid: FIRST_CAMP + floor,
    mapid: MAP,
    type: CampType.Chaos,
    name: "混沌魔窟",
    attrid: attrOf(band),
    sp4: guardsOf("SwordForge"),
    pre: `chaos_floor_${floor}`,
  };
});

/**
 * Each line is later flattened into one tier per goal. Rewards grow with the place in the list,
 * not with the goal: 10 floors stands third, so it gives 5 tickets and 15 crystals.
 */
const lines: [task: number, title: (goal: number) => string, rewards: [goal: number, rewards: string][]][] = [
  [
    ChaosTask.Login,
    (days) => `活动期间登录${days}天`,
    [1, 2, 3, 4, 5].map((day) => [day, join(`${ChaosGoods.ticket},5`, gold(10_000 * day))]),
  ],
  [
    ChaosTask.Floors,
    (floors) => `攻克混沌魔窟${floors}层`,
    [2, 5, 10, 20, 35, 60].map((floors, index) => [
      floors,
      join(`${ChaosGoods.ticket},${3 + index}`, `${ChaosGoods.crystal},${5 * (index + 1)}`),
    ]),
  ],
  [
    ChaosTask.Fights,
    (fights) => `挑战魔窟首领${fights}次`,
    [1, 5, 15, 30, 60].map((fights, index) => [fights, join(`${ChaosGoods.ticket},${1 + index}`, chests(index + 1))]),
  ],
  [
    ChaosTask.Draws,
    (draws) => `祈愿或寻宝${draws}次`,
    [1, 10, 30, 60].map((draws, index) => [draws, join(points(20 * (index + 1)), chests(index + 1))]),
  ],
];

/** The treasures of a round, the great one first. No two of them are alike. */
const treasures = (round: number) =>
  [
    card(systemOf(round), Math.min(4, 1 + round)),
    points(40 * round),
    chests(round),
    food(wingSystem, 20 * round),
    gold(30_000 * round),
    chests(2 * round + 1),
    food(rideSystem, 20 * round),
    points(15 * round),
    food(petSystem, 20 * round),
  ].map((rewards, index) => ({ title: "", p2: Number(index === 0), p3: round, rewards }));

const race = raceSteps(RankType.CHAOS_CAMP_RANK);
/**
 * Shared by the entries of the group except the ranking, which sets its schedule itself and
 * carries no p5.
 */
const common = { schedule: calendar.chaosCamp, p5: CHAOS_GROUP };

/**
 * The hunt has 5 rounds of 9 treasures, 45 tiers, with p3 holding the round; in the task activity
 * p3 holds the task instead. A tier added here is also seen by the search for ticket and crystal
 * sources below.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    ...common,
    type: ActivityType.ChaosCamp,
    sort: 1,
    describe: "混沌魔窟",
    art: ["magic-portal", "violet"],
    tiers: [{ title: "", rewards: "" }],
  },
  {
    type: ActivityType.ChaosCampRank,
    schedule: calendar.chaosCamp,
    describe: "混沌魔窟榜",
    p2: 3,
    tiers: race.tiers,
  },
  { ...common, type: ActivityType.ChaosDraw, sort: 2, describe: "混沌祈愿", art: ["vortex", "cyan"], tiers: [] },
  {
    ...common,
    type: ActivityType.ChaosHunt,
    sort: 3,
    describe: "魔窟寻宝",
    art: ["treasure-map", "gold"],
    p4: `${ChaosGoods.crystal},${DRAW_PRICE}`,
    tiers: sequence(HUNT_ROUNDS, 1).flatMap(treasures),
  },
  {
    ...common,
    type: ActivityType.ChaosTasks,
    sort: 4,
    describe: "魔窟回馈",
    art: ["scroll-brush", "red"],
    tiers: lines.flatMap(([task, title, rewards]) =>
      rewards.map(([target, goods]) => ({ title: title(target), target, p3: task, rewards: goods })),
    ),
  },
  {
    ...common,
    type: ActivityType.ChaosPack,
    sort: 5,
    describe: "魔窟礼包",
    art: ["present", "orange"],
    tiers: [
      { title: "探窟薄礼", value: 0, rewards: join(`${ChaosGoods.ticket},3`, gold(20_000)) },
      { title: "探窟小礼", value: 6, limit: 3, rewards: join(`${ChaosGoods.ticket},10`, points(60)) },
      { title: "探窟大礼", value: 30, limit: 3, rewards: join(`${ChaosGoods.crystal},60`, points(300)) },
      {
        title: "破窟豪礼",
        value: 98,
        limit: 2,
        rewards: join(`${ChaosGoods.ticket},50`, `${ChaosGoods.crystal},150`, points(980)),
      },
    ],
  },
]);

type Goods = readonly [tid: number, count: number];
/** The two great prizes of a step. */
const greatOf = (step: number): Goods[] =>
  [systemOf(step), systemOf(step + 1)].map(({ types }) => [itemOf(types.card, 1 + step), 1]);
/**
 * The chances add up to 1000, with 20 on the great pair, so raising one means lowering another to
 * keep the sum. Step 2 has 80 points and 3 treasure chests at quality 5, 24 grade goods of each
 * system at quality 4 and 40,000 gold at quality 3. The great pool must stay first, as shownOf
 * skips it by position.
 */
const poolsOf = (step: number): PoolRecipe[] => [
  { quality: 6, chance: 20, goods: greatOf(step) },
  {
    quality: 5,
    chance: 180,
    goods: [
      [Currency.point, 40 * step],
      [SampleGoods.treasureChest, 1 + step],
    ],
  },
  { quality: 4, chance: 300, goods: SYSTEMS.map(({ types }) => [itemOf(types.grade ?? 0), 12 * step]) },
  { quality: 3, chance: 500, goods: [[Currency.gold, 20_000 * step]] },
];
/**
 * Two great prizes and seven other goods make nine, cut to six: the pair, the points, the chests,
 * and the grade goods of wings and rides.
 */
const shownOf = (step: number) =>
  [
    ...greatOf(step),
    ...poolsOf(step)
      .slice(1)
      .flatMap(({ goods }) => goods),
  ].slice(0, 6);
const textOf = (goods: readonly Goods[]) => goods.map((each) => each.join(",")).join("|");

const steps = sequence(CHAOS_STEPS, 1);
/**
 * Prices stay empty because the cost stands in the CHAOS_LUCK row of the export, which takes only
 * previews and config from these draws.
 */
const draws = steps.map((step) =>
  defineDraw({
    type: CHAOS_LUCK * 10 + step,
    oddsName: chaosPoolsName(step),
    prices: {},
    pools: poolsOf(step),
  }),
);

/**
 * Both searches need the finished activity table. Their results feed the goods' jumpid just below
 * and add links to the export.
 */
const tickets = activitySources(ChaosGoods.ticket, activities.tables.funnytemp);
const crystals = activitySources(ChaosGoods.crystal, activities.tables.funnytemp);
const goods = defineGoods([
  {
    tid: ChaosGoods.ticket,
    name: "破界符",
    qua: 5,
    desc: "持此符可入混沌魔窟，挑战当层首领一次。",
    jumpid: tickets.jumpid,
    fucjumpid: linkTo(ActivityType.ChaosCamp),
    art: goodsIcon("tied-scroll", "violet"),
  },
  {
    tid: ChaosGoods.crystal,
    name: "混沌晶",
    qua: 5,
    desc: "首领身上剥落的晶石，可用于混沌祈愿与魔窟寻宝。",
    jumpid: `${linkTo(ActivityType.ChaosCamp)},${crystals.jumpid}`,
    fucjumpid: linkTo(ActivityType.ChaosDraw),
    art: goodsIcon("crystal-cluster", "cyan", { precious: true }),
  },
]);

/** Arms of light that wind into the dark. */
const vortex = picture(300, 300, () => [
  circle(150, 150, 148, { fill: halo(0x5a3cc8, 0.8) }),
  rays(150, 150, 140, 0x8a6cff, 18),
  times(6, (arm) =>
    path("M150 150 C180 118 238 128 250 172 C256 206 228 236 196 244", {
      fill: "none",
      stroke: alpha(arm % 2 ? 0x7fe0ff : 0xc8a0ff, 0.75),
      strokeWidth: 7,
      transform: `rotate(${arm * 60} 150 150)`,
    }),
  ),
  blur(6, circle(150, 150, 54, { fill: 0x0c0628 })),
]);

/**
 * Each S segment mirrors the control point before it, which keeps the path smooth where stretches
 * meet.
 */
const STOPS =
  "M60 350 C130 330 90 250 165 270 S60 190 75 165 S120 70 165 80 S330 20 345 80 S460 120 430 175 S330 250 345 275 S400 330 430 345";
/** An old map with a trodden path. */
const map = picture(500, 400, () => [
  rect(4, 4, 492, 392, { rx: 22, fill: 0xd8b47a, stroke: 0x6a4324, strokeWidth: 5 }),
  rect(18, 18, 464, 364, { rx: 14, fill: 0xecd3a0, stroke: alpha(0x8a5c30, 0.6), strokeWidth: 2 }),
  times(9, (index) => {
    // Scatters the nine peaks by remainder instead of by chance, so the map comes out the same
    // each time: index 4 lands at x 40 + 128 = 168 and y 60 + 56 = 116.
    const [x, y] = [40 + ((index * 137) % 420), 60 + ((index * 89) % 300)];
    return path(`M${x} ${y} l16 -22 l16 22`, { fill: "none", stroke: alpha(0x8a5c30, 0.4), strokeWidth: 3 });
  }),
  path(STOPS, { fill: "none", stroke: alpha(0xa8462c, 0.75), strokeWidth: 4, strokeDasharray: "12 9" }),
  circle(250, 96, 74, { fill: halo(0xffd86a, 0.8) }),
]);

const arenaMap = mapContent(arena(MAP, CampType.Chaos, "混沌魔窟", ArenaMap.Den));

/**
 * In previewtemp a later source replaces an equal key from an earlier one. Floor rewards take
 * index + 1 as the floor, which holds because camps run in order from floor 1. The cost text
 * offers one draw for 5 crystals or ten for 50, so ten bring no discount. The help texts state
 * numbers by hand, such as nine treasures a round and two great prizes a step, so a change to
 * treasures or greatOf has to be repeated there.
 */
export default defineContent(arenaMap, activities, goods, tickets.links, crystals.links, {
  tables: {
    camptemp: rowsBy("tid", camps),
    attrtemp: Object.fromEntries(
      BANDS.map(({ factor }, band) => [attrOf(band), { hp: Math.round(bossLife(OPENS_AT) * factor) }]),
    ),
    lucktemp: {
      [CHAOS_LUCK]: {
        type: CHAOS_LUCK,
        cost1: [1, 10].map((count) => `${count},${ChaosGoods.crystal},${count * DRAW_PRICE}`).join("|"),
        cost2: "",
        pools: chaosPoolsName(1),
        preview: steps.map((step) => `chaos_show_${step}`).join(","),
      },
    },
    previewtemp: Object.assign(
      Object.fromEntries(steps.map((step) => [`chaos_show_${step}`, textOf(shownOf(step))])),
      Object.fromEntries(steps.map((step) => [chaosBigKey(step), textOf(greatOf(step))])),
      Object.fromEntries(camps.map(({ pre = "" }, index) => [pre, floorReward(index + 1)])),
      ...draws.map(({ tables }) => tables.previewtemp),
      race.previews,
    ),
  },
  config: Object.assign(
    { VETERAN_CHAOS_GOODS: `${ChaosGoods.ticket},10|${ChaosGoods.crystal},160` },
    ...draws.map(({ config }) => config),
  ),
  images: pageScenery({
    chaos_camp: ["mystic", 0.5],
    chaos_draw: ["night", 0.4, "grotto"],
    chaos_hunt: ["forest", 0.55],
  }),
  staticData: { TOPTOOL_BAR_CONF: { [funnyType(CHAOS_GROUP)]: { chapter: OPENS_AT } } },
  sheets: {
    ...barIcons({ [funnyType(CHAOS_GROUP)]: ["magic-portal", "魔窟", "violet"] }),
    chaoscamp: {
      group: "FunnyChaosMainView",
      frames: {
        chaos_box: skillIcon("locked-chest", "orange"),
        chaos_hunt: skillIcon("treasure-map", "gold"),
        chaos_get: skillIcon("tied-scroll", "violet"),
        chaos_vortex: vortex,
        chaos_map: map,
      },
    },
  },
  groups: { FunnyChaosDrawView: ["chaoscamp_json"], FunnyChaosTreasureHuntView: ["chaoscamp_json"] },
  texts: {
    campaign138: "请先领取本层奖励",
    chaosCamp_7: "每处宝藏必得一次，寻得大奖即可前往下一轮",
    chaos_last_round: "最后一轮，每处宝藏必得一次",
    chaosCamp_8: "挑战首领，获取混沌晶",
    chaosCamp_9: "寻宝",
    chaosCamp_11: "下一轮",
    chaos_floor: "第{}层　{}",
    chaos_force: "神力达{}可直接碾压",
    chaos_best: "最高伤害",
    chaos_first: "请先攻克前面的层数",
    chaos_box: "第{}层",
    chaos_hunt: "寻宝",
    chaos_get: "回馈",
    chaos_rank: "混沌魔窟榜",
    chaos_floors: "攻克层数",
    chaos_limit: "攻克{}层方可上榜",
    chaos_step: "第{}重混沌",
    chaos_one: "祈愿一次",
    chaos_ten: "祈愿十次",
    chaos_round: "第{}轮",
    chaos_found: "本轮所得",
    chaos_found_none: "尚无所得",
  },
  json: {
    output: { [linkTo(ActivityType.ChaosCamp)]: "混沌魔窟" },
    desc: {
      CHAOS_CAMP: [
        "每次挑战消耗一枚破界符，限时45秒。",
        "首领所受之伤不会痊愈，可分多次击败。",
        "扫荡不必交战，按最高伤害结算。",
        "神力足够时，可直接碾压当层首领。",
        "攻克层数越多，榜上名次越高。",
      ].join("\n"),
      CHAOS_DRAW: [
        "每重混沌各有两件大奖，各得一次。",
        "两件大奖尽得之后，进入下一重混沌；第三重尽得之后，大奖重新开放。",
      ].join("\n"),
      CHAOS_HUNT: ["每轮九处宝藏，每处必得一次。", "寻得大奖后，可留下寻尽余宝，也可前往下一轮。"].join("\n"),
    },
  },
});
