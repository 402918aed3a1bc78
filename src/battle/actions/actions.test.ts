/*
 * Runs registered actions frame by frame on the engine's ticker and checks where the view goes,
 * when it is visible and that completion is reported once. Most cases go through `run` with a bare
 * container; the last one uses the arena's player.
 */
import { startArena } from "@tests/battle/arena";
import { expect, it, vi } from "vitest";
import { vyr } from "@/core/log/vyr";
import { Container, TICK_MS, ticker } from "@/engine";
import type { ActionData } from "./ActionBase";
import { ActionId } from "./ActionId";
import { BattleAction } from "./BattleAction";

const { player, onActionEnd } = await startArena();

/** Runs an action from the origin to its end, and gives the view as it was after each frame. */
function run(id: number, x: number, y: number, data?: ActionData) {
  const view = new Container();
  const complete = vi.fn();
  const frames: Pick<Container, "x" | "y" | "shiftX" | "visible" | "alpha">[] = [];
  BattleAction.instance.do(id, view, x, y, complete, data);
  // The cap of 2000 frames turns an action that never ends into a failed expectation below instead
  // of an endless loop.
  while (complete.mock.calls.length === 0 && frames.length < 2000) {
    ticker.step(TICK_MS);
    frames.push({ x: view.x, y: view.y, shiftX: view.shiftX, visible: view.visible, alpha: view.alpha });
  }
  // More time passes after the end, so that a second call of `complete` would be caught.
  ticker.step(100);
  expect(complete).toHaveBeenCalledOnce();
  return { view, frames };
}

// The last column is the greatest distance from the target that is allowed at the end. The
// quickening move from 1200 covers the distance at which its speed formula would give 0.
it.each([
  ["a knock-back", ActionId.Repel, 100, -60, 4],
  ["a jump upwards", ActionId.Jump, -200, -50, 16],
  ["a jump downwards", ActionId.Jump, 200, 80, 16],
  ["a flash", ActionId.Flash, 300, 100, 14],
  ["a flash on the spot", ActionId.Flash, 0, 0, 0],
  ["a death", ActionId.Die, 70, 10, 1],
  ["a slowing move", ActionId.SlowDown, 400, 0, 25],
  ["a quickening move from exactly its run-up", ActionId.SpeedUp, 1200, 0, 16],
  ["a quickening move from afar", ActionId.SpeedUp, -1300, 300, 23],
])("%s ends near its target", (_name, id, x, y, tolerance) => {
  const { view } = run(id, x, y);
  expect(Math.hypot(view.x - x, view.y - y)).toBeLessThanOrEqual(tolerance);
});

it("a move keeps its speed, and passes the target by less than a step", () => {
  // A distance of 10 at speed 3 takes 3.33 frames, so the fourth step is the last and lands on 12.
  expect(run(ActionId.Move, 10, 0, 3).frames.map(({ x }) => x)).toEqual([3, 6, 9, 12]);
});

it("a teleport covers its distance unseen", () => {
  const { frames } = run(ActionId.Teleport, 1000, 0, { vanishTime: 500, teleport: 320 });
  expect(frames[10]?.visible).toBe(false);
  expect(frames.at(-1)).toMatchObject({ visible: true, x: expect.closeTo(320, 0) });
});

it("a shake waits for its delay, jolts to and fro, and ends where it began", () => {
  // For a shake, 5 is the range, 100 the delay and 500 the length, all but the range in
  // milliseconds.
  const shifts = run(ActionId.Shake, 5, 100, 500).frames.map(({ shiftX }) => shiftX);
  expect(shifts.indexOf(5)).toBeGreaterThanOrEqual(8);
  // Keeps only the frames where the shift changes; the first is kept because nothing precedes it.
  // What remains is the rest position and six jolts, out and back by turns.
  expect(shifts.filter((shift, frame) => shift !== shifts[frame - 1])).toEqual([0, 5, 0, 5, 0, 5, 0]);
});

it("an unknown action warns and completes at once", () => {
  const warn = vi.spyOn(vyr, "warn").mockImplementation(() => {});
  // Completion comes inside `do`, before the loop starts, so no frame is recorded.
  expect(run(7, 10, 10).frames).toEqual([]);
  expect(warn).toHaveBeenCalledOnce();
});

it("a way point may name the action that carries the unit, but a shake carries nobody", () => {
  expect(player.acrAction(ActionId.Shake, 100, 0)).toBe(false);
  player.toPoint({ x: 280, y: 0, a: ActionId.Flash });
  ticker.step(450);
  expect([player.x, onActionEnd.mock.calls.length]).toEqual([280, 1]);
});
