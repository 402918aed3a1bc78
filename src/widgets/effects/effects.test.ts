/*
 * Runs the effects, the tween flourishes and a few widgets on a test app and checks what stands on
 * the stage. The app is started once and shared, while `beforeEach` gives a test its own file
 * server and its own `host` container. Time moves by `ticker.step`, so a result belongs to an
 * exact moment, and `server.settle()` comes first where art has to load. `census()` and
 * `Tween.runningCount` show whether listeners, display objects or tweens are left behind.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { GObj } from "@/core/pools/GObj";
import { Bitmap, Container, census, group, resources, row, TICK_MS, Tween, ticker } from "@/engine";
import { avatarLayerSlot } from "../bones/avatarLayerSlot";
import { BubbleEffect } from "./BubbleEffect";
import { EffectUI } from "./EffectUI";
import effectsFeature from "./feature";
import { goldFlash } from "./MatrixFilterTween";
import { PlateFrame } from "./PlateFrame";
import { SkillEffect } from "./SkillEffect";
import { TweenPlugin } from "./TweenPlugin";
import { WiredEffect } from "./WiredEffect";

await startTestApp(bareLayers, effectsFeature);

/** Frames are told apart by their widths. */
const frames = Object.fromEntries([10, 20, 30].map((w) => [w, { x: 0, y: 0, w, h: 10 }]));
/**
 * At 100 ms a frame the first layer fills 0 to 200 ms and the second 200 to 300, so a pass lasts
 * 300 ms. The third is a flying piece, which ordinary players skip. The step lengths in the tests
 * rest on these times.
 */
const slash = {
  file: "slash.png",
  frames,
  directions: {
    1: {
      items: [
        { frames: ["10", "20"] },
        { frames: ["30"], delay: 200, below: true },
        { frames: ["30"], impaleSpeed: 4 },
      ],
    },
    3: { items: [{ frames: ["30"] }] },
  },
};
/**
 * The key `lost` has no entry here, which makes it the missing art of the tests.
 */
const files = { "effect/slash.json": slash, "effect/slash.png": "64x64", "uieffect/glow.png": "120x20" };

let server: ReturnType<typeof serveFiles>;
let host: Container;

beforeEach(() => {
  server = serveFiles(resources, files);
  GConfig.UI_EFFECT_DICT = { glow: 3 };
  host = App.layer.uiLayer.addChild(new Container());
});

afterEach(() => {
  host.dispose();
  // Comes after the host is disposed, because a sheet that still plays would survive this clean-up
  // and stay loaded for the next test.
  GApp.effectCache.$delayExecute();
});

/**
 * One number for each child in drawing order: the width of the frame it shows, or 0 while it shows
 * none.
 */
const shown = (effect: Container) =>
  effect.children.map((layer) => (layer instanceof Bitmap && layer.texture?.width) || 0);
const movie = () => host.addChild(App.uiEffFactory.getMovieEffect());

it("plays each layer in its time, leaves flying pieces out, and completes once after the last pass", async () => {
  const effect = host.addChild(GObj.create(SkillEffect));
  const onComplete = vi.fn();
  effect.on("complete", onComplete);
  effect.play("slash", 0, 2);
  await server.settle();
  const seen = [shown(effect)];
  for (let frame = 0; frame < 6; frame++) {
    expect(onComplete).not.toHaveBeenCalled();
    ticker.step(100);
    seen.push(shown(effect));
  }
  // The layer marked `below` is sorted to the front of the children, so its 30 stands first
  // although the sheet lists it second.
  const pass = [
    [0, 10],
    [0, 20],
    [30, 0],
  ];
  // Six steps of 100 ms make two passes of 300. The sixth ends the effect, which gives its layers
  // back and leaves no children.
  expect(seen).toEqual([...pass, ...pass, []]);
  ticker.step(1000);
  expect(onComplete).toHaveBeenCalledOnce();
});

it("shows the flying pieces of a skill that is tried out on a screen", async () => {
  const effect = host.addChild(App.uiEffFactory.getSkillTrial("slash", 0, 0));
  await server.settle();
  // The piece with `impaleSpeed` is now let in as the third child, and shows its frame from the
  // start of the pass.
  expect(shown(effect)).toEqual([0, 10, 30]);
});

it("mirrors the right for the left, falls back to facing down, and otherwise keeps its caller's scale", async () => {
  const effect = movie().set({ scaleX: 0.5 });
  const played = [];
  for (const direction of [3, 7, 5]) {
    effect.play("slash", 100, 0, direction);
    await server.settle();
    played.push([shown(effect), effect.scaleX]);
  }
  // Direction 3 has its own record, 7 borrows that one mirrored, and 5 falls back to direction 1.
  // The caller's 0.5 has to return after the -1.
  expect(played).toEqual([
    [[30], 0.5],
    [[30], -1],
    [[0, 10], 0.5],
  ]);
});

it.each([
  ["sheet", "slash", false],
  ["sheet", "lost", true],
  ["strip", "glow", false],
  ["strip", "lost", true],
])("a %s effect %s tells its user of its end and disposes itself, visible: %s", async (kind, key, visible) => {
  const factory = App.uiEffFactory;
  const effect = kind === "sheet" ? factory.getBurst(key) : factory.getUIEffect(key, 100, 1, true, true);
  const onComplete = vi.fn();
  // Added after the factory's own dispose listener, yet called before it, since that one has a
  // priority of -1.
  effect.on("complete", onComplete);
  host.addChild(effect).visible = visible;
  await server.settle();
  ticker.step(300);
  expect([effect.disposed, onComplete.mock.calls.length]).toEqual([true, 1]);
});

it("does not hand a pooled effect's sheet, or its listeners, to the next user", async () => {
  const before = census().listeners;
  server.hold();
  const first = movie();
  first.on("complete", first.dispose, first);
  first.play("slash", 100, 1);
  // The sheet is still held back here, so its late arrival must find nobody waiting for it.
  first.dispose();
  await server.release();
  expect([first.playing, shown(first), census().listeners]).toEqual([false, [], before]);
});

it("needs no more layers than play at once, however many effects take turns", async () => {
  const effects = Array.from({ length: 10 }, movie);
  const counts = new Set<number>();
  for (const effect of effects) {
    effect.play("slash");
    await server.settle();
    effect.stop();
    counts.add(census().displayObjects);
  }
  // The count is taken after a stop. Layers that were not given back would have to be made anew in
  // the next round and raise it.
  expect(counts.size).toBe(1);
});

it("keeps a sheet through a clean-up only while it plays or is marked to stay", async () => {
  const effect = host.addChild(GObj.create(SkillEffect));
  const isKept = async (cache: boolean, stop: boolean) => {
    effect.set({ cache }).play("slash");
    await server.settle();
    if (stop) effect.stop();
    GApp.effectCache.$delayExecute();
    return resources.get("effect/slash.json", "sheet") !== undefined;
  };
  // The order matters: the second case marks the sheet to stay, and the third proves that a new
  // start with `cache` off takes the mark away again.
  expect([await isKept(false, false), await isKept(true, true), await isKept(false, true)]).toEqual([
    true,
    true,
    false,
  ]);
});

it("shares one strip effect per key, at the offsets of the first call, until it completes", async () => {
  App.uiEffFactory.showEffect("glow", 100, 5, 6);
  App.uiEffFactory.showEffect("glow", 100, 50, 60, 2);
  await server.settle();
  // One loop would be over after 300 ms. The strip still shows at 500 because the loops of the
  // second call count, unlike its offsets.
  ticker.step(500);
  expect(App.layer.popLayer.children).toMatchObject([{ horizontalCenter: 5, verticalCenter: 6, width: 20 }]);
  ticker.step(100);
  expect(App.layer.popLayer.children).toEqual([]);
});

it("narrows the liquid's surface towards the top and the bottom of the gauge", () => {
  const gauge = host.addChild(new BubbleEffect());
  gauge.initData(128, "slash", "slash");
  const surfaces = [0, 50.9, 140, Number.NaN].map((progress) => {
    gauge.progress = progress;
    const surface = gauge.getChildAt(1);
    return surface && [surface.y, surface.scaleX];
  });
  // Of a height of 128, 50.9 counts as 50 and puts the surface at 64. 140 is held to the full
  // gauge, at 0, and NaN counts as empty, at 128.
  expect(surfaces).toEqual([undefined, [64, 1], [0, 0.01], [128, 0.01]]);
  return server.settle();
});

it("keeps a line stretched between two figures, until the map disposes it", async () => {
  const lists = { register: vi.fn(), unregister: vi.fn(), registerEffect: vi.fn(), unregisterEffect: vi.fn() };
  // The host itself stands in for the map, so `addEffect` runs with the host as its `this` and the
  // line becomes its child.
  avatarLayerSlot.fill(Object.assign(host, lists, { addEffect: host.addChild }));
  const before = census().listeners;
  const target = { x: 0, footy: 0 };
  new WiredEffect().start({ x: 100, footy: 240 }, target, "glow");
  await server.settle();
  // The target object is changed in place, since the wire keeps a reference and reads it again on
  // the next frame.
  Object.assign(target, { x: 100, footy: 110 });
  ticker.step();
  // The line leaves at 240 - 40 = 200 and arrives at 110 - 60 = 50. Straight up by 150 is -90
  // degrees, which is stored as 270.
  expect(host.children).toMatchObject([{ x: 100, y: 200, rotation: 270, width: 150 }]);
  // Disposing the line also disposes its `WiredEffect`, which then leaves the frame list.
  host.disposeChildren();
  expect(census().listeners).toBe(before);
});

it("takes the gold flash's filter off again", () => {
  goldFlash(host);
  ticker.step(250);
  expect(host.filters).toMatchObject([{ matrix: expect.arrayContaining([expect.closeTo(127.5)]) }]);
  ticker.step(250);
  expect(host.filters).toEqual([]);
});

it("covers a stage of another shape with a plate", () => {
  host.stage?.resizeTo(540, 1170);
  const plate = App.layer.topLayer.addChild(new PlateFrame());
  ticker.step();
  expect(plate.getStageBounds()).toMatchObject({ y: 0, height: 1170 });
  plate.dispose();
  // The tests share this stage, so it must not stay 1170 high.
  host.stage?.resizeTo(540, 960);
});

it("moves nothing in a layout with a flourish, and leaves nothing of one behind", () => {
  const [logo, neighbour] = [group({ width: 40, height: 40 }), group({ width: 40, height: 40 })];
  const line = host.addChild(row(logo, neighbour));
  TweenPlugin.showLogoTweenWithDiffusion(logo, 0, 0, 3);
  ticker.step(3 * TICK_MS);
  const drawnMiddle = logo.renderNode.toGlobal({ x: 20, y: 20 });
  expect(logo.zoom).toBeLessThan(0.9);
  expect([neighbour.x, drawnMiddle.x, drawnMiddle.y]).toEqual([40, expect.closeTo(20), expect.closeTo(20)]);

  ticker.step(700);
  // The entrance takes 280 ms and copies follow 350 ms apart, so two have left by now and neither
  // has lived its 800 ms. With the two groups that makes four children.
  expect(line.numChildren).toBe(4);
  // This stops further copies. Those under way have tweens of their own, and dispose themselves
  // when they have faded.
  Tween.removeTweens(logo);
  ticker.step(1000);
  expect([line.numChildren, Tween.runningCount]).toEqual([2, 0]);
});

it("shows a target whose entrance is cut short, and keeps one light for a logo that is shown again", () => {
  const logo = host.addChild(group({ width: 40, height: 40 }));
  TweenPlugin.showRewardTween(logo, 5);
  TweenPlugin.showBreatheTween(logo);
  // The entrance was still in its delay of 5 * 50 = 250 ms with alpha 0, so the next flourish has
  // to restore the alpha.
  expect(logo.alpha).toBe(1);

  for (let shows = 0; shows < 3; shows++) {
    TweenPlugin.showLogoTween(logo);
    ticker.step(400);
  }
  expect(host.numChildren).toBe(2);

  // The entrance is over by now, so this alpha is the caller's own and a new flourish must leave
  // it alone, while it does remove the light.
  logo.alpha = 0.5;
  TweenPlugin.showBreatheTween(logo);
  expect([logo.alpha, host.numChildren]).toEqual([0.5, 1]);
});

it("hands the layers that lie beneath a figure to its owner, and takes them back with the effect", async () => {
  const effect = movie().set({ belowDisable: false });
  const ground = host.addChild(effect.belowLayer);
  effect.play("slash", 100);
  await server.settle();
  ticker.step(200);
  // At 200 ms the upper layer has run out and the lower one begins. The effect has one child, as
  // the other lies in `ground`.
  expect([shown(effect), shown(ground)]).toEqual([[0], [30]]);
  effect.dispose();
  expect(host.numChildren).toBe(0);
});

it("plays a shared sheet effect for one pass, however many are asked for, and again on the next call", async () => {
  const { topLayer } = App.layer;
  for (const x of [10, 20]) {
    App.uiEffFactory.showMovieEffect("slash", 100, 3, x);
    await server.settle();
    // The position follows each call, although the effect is kept from the first.
    expect(topLayer.children).toMatchObject([{ x: topLayer.width / 2 + x, playing: true }]);
    ticker.step(300);
    expect(topLayer.numChildren).toBe(0);
  }
});

it("keeps a UI effect centred in a plain parent as it changes its size", () => {
  const effect = new EffectUI().set({ width: 20, height: 20, y: 7, horizontalCenter: 5 });
  host.set({ width: 200, height: 100 }).addChild(effect);
  // (200 - 20) / 2 + 5 = 95, and with a width of 100 it becomes 55.
  expect([effect.x, effect.y]).toEqual([95, 7]);
  effect.width = 100;
  ticker.step();
  expect(effect.x).toBe(55);
});

it.each([
  "showTopToBtmTween",
  "showBtmToTopTween",
  "showListItemTween",
  "showRewardTween",
  "showCircleRippleTween",
] as const)("%s hides what it brings in, and leaves it at rest", (entrance) => {
  const member = host.addChild(group({ width: 40, height: 40 }));
  TweenPlugin[entrance](entrance === "showCircleRippleTween" ? host : member);
  expect(member.alpha).toBe(0);
  // Long enough for the slowest of them, the ring member, with its delay of 50 ms and 280 ms of
  // popping in.
  ticker.step(500);
  expect([member.alpha, member.zoom, member.shiftY, Tween.runningCount]).toEqual([1, 1, 0, 0]);
});
