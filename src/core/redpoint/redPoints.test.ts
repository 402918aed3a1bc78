/*
 * Drives the red-dot queue, the bound dots and the two id batches through a started test app. The
 * ticker is paused before the app starts, so time moves only where a test steps it. All tests
 * share one app and one queue, so each has to let its jobs run or cancel them before the next
 * begins.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { Container, census, Stage, ticker } from "@/engine";
import { App } from "../App";
import { GEvent } from "../events/GEvent";
import { BagType } from "../goods/BagType";
import { GoodsPush } from "../goods/protocol";
import { bindRedPoint } from "./bindRedPoint";
import { DescriptorUtil } from "./DescriptorUtil";
import redPointFeature from "./feature";
import { RedPointQueueUtil, redBagChatSlot } from "./RedPointQueueUtil";

const FRAME = 1000 / 60;

ticker.pause();
const app = await startTestApp(redPointFeature);
const queue = RedPointQueueUtil.instance;

/**
 * Gives up after 60 frames, about a second, so a job that never runs fails the expectation instead
 * of hanging the test.
 */
function stepUntil(done: () => boolean): void {
  for (let frames = 0; frames < 60 && !done(); frames++) ticker.step(FRAME);
}

it("runs each check once for a thousand goods updates in one frame, and leaves nothing behind", () => {
  const tid = SampleGoods.curio(3);
  const listeners = census().listeners;
  const dots = Array.from({ length: 20 }, () => ({
    dot: new Container(),
    check: vi.fn(() => App.goods.getCountByTId(tid) >= 1000),
  }));
  for (const { dot, check } of dots) {
    bindRedPoint(dot, check, [GEvent.GOODS_UPDATE]);
    expect(dot.visible).toBe(false);
    // Binding checks once at once; clearing that call leaves only the queued run to be counted.
    check.mockClear();
  }

  for (let count = 1; count <= 1000; count++) {
    app.push(GoodsPush.changed, [{ id: 1, tid, count, btype: BagType.Materials, time: 0 }]);
  }
  // Twenty jobs at six a frame need four frames. The dots are on no stage, so the periodic rounds
  // skip them and add no calls.
  ticker.step(1000);
  expect(dots.map(({ dot, check }) => [dot.visible, check.mock.calls.length])).toEqual(dots.map(() => [true, 1]));

  for (const { dot } of dots) dot.dispose();
  expect(census().listeners).toBe(listeners);
});

it("puts a dot right within seconds when none of its events tells of the change", () => {
  let isDue = false;
  const stage = new Stage();
  const dots = Array.from({ length: 10 }, () => stage.addChild(new Container()));
  for (const dot of dots) bindRedPoint(dot, () => isDue);
  for (isDue of [true, false]) {
    // One check every ten frames takes 100 frames for ten dots, plus ten for the turn that
    // restarts the round: under two seconds at 60 frames a second.
    ticker.step(4000);
    expect(dots.filter(({ visible }) => visible)).toHaveLength(isDue ? dots.length : 0);
  }
  stage.dispose();
});

it("runs jobs 300 ms after their first request, six in a frame and the oldest first", () => {
  const ran: number[] = [];
  const requestAll = () => {
    for (let job = 0; job < 10; job++) queue.addQueue(`job${job}`, () => ran.push(job));
  };
  requestAll();
  ticker.step(250);
  // These repeats are ignored because the keys are still queued. If they restarted the delay, the
  // first run would come some 300 ms from here, not about 50.
  requestAll();
  queue.delQueue("job1");
  expect(ran).toEqual([]);

  const before = ticker.now;
  stepUntil(() => ran.length > 0);
  expect(ticker.now - before).toBeLessThan(100);
  // The cancelled job 1 takes no place among the six; 7, 8 and 9 are left for the next frame,
  // which makes nine.
  expect(ran).toEqual([0, 2, 3, 4, 5, 6]);
  ticker.step(FRAME);
  expect(ran).toHaveLength(9);
});

it("drops the job of a disposed view, and frees its key for the view that replaces it", () => {
  const [old, next] = [new Container(), new Container()];
  const job = vi.fn();
  queue.addQueue("button", job, old);
  old.dispose();
  // A request for a disposed view returns before it claims the key; otherwise the next line would
  // be ignored as a duplicate.
  queue.addQueue("button", job, old);
  queue.addQueue("button", job, next);
  ticker.step(400);
  expect(job.mock.contexts).toHaveLength(1);
  expect(job.mock.contexts[0]).toBe(next);
});

it("does not lose a change that comes right after a run", () => {
  const handler = vi.fn();
  const request = DescriptorUtil.delayRedPoint({}, handler);
  request();
  stepUntil(() => handler.mock.calls.length > 0);
  request();
  ticker.step(400);
  expect(handler).toHaveBeenCalledTimes(2);
});

it("announces activities together, and red bags a hundred at a time", () => {
  const events = app.record(GEvent.FUNNY_USER_UPDATE);
  const announce = vi.fn();
  redBagChatSlot.fill(announce);
  queue.addFunnyId([1, 2]);
  queue.addFunnyId([3]);
  for (let id = 0; id < 250; id++) queue.addRedBagId(id);

  const totals = new Set<number>();
  // `add` returns the set, so the same expression records the count after each frame and stops at
  // 250.
  stepUntil(() => totals.add(announce.mock.calls.length).has(250));
  expect([...totals]).toEqual([0, 100, 200, 250]);
  expect(events).toEqual([[GEvent.FUNNY_USER_UPDATE, [1, 2, 3]]]);
});
