/*
 * Checks how skeletal figures and ground effects behave on a map layer whose registration methods
 * are mocks. The layer, frame manager and settings are set up once for the whole file, while the
 * served model files are renewed before each test.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { GameSettingManager } from "@/core/settings/GameSettingManager";
import { EnterFrameManager } from "@/core/time/EnterFrameManager";
import { Container, resources, Stage, ticker } from "@/engine";
import { avatarLayerSlot } from "./avatarLayerSlot";
import { BonesView } from "./BonesView";
import { TerrBones } from "./TerrBones";

const armature = { bounds: {}, bones: [], slots: [], actions: { s: { duration: 900 }, c: { duration: 300 } } };
const effectLists = { registerEffect: vi.fn(), unregisterEffect: vi.fn(), addEffect: vi.fn() };
const layer = Object.assign(new Stage().addChild(new Container()), { register: vi.fn(), unregister: vi.fn() });
// `BonesView` and `TerrBones` skip their layer calls when the slot is empty, so it must be filled
// before either is used.
avatarLayerSlot.fill(Object.assign(layer, effectLists));
GApp.enterFrameMgr = new EnterFrameManager();
App.gamesetting = new GameSettingManager();

let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  server = serveFiles(resources, {
    "bones/7/skeleton.json": { armatures: { armature } },
    "bones/7/texture.json": { frames: {} },
    "bones/7/texture.webp": "4x4",
  });
});

it("stands again after an action, unless the action failed, and leaves the layer once", async () => {
  const view = new BonesView();
  view.updatePart(7);
  view.show();
  await server.settle();
  const isPlayingAfter = ["c", "unknown"].map((action) => {
    view.setAction(action);
    // 400 ms outlasts the 300 ms of `c`, so its completion has already started the endless stand
    // action. The unknown action completes with an error, after which nothing is played.
    ticker.step(400);
    return view.playing;
  });
  expect(isPlayingAfter).toEqual([true, false]);

  view.dispose();
  // Disposing has already hidden the view, and showing it afterwards is ignored, so each mock
  // counts one call.
  view.show();
  expect([layer.register.mock.calls.length, layer.unregister.mock.calls.length]).toEqual([1, 1]);
});

it("follows its target and loops after appearing, but only at the highest quality", async () => {
  const target = { x: 1, y: 2 };
  const effect = TerrBones.createEffect("7", target);
  await server.settle();
  target.x = 50;
  // This passes the 300 ms entrance, so the effect is still playing only because its completion
  // started the loop.
  ticker.step(2000);
  expect([effect?.x, effect?.y, effect?.playing]).toEqual([50, 2, true]);

  App.gamesetting.displayqua = 2;
  expect(TerrBones.createEffect("7", target)).toBeUndefined();
});
