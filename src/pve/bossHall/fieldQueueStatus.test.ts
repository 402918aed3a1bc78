/*
 * Checks that tickets in the bag raise the number of challenges in the queue row. The features it
 * needs are started once, before the test runs. The test then holds the boss and the day's count
 * fixed and changes only the number of tickets.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import recordsFeature from "@/battle/records/feature";
import { PlayerSKillAI } from "@/battle/skills/PlayerSKillAI";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { defineFeature } from "@/core/features/defineFeature";
import { UIManager } from "@/core/ui/UIManager";
import { SceneManager } from "@/world/scene/SceneManager";
import campaignFeature from "../campaign/feature";
import { fieldQueueStatus } from "./fieldQueueStatus";
import { bossesOfOwnTurn } from "./redPoints";

const surroundings = defineFeature({
  models: () => ({ ui: UIManager.instance, scene: new SceneManager(), skillai: new PlayerSKillAI() }),
});
// Awaited at the top level, so the models read through `App` exist before the test is run.
await startTestApp(bareLayers, surroundings, recordsFeature, conditionsFeature, campaignFeature);

it("counts the tickets in the bag as challenges", () => {
  const now = App.clock.serverSecond;
  Object.assign(App.playerVo, { chapter: 30, grade: 100 });
  const [boss] = bossesOfOwnTurn();
  // Only the first boss has life and no revival time, so it alone stands; the empty state of the
  // others counts as fallen.
  vi.spyOn(App.campaign, "getCampVoById").mockImplementation((tid) => (tid === boss?.tid ? { h: 1000 } : {}));
  const held = vi.spyOn(App.goods, "getCountByTId").mockReturnValue(0);
  // No challenge is left and recovery starts now, so the next one must lie in the future.
  Object.assign(App.campaign.manyBossCountInfo, { c_: 0, time_: now });
  const spent = fieldQueueStatus();
  expect(spent.state).toBeUndefined();
  expect(spent.until).toBeGreaterThan(now);

  // Two tickets and a count of 0 make 2, which moves the row from waiting to ready.
  held.mockReturnValue(2);
  expect(fieldQueueStatus()).toMatchObject({ title: expect.stringContaining("2/"), state: "public219" });
});
