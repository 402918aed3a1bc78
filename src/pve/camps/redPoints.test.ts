/*
 * Runs the entry checks of two resource camps in an app started from real features, once just
 * below the top level and once at it. Gold serves as the control, since isOfUse looks at the level
 * for experience alone.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import recordsFeature from "@/battle/records/feature";
import { PlayerSKillAI } from "@/battle/skills/PlayerSKillAI";
import conditionsFeature from "@/core/conditions/feature";
import { defineFeature } from "@/core/features/defineFeature";
import { PlayerPush } from "@/core/player/protocol";
import { levelRow } from "@/core/player/rules";
import switchesFeature from "@/core/switches/feature";
import { UIManager } from "@/core/ui/UIManager";
import { SceneManager } from "@/world/scene/SceneManager";
import campaignFeature from "../campaign/feature";
import { entryChecks } from "./redPoints";

const surroundings = defineFeature({
  models: () => ({ ui: UIManager.instance, scene: new SceneManager(), skillai: new PlayerSKillAI() }),
});
const app = await startTestApp(
  bareLayers,
  surroundings,
  recordsFeature,
  conditionsFeature,
  switchesFeature,
  campaignFeature,
);

it("sends nobody for experience who has come to the top level", () => {
  const top = levelRow(1)?.maxgrade ?? 0;
  // Each call overwrites the level in the one shared app before it reads the checks, so the values
  // must be read at once and not later.
  const callsAt = (grade: number) => {
    app.push(PlayerPush.info, { chapter: 99, grade });
    return [entryChecks.exp(), entryChecks.gold()];
  };
  // Each row holds experience, then gold. Both start as true because a run without a floor is
  // free.
  expect([callsAt(top - 1), callsAt(top)]).toEqual([
    [true, true],
    [false, true],
  ]);
});
