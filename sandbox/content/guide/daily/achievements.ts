/*
 * Lays out the achievements as lines of rising goals and turns each goal into a task row, with
 * rewards that grow along the line. Separate packs reward the realms a player reaches. Task and
 * pack ids are computed from positions and steps, so the order of LINES is part of the data: new
 * lines belong at the end, and new goals at the end of their line.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import type { TaskTemp } from "@/core/config/rows";
import { UIConst } from "@/core/ui/UIConst";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { DrawTask } from "@/draw/shared/protocol";
import { ACHIEVEMENT_JUMP, ACHIEVEMENT_SWITCH, REALM_PACKS } from "@/guide/achievement/protocol";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { mainBossId } from "@/guide/task/rules";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { medallion } from "../../art/recipes/medallion";
import { defineContent, rowsBy } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { atChapter } from "../../core/privilegeRows";
import { chapterBoss } from "../../pve/chapterBosses";
import { definePacks } from "../../shop/definePacks";
import { advances } from "../realms";
import { kill, level, power, type TaskGoal } from "../taskGoals";
import { cultivation, evolutionStones, gold, points, prize } from "./prizes";

const FIRST_TASK = 722_000;
const FIRST_PACK = 3_072_200;
/** Tells the player at the moment it is reached. */
const ANNOUNCED = 1;

/**
 * Adds the optional st of a task row, which beatBoss sets and the other goals leave out.
 */
type Goal = TaskGoal & Pick<TaskTemp, "st">;

/**
 * The target is one more than the chapter in the text: passing chapter 20 is met by mv 21.
 */
export const passChapter = (chapter: number): TaskGoal => ({
  type: TaskCondition.Chapter,
  mv: chapter + 1,
  de: `通过第${chapter}关`,
});

/** The next great foe heads the list, and keeps nobody from claiming the rest at once. */
const beatBoss = (chapter: number): Goal => ({
  type: TaskCondition.MainBoss,
  tar: mainBossId(chapter),
  mv: 1,
  st: 1,
  de: `击败${chapterBoss(chapter).name}`,
});

/** Each line shows one goal at a time. */
const LINES: readonly Goal[][] = [
  [30, 50, 80, 120, 160, 200, 250, 300].map(level),
  [20, 30, 45, 70, 99].map(passChapter),
  [1, 3, 10, 30, 100, 300, 900].map(power),
  [20, 60, 150, 400, 1000].map((mv) => ({
    type: ForgingTask.StrengthTotal,
    mv,
    jid: ForgingJump.Strengthen,
    de: `强化总等级达到${mv}`,
  })),
  [300, 2000, 10_000, 50_000].map(kill),
  [20, 100, 500, 2000].map((mv) => ({ type: DrawTask.Total, mv, jid: DRAW_JUMP, de: `累计召灵${mv}次` })),
  [25, 40, 60, 85].map(beatBoss),
];

const tasks = LINES.flatMap((goals, line) =>
  goals.map((goal, step): TaskTemp => {
    // Each line has ten ids to itself, so the second starts at 722010 and its third goal is
    // 722012. The longest line has eight goals; more than ten would run into the next line.
    const gpid = FIRST_TASK + 10 * line;
    // The first goal gives 200 cultivation and 10 points, the eighth 1600 and 80.
    const reward = prize(cultivation(200 * (step + 1)), points(10 * (step + 1)));
    // The goal is spread last, so its fields win over the ones set before it.
    return { tid: gpid + step, tt: TaskType.Achievement, gpid, sort: line, reward, p1: ANNOUNCED, ...goal };
  }),
);

/**
 * A pack asks for the realm after its step. For step 3 the id is 3072203, the realm asked for is
 * 4, and it holds 180 points and 60,000 gold.
 */
const packs = advances.map((step) => ({
  tid: FIRST_PACK + step,
  mastype: REALM_PACKS,
  sontype: 1,
  type1: ConditionType.Realm,
  value1: step + 1,
  goods: prize(points(60 * step), evolutionStones(step), gold(20_000 * step)),
}));
const functions = defineFunctions([{ id: ACHIEVEMENT_SWITCH, name: "成就", opens: atChapter(17) }]);

export default defineContent(functions, definePacks(packs), {
  tables: {
    tasktemp: rowsBy("tid", tasks),
  },
  config: { TURNUP_ONEKEY_CHAPTER: 25 },
  json: { output: { [ACHIEVEMENT_JUMP]: "成就" } },
  sheets: { daily: { group: UIConst.TASK, frames: { realm_seal: medallion("meditation", "", { size: 88 }) } } },
  texts: {
    achievement_reached: "成就达成",
    achievement_all_done: "成就已全部达成",
    achievement_packs: "境界礼包",
    achievement_tab: "成就",
    achievement_realm: "第{}境 · {}",
    achievement_reach: "境界达到{}",
    td_4: "完成成就与日常积累修为，修为圆满即可突破境界",
    turnup081: "境界奖励",
    elim5: "一键领取",
    public155: "突破",
    challenge18: "尚未满足条件",
    task27: "暂无可领取的任务",
  },
});
