/*
 * Runs generators of known length through both lanes to check when they end, in what order, and
 * what an error does to the queue.
 */
import { expect, it } from "vitest";
import { inSlices, showInSlices, slicedJobs } from "./inSlices";

function* work(steps: number, msEach: number, done: string[], name: string) {
  for (let step = 0; step < steps; step++) {
    const end = performance.now() + msEach;
    while (performance.now() < end);
    yield;
  }
  done.push(name);
}

it("does short work at once, pauses in long work, keeps the order, and lets pictures pass", async () => {
  const done: string[] = [];
  void inSlices(work(2, 0, done, "short"));
  expect(done).toEqual(["short"]);

  // Eight steps of 2 ms outlast the 6 ms slice, so this job pauses and still heads its lane.
  const long = inSlices(work(8, 2, done, "long"));
  const next = inSlices(work(1, 0, done, "next"));
  void showInSlices(work(1, 0, done, "picture"));
  // Pictures have a lane of their own, so one ends while two jobs wait.
  expect([done, slicedJobs()]).toEqual([["short", "picture"], 2]);
  let turns = 0;
  const timer = setInterval(() => turns++, 0);
  await Promise.all([long, next]);
  clearInterval(timer);
  expect([done, slicedJobs(), turns > 0]).toEqual([["short", "picture", "long", "next"], 0, true]);
});

it("passes an error on, and goes on with the next work", async () => {
  const done: string[] = [];
  function* broken() {
    yield;
    throw new Error("broken");
  }
  await expect(inSlices(broken())).rejects.toThrow("broken");
  // This can end because the failed job has left the lane.
  await inSlices(work(1, 0, done, "next"));
  expect(done).toEqual(["next"]);
});
