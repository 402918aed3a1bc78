import { bladeSystem } from "@/advance/blade/bladeSystem";
import { BladeJump } from "@/advance/blade/protocol";
import { fireSystem } from "@/advance/fire/fireSystem";
import { FireJump } from "@/advance/fire/protocol";
import { petSystem } from "@/advance/pet/petSystem";
import { PetJump } from "@/advance/pet/protocol";
import { RideJump } from "@/advance/ride/protocol";
import { rideSystem } from "@/advance/ride/rideSystem";
import { TailsmanJump } from "@/advance/talisman/protocol";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { AUTO_TASK_SWITCH, mainBossId } from "@/guide/task/rules";
import { medallion } from "../art/recipes/medallion";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { toGoods } from "../build/references";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { CHAPTERS, chapterBoss } from "../pve/chapterBosses";
import { FIRST_COMPANION, FIRST_COMPANION_CARD } from "../shikigami/roster";
import { kill, level, raise, type TaskGoal } from "./taskGoals";

const rescueCompanion: TaskGoal = {
  ...kill(10),
  de: `救下灵狐${FIRST_COMPANION.name}`,
  reward: formatGoodsList([{ tid: FIRST_COMPANION_CARD, count: 1 }]),
};

/** By chapter, the tasks that come before its boss. */
const ROAD: Record<number, readonly TaskGoal[]> = {
  1: [kill(3)],
  2: [kill(5), level(3)],
  3: [kill(6), level(5)],
  4: [kill(8), level(7)],
  5: [kill(8), level(9)],
  6: [rescueCompanion, level(11)],
  7: [kill(10), raise(rideSystem, "坐骑", RideJump.grade, 1), level(13)],
  8: [kill(12), level(15)],
  9: [kill(12), level(17)],
  10: [kill(15), level(19)],
  11: [kill(15), raise(petSystem, "灵宠", PetJump.grade, 1), level(21)],
  12: [kill(15), level(23)],
  13: [kill(18), raise(talismanSystem, "法器", TailsmanJump.grade, 1), level(25)],
  14: [kill(18), level(27)],
  15: [kill(20), raise(bladeSystem, "飞剑", BladeJump.grade, 1), level(29)],
  16: [kill(20), level(31)],
  17: [kill(20), raise(fireSystem, "灵火", FireJump.grade, 1), level(33)],
  18: [kill(24), level(35)],
  19: [kill(24), level(37)],
  20: [kill(25), level(39)],
  21: [kill(25), level(41)],
  22: [kill(25), level(43)],
  23: [kill(30), level(45)],
  24: [kill(30), level(47)],
  25: [kill(30), level(49)],
  26: [kill(35), level(51)],
  27: [kill(35), level(53)],
  28: [kill(40), level(55)],
  29: [kill(40), level(57)],
  30: [kill(50), level(59)],
};

/** The chapters beyond those are all alike. */
const plainGoals = (chapter: number) => [kill(50), level(2 * chapter - 1)];

/** A main task's id is its chapter times this, plus its place there from 1. */
const IDS_PER_CHAPTER = 100;

function bossGoal(chapter: number): TaskGoal {
  return {
    type: TaskCondition.MainBoss,
    mv: 1,
    tar: mainBossId(chapter),
    de: `击败${chapterBoss(chapter).name}`,
    reward: formatGoodsList([{ tid: Currency.point, count: 20 }]),
  };
}

function chapterTasks(chapter: number, goals: readonly TaskGoal[]): TaskTemp[] {
  const reward = formatGoodsList([
    { tid: Currency.gold, count: 300 + 200 * chapter },
    // Some two fifths of the two levels that a chapter is worth.
    { tid: Currency.gp, count: Math.round((80 + 48 * (2 * chapter - 1) ** 2) / (goals.length + 1)) },
  ]);
  return [...goals, bossGoal(chapter)].map((goal, index) => {
    const tid = chapter * IDS_PER_CHAPTER + index + 1;
    return { tid, tt: TaskType.Main, tit: "主线", chapter, p1: index, p2: goals.length, reward, ...goal };
  });
}

const chapters = times(CHAPTERS, (index) => index + 1);
const tasks = chapters.flatMap((chapter) => chapterTasks(chapter, ROAD[chapter] ?? plainGoals(chapter)));
const functions = defineFunctions([
  {
    id: AUTO_TASK_SWITCH,
    name: "自动任务",
    opens: atChapter(3),
    preview: {
      desc: "勾选后自动领取奖励、挑战首领",
      art: medallion("quill-ink", "", { size: 120 }),
      reward: "100201601,20",
    },
  },
]);

export default defineContent({
  tables: { ...functions.tables, tasktemp: rowsBy("tid", tasks) },
  files: functions.files,
  references: { tasktemp: ({ reward }) => toGoods(reward) },
  texts: {
    423: "开启自动任务后，将自动挑战关卡首领，背包将满时自动熔炼装备。是否开启？",
    task_chapter: "主线 · {}",
    task_auto: "自动",
    task_go: "前往",
    task_claim: "领取",
    task_challenge: "挑战",
    task_all_done: "主线任务已全部完成",
    task_keep_fighting: "继续挂机即可完成",
  },
});
