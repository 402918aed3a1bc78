/*
 * Drives one camera by stepping the engine's ticker by hand and compares where the scene ends up.
 * The camera is shared by the tests and reset before each, while each test makes its own scene.
 * The anchor is at 240, 280 on a stage of 480 by 800, and the expected numbers follow from these.
 */
import { beforeEach, expect, it } from "vitest";
import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { EnterFrameManager } from "@/core/time/EnterFrameManager";
import { ticker } from "@/engine";
import { BgMode, type MapData } from "../map/MapData";
import { CameraLiftTarget } from "./CameraLiftTarget";
import { CameraTarget } from "./CameraTarget";
import { QVCamera } from "./QVCamera";

App.enterFrame = new EnterFrameManager();
Object.assign(StageManager, { stageWidth: 480, stageHeight: 800, cameraX: 240, cameraY: 280 });
const camera = new QVCamera();
beforeEach(() => camera.reset());

function sceneOf(map: Partial<MapData>) {
  const scene = {
    x: 0,
    y: 0,
    corner: [0, 0],
    mapData: { mapId: 1, type: 1, w: 2000, h: 1500, ...map },
    updateCamera: (x: number, y: number) => void Object.assign(scene, { corner: [x, y] }),
  };
  // Assigning the scene hooks the camera to the ticks and, if the map gives `cx` or `cy`, moves it
  // there at once.
  camera.scene = scene;
  return scene;
}

// At the right edge the view would begin at 1900 - 240 = 1660, but is held at 2000 - 480 = 1520.
// The sideways map limits only the height: 1400 - 280 = 1120 becomes 1500 - 800 = 700.
it.each([
  ["in the open", 0, 1000, 900, [760, 620]],
  ["at the right edge", 0, 1900, 900, [1520, 620]],
  ["in the top left corner", 0, 100, 100, [0, 0]],
  ["on a borderless map", BgMode.noborder, 100, 100, [-140, -180]],
  ["on a sideways map", BgMode.noborder | BgMode.sideways, 9000, 1400, [8760, 700]],
])("follows a target %s", (_where, mode, x, y, corner) => {
  const scene = sceneOf({ mode });
  camera.target = { x, y };
  ticker.step();
  expect(scene.corner).toEqual(corner);
  expect([-scene.x, -scene.y]).toEqual(corner);
});

it("starts where the map says, eases by tenths, and rests while locked", () => {
  const scene = sceneOf({ mode: BgMode.noborder, cx: 100, cy: 100 });
  Object.assign(camera, { target: { x: 200, y: 100 }, tween: true });
  const seen = [false, false, true, false].map((locked) => {
    camera.locked = locked;
    ticker.step();
    return StageManager.cameraX - scene.x;
  });
  // From 100 a tenth of the way to 200 gives 110, then 119; the locked tick changes nothing, and
  // 127.1 is rounded down.
  expect(seen).toEqual([110, 119, 119, 127]);
});

it("glides over to a walking target, and then keeps up with it", () => {
  const scene = sceneOf({ mode: BgMode.noborder, cx: 400, cy: 100 });
  const walker = { x: 300, y: 100 };
  Object.assign(camera, { target: { x: 400, y: 100 }, tween: true });
  camera.glideTo(walker);
  const distances = Array.from({ length: 40 }, () => {
    walker.x += 5;
    ticker.step();
    return StageManager.cameraX - scene.x - walker.x;
  });
  // The lag starts at 400 - 300 = 100 and shrinks by a tenth a tick, cut to whole pixels, so it
  // does reach 0.
  expect(distances.slice(0, 3)).toEqual([90, 81, 72]);
  expect(distances.at(-1)).toBe(0);
});

it("frames the player with a foe for as long as that lives", () => {
  const foe = { x: 201, y: 301, isDie: false };
  const target = Object.assign(new CameraTarget(), { role: { x: 100, y: 100 }, foe });
  target.start();
  expect(target).toMatchObject({ x: 150, y: 200 });
  foe.isDie = true;
  ticker.step();
  expect(target).toMatchObject({ x: 100, y: 100 });
  target.dispose();
});

it("lifts a point until it is stopped", () => {
  const lift = new CameraLiftTarget();
  lift.start({ x: 50, y: 400 });
  ticker.step();
  lift.stop();
  ticker.step();
  // Starting already takes one step, to 396, and the single tick before the stop takes the second.
  expect(lift).toMatchObject({ x: 50, y: 392 });
});
