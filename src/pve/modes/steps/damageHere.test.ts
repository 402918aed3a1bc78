/*
 * Checks that `damageHere` gives the current boss's damage when the scene has the type asked for,
 * and 0 for another type. It starts a small app, replaces the scene type by a spy and writes a
 * damage record straight into the campaign model.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { PlayerSKillAI } from "@/battle/skills/PlayerSKillAI";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { UIManager } from "@/core/ui/UIManager";
import campaignFeature from "@/pve/campaign/feature";
import { SceneManager } from "@/world/scene/SceneManager";
import { CampType } from "../../campaign/camps";
import { damageHere } from "./damageHere";

const surroundings = defineFeature({
  models: () => ({ ui: UIManager.instance, scene: new SceneManager(), skillai: new PlayerSKillAI() }),
});
// The test reads `App.scene` and `App.campaign`, so the app has to be up before it runs.
await startTestApp(bareLayers, surroundings, campaignFeature);

it("does not count for one boss what was done to another", () => {
  const place = vi.spyOn(App.scene, "sceneType", "get").mockReturnValue(CampType.WorldBoss);
  Object.assign(App.campaign, { curBossId: 7 });
  App.campaign.damageInfo[7] = { s: 5000 };
  expect([damageHere(CampType.WorldBoss), damageHere(CampType.CrossBoss)]).toEqual([5000, 0]);
  // The record of 5000 for boss 7 stays in place; the changed scene type alone brings the result
  // to 0.
  place.mockReturnValue(CampType.Activity);
  expect(damageHere(CampType.WorldBoss)).toBe(0);
});
