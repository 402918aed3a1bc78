/*
 * Lists the tasks of the demon activity: daily deeds, the trial, the defence and the pass. Small
 * goal makers pair a task type and amount with a jump and a text; the export adds rewards, and
 * rows numbers the goals by their place. The gourds and souls helpers also serve the offers, so
 * both files write these goods alike.
 */
import { DemonGoods, DemonTask } from "@/activity/demonDisplay/protocol";
import type { TaskTemp } from "@/core/config/rows";
import { TaskType } from "@/guide/task/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { defineContent, rowsBy } from "../../build/defineContent";
import { beatBosses, kill, type TaskGoal } from "../../guide/taskGoals";
import { gold, join } from "../../shop/growthGoods";
import { passTasks } from "../../shop/passes/passTasks";

export const gourds = (count: number) => `${DemonGoods.gourd},${count}`;
export const souls = (count: number) => `${DemonGoods.soul},${count}`;

const smelt = (mv: number): TaskGoal => ({ type: ItemTask.Smelt, mv, jid: BagJump.Smelting, de: "熔炼装备" });
const make = (mv: number): TaskGoal => ({ type: ItemTask.Make, mv, jid: BagJump.Make, de: "打造装备" });
const forge = (mv: number): TaskGoal => ({
  type: ForgingTask.Strengthen,
  mv,
  jid: ForgingJump.Strengthen,
  de: "强化装备",
});
const feed = (mv: number): TaskGoal => ({ type: RefiningTask.PutIn, mv, jid: REFINING_JUMP, de: "投入妖魄" });
const refine = (mv: number): TaskGoal => ({ type: RefiningTask.Claim, mv, jid: REFINING_JUMP, de: "收取炼化所得" });

/** Each day wants four deeds, and a little more than the day before. */
const DAYS: readonly (readonly TaskGoal[])[] = [
  [kill(500), smelt(20), forge(5), beatBosses(2)],
  [kill(800), make(2), refine(2), beatBosses(3)],
  [kill(1200), smelt(40), feed(3), beatBosses(4)],
  [kill(1600), forge(15), refine(3), beatBosses(5)],
  [kill(2000), make(4), smelt(60), beatBosses(6)],
];

/**
 * Killing appears twice, so the last goal replaces the usual text to set it apart from the first.
 */
const TRIAL: readonly TaskGoal[] = [
  kill(3000),
  smelt(80),
  forge(30),
  make(5),
  feed(8),
  refine(8),
  beatBosses(10),
  { ...kill(8000), de: "荡尽妖氛" },
];

/**
 * Numbers of passes to hold. The reward grows with them: 6 gives 60 souls and 60,000 gold.
 */
const HELD = [1, 3, 6, 9, 12, 18];

/**
 * Ids follow from position, so a goal inserted in the middle shifts the ids of those after it. The
 * goal is spread last, and its fields would win over the ones set here.
 */
const rows = (tt: number, firstId: number, goals: readonly (TaskGoal & Pick<TaskTemp, "p1">)[]): TaskTemp[] =>
  goals.map((goal, sort) => ({ tid: firstId + sort, tt, sort, ...goal }));

/**
 * Blocks of ids start 100 apart, so a block may hold at most 100 rows. DAYS is flattened, yet p1
 * keeps the day: the third goal of day 2 gets id 3,300,106, p1 2, 25 souls and 20,000 gold. Pass
 * tasks get a second gourd once p2 exceeds 10, and a row without p2 counts as 0.
 */
export default defineContent({
  tables: {
    tasktemp: rowsBy("tid", [
      ...rows(
        TaskType.DemonDisplay,
        3_300_100,
        DAYS.flatMap((goals, day) =>
          goals.map((goal, index) => ({
            ...goal,
            p1: day + 1,
            reward: join(index % 2 ? gourds(1) : souls(20 + 5 * day), gold(10_000 * (day + 1))),
          })),
        ),
      ),
      ...rows(
        TaskType.DemonTrial,
        3_300_200,
        TRIAL.map((goal, index) => ({ ...goal, reward: index % 2 ? gourds(2) : souls(50) })),
      ),
      ...rows(
        TaskType.DemonDefence,
        3_300_300,
        HELD.map((mv) => ({
          type: DemonTask.Node,
          mv,
          de: `守住${mv}处关隘`,
          reward: join(souls(10 * mv), gold(10_000 * mv)),
        })),
      ),
      ...passTasks(TaskType.DemonPass, 3_300_400).map((row) => ({
        ...row,
        reward: (row.p2 ?? 0) > 10 ? gourds(2) : gourds(1),
      })),
    ]),
  },
});
