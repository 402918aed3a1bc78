/*
 * Checks which titles `rewardTiers` gives to three preview keys on different types of map.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { CampType } from "@/pve/campaign/camps";
import { CONTESTED_MONSTER_CAMP } from "@/pve/monsterCamp/protocol";
import { rewardTiers } from "./rewardTiers";

// The titles come from the language table, so the app has to be up before the cases run.
await startTestApp(bareLayers);

it.each([
  ["places by damage", CampType.FieldBoss, { a: "第一名", b: "第二、三名", c: "其余参与者" }],
  ["the owner and the others, who alone are paid", CONTESTED_MONSTER_CAMP, { a: "归属者", c: "其他参与者" }],
  ["what a lone fighter wins", CampType.Shura, { a: "每次胜利", b: "幸运掉落", c: "首胜奖励" }],
])("names %s", (_, mapType, titles) => {
  const tiers = rewardTiers("a|b|c", mapType);
  // Compared by key, so that a tier without a title shows as a missing key, like `b` in the second
  // case.
  expect(Object.fromEntries(tiers.map(({ key, title }) => [key, title]))).toEqual(titles);
});
