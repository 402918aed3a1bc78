/*
 * Checks the main tasks against the loaded game data: that their goals exist, that the task before
 * pays for the strengthening, and that the cards given so far allow the stars asked for. The tests
 * pick tasks by condition, then look back along the whole list of main tasks for what has been
 * paid. Most gather the offenders in a list and expect it empty, so that a failure shows the rows.
 */
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { CardTask } from "@/advance/shared/protocol";
import { modelUpStar } from "@/advance/shared/rules/curves";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { TaskTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { levelRow } from "@/core/player/rules";
import { sumOf } from "@/core/utils/lists";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { mainBossId, taskRows } from "@/guide/task/rules";
import { ForgingTask } from "@/items/forging/protocol";
import { POSITIONS, strengthTrack } from "@/items/forging/rules";
import { itemOf } from "../../advance/shared/RowBook";
import { times } from "../../art/svg";
import { CHAPTERS, chapterBoss } from "../../pve/chapterBosses";

const tasksOf = (condition: number) => taskRows(TaskType.Main).filter(({ type }) => type === condition);

function paidBefore(task: TaskTemp, goodsTid: number | undefined): number {
  const tasks = taskRows(TaskType.Main);
  // The search is by object identity, so `task` must be one of the rows that `taskRows` hands out.
  // Only the task directly before counts, not savings from earlier ones.
  const reward = parseGoodsList(tasks[tasks.indexOf(task) - 1]?.reward);
  return sumOf(reward, ({ tid, count }) => (tid === goodsTid ? count : 0));
}

beforeAll(loadGameData);

it("asks for the boss of every chapter in turn, and for no boss or level that does not exist", () => {
  const bosses = new Set(TemplateManager.getRows("bosstemp").map(({ id }) => id));
  // A target without a boss row drops out, which leaves the list too short for the comparison
  // below. That comparison also catches a wrong order or a boss asked for twice.
  const fought = tasksOf(TaskCondition.MainBoss).flatMap(({ tar = 0 }) => (bosses.has(tar) ? tar : []));
  expect(fought).toEqual(times(CHAPTERS, (index) => mainBossId(index + 1)));
  expect(tasksOf(TaskCondition.Level).filter(({ mv }) => !levelRow(mv))).toEqual([]);
});

it("pays the whetstones of each strengthening beforehand, at the anvil's own prices", () => {
  let reached = 0;
  for (const task of tasksOf(ForgingTask.StrengthTotal)) {
    // `mv` is a total over all positions, while `reached` is the grade of each. With ten
    // positions, a goal of 30 after one of 10 covers the grades 1 and 2.
    const grades = times(task.mv / POSITIONS.length - reached, (index) => reached + index);
    const costs = grades.flatMap((grade) => POSITIONS.map((part) => strengthTrack.nextCost(part, grade)?.[0]));
    // A grade without a price counts as infinitely dear, so it fails the test instead of passing
    // as free.
    const needed = sumOf(costs, (cost) => cost?.count ?? Number.POSITIVE_INFINITY);
    expect(paidBefore(task, strengthTrack.materialOf(1)), `task ${task.tid}`).toBeGreaterThanOrEqual(needed);
    reached += grades.length;
  }
});

it("asks for no more stars than the cards of the bosses and tasks before can have", () => {
  const givenBefore = (task: TaskTemp) => {
    // Relies on the tids rising along the road. The task's own reward is left out, since it comes
    // too late to help.
    const earlier = taskRows(TaskType.Main).filter(({ tid }) => tid < task.tid);
    // The boss of the task's own chapter is still to be fought, so only those of earlier chapters
    // count.
    const bosses = times((task.chapter ?? 1) - 1, (index) => chapterBoss(index + 1));
    return [...earlier, ...bosses].flatMap(({ reward }) => parseGoodsList(reward));
  };
  const starsOf = (card: UpgradeTemp, copies: number) => {
    let star = 0;
    // `star` rises before the next price is taken off. If the first three stars cost 1, 1 and 2
    // copies, 3 copies leave 2, then 1, then -1, which makes 2 stars.
    for (let rest = copies - modelUpStar(0); rest >= 0 && star < card.maxgrade; rest -= modelUpStar(star)) star++;
    return star;
  };
  const tooMany = tasksOf(CardTask.Stars).filter((task) => {
    const given = givenBefore(task);
    const copiesOf = (card: UpgradeTemp) =>
      sumOf(given, ({ tid, count }) => (tid === itemOf(card.masType, card.sonType) ? count : 0));
    return sumOf(rowsOf(task.tar), (card) => starsOf(card, copiesOf(card))) < task.mv;
  });
  expect(tooMany).toEqual([]);
});
