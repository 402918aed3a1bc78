/*
 * Defines the couple's daily tasks and the short guide that explains them. GOALS holds what
 * differs between tasks; the mapping adds id, type and order by position, and the chat task is
 * then looked up so that its id can go into the config.
 */
import type { TaskTemp } from "@/core/config/rows";
import { COUPLE_COIN } from "@/couple/model/rules";
import { COUPLE_TALK_JUMP, CoupleTask } from "@/couple/tasks/protocol";
import { TaskType } from "@/guide/task/protocol";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { defineContent, rowsBy } from "../build/defineContent";
import { gold, prize, spirits, whetstones } from "../guide/daily/prizes";
import { kill, type TaskGoal } from "../guide/taskGoals";
import { defineHowTo } from "../widgets/defineHowTo";

/**
 * Ids count up from here by position in GOALS. The chat task is second and gets 731402, so
 * reordering the goals changes their ids.
 */
const FIRST_TASK = 731_401;
const coins = (count: number) => ({ tid: COUPLE_COIN, count });

/**
 * The kill goals spread the shared goal first, so the wording and reward written after it take
 * precedence.
 */
const GOALS: readonly TaskGoal[] = [
  { type: CoupleTask.Together, mv: 1, de: "与仙侣同日修行", reward: prize(coins(30)) },
  { type: CoupleTask.Chat, mv: 1, jid: COUPLE_TALK_JUMP, de: "在聊天中说一句话", reward: prize(coins(10), gold(5000)) },
  { ...kill(300), de: "携手清剿妖物", reward: prize(coins(15), whetstones(5)) },
  { ...kill(1000), de: "并肩荡平群妖", reward: prize(coins(20), spirits(2)) },
  {
    type: ForgingTask.Strengthen,
    mv: 3,
    jid: ForgingJump.Strengthen,
    de: "为彼此强化装备",
    reward: prize(coins(15), whetstones(5)),
  },
  { type: RefiningTask.Claim, mv: 2, jid: REFINING_JUMP, de: "一同守候丹炉", reward: prize(coins(15), gold(10_000)) },
];
/**
 * The goal is spread last, so a field it sets itself would override the tid, tt or sort given
 * here.
 */
const tasks = GOALS.map((goal, sort): TaskTemp => ({ tid: FIRST_TASK + sort, tt: TaskType.CoupleDay, sort, ...goal }));
/**
 * Searched by type so that the id follows the task when the list is reordered. Without a chat task
 * the config gets 0.
 */
const chat = tasks.find(({ type }) => type === CoupleTask.Chat);

const howTo = defineHowTo("couple", "同心同行", "pink", [
  ["calendar", "每日同心", "完成当日的小事，收下连理花。"],
  ["linked-rings", "同日修行", "两人同一天上线，双修便更进一步。"],
  ["shop", "花铺换礼", "连理花可在仙侣花铺换取珍品。"],
]);

export default defineContent(howTo, {
  tables: { tasktemp: rowsBy("tid", tasks) },
  config: { TASK_ID: chat?.tid ?? 0 },
  texts: { cp_tasks: "同心" },
});
