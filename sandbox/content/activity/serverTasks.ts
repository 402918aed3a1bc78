/*
 * Turns one table of goal lines into everything the new-server goals need: task rows, a switch, a
 * top bar button, banners, tab icons and tab names. LINES is the single source, and a line's task
 * type ties its parts together, since the rows, image paths and text keys are all built from it.
 * Task ids come from a line's place in the table, so the order of lines matters as much as their
 * content.
 */
import { getNewServerBtnUrl, newServerBanner } from "@/activity/serverTasks/newServerArt";
import { NEW_SERVER_SWITCH } from "@/activity/serverTasks/protocol";
import type { TaskTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { TaskType } from "@/guide/task/protocol";
import { ForgingJump, ForgingTask } from "@/items/forging/protocol";
import { TOWER_JUMP, TowerTask } from "@/pve/towers/protocol";
import { ShikigamiJump, ShikigamiTask } from "@/shikigami/model/protocol";
import { banner } from "../art/recipes/banner";
import { tabIcons } from "../art/recipes/tabIcons";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { passChapter } from "../guide/daily/achievements";
import { level, power, type TaskGoal } from "../guide/taskGoals";
import { barButtons } from "../mainui/barButtons";
import { chests, gold, join, points } from "../shop/growthGoods";

const FIRST_TASK = 728_700;
/**
 * Room kept for a line's ids. A line with more than 20 goals would run into the ids of the next;
 * the longest here has 8.
 */
const TASKS_PER_LINE = 20;

/**
 * Add new lines at the end, because moving one changes the ids of its tasks. "as const" keeps art
 * as a pair of exact names, which the destructuring below relies on, while "satisfies" still
 * checks the shape.
 */
const LINES = [
  {
    type: TaskType.NewServerChapter,
    name: "闯关",
    art: ["mountain-road", "jade"],
    goals: [8, 12, 16, 20, 25, 30, 40, 50].map(passChapter),
  },
  {
    type: TaskType.NewServerLevel,
    name: "等级",
    art: ["upgrade", "cyan"],
    goals: [20, 30, 40, 50, 65, 80, 100].map(level),
  },
  {
    type: TaskType.NewServerEquipment,
    name: "装备",
    art: ["anvil", "orange"],
    goals: [10, 30, 60, 100, 160, 240, 350].map((mv) => ({
      type: ForgingTask.StrengthTotal,
      mv,
      jid: ForgingJump.Strengthen,
      de: `强化总等级达到${mv}`,
    })),
  },
  {
    type: TaskType.NewServerPower,
    name: "战力",
    art: ["broadsword", "red"],
    goals: [1, 2, 5, 10, 20, 40, 80].map(power),
  },
  {
    type: TaskType.NewServerCompanions,
    name: "式神",
    art: ["yin-yang", "violet"],
    goals: [3, 10, 20, 40, 70, 110, 160].map((mv) => ({
      type: ShikigamiTask.Levels,
      mv,
      jid: ShikigamiJump.Slots,
      de: `式神总等级达到${mv}`,
    })),
  },
  {
    type: TaskType.NewServerTower,
    name: "登塔",
    art: ["pagoda", "blue"],
    goals: [5, 12, 20, 35, 50, 75, 100].map((mv) => ({
      type: TowerTask.Floors,
      mv,
      jid: TOWER_JUMP,
      de: `各塔累计登上${mv}层`,
    })),
  },
] as const satisfies readonly { type: number; name: string; art: readonly string[]; goals: readonly TaskGoal[] }[];

/**
 * The fourth goal of the third line gets 728700 + 20 * 2 + 3 = 728743.
 */
const tasks = LINES.flatMap(({ type, goals }, line) =>
  goals.map((goal, index): TaskTemp => {
    // Jade grows by 10 a step, and gold and a chest take turns beside it. Index 0 gives 10 points
    // and 20,000 gold, index 1 gives 20 points and one chest, index 2 gives 30 points and 60,000
    // gold.
    const reward = join(points(10 + 10 * index), index % 2 ? chests(1) : gold(20_000 * (index + 1)));
    // The goal is spread last, so a goal that carried one of the fields named before it would
    // replace that field.
    return { tid: FIRST_TASK + TASKS_PER_LINE * line + index, tt: type, sort: index, reward, ...goal };
  }),
);

const functions = defineFunctions([{ id: NEW_SERVER_SWITCH, name: "新服目标", opens: atChapter(9) }]);
const button = barButtons("top", { new_server: { art: ["flying-flag", "目标", "cyan"], index: 82, isTemp: 1 } });

/**
 * Image paths come from the game's own path functions, so the files land where those functions
 * point.
 */
export default defineContent(button, functions, {
  tables: { tasktemp: rowsBy("tid", tasks) },
  files: Object.fromEntries(
    LINES.flatMap(({ type, name, art: [subject, tone] }) => [
      [
        IconManager.getBannerImg(newServerBanner(type)),
        banner(`${name}目标`, subject, tone, { subtitle: "初来乍到，一步一礼" }),
      ],
      ...tabIcons(getNewServerBtnUrl, type, subject, tone),
    ]),
  ),
  texts: {
    new_server_title: "新服目标",
    ...Object.fromEntries(LINES.map(({ type, name }) => [`new_server_${type}`, name])),
  },
});
