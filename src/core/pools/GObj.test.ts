/*
 * Tests that pooled objects come back reset and are never queued twice, using a plain record and a
 * display object with a child and a listener of its own. Both classes are registered once as the
 * module loads, so tests that go through `GObj` share their pools. The full-pool test builds a
 * separate pool, so its limit cannot touch the shared one.
 */
import { expect, it, vi } from "vitest";
import { Container, census, Shape, Tween, ticker } from "@/engine";
import { ClockManager } from "../time/ClockManager";
import { EnterFrameManager } from "../time/EnterFrameManager";
import { DisplayPool } from "./DisplayPool";
import { GObj } from "./GObj";

class Hit {
  damage = 0;

  recycle(): void {
    this.damage = 0;
  }
}

class Spark extends Container {
  readonly glow = new Shape();
  readonly released = vi.fn();
  taps = 0;

  constructor() {
    super();
    this.addChild(this.glow);
    this.on("tap", () => this.taps++);
    this.own(this.released);
  }

  recycle(): void {
    this.taps = 0;
  }
}

GObj.addPools(Hit);
GObj.addPools(Spark);

it("reuses the oldest spare object, reset, and never hands one out twice", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const [first, second] = [GObj.create(Hit), GObj.create(Hit)];
  first.damage = 5;
  // The third entry finds `first` still waiting, so it logs the error and leaves the queue as
  // first, second; `undefined` returns at once.
  for (const hit of [first, second, first, undefined]) GObj.disposeObject(hit);
  expect(error).toHaveBeenCalledExactlyOnceWith("repetition recycle object:Hit");
  expect(GObj.create(Hit)).toBe(first);
  expect(first.damage).toBe(0);
  expect(GObj.create(Hit)).toBe(second);
  expect([first, second]).not.toContain(GObj.create(Hit));
});

it("takes back a display object that its parent disposed, with nothing left of its last use", () => {
  const enterFrame = new EnterFrameManager();
  const spark = GObj.create(Spark);
  // Counted once the spark exists, so its built-in listener belongs to the baseline and only what
  // this use adds must vanish.
  const before = census();
  const lastUser = vi.fn();
  const parent = new Container();
  parent.addChild(spark.set({ x: 40, alpha: 0.5, visible: false, left: 8 }));
  spark.on("tap", lastUser);
  Tween.get(spark).to({ y: 100 }, 500);
  ClockManager.setTimeout(lastUser, spark, 100);
  enterFrame.registeEnterFrame(lastUser, spark);

  parent.dispose();
  GObj.disposeObject(spark);
  expect(census()).toEqual(before);

  expect(GObj.create(Spark)).toBe(spark);
  // One second outlasts the 500 ms tween and the 100 ms timeout, so a survivor would move `y` or
  // call `lastUser`.
  ticker.step(1000);
  spark.dispatchTap();
  expect(spark).toMatchObject({ disposed: false, parent: null, x: 0, y: 0, alpha: 1, visible: true, taps: 1 });
  expect(spark.left).toBeUndefined();
  expect(spark.glow.disposed).toBe(false);
  expect(spark.released).not.toHaveBeenCalled();
  expect(lastUser).not.toHaveBeenCalled();
  expect(GObj.create(Spark)).not.toBe(spark);
});

it("really disposes a display object for which the pool has no room", () => {
  const pool = new DisplayPool(Spark);
  // With no room, `recycle` resets the spark but answers false, and the disposal goes through.
  pool.maxSize = 0;
  const before = census();
  const spark = pool.getObj();
  spark.dispose();
  expect(spark.released).toHaveBeenCalledOnce();
  expect(census()).toEqual(before);
});
