/*
 * Builds eight trials tied to chapter 19, with the guide entry for that chapter, the glow of the
 * trial bar and the texts. A goal's place in GOALS sets its id and its sort; the last one also
 * gets a title of its own and fixes LAST_MIAN_TASKID. Features to look forward to are found by the
 * goal's type and carried in its row.
 */
import type { TaskTemp } from "@/core/config/rows";
import { GuideId } from "@/core/guide/GuideId";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { mainBossId } from "@/guide/task/rules";
import { TRIAL_BAR, TrialEffect } from "@/guide/trial/trialArt";
import { ONLINE_JUMP } from "@/guide/welfare/protocol";
import { BagJump } from "@/items/bag/BagTab";
import { ItemTask } from "@/items/bag/ItemTask";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { REFINING_JUMP, RefiningTask } from "@/items/refining/protocol";
import { RUNE_SWITCH } from "@/role/runes/protocol";
import { BandSwitch } from "@/warband/model/rules";
import { borderSweep } from "../../art/effects/borderSweep";
import { defineContent, rowsBy } from "../../build/defineContent";
import { chapterBoss } from "../../pve/chapterBosses";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { landOf } from "../../world/maps/lands";
import { guideList } from "../guideList";
import { beatBosses, kill, type TaskGoal } from "../taskGoals";
import { cultivation, points, prize } from "./prizes";

export const FIRST_TRIAL = 723_001;
const FROM_CHAPTER = 19;
/**
 * It gives both the boss's id and the name in the task's text, so the two can't drift apart.
 */
const BOSS_CHAPTER = 25;
/** The chapters of the land in which the trials end. */
const LAND = { first: 21, last: 30 };
const AUTO_CLAIM_SECONDS = 5;
/**
 * Added once to the width and once to the height, so it is the whole room for the glow and not the
 * room on each side.
 */
const GLOW_ROOM = 12;

/**
 * The land's goal must stay last, as the last place earns the final title. Its mv counts both ends
 * of the land: 30 - 21 + 1 = 10 bosses.
 */
const GOALS: readonly TaskGoal[] = [
  kill(60),
  { type: ItemTask.Smelt, mv: 10, jid: BagJump.Smelting, de: "熔炼装备" },
  { type: ForgingTask.Strengthen, mv: 10, jid: ForgingJump.Strengthen, de: "强化装备" },
  { type: RefiningTask.Claim, mv: 2, jid: REFINING_JUMP, de: "收取炼化所得" },
  { type: TaskCondition.Online, mv: 5, jid: ONLINE_JUMP, de: "在线历练5分钟" },
  {
    type: TaskCondition.Paired,
    tar: mainBossId(BOSS_CHAPTER),
    mv: 1,
    de: `击败${chapterBoss(BOSS_CHAPTER).name}`,
  },
  beatBosses(3),
  {
    type: TaskCondition.Paired,
    tar2: mainBossId(LAND.first),
    tar: mainBossId(LAND.last),
    mv: LAND.last - LAND.first + 1,
    de: `荡平${landOf(LAND.first)?.name}的全部首领`,
  },
];

/** What some of them, once claimed, let the player look forward to: it opens within the next days. */
const PROSPECTS: Readonly<Record<number, number>> = {
  [ForgingTask.Strengthen]: RUNE_SWITCH,
  [RefiningTask.Claim]: BandSwitch.Band,
};

/**
 * p1 holds seconds here, whereas in the hub's day tasks it holds activeness. p2 is undefined for a
 * goal without a prospect; strengthening and claiming, at sorts 2 and 3, have one. The goal is
 * spread last, so one that brings its own reward would keep it.
 */
const trials = GOALS.map(
  (goal, sort): TaskTemp => ({
    tid: FIRST_TRIAL + sort,
    tt: TaskType.TurnUp,
    sort,
    chapter: FROM_CHAPTER,
    tit: sort === GOALS.length - 1 ? "最终试炼" : "试炼",
    p1: AUTO_CLAIM_SECONDS,
    p2: PROSPECTS[goal.type],
    reward: prize(cultivation(100), points(20)),
    ...goal,
  }),
);

/**
 * With eight goals the last id is 723008. guideList files the guide under 19 and adds ids, a list
 * holding 19.
 */
export default defineContent({
  tables: { tasktemp: rowsBy("tid", trials), chapter_guide: guideList({ [FROM_CHAPTER]: { gid: GuideId.ConTask } }) },
  staticData: { LAST_MIAN_TASKID: FIRST_TRIAL + GOALS.length - 1 },
  animations: effectSheets({
    [TrialEffect.WANCHENGRENWU]: borderSweep("gold", {
      width: TRIAL_BAR.width + GLOW_ROOM,
      height: TRIAL_BAR.height + GLOW_ROOM,
      radius: TRIAL_BAR.height,
    }),
  }),
  texts: {
    task65: "留在游戏中即可达成，在线另有奖励",
    turnup012: "{} <font color={}>({}/{})</font>",
  },
});
