/*
 * Checks that the game's tables ask for no condition type that the server's features leave
 * unmeasured.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { conditionsOf } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { progressOf } from "./conditions";

it("measures whatever a recipe or a privilege asks for", async () => {
  const ann = (await startTestServer()).login("ann");
  const types = new Set([
    ...TemplateManager.getRows("forgetemp").flatMap(({ conditionType }) => conditionType || []),
    ...TemplateManager.getRows("privilegetemp").flatMap((row) => conditionsOf(row).map(({ type }) => type)),
  ]);
  // A progress of 0 is fine here; undefined means that no feature measures the type. Comparing the
  // list itself makes a failure name the types.
  expect(ann.onServer((player) => [...types].filter((type) => progressOf(player, type) === undefined))).toEqual([]);
});
