/*
 * Sets up fights for tests without a map or art. startFightApp starts the battle features and a
 * player, startArena adds a fresh hero around each test, and the helpers at the end make monsters.
 * The ticker is paused, so time passes only when a test steps it. A suite awaits startArena before
 * its tests are run, because it registers hooks for them; owned and spawn belong inside a running
 * test.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, beforeEach, onTestFinished, vi } from "vitest";
import actionsFeature from "@/battle/actions/feature";
import buffsFeature from "@/battle/buffs/feature";
import formulasFeature from "@/battle/formulas/feature";
import { BattleData } from "@/battle/records/BattleData";
import recordsFeature from "@/battle/records/feature";
import { MonsterVO } from "@/battle/records/MonsterVO";
import skillsFeature from "@/battle/skills/feature";
import { SkillPush } from "@/battle/skills/protocol";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import unitsFeature from "@/battle/units/feature";
import { MonsterHandler } from "@/battle/units/MonsterHandler";
import { App } from "@/core/App";
import { defineFeature, type FeatureDefinition } from "@/core/features/defineFeature";
import { PlayerPush } from "@/core/player/protocol";
import settingsFeature from "@/core/settings/feature";
import { DisplayQuality, SettingsPush } from "@/core/settings/protocol";
import { random, ticker } from "@/engine";
import avatarFeature from "@/world/avatar/feature";
import { LayeredView } from "@/world/avatar/parts/LayeredView";
import { QVCamera } from "@/world/camera/QVCamera";
import type { UnitAttrs } from "@/world/map/protocol";
import { SceneManager } from "@/world/scene/SceneManager";

/** Starts what units need, without a map. */
export async function startFightApp(...features: FeatureDefinition[]) {
  // Figures without art: the fight does not depend on it.
  vi.spyOn(LayeredView.prototype, "updatePart").mockImplementation(() => {});
  // Stands in for the world feature: a scene and a camera are enough for units, and the sound is a
  // mock, so that effects can be played without audio.
  const world = defineFeature({
    models: () => ({ scene: new SceneManager(), camera: new QVCamera() }),
    start: () => void Object.assign(App, { sound: { playEff: vi.fn() } }),
  });
  const battle = [recordsFeature, formulasFeature, buffsFeature, actionsFeature, skillsFeature, unitsFeature];
  const app = await startTestApp(settingsFeature, avatarFeature, world, ...battle, ...features);
  // From here on nothing moves by itself, which keeps the order of hits and cooldowns the same on
  // every run.
  ticker.pause();
  // Chapter 6, grade 9, 1000 hp and 100 attack are the numbers that expected damage starts from,
  // unless a test pushes others.
  app.push(PlayerPush.info, { uid: 1, name: "青云", grade: 9, chapter: 6 });
  app.push(PlayerPush.attributes, { attrs: { hp: 1000, atk: 100 }, totalCap: 1 });

  /** The player owns these skills, by son type, and has them in the slots. */
  function inlay(...sonTypes: number[]): void {
    // The skills are learnt before they are put in the slots, each at grade 1 with one star.
    // Called without types, it pushes two empty lists.
    app.push(
      SkillPush.learned,
      sonTypes.map((sonType) => ({ sonType, grade: 1, star: 1 })),
    );
    app.push(SkillPush.inlaid, sonTypes);
  }

  return { app, inlay };
}

/** The same, with the player fresh at the origin before each test. */
export async function startArena(...features: FeatureDefinition[]) {
  // The app is started once and shared by the tests; what a fight changes is set back by the hooks
  // below.
  const { app, inlay } = await startFightApp(...features);
  const onActionEnd = vi.fn();
  beforeEach(() => {
    // A fixed seed makes each test draw the same random numbers, whichever tests ran before it.
    random.seed(7);
    // Clears the slots that an earlier test has filled; a test that needs skills calls inlay
    // itself.
    inlay();
    app.push(SettingsPush.stored, { qua: DisplayQuality.High });
    // The mock is shared as well, so its calls are forgotten before the hero enters with it.
    onActionEnd.mockReset();
    // The cooldowns outlive the hero's handler, so a skill used in one test would still be waiting
    // in the next.
    App.skillai.resetCD();
    App.player.playerHandler.enter(onActionEnd).initPos({ x: 0, y: 0 });
  });
  // The hero goes first, then whatever is left in the layer, so that no figure is carried into the
  // next test.
  afterEach(() => {
    App.player.playerHandler.dispose();
    App.avatarLayer.clear();
  });
  return { app, inlay, onActionEnd, player: App.player.playerHandler };
}

/** The unit is disposed when the test ends. */
export function owned<Unit extends BaseAvatarHandler>(unit: Unit): Unit {
  // Registered with the test that is running, so it also cleans up when that test fails.
  onTestFinished(() => unit.dispose());
  return unit;
}

/**
 * Only a record, with no unit on the field. Its 10,000 hp outlast ordinary hits, and the
 * attributes given override that: with { hp: 50 } it has 50.
 */
export function monsterAt(x: number, attrs: UnitAttrs = {}): MonsterVO {
  return Object.assign(new MonsterVO(), { id: 100, x, attr: BattleData.of({ hp: 10_000, ...attrs }) });
}

/** A monster whose appearance is over. */
export function spawn(x: number, attrs?: UnitAttrs): MonsterHandler {
  const monster = owned(new MonsterHandler(monsterAt(x, attrs)));
  // The paused ticker is stepped by 400 to get past the appearance. The step reaches everything
  // that ticks, so units already on the field move on as well.
  ticker.step(400);
  return monster;
}
