/*
 * Drives fresh `Ticker` instances with made-up time: `advance` stands for a browser frame, `step`
 * for ticks run by hand. No test waits for real time, so the counts are exact.
 */
import { expect, test, vi } from "vitest";
import { Ticker } from "./ticker";

test.each([30, 60, 144])("a %i Hz screen with jitter gets 60 ticks a second", (rate) => {
  const ticker = new Ticker();
  const ticks = Array.from({ length: rate }, (_, frame) => ticker.advance(1000 / rate + (frame % 2 ? 0.5 : -0.5)));
  expect(ticks.reduce((sum, count) => sum + count)).toBe(60);
  expect(Math.max(...ticks)).toBe(Math.ceil(60 / rate));
});

test("after a stall few ticks run, timers are on time and a repeating one does not burst", () => {
  const ticker = new Ticker();
  const [frame, late, beat] = [vi.fn(), vi.fn(), vi.fn()];
  ticker.add(frame);
  ticker.after(59_000, late);
  ticker.every(1000, beat);
  ticker.advance(60_500);
  // Of 3630 ticks owed 15 run; the clock first jumps the other 3615, to 60250, so both timers fire
  // on the first tick and the beat moves on to 61000.
  expect([frame, late, beat].map(({ mock }) => mock.calls.length)).toEqual([15, 1, 1]);
  ticker.step(500);
  expect(beat).toHaveBeenCalledTimes(2);
});

test("what a touch keeps going waits for the input that a stall has held up", () => {
  const ticker = new Ticker();
  const repeat = vi.fn();
  const release = ticker.afterInput(80, repeat);
  ticker.advance(2000);
  release();
  ticker.advance(100);
  expect(repeat).not.toHaveBeenCalled();

  ticker.afterInput(80, repeat);
  // The 80 ms are over on the fifth tick, at 83.3; the callback waits one frame more, for the
  // sixth.
  ticker.step(110);
  expect(repeat).toHaveBeenCalledOnce();
});

test("timers fire in order of time, and one cancelled on its own tick stays silent", () => {
  const ticker = new Ticker();
  const fired: number[] = [];
  ticker.after(9, () => fired.push(9));
  const cancel = ticker.after(7, () => fired.push(7));
  ticker.after(5, () => fired.push(5) && cancel());
  ticker.step();
  // All three fall in one 16.7 ms tick; the one at 7 is already picked when the one at 5 cancels
  // it.
  expect(fired).toEqual([5, 9]);
  expect(ticker.timerCount).toBe(0);
});

test("a throwing callback is reported and stops nothing", () => {
  const report = vi.spyOn(console, "error").mockImplementation(() => {});
  const ticker = new Ticker();
  const healthy = vi.fn();
  const broken = () => {
    throw new Error("broken");
  };
  ticker.after(0, broken);
  ticker.add(broken);
  ticker.add(healthy);
  ticker.step(50);
  expect(healthy).toHaveBeenCalledTimes(3);
  // One report comes from the timer and one from each of three ticks.
  expect(report).toHaveBeenCalledTimes(4);
  report.mockRestore();
});

test("paused, the wall clock moves only with steps, and resumes from there", () => {
  const ticker = new Ticker();
  let realTime = 5000;
  ticker.setWallClock(() => realTime);
  ticker.pause();
  realTime += 777;
  expect(ticker.advance(777)).toBe(0);
  const seen: number[] = [];
  ticker.every(1000, () => seen.push(ticker.wallTime()));
  ticker.step(2005);
  ticker.resume();
  realTime += 10;
  // Stepping 2005 ms takes 5000 to 7005; resuming leaves out the 777 real ms, and the last 10
  // count.
  expect([...seen, ticker.wallTime()]).toEqual([6000, 7000, 7015]);
});
