/*
 * Supplies the daily hub: its day and week tasks, the treasure boxes for activeness, the queue
 * page and the wording of both. The goal lists become task rows whose ids come from their place in
 * the list, while BOXES feeds both the box previews and the list of thresholds, so the two agree.
 * One chapter number opens the hub and its day tasks, and the queue's dot setting is counted from
 * it too.
 */
import type { TaskTemp } from "@/core/config/rows";
import { UIConst } from "@/core/ui/UIConst";
import { DailyJump, DailySwitch } from "@/guide/daily/protocol";
import { getFucQueueIcon, QueueType } from "@/guide/daily/queueRows";
import { boxPreviewKey } from "@/guide/daily/rules";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { SmeltGoods } from "@/items/bag/rules";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { OFFLINE_JUMP, OfflineTask } from "@/pve/offline/protocol";
import { banner } from "../../art/recipes/banner";
import { pageTitle } from "../../art/recipes/lettering";
import { medallion } from "../../art/recipes/medallion";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { barButtons } from "../../mainui/barButtons";
import { defineHowTo } from "../../widgets/defineHowTo";
import { beatBosses, kill, type TaskGoal } from "../taskGoals";
import {
  cultivation,
  evolutionStones,
  gold,
  mapPieces,
  points,
  prize,
  speedUp,
  spirits,
  treasuryCoins,
  whetstones,
} from "./prizes";

/**
 * Both switches open at this chapter, and QUEUE_HIDE_REDPOINT is counted from it: 15 gives 17.
 * Raising it moves all of them together.
 */
export const HUB_CHAPTER = 15;
/**
 * Day ids count up from here by place in DAY_GOALS, 720001 to 720010. Inserting a goal in the
 * middle gives the goals after it other ids.
 */
export const FIRST_DAY_TASK = 720_001;
/**
 * The gap to FIRST_DAY_TASK leaves ids for 100 day tasks; a 101st would take the id of the first
 * week task.
 */
const FIRST_WEEK_TASK = 720_101;

/**
 * The place, counted from 1, ends up in the frame's name, so the third title is drawn as
 * daily_title_3. New titles belong at the end, or the later frames change their names.
 */
const TITLES = ["每日任务", "玩法队列", "成就", "玩法日程", "奖励找回", "荣耀事迹"];

/**
 * The second number is the activeness, which goes into p1 of the row. The ten add up to 160 and
 * the highest box asks for 100, so a player can leave out tasks worth 60.
 */
const DAY_GOALS: readonly [goal: TaskGoal, activeness: number][] = [
  [{ ...kill(100), reward: prize(gold(5000), cultivation(20)) }, 20],
  [{ ...kill(500), de: "荡平妖患", reward: prize(gold(10_000), cultivation(40)) }, 20],
  [
    {
      type: ItemTask.Smelt,
      mv: 20,
      jid: BagJump.Smelting,
      de: "熔炼装备",
      reward: prize(whetstones(10), cultivation(20)),
    },
    20,
  ],
  [
    {
      type: ForgingTask.Strengthen,
      mv: 5,
      jid: ForgingJump.Strengthen,
      de: "强化装备",
      reward: prize(gold(8000), cultivation(20)),
    },
    20,
  ],
  [{ type: ItemTask.Make, mv: 1, jid: BagJump.Make, de: "打造装备", reward: prize(points(10), cultivation(20)) }, 10],
  [
    {
      type: RefiningTask.PutIn,
      mv: 3,
      jid: REFINING_JUMP,
      de: "投入妖魄",
      reward: prize(speedUp(600), cultivation(20)),
    },
    10,
  ],
  [
    {
      type: RefiningTask.Claim,
      mv: 3,
      jid: REFINING_JUMP,
      de: "收取炼化所得",
      reward: prize(spirits(2), cultivation(20)),
    },
    20,
  ],
  [
    {
      type: TaskCondition.OwnGoods,
      tar: SmeltGoods.essence,
      mv: 10,
      jid: BagJump.Smelting,
      de: "备齐熔魄",
      reward: prize(whetstones(10), cultivation(20)),
    },
    10,
  ],
  [{ ...beatBosses(3), reward: prize(evolutionStones(1), cultivation(20)) }, 20],
  [
    {
      type: OfflineTask.Receive,
      mv: 1,
      jid: OFFLINE_JUMP,
      de: "领取挂机收益",
      reward: prize(speedUp(600), cultivation(20)),
    },
    10,
  ],
];

/**
 * No activeness here, so these rows carry a p1 only if the goal itself has one. Fields written
 * after a spread such as kill(4000) replace what it gave.
 */
const WEEK_GOALS: readonly TaskGoal[] = [
  { ...kill(4000), de: "扫荡四方妖患", reward: prize(gold(80_000), points(30)) },
  {
    type: ForgingTask.Strengthen,
    mv: 40,
    jid: ForgingJump.Strengthen,
    de: "强化装备",
    reward: prize(whetstones(60), points(30)),
  },
  {
    type: RefiningTask.Claim,
    mv: 20,
    jid: REFINING_JUMP,
    de: "收取炼化所得",
    reward: prize(evolutionStones(4), treasuryCoins(20)),
  },
  { ...beatBosses(30), reward: prize(spirits(6), points(30)) },
];

/**
 * The keys are activeness thresholds. Integer keys are listed in ascending order however they are
 * written, so the thresholds come out as 20, 40, 60, 80, 100.
 */
const BOXES = {
  20: prize(gold(10_000), whetstones(6), mapPieces(2)),
  40: prize(points(20), spirits(2), mapPieces(2)),
  60: prize(gold(30_000), whetstones(12), mapPieces(2)),
  80: prize(points(40), speedUp(1800), mapPieces(2), treasuryCoins(10)),
  100: prize(points(80), evolutionStones(2), cultivation(100), mapPieces(2), treasuryCoins(20)),
};

/**
 * Day sorts run from 0 to 9 and week sorts from 100 to 103, so by sort the week's tasks follow the
 * day's.
 */
const tasks = [
  ...DAY_GOALS.map(
    ([goal, p1], sort): TaskTemp => ({ tid: FIRST_DAY_TASK + sort, tt: TaskType.Day, sort, p1, ...goal }),
  ),
  ...WEEK_GOALS.map(
    (goal, sort): TaskTemp => ({ tid: FIRST_WEEK_TASK + sort, tt: TaskType.Week, sort: 100 + sort, ...goal }),
  ),
];
const functions = defineFunctions([
  {
    id: DailySwitch.Hub,
    name: "日常",
    opens: atChapter(HUB_CHAPTER),
    preview: {
      desc: "完成每日任务，开启活跃宝箱",
      art: medallion("calendar", "", { size: 120 }),
      reward: prize(points(20)),
    },
  },
  { id: DailySwitch.DayTasks, name: "每日任务", opens: atChapter(HUB_CHAPTER) },
]);
/**
 * Object keys are strings, so each threshold is turned back into a number before it makes the
 * preview key.
 */
const boxes = Object.entries(BOXES).map(([target, goods]) => [boxPreviewKey(Number(target)), goods]);
const titles = TITLES.map((title, index) => [`daily_title_${index + 1}`, pageTitle(title)]);
const queueBanner = banner("各司其职", "cauldron", "bronze", { subtitle: "正在进行的玩法，一览无余" });
const howTo = defineHowTo("queue", "队列须知", "bronze", [
  ["hourglass", "进度一览", "列出空位与剩余时间，离线也照常计时。"],
  ["bronze-bell", "红点提醒", "有奖励可领或有空位时，会亮起红点。"],
  ["direction-signs", "即刻前往", "点击任意一行，直达该玩法。"],
]);
const button = barButtons("top", { dailyHub: { art: ["scroll-unfurled", "日常"], index: 20 } });

/**
 * DAILT_ACVALUE_LIST is read off the keys of BOXES, so a new box brings its threshold and its
 * preview along at once.
 */
export default defineContent(functions, button, howTo, {
  tables: { tasktemp: rowsBy("tid", tasks), previewtemp: Object.fromEntries(boxes) },
  staticData: {
    DAILT_ACVALUE_LIST: Object.keys(BOXES).map(Number),
    MARTIALART_CH: HUB_CHAPTER,
    // By then the player knows the list, and all that it lists has a dot of its own.
    QUEUE_HIDE_REDPOINT: HUB_CHAPTER + 2,
  },
  json: { output: { [DailyJump.Tasks]: "每日任务", [DailyJump.Queue]: "玩法队列" } },
  sheets: {
    daily: { group: UIConst.TASK, frames: { ...Object.fromEntries(titles), queue_banner: queueBanner } },
  },
  files: {
    [getFucQueueIcon(QueueType.Refining)]: medallion("cauldron", "", { size: 72 }),
  },
  texts: {
    daily_tab_tasks: "日常",
    daily_tab_queue: "队列",
    daily_activeness: "今日活跃 {}",
    daily_resets: "每日0点重置",
    daily_week_title: "本周 · {}",
    daily_task_title: "{}（活跃+{}）",
    daily_box_title: "宝箱奖励",
    daily_box_note: "今日活跃达到{}可领取（当前{}）",
    daily16_4: "炼妖炉（{}/{}）",
    daily17_4: "炼妖炉",
    refining_33: "可投入妖魄",
    public220: "空闲中",
  },
});
