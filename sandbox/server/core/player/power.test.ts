import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { canClaim } from "@sandbox/server/guide/tasks/taskBook";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { CardTask } from "@/advance/shared/protocol";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TaskCondition } from "@/guide/task/protocol";
import { PalaceGoal } from "@/pvp/skyPalace/combined/rules";
import { powerOf } from "./power";

/** Awakenings, pills, souls, suits, companions and gear more than double what stars, grades and fetters give. */
const WITH_THE_REST = 2.25;

/** A player with every star, grade and fetter. */
async function collector() {
  const veteran = (await startTestServer()).login("veteran");
  veteran.onServer((player) => {
    for (const { cardSystem } of player.world.features.having("cardSystem")) {
      const account = new CardAccount(player, cardSystem);
      const { grade, fetter } = cardSystem.types;
      const facets = { star: account.getAllTemp(), grade: grade ? rowsOf(grade) : [], fetter: rowsOf(fetter) };
      for (const facet of ["star", "grade", "fetter"] as const) {
        const tops = facets[facet].map(({ sonType, maxgrade }) => [account.keyOf(facet, sonType), maxgrade]);
        account.write(facet, Object.fromEntries(tops));
      }
    }
  });
  return veteran;
}

it("asks nobody for more stars or grades than the cards have", async () => {
  const types: readonly number[] = Object.values(CardTask);
  const tasks = TemplateManager.getRows("tasktemp").filter(({ type }) => types.includes(type));
  const outOfReach = (await collector()).onServer((player) => tasks.filter((task) => !canClaim(player, task)));
  expect(outOfReach.map(({ tid, de }) => `${tid} ${de}`)).toEqual([]);
});

it("asks nobody for more power than there is to gain", async () => {
  const veteran = await collector();
  const tasks = TemplateManager.getRows("tasktemp").filter(({ type }) => type === TaskCondition.Power);
  const festival = TemplateManager.getRows("funnytemp").filter(({ type }) => type === ActivityType.PalaceRewards);
  const tiers = festival.flatMap(({ bagList = [] }) => bagList.flatMap(({ conditionList = [] }) => conditionList));
  const goals = [
    ...tasks.map(({ mv }) => mv),
    ...tiers.flatMap(({ p1, value }) => (p1 === PalaceGoal.Power ? value : [])),
  ];
  expect(goals.length).toBeGreaterThan(tasks.length);
  expect(Math.max(...goals.map(Number))).toBeLessThan(WITH_THE_REST * veteran.onServer(powerOf));
});
