import type { TaskTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { AUTO_TASK_SWITCH, mainBossId } from "@/guide/task/rules";
import { medallion } from "../art/recipes/medallion";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { toGoods } from "../build/references";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { CHAPTERS, chapterBoss } from "../pve/chapterBosses";
import { gold, points, prize } from "./daily/prizes";
import { guideList } from "./guideList";
import { BOSS_GUIDES, stepsOf } from "./road/road";
import type { Step } from "./road/steps";

/** A main task's id is its chapter times this, plus its place there from 1. */
const IDS_PER_CHAPTER = 100;

function bossStep(chapter: number): Step {
  return {
    type: TaskCondition.MainBoss,
    mv: 1,
    tar: mainBossId(chapter),
    de: `击败${chapterBoss(chapter).name}`,
    gift: [points(20)],
    guide: BOSS_GUIDES[chapter],
  };
}

/**
 * What each of a chapter's tasks pays. In the first chapters two levels take some 120 × level² of experience: the tasks
 * bring a third to a half of that and the boss a fifth. Later the monsters and the nights bring most of it.
 */
function wages(chapter: number, taskCount: number): GoodsAmount[] {
  const share = Math.min(64, 40 + chapter);
  const exp = Math.round((80 + share * (2 * chapter - 1) ** 2) / taskCount);
  return [gold(300 + 200 * chapter), { tid: Currency.gp, count: exp }];
}

function chapterSteps(chapter: number) {
  const steps = [...stepsOf(chapter), bossStep(chapter)];
  return steps.map((step, index) => ({
    ...step,
    tid: chapter * IDS_PER_CHAPTER + index + 1,
    chapter,
    p1: index,
    p2: steps.length - 1,
    gift: step.gift ?? wages(chapter, steps.length),
  }));
}

const chain = times(CHAPTERS, (index) => chapterSteps(index + 1)).flat();

// The task before a step pays for it, and starts its guide. The bar pictures the first of a reward's goods.
const tasks = chain.map(({ gift, needs: _needs, guide: _guide, ...row }, index): TaskTemp => {
  const reward = prize(...(chain[index + 1]?.needs ?? []), ...gift);
  return { ...row, tt: TaskType.Main, tit: "主线", reward };
});
const guides = Object.fromEntries(
  chain.flatMap(({ tid }, index) => {
    const guide = chain[index + 1]?.guide;
    return guide ? [[tid, guide]] : [];
  }),
);

const functions = defineFunctions([
  {
    id: AUTO_TASK_SWITCH,
    name: "自动任务",
    opens: atChapter(3),
    preview: {
      desc: "勾选后自动领取奖励、挑战首领",
      art: medallion("ink-brush", "", { size: 120 }),
      reward: "100201601,20",
    },
  },
]);

export default defineContent(functions, {
  tables: { tasktemp: rowsBy("tid", tasks), task_guide: guideList(guides) },
  references: { tasktemp: ({ reward }) => toGoods(reward) },
  texts: {
    423: "开启自动任务后，将自动挑战关卡首领，背包将满时自动熔炼装备。是否开启？",
    task_chapter: "主线 · {}",
    task_auto: "自动",
    task_auto_waits: "需要你动手，还差{}",
    task_idling: "挂机中…",
    task_go: "前往",
    task_claim: "领取",
    task_challenge: "挑战",
    task_all_done: "主线圆满，日常有礼",
    task_boss_soon: "<font color=#f5c65a>{}</font>秒后挑战首领，轻触屏幕可留下",
    task_keep_fighting: "继续挂机即可完成",
    novice_challenge: "首领现身了，点击挑战",
    novice_go: "点击前往，直达任务",
    novice_auto: "勾选后自动挑战首领",
  },
});
