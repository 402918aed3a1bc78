/*
 * Derives the sea pets' cards, tasks, foods, drops and pictures from the five entries of RECIPES.
 * Ids follow from an entry's index: one more is the pet's son type, 101 more that of its food, and
 * `taskId` spaces out its tasks. Pets with tasks earn their traces as rewards, and those without
 * have them in the drop table. `cards` goes through the shared card system, and the export merges
 * the rest with it.
 */
import { PET_TASKS_TAB, SeaPetJump } from "@/advance/seaPet/protocol";
import { seaPetBoxName, seaPetTalent } from "@/advance/seaPet/seaPetArt";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import type { TaskTemp } from "@/core/config/rows";
import { chengFoTabIcon } from "@/guide/chengfo/tabIcon";
import { TaskType } from "@/guide/task/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { tabIcons } from "../art/recipes/tabIcons";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { passChapter } from "../guide/daily/achievements";
import { evolutionStones, gold, points, prize, spirits, whetstones } from "../guide/daily/prizes";
import { beatBosses, kill, type TaskGoal } from "../guide/taskGoals";
import { barButtons } from "../mainui/barButtons";
import { showLine } from "../social/chat/showLine";
import { joinSheets } from "../world/figureSheets";
import { dancingSack, fireCrane, flyingFish, torchDragon, wiseBeast } from "./looks/seaPets";
import { type Showpiece, showpieceSheets, stillOf } from "./looks/showpiece";
import type { CardRecipe, Named } from "./shared/CardSystemRecipe";
import { cardSystemContent } from "./shared/cardSystemContent";
import { itemOf } from "./shared/RowBook";

/**
 * The card type of the system. Traces and foods are both items of this type, and it also serves as
 * a drop row id and in a chat key.
 */
const { card: PETS } = seaPetSystem.types;
/**
 * A chapter. The drops start with it, and the pets' chapter tasks count on from it: 32, 40 and 51.
 */
const OPENS_AT = 30;
/**
 * Far enough above the traces, which take 1 to 5 within the same item type, for the foods to be
 * 101 to 105 without meeting them.
 */
const FIRST_FOOD = 101;
/**
 * Goes both into the rows and into the text of the food, so the two cannot differ.
 */
const FOOD_PER_BOX = 5;
const FIRST_TASK = 742_001;
/**
 * Does two jobs: it spaces the task ids, and it is the number of traces that a pet costs. Each
 * task pays one trace by default, so three tasks pay for exactly one pet. Changing it means
 * changing the task lists too.
 */
const TASKS_PER_PET = 3;
const USUAL_TAB = 2;
/** Of each kill, in per mille. */
const DROP_CHANCE = { traces: 6, food: 25 } as const;

interface PetRecipe extends Named {
  quality: number;
  model: string;
  /**
   * Draws both the still picture on the card and the moving sheets, the latter under `model`.
   */
  draw: Showpiece;
  special: CardRecipe["special"];
  /** What its boxes take, and hold. */
  food: Named;
  /**
   * Already in the written form of a prize. It goes unchanged into `boxGoods`.
   */
  box: string;
  /**
   * Shown only as a lettered picture, as is `talent`.
   */
  boxName: string;
  talent: string;
  /** The tasks that lead to it. Without them, its traces are found on the road. */
  tasks?: readonly TaskGoal[];
  /** The son type of the pet whose tasks come first. */
  after?: number;
}

/**
 * The order gives the son types, to which `after` refers from 1: the fourth pet waits for the
 * third, the fifth for the fourth. The third has tasks but no `after`, so it begins the chain.
 */
const RECIPES: readonly PetRecipe[] = [
  {
    name: "文鳐",
    quality: 4,
    model: "7601",
    draw: flyingFish,
    art: [stillOf(flyingFish), "blue"],
    special: ["夜飞而行，见则丰年，闪避+80", { dodge: 80 }],
    food: { name: "海藻团", art: ["algae", "green"] },
    boxName: "南海贝匣",
    talent: "见则丰年",
    box: prize(gold(5000), whetstones(5)),
  },
  {
    name: "毕方",
    quality: 5,
    model: "7602",
    draw: fireCrane,
    art: [stillOf(fireCrane), "orange"],
    special: ["衔火而至，攻击+140", { atk: 140 }],
    food: { name: "赤炎果", art: ["burning-embers", "red"] },
    boxName: "衔火丹匣",
    talent: "衔火为瑞",
    box: prize(gold(8000), evolutionStones(1)),
  },
  {
    name: "白泽",
    quality: 5,
    model: "7603",
    draw: wiseBeast,
    art: [stillOf(wiseBeast), "cyan"],
    special: ["通晓万物之情，命中+160", { hit: 160 }],
    food: { name: "灵芝露", art: ["mushroom", "cyan"] },
    boxName: "通灵玉匣",
    talent: "通晓万物",
    box: prize(points(20), whetstones(8)),
    tasks: [beatBosses(5), kill(300), passChapter(OPENS_AT + 2)],
  },
  {
    name: "帝江",
    quality: 6,
    model: "7604",
    draw: dancingSack,
    art: [stillOf(dancingSack), "gold"],
    special: ["识歌善舞，生命+5000", { hp: 5000 }],
    food: { name: "醉仙蜜", art: ["honeypot", "gold"] },
    boxName: "忘忧鼓匣",
    talent: "识歌善舞",
    box: prize(points(30), spirits(3)),
    tasks: [beatBosses(10), kill(800), passChapter(OPENS_AT + 10)],
    after: 3,
  },
  {
    name: "烛龙",
    quality: 7,
    model: "7605",
    draw: torchDragon,
    art: [stillOf(torchDragon), "red"],
    special: ["睁眼为昼，闭眼为夜，攻击+420", { atk: 420 }],
    food: { name: "烛阴石", art: ["fire-gem", "red"] },
    boxName: "昼夜金匣",
    talent: "执掌昼夜",
    box: prize(points(50), evolutionStones(3)),
    tasks: [beatBosses(20), kill(2000), passChapter(OPENS_AT + 21)],
    after: 4,
  },
];

/**
 * Takes the index from 0 and not the son type: the third pet, index 2, has 742007 to 742009.
 */
const taskId = (pet: number, index: number) => FIRST_TASK + pet * TASKS_PER_PET + index;

/**
 * Whatever is named before `...pet` is kept out of the card recipe. `boxName` and `talent` are
 * renamed only to be dropped, since the pictures take them from RECIPES.
 */
const cards = RECIPES.map(({ tasks, food, box, boxName: _, talent: __, after, draw, ...pet }, index): CardRecipe => {
  const trace = itemOf(PETS, index + 1);
  // `p6` becomes a list such as `742007,742008,742009`, and stays undefined without tasks, as does
  // `foundAt`, which then falls back on the system's own. `hide` compares `after` with 4, so it is
  // set for the fifth pet alone.
  return {
    ...pet,
    source: tasks ? "寻兽任务" : "关卡掉落",
    foundAt: tasks && String(SeaPetJump.tasks),
    row: {
      maxgrade: 1,
      cost: `${trace},${TASKS_PER_PET}`,
      cost2: undefined,
      p1: after,
      p2: FOOD_PER_BOX,
      p4: USUAL_TAB,
      p6: tasks?.map((_, task) => taskId(index, task)).join(),
      p7: itemOf(PETS, FIRST_FOOD + index),
      sort: index,
      boxGoods: box,
      // The last one shows itself to whoever has the one before.
      hide: after === RECIPES.length - 1 ? 1 : undefined,
    },
  };
});

/**
 * Pets without tasks fall back on an empty list and add no rows. The goal is spread last, so one
 * that brings its own reward replaces the usual trace and 50 points.
 */
const tasks = RECIPES.flatMap(({ tasks: goals = [] }, index) =>
  goals.map(
    (goal, task): TaskTemp => ({
      tid: taskId(index, task),
      tt: TaskType.MountSea,
      sort: task,
      reward: prize({ tid: itemOf(PETS, index + 1), count: 1 }, points(50)),
      ...goal,
    }),
  ),
);

/**
 * The same ids as `p7` of the cards and `tid` of the goods below.
 */
const foods = RECIPES.map((_, index) => itemOf(PETS, FIRST_FOOD + index));
/**
 * Leaves out the pets with tasks, so only the traces of the first two can drop.
 */
const traces = RECIPES.flatMap((pet, index) => (pet.tasks ? [] : [itemOf(PETS, index + 1)]));
const fromLevel = OPENS_AT * LEVELS_PER_CHAPTER;

const content = cardSystemContent(seaPetSystem, {
  name: "异兽",
  art: ["sea-dragon", "cyan"],
  opens: atChapter(OPENS_AT),
  preview: "山海有灵，异兽来归",
  foundAt: String(SourceJump.Road),
  cardsLink: SeaPetJump.pets,
  cards,
  // They bring boxes instead.
  giftless: true,
});
/**
 * Defines only the foods. Their source is the road, and their use leads to the page of the pets,
 * where five are traded for a box.
 */
const goods = defineGoods(
  RECIPES.map(({ food, name }, index) => ({
    tid: itemOf(PETS, FIRST_FOOD + index),
    name: food.name,
    qua: 4,
    desc: `${name}喜爱的食物，集齐${FOOD_PER_BOX}份可换取它衔来的宝匣。`,
    jumpid: String(SourceJump.Road),
    fucjumpid: SeaPetJump.pets,
    outsrc: "关卡掉落",
    art: goodsIcon(...food.art),
  })),
);
const button = barButtons("top", { mountSeaPet: { art: ["sea-dragon", "寻兽"], index: 35 } });

/**
 * Traces and foods need separate drop rows, as each row has one chance for all its goods. The
 * second takes `PETS * 10` as its id, because the table is keyed by id. Box names and talents are
 * drawn as lettering, under the son type of their pet.
 */
export default defineContent(content, goods, button, {
  tables: {
    tasktemp: rowsBy("tid", tasks),
    droptemp: rowsBy("id", [
      { id: PETS, chance: DROP_CHANCE.traces, goods: traces, fromLevel },
      { id: PETS * 10, chance: DROP_CHANCE.food, goods: foods, fromLevel },
    ]),
  },
  json: { output: { [SeaPetJump.pets]: "山海异兽", [SeaPetJump.tasks]: "寻兽" } },
  files: Object.fromEntries([
    ...RECIPES.flatMap(({ boxName, talent }, index) => [
      [seaPetBoxName(index + 1), lettering(boxName, { size: 22 })],
      [seaPetTalent(index + 1), lettering(talent, { size: 16 })],
    ]),
    ...tabIcons(chengFoTabIcon, PET_TASKS_TAB, "sea-dragon", "cyan"),
  ]),
  animations: joinSheets(...RECIPES.map(({ model, draw }) => showpieceSheets(model, draw))),
  texts: {
    mspet01: "食物 {}/{}",
    mspet02: "可开启{}个",
    mspet_open_all: "全部开启",
    mspet_tasks: "寻兽",
    mspet_locked: "未解锁",
    mspet_owned: "已激活",
    mspet_needs_forerunner: "完成「{}」的全部任务后解锁",
    mspet_task_hint: "完成任务，寻得「{}」的踪迹",
    mspet_found: "已寻得「{}」",
    mspet_tasks_later: "完成「{}」的全部任务后，此处的任务开启",
    [`chat39_${PETS}`]: showLine("已与我同行"),
  },
});
