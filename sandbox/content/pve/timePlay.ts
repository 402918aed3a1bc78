/*
 * Builds the content of three worlds behind a gate: camps that are climbed and yield goods over
 * time, bosses fought for tickets, the tasks that open the gate, and the pictures and texts.
 * WORLDS is the source: camp and boss rows are made from it, and from those rows come the maps,
 * rewards and floor strengths. Camps pay out the tickets that the bosses cost. The lists are
 * evaluated from top to bottom, so each must stand above whatever is built from it.
 */
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { petSystem } from "@/advance/pet/petSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { SwitchId } from "@/core/switches/SwitchId";
import { sequence } from "@/core/utils/lists";
import { MoonGoods } from "@/draw/moon/protocol";
import { RoadSwitch } from "@/fairy/road/protocol";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { floorKey } from "@/pve/outputCamps/rules";
import {
  BOSS_SWITCHES,
  CAMP_SWITCHES,
  DOOR_TASKS,
  FLOOR_CONDITIONS,
  TIME_CAMPS_JUMP,
  TIME_JUMP,
  TIME_TICKET,
  TIME_WORLDS,
  TimeSwitch,
  type TimeWorld,
  UP_SLOTS,
} from "@/pve/timePlay/protocol";
import { BOSS_REWARDS, bossFloorKey } from "@/pve/timePlay/rules";
import { timeArt, worldScenery } from "@/pve/timePlay/timeArt";
import { itemOf } from "../advance/shared/RowBook";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { pageScenery } from "../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, type ConditionRecipe, privilegeRows } from "../core/privilegeRows";
import { beatBosses, kill, type TaskGoal } from "../guide/taskGoals";
import { chests, food, gold, join, points } from "../shop/growthGoods";
import { mailTexts } from "../social/mail/mailTexts";
import { rankPrizes } from "../social/ranks/rankPrizes";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { floorAttrs, floorPowers } from "./floorPowers";
import { guardsOf } from "./landGuards";
import { dial, portal, type WorldLook } from "./timeGates";

/**
 * Camps take 32370 to 32378, three to a world: the second camp of world 3 is 32370 + 2 * 3 + 1 =
 * 32377. The bosses take 32271 to 32273, because worlds count from 1.
 */
const FIRST_MAP = 32_370;
const FIRST_BOSS_MAP = 32_270;
/**
 * Must equal the number of titles in each world's camps. A fourth title in world 1 would get
 * 32373, the map of world 2's first camp, and the same guard number as the boss.
 */
const CAMPS = 3;
const CAMP_FLOORS = 10;
const BOSS_FLOORS = 40;
/** The last floors wait for players who have long come to the end of the road. */
const BOSS_PACE = { step: 2.5, widens: { after: 20, by: 2.1 } };
/** Behind this floor, only the food becomes more. */
const MOST_POINTS_FROM = 20;
/**
 * Twelve cycles of 7200 seconds make 86400, so the limit written into the camps is one day.
 */
const CYCLE_SECONDS = 7200;
const MOST_CYCLES = 12;
export const DOOR_CHAPTER = 36;
const FIRST_TASK = 732_341;

interface WorldRecipe extends WorldLook {
  name: string;
  words: string;
  boss: string;
  /**
   * The chapter of the road at which the world opens. The strengths of its camps and its boss are
   * counted from it too.
   */
  chapter: number;
  /**
   * The first of four consecutive guard numbers: three for the camps, then one for the boss.
   */
  guards: number;
  system: CardSystem;
  camps: readonly string[];
}

const WORLDS: Readonly<Record<TimeWorld, WorldRecipe>> = {
  1: {
    name: "洪荒界",
    words: "巨兽仍在大地上行走",
    boss: "洪荒时兽",
    chapter: 38,
    icon: "taotie",
    tone: "orange",
    mood: "inferno",
    guards: guardsOf("SwordForge"),
    system: wingSystem,
    camps: ["古木原", "赤火谷", "龙骨丘"],
  },
  2: {
    name: "星海界",
    words: "群星如潮，日夜奔流",
    boss: "星海时兽",
    chapter: 46,
    icon: "galaxy",
    tone: "blue",
    mood: "night",
    guards: guardsOf("StarSea"),
    system: petSystem,
    camps: ["流星渡", "银汉洲", "北辰台"],
  },
  3: {
    name: "幽冥界",
    words: "亡魂提灯，照见归途",
    boss: "幽冥时兽",
    chapter: 55,
    icon: "spectre",
    tone: "violet",
    mood: "mystic",
    guards: guardsOf("GhostMarket"),
    system: talismanSystem,
    camps: ["忘川岸", "彼岸原", "轮回殿"],
  },
};

const camps = TIME_WORLDS.flatMap((world) =>
  WORLDS[world].camps.map((title, index): CampTemp => {
    const mapid = FIRST_MAP + (world - 1) * CAMPS + index;
    // The first alone puts tickets out. More would fell the bosses within days, and then pile up.
    const output = [
      [Currency.gold, 2000 * (index + 1)],
      [itemOf(WORLDS[world].system.types.grade ?? 0), 2],
      ...(index === 0 ? [[TIME_TICKET, 1]] : []),
    ];
    // The chapter here is the camp's number within its world, 1 to 3, and not one of the road;
    // rewards and strengths below count on that. sp6 and sp7 are parallel lists, amounts and goods
    // in the same order: the first camp gives 2000 gold, 2 food and 1 ticket, so its sp6 reads
    // 2000,2,1.
    return {
      tid: mapid,
      mapid,
      type: CampType.TimeSpace,
      name: title,
      title,
      chapter: index + 1,
      attrid: floorAttrs(mapid),
      pre: `time_camp_${world}_${index + 1}`,
      sp1: world,
      sp2: CAMP_FLOORS,
      sp4: WORLDS[world].guards + index,
      sp6: output.map(([, count]) => count).join(),
      sp7: output.map(([tid]) => tid).join(),
      sp8: [CYCLE_SECONDS, CYCLE_SECONDS * MOST_CYCLES].join(),
    };
  }),
);
/**
 * A boss row carries no chapter, so its strength is worked out from the chapter of its world.
 */
const bosses = TIME_WORLDS.map((world): CampTemp => {
  const mapid = FIRST_BOSS_MAP + world;
  return {
    tid: mapid,
    mapid,
    type: CampType.TimeBoss,
    name: WORLDS[world].boss,
    attrid: floorAttrs(mapid),
    pre: `time_boss_${world}`,
    sp1: world,
    sp2: BOSS_FLOORS,
    sp4: WORLDS[world].guards + CAMPS,
  };
});
const maps = mapContent(
  ...[...camps, ...bosses].map(({ mapid, type, name }) => arena(mapid, type, name, ArenaMap.Boss)),
);

/**
 * Leads from a row back to its recipe through sp1. The rows above carry a world from the list, so
 * they don't reach the fallback to world 1.
 */
const worldOf = ({ sp1 }: CampTemp): WorldRecipe => WORLDS[TIME_WORLDS.find((world) => world === sp1) ?? 1];
const tickets = (count: number) => `${TIME_TICKET},${count}`;

/**
 * A whole camp brings 23 tickets: 2 on each of nine floors and 5 on the last. Food and gold rise
 * from 6 and 6000 on the first floor to 14 and 14000 on the ninth; the tenth gives a moon ticket
 * and points instead, 50 for each step of the camp's number.
 */
const campRewards = camps.flatMap((camp) =>
  sequence(CAMP_FLOORS, 1).map((floor) => [
    floorKey(camp, floor),
    floor === CAMP_FLOORS
      ? join(`${MoonGoods.ticket},1`, tickets(5), points(50 * (camp.chapter ?? 1)))
      : join(tickets(2), food(worldOf(camp).system, 5 + floor), gold(5000 + 1000 * floor)),
  ]),
);
/**
 * Floor 20 gives a moon ticket, 50 food and 50 points; floor 21 gives a chest, 52 food and still
 * 50 points.
 */
const bossRewards = bosses.flatMap((camp) =>
  sequence(BOSS_FLOORS, 1).map((floor) => [
    bossFloorKey(camp, floor),
    join(
      floor % 5 === 0 ? `${MoonGoods.ticket},1` : chests(1),
      food(worldOf(camp).system, 10 + 2 * floor),
      points(10 + 2 * Math.min(floor, MOST_POINTS_FROM)),
    ),
  ]),
);
const rankRewards = rankPrizes(BOSS_REWARDS, (n) => join(points(60 * n), chests(n), food(fashionSystem, 10 * n)));

/**
 * The length of this list is also the count that the gate and the switches behind it wait for, so
 * a further goal holds them all back until it is done. The chapter goal asks for 37, one more than
 * the gate itself.
 */
const GOALS: readonly TaskGoal[] = [
  { ...kill(200), de: "清剿200只妖物，平息时空乱流", reward: join(gold(30_000), points(20)) },
  { ...beatBosses(3), de: "击败3名首领，夺回时空碎片", reward: join(tickets(5), points(20)) },
  {
    type: TaskCondition.Chapter,
    mv: DOOR_CHAPTER + 1,
    de: "抵达更远的一章，寻回时空罗盘",
    reward: join(tickets(10), points(30)),
  },
];
/**
 * The goal is spread last, so a tid, tt or sort inside it would win over the ones set here. The
 * ids run from 732341 to 732343 in the order of the list.
 */
const tasks = GOALS.map((goal, sort): TaskTemp => ({ tid: FIRST_TASK + sort, tt: TaskType.TimeDoor, sort, ...goal }));

/**
 * Both conditions must hold: a player at chapter 46 who hasn't done the three tasks still finds
 * world 2 shut.
 */
const behindDoor = (chapter: number) => ({ anyOf: [allOf(atChapter(chapter), [DOOR_TASKS, GOALS.length])] });
const functions = defineFunctions([
  { id: RoadSwitch.TimeDoor, name: "时空之门", opens: atChapter(DOOR_CHAPTER) },
  { id: SwitchId.SpacetimeDoor, name: "时空三界", opens: [DOOR_TASKS, GOALS.length] },
  ...TIME_WORLDS.flatMap((world) => [
    { id: CAMP_SWITCHES[world], name: `${WORLDS[world].name}营地`, opens: behindDoor(WORLDS[world].chapter) },
    { id: BOSS_SWITCHES[world], name: WORLDS[world].boss, opens: behindDoor(WORLDS[world].chapter) },
  ]),
  { id: TimeSwitch.Output, name: "时空收益", opens: behindDoor(WORLDS[1].chapter) },
  { id: TimeSwitch.Up, name: "时空助阵", opens: behindDoor(WORLDS[1].chapter + 1) },
]);
/** What opens the places of the helpers: time, or the camps of each world. */
const UP_OPENS: readonly ConditionRecipe[] = [
  atChapter(WORLDS[1].chapter),
  atChapter(WORLDS[1].chapter + 6),
  [FLOOR_CONDITIONS[1], 10],
  [FLOOR_CONDITIONS[2], 10],
  [FLOOR_CONDITIONS[3], 5],
];
/**
 * Places count from 1 in the order of the list, so a row put in between changes what opens the
 * places after it. The first two open at chapters 38 and 44.
 */
const upSlots = UP_OPENS.map((opens, index) => privilegeRows(UP_SLOTS, index + 1, [allOf(opens)]));

const goods = defineGoods([
  {
    tid: TIME_TICKET,
    name: "时空令",
    qua: 5,
    desc: "持令可向时空三界的时兽出手一次。通关时空营地可得，各界的首处营地也会源源产出。",
    jumpid: String(TIME_CAMPS_JUMP),
    fucjumpid: TIME_JUMP,
    art: goodsIcon("hourglass", "cyan", { precious: true }),
  },
]);

/**
 * The key returned by make must contain the world; with equal keys just the last world's entry
 * would remain.
 */
const perWorld = <T>(make: (world: TimeWorld, recipe: WorldRecipe) => [string, T]): Record<string, T> =>
  Object.fromEntries(TIME_WORLDS.map((world) => make(world, WORLDS[world])));

/**
 * The rows of the switches and those of the helpers' places are laid together in privilegetemp,
 * where a later row replaces an earlier one with the same key.
 */
export default defineContent(maps, functions, goods, {
  tables: {
    privilegetemp: Object.assign({}, functions.tables.privilegetemp, ...upSlots),
    camptemp: rowsBy("tid", [...camps, ...bosses]),
    attrtemp: Object.assign(
      {},
      ...camps.map((camp) => {
        // Ten floors at 0.4 cover four chapters, the distance between two camps, so each begins
        // about where the former ended: in world 2 they start from 46, 50 and 54.
        const from = worldOf(camp).chapter + 4 * ((camp.chapter ?? 1) - 1);
        return floorPowers(camp.mapid, CAMP_FLOORS, { from, step: 0.4 });
      }),
      ...bosses.map((camp) => floorPowers(camp.mapid, BOSS_FLOORS, { from: worldOf(camp).chapter, ...BOSS_PACE })),
    ),
    previewtemp: { ...Object.fromEntries([...campRewards, ...bossRewards]), ...rankRewards },
    tasktemp: rowsBy("tid", tasks),
  },
  config: {
    SPACE_TIME_BOSS_CSWEEP_COUNT: bosses.map(({ mapid }) => `${mapid},${TIME_TICKET}`).join("|"),
    VETERAN_TIME_GOODS: tickets(30),
  },
  files: {
    ...perWorld((world, recipe) => [timeArt.portal(world), portal(recipe)]),
    ...perWorld((world, recipe) => [timeArt.dial(world), dial(recipe)]),
    [timeArt.output]: medallion("swap-bag", "", { size: 72, tone: "gold" }),
    [timeArt.up]: medallion("three-friends", "", { size: 72, tone: "jade" }),
    [timeArt.moon]: medallion("moon", "", { size: 72, tone: "blue" }),
    [timeArt.album]: medallion("thread-book", "", { size: 72, tone: "violet" }),
    [timeArt.secret]: medallion("magic-gate", "", { size: 72, tone: "orange" }),
  },
  images: pageScenery({
    time_door: ["frost", 0.3],
    time_boss: ["forest", 0.3],
    ...perWorld((world, { mood }) => [worldScenery(world), [mood, 0.35]]),
  }),
  json: {
    output: { [TIME_JUMP]: "时空三界", [TIME_CAMPS_JUMP]: "时空营地" },
    desc: {
      TIME_BOSS: [
        "每界的时兽共有四十层。点击时兽可直接出手，也可入阵与它决战，每次都需一枚时空令。",
        "时兽所受的伤不会复原；击破后可领取当层奖励，并迎战下一层。",
        "赛季为七日，造成的总伤害计入排行；赛季结束后时兽重新降临，未领的奖励随信送达。",
      ].join("\n"),
    },
  },
  texts: {
    ...perWorld((world, { name }) => [`time_world_${world}`, name]),
    ...perWorld((world, { words }) => [`time_words_${world}`, words]),
    ...perWorld((world, { boss }) => [`time_rank_${world}`, `${boss}伤害榜`]),
    ...perWorld((world, { name }) => [`time_floors_${world}`, `${name}营地攻破{}层`]),
    time_damage: "累计伤害",
    time_door: "时空之门",
    time_door_open: "开启时空之门",
    time_door_desc: "云海尽头立着一座古门，门后是洪荒、星海与幽冥三界。平息门前的乱流，便可开启它。",
    time_door_tasks: "开门之法",
    time_door_choose: "拨转三界之门，踏入其中一界",
    time_door_enter: "踏入",
    time_door_condition: "完成{}项开门任务",
    time_chapter: "第{}营 第{}层",
    time_camps_done: "全部通关",
    time_up: "时空助阵",
    time_up_note: "战力越高的伙伴，带来的收益加成越多",
    time_moon: "月光宝盒",
    time_secret: "秘境",
    time_album: "藏品",
    time_boss: "讨伐",
    time_fight: "决战",
    time_season: "本季剩余{}",
    time_boss_name: "{}·{}",
    time_boss_life: "第{}层 余{}%",
    time_boss_done: "全部击破",
    timeboss1: "轻点时兽，即可出手",
    timeboss5: "时兽已被击破",
    timeboss6: "点这里",
    timeplay06: "战力不及已上阵的伙伴",
    timeplay12: "助阵伙伴使时空收益提升<font color=#41ff28>{}%</font>",
    ...mailTexts({ time_boss_unclaimed: ["时兽奖励", "时空赛季已经更替，道友尚有击破时兽的奖励未领取，特随信奉上。"] }),
  },
});
