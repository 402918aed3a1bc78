/*
 * Compares what the configured tasks, gifts and goals ask for with what a player can reach at
 * most. `collector` writes the top values straight into the records, and each test then runs the
 * server's own checks over the template rows. Rows that stay out of reach are listed by id, so a
 * failure names the data to look at.
 */
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { canClaim } from "@sandbox/server/guide/tasks/taskBook";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { shikigami } from "@sandbox/server/shikigami/shikigami";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { CardTask } from "@/advance/shared/protocol";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { ConditionType } from "@/core/conditions/ConditionType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TaskCondition } from "@/guide/task/protocol";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { labyrinthPower } from "@/pve/labyrinth/rules";
import { PlaneTask } from "@/pve/planeAchievements/protocol";
import { PalaceGoal } from "@/pvp/skyPalace/combined/rules";
import { ShikigamiCondition, SkgmType } from "@/shikigami/model/protocol";
import { conditionTest } from "../conditions";
import { powerOf } from "./power";

/** Awakenings, pills, souls, suits, companions and gear more than double what stars, grades and fetters give. */
const WITH_THE_REST = 2.25;

/** A player with every card, star, grade and fetter, and every companion. */
async function collector(name = "veteran") {
  const owner = (await startTestServer()).login(name);
  owner.onServer((player) => {
    for (const { cardSystem } of player.world.features.having("cardSystem")) {
      const account = new CardAccount(player, cardSystem);
      const { grade, fetter } = cardSystem.types;
      // A card system may have no grade type; its grade facet is then empty and nothing is written
      // for it.
      const facets = { star: account.getAllTemp(), grade: grade ? rowsOf(grade) : [], fetter: rowsOf(fetter) };
      for (const facet of ["star", "grade", "fetter"] as const) {
        // Pairs each key with the highest grade of its row, and these pairs become the stored
        // record of the facet.
        const tops = facets[facet].map(({ sonType, maxgrade }) => [account.keyOf(facet, sonType), maxgrade]);
        account.write(facet, Object.fromEntries(tops));
      }
    }
    const companions = rowsOf(SkgmType.Card).map(({ sonType, maxgrade }) => [sonType, maxgrade]);
    Object.assign(shikigami.of(player), { upstarInfo: Object.fromEntries(companions) });
  });
  return owner;
}

it("asks nobody for more stars or grades than the cards have", async () => {
  // Nothing is claimed yet.
  const newcomer = await collector("newcomer");
  const types: readonly number[] = [CardTask.Grade, CardTask.Stars];
  const tasks = TemplateManager.getRows("tasktemp").filter(({ type }) => types.includes(type));
  const outOfReach = newcomer.onServer((player) => tasks.filter((task) => !canClaim(player, task)));
  // Without this, a filter that matches no rows would let the test pass with nothing checked.
  expect(tasks.length).toBeGreaterThan(0);
  expect(outOfReach.map(({ tid, de }) => `${tid} ${de}`)).toEqual([]);
});

it("offers no gifts for more companions or divine force than there are", async () => {
  const veteran = await collector();
  const types: readonly (number | undefined)[] = [ShikigamiCondition.LightCards, ConditionType.GodForce];
  const packs = TemplateManager.getRows("indulgencegifttemp").filter(({ type1 }) => types.includes(type1));
  // The target is `value1`, or `p2` as a number where `value1` is missing or 0.
  const outOfReach = veteran.onServer((player) =>
    packs.filter(({ type1 = 0, value1, p2 }) => !conditionTest(player)(type1, value1 || Number(p2))),
  );
  expect(packs.length).toBeGreaterThan(0);
  expect(outOfReach.map(({ tid }) => tid)).toEqual([]);
});

it("asks nobody for more power than there is to gain", async () => {
  const veteran = await collector();
  const tasks = TemplateManager.getRows("tasktemp").filter(({ type }) => type === TaskCondition.Power);
  const festival = TemplateManager.getRows("funnytemp").filter(({ type }) => type === ActivityType.PalaceRewards);
  const tiers = festival.flatMap(({ bagList = [] }) => bagList.flatMap(({ conditionList = [] }) => conditionList));
  const [labyrinth] = campsOfType(CampType.Maze);
  const floors = TemplateManager.getRows("tasktemp").filter(({ type }) => type === PlaneTask.Labyrinth);
  // Gathers the power goals of three sources: task rows, labyrinth floors and festival tiers.
  // Tiers with another kind of goal add nothing to the list.
  const goals = [
    ...tasks.map(({ mv }) => mv),
    ...floors.map(({ mv }) => labyrinth && labyrinthPower(labyrinth, mv)),
    ...tiers.flatMap(({ p1, value }) => (p1 === PalaceGoal.Power ? value : [])),
  ];
  // More goals than tasks means that the floors or the tiers have contributed as well.
  expect(goals.length).toBeGreaterThan(tasks.length);
  // The collector lacks some sources of power, so the factor makes up for them: with a power of
  // 1000, the highest goal must stay below 2250. A goal that is not a number turns the maximum
  // into NaN, which fails the comparison.
  expect(Math.max(...goals.map(Number))).toBeLessThan(WITH_THE_REST * veteran.onServer(powerOf));
});
