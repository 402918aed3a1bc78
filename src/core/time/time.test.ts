/*
 * Checks the server calendar, the announcements of midnight, the call queue and the delayed resize
 * event. The ticker is paused once for the whole run, and each test moves time on with `step`, so
 * the order and moment of every callback can be stated exactly. The shared `serverClock` keeps its
 * first sync across tests, which matters wherever an announcement starts from that moment.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { Stage, TICK_MS, ticker } from "@/engine";
import { GEventHandler } from "../events/GEventHandler";
import { QVEvent } from "../events/QVEvent";
import { GConfig } from "../GConfig";
import { StageManager } from "../StageManager";
import { DateUtil } from "../utils/DateUtil";
import { announceTime } from "./announceTime";
import { ExecQueue } from "./ExecQueue";
import { ServerClock, serverClock } from "./ServerClock";

ticker.pause();
const listeners = new GEventHandler();
// Otherwise the listeners of one test would still hear the events of the next.
afterEach(() => listeners.dispose());

/** Sets the clock of a server eight hours ahead of UTC, which opened on the evening of 20 February 2024. */
function setServerTime(local: string): void {
  // The explicit offset keeps the result independent of the device's zone; it matches the 480
  // minutes given below.
  const at = (text: string) => Date.parse(`${text}+08:00`);
  serverClock.sync({ time: at(local), openTime: at("2024-02-20T23:00:00"), utcOffset: 480 });
}

describe("the server's calendar", () => {
  it("counts days in the server's zone", () => {
    // In UTC this is still 17:00 on the 24th, so a calendar that ignored the zone would fail.
    setServerTime("2024-02-25T01:00:00");
    expect(serverClock.date.getHours()).toBe(1);
    expect(serverClock.todaySecond).toBe(3600);
    // Calendar days count, not elapsed ones: the 20th to the 25th makes 6, though little more than
    // 4 days have passed.
    expect(DateUtil.openServerDay()).toBe(6);
    expect(DateUtil.getWeedDay()).toBe(7);
    const hours = [DateUtil.getEndWeekSec, DateUtil.getEndMounthSec, DateUtil.getDistance3Or6Sec].map(
      (left) => left() / 3600,
    );
    // Sunday has 23 hours left. The leap month adds the 26th to the 29th, and the last countdown
    // runs until Wednesday begins.
    expect(hours).toEqual([23, 23 + 4 * 24, 23 + 2 * 24]);
  });

  it("announces midnight once, although a sync sets the clock back across it", () => {
    const midnight = vi.fn();
    listeners.addGevent(QVEvent.UPDATE_HOUR24, midnight);
    setServerTime("2024-02-25T23:59:57");
    onTestFinished(announceTime(serverClock));
    ticker.step(2000);
    expect(midnight).not.toHaveBeenCalled();
    ticker.step(2000);
    // The clock falls from 00:00:01 to 23:59:58, within the tolerated minute, so passing midnight
    // again must stay silent.
    setServerTime("2024-02-25T23:59:58");
    ticker.step(5000);
    expect(midnight).toHaveBeenCalledOnce();
  });

  it("announces a midnight that comes right after the login", () => {
    const midnight = vi.fn();
    listeners.addGevent(QVEvent.UPDATE_HOUR24, midnight);
    // A fresh clock is needed, as the shared one has already been synced. Heartbeats before the
    // sync announce nothing; afterwards the first one compares with the sync's own second,
    // 23:59:59, and so notices the midnight.
    const clock = new ServerClock();
    onTestFinished(announceTime(clock));
    ticker.step(2000);
    clock.sync({ time: Date.parse("2024-02-25T23:59:59.500Z"), openTime: 0, utcOffset: 0 });
    ticker.step(2000);
    expect(midnight).toHaveBeenCalledOnce();
  });
});

it("runs one queued call a tick, by due time and then by arrival", () => {
  const queue = new ExecQueue();
  onTestFinished(() => queue.dispose());
  const ran: string[] = [];
  const run = (name: string) => ran.push(name);
  queue.add(run, null, 100, "late");
  queue.add(run, ran, 0, "replaced");
  // Only the call with the receiver `ran` is replaced; "late" has the same function but another
  // receiver and stays.
  queue.replace(run, ran, 50, "soon");
  for (const name of ["a", "b"]) queue.add(run, null, 0, name);
  ticker.step(TICK_MS);
  expect(ran).toEqual(["a"]);
  ticker.step(200);
  expect(ran).toEqual(["a", "b", "soon", "late"]);
});

it("announces a burst of resizes once, half a second after its first", () => {
  const stage = new Stage();
  const heights: number[] = [];
  StageManager.instance.init(stage);
  listeners.addGevent(QVEvent.RESIZE, () => heights.push(StageManager.stageHeight));
  stage.resizeTo(540, 1000);
  ticker.step(300);
  stage.resizeTo(480, 800);
  ticker.step(200);
  // The second resize, at 300 ms, does not restart the wait: the event comes at 500 ms and reads
  // the newest height.
  expect(heights).toEqual([800]);
  ticker.step(1000);
  expect(heights).toEqual([800]);
  expect([GConfig.$TILE_ROW, GConfig.$TILE_COL]).toEqual([7, 5]);
});
