/*
 * Drives skeletal displays by hand: `server.settle` lets the files arrive and `ticker.step` moves
 * time on, so a test decides which happens first. Between them the tests cover counted playback,
 * completion with an error, and the sharing and release of one cached model.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, expect, it, vi } from "vitest";
import { Container, census, resources, type SkeletonData, Stage, ticker } from "@/engine";
import { BonesCache } from "./BonesCache";
import { BonesDisplay } from "./BonesDisplay";

const skeleton: SkeletonData = {
  armatures: {
    armature: {
      bounds: { x: -20, y: -60, width: 40, height: 60 },
      bones: [
        { name: "body", y: -30 },
        { name: "hand", parent: "body", x: 10 },
      ],
      slots: [{ name: "hand", bone: "hand", frame: "hand" }],
      actions: {
        s: { duration: 1000 },
        turn: {
          duration: 500,
          events: [[250, "half"]],
          bones: {
            body: {
              rotation: [
                [0, 0],
                [500, 90],
              ],
            },
          },
        },
      },
    },
  },
};
const MODEL = {
  "m/skeleton.json": skeleton,
  "m/texture.json": { file: "texture.webp", frames: { hand: { x: 0, y: 0, w: 4, h: 4 } } },
  "m/texture.webp": "8x8",
};

let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  // The cache is a singleton and outlives a test. Running its delayed work here drops models that
  // are no longer used, so the next test requests its files anew.
  BonesCache.instance.$delayExecute();
  // The `broken` folder has a skeleton but no texture files, so its model cannot be built.
  server = serveFiles(resources, { ...MODEL, "broken/skeleton.json": skeleton });
});

/**
 * Both events go to one mock and their arguments are flattened, so `told` lists frame events and
 * completions in the order they came.
 */
function watch(source: string) {
  const display = new BonesDisplay(source);
  const log = vi.fn();
  display.on("complete", log);
  display.on("frameEvent", log);
  return { display, told: () => log.mock.calls.flat() };
}

it("waits for its model, then plays the counted passes off the stage and holds the last pose", async () => {
  const { display, told } = watch("m");
  display.play("turn", 2);
  // Time spent waiting for the model must not count as playing; two passes of 500 ms would be long
  // over by now.
  ticker.step(5000);
  await server.settle();
  // The event at 250 ms has fired at 250 and again at 750, while the second pass ends only at
  // 1000, so there is no completion yet.
  ticker.step(980);
  expect(told()).toEqual(["half", "half"]);
  ticker.step(1000);
  expect(told()).toEqual(["half", "half", { name: "turn", error: undefined }]);

  const armature = display.getChildAt(0);
  const hand = armature instanceof Container ? armature.getChildByName("hand") : undefined;
  // The body's turn by 90 degrees swings the hand's offset from (10, 0) to (0, 10). With the body
  // at y -30, the hand ends at (0, -20).
  expect(hand).toMatchObject({ x: expect.closeTo(0), y: expect.closeTo(-20), rotation: 90 });
  display.dispose();
});

it.each([
  ["broken", "turn"],
  ["m", "unknown"],
])("completes with an error for the model %s and the action %s, and still takes touches", async (source, action) => {
  const { display, told } = watch(source);
  const stage = new Stage();
  stage.addChild(display).set({ x: 100, y: 100, touchEnabled: true }).play(action, 1);
  await server.settle();
  ticker.step(100);
  expect(told()).toEqual([{ name: action, error: expect.any(String) }]);
  // Seen from the display at (100, 100) this point is (10, -30), which lies within the bounds of
  // the model `m`.
  expect(stage.touchTargetAt(110, 90)).toBe(display);
  stage.dispose();
});

it("shares one model, and leaves nothing behind when disposed, even while loading", async () => {
  const stage = new Stage();
  const before = census();
  const [early, late] = [stage.addChild(new BonesDisplay("m")), stage.addChild(new BonesDisplay("m"))];
  early.dispose();
  await server.settle();
  BonesCache.instance.$delayExecute();
  // Two displays cost three requests, one for each file of the model. Disposing the early one does
  // not take the model from the late one, whose height of 60 comes from the armature's bounds.
  expect([server.requests.length, late.playing, late.height]).toEqual([3, true, 60]);

  late.dispose();
  BonesCache.instance.$delayExecute();
  expect(resources.getTexture("m/texture.webp")).toBeUndefined();
  expect(census()).toEqual(before);
});
