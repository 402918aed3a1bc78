/*
 * Runs the guide feature in a test app and checks when guides begin, wait, replace one another and
 * stay away. Each `BagGuide` records its id in `begun` as it makes its first move, so the array
 * shows which guides really started, and in what order. The manager and the player are shared by
 * all tests here.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it, vi } from "vitest";
import { Container, ticker } from "@/engine";
import { App } from "../App";
import { GEvent } from "../events/GEvent";
import { PlayerPush } from "../player/protocol";
import { LayerManager } from "../ui/layers/LayerManager";
import { UIManager } from "../ui/UIManager";
import guideFeature from "./feature";
import { type GuideReport, VIEW_CLOSED } from "./GuideReport";
import { GuideView } from "./GuideView";
import { NoviceNodeBase } from "./NoviceNodeBase";
import { holdGuides, reportClosing } from "./viewReports";

const begun: number[] = [];

/** Ends when the bag closes, and hands over to the guide that its parameter names. */
class BagGuide extends NoviceNodeBase {
  protected override next(): void {
    begun.push(this.gid);
  }

  override execute(...[view, step]: GuideReport): boolean {
    // The parameter is read before `handOver` disposes the node, which clears it. Without one,
    // `Number` gives NaN, and `do` ignores that.
    if (view === GuideView.Bag && step === VIEW_CLOSED) this.handOver(Number(this.gparam));
    return view === GuideView.Bag;
  }
}

// With the ticker paused, a waiting guide checks again only when a test steps a frame.
ticker.pause();
const app = await startTestApp(guideFeature, {
  models: () => ({ layer: new LayerManager(), ui: UIManager.instance }),
  guides: { 1: BagGuide, 2: BagGuide },
});
replaceTables({
  chapter_guide: { 1: { gid: 1, ids: [1, 6] }, 2: { gid: 1, ids: [8], ignore: true }, 3: { gid: 2, ids: [5, 7, 8] } },
});

beforeEach(() => {
  // A guide that the previous test left running would otherwise go on into the next one.
  App.guide.finish();
  begun.length = 0;
});

it("starts the first entry listed for a step, but not at login, for a leap or for a repeat", () => {
  app.push(PlayerPush.info, { chapter: 1 });
  app.push(PlayerPush.sendOver, undefined);
  // Login leaves 1 as the last chapter seen. 5 is a leap and the second 5 a repeat; 6 is one step
  // and begins guide 1; 8 leaps; 7 goes back, which also counts, and begins guide 2; the last 8
  // finds the ignored row 2 before row 3.
  for (const chapter of [5, 5, 6, 8, 7, 8]) app.push(PlayerPush.info, { chapter });
  expect(begun).toEqual([1, 2]);
});

it("replaces a guide without announcing its end, and hands over with it", () => {
  const events = app.record(GEvent.GUIDE_START, GEvent.GUIDE_END);
  const onComplete = vi.fn();
  App.guide.do({ gid: 1 }, onComplete);
  // An unknown id returns before the current guide is released, so its callback must not run yet.
  App.guide.do({ gid: 99 });
  expect(onComplete).not.toHaveBeenCalled();
  App.guide.do({ gid: 2, gpm: 1 });
  expect(onComplete).toHaveBeenCalledOnce();

  const bag = new Container();
  reportClosing(bag, GuideView.Bag);
  bag.dispose();
  expect(begun).toEqual([1, 2, 1]);
  // Guide 2 replaces guide 1 silently. Closing the bag ends guide 2 aloud before guide 1 starts
  // again.
  expect(events.flat()).toEqual(["GUIDE_START", "GUIDE_START", "GUIDE_END", "GUIDE_START"]);
});

it("waits for every holding pop-up and for the bars, deaf to reports", () => {
  const popups = [new Container(), new Container()];
  popups.forEach(holdGuides);
  App.guide.do({ gid: 1 });
  App.guide.do({ gid: 2 });
  expect([App.guide.hasGuide, App.guide.execute(GuideView.Bag, VIEW_CLOSED)]).toEqual([true, null]);

  for (const popup of popups) {
    // The frame passes before each disposal, so the guide is tried with two holders and then with
    // one.
    ticker.step(100);
    popup.dispose();
  }
  App.layer.barLayer.alpha = 0.5;
  ticker.step(100);
  expect(begun).toEqual([]);
  App.layer.barLayer.alpha = 1;
  ticker.step(100);
  expect(begun).toEqual([2]);
});

it("leaves an unguided player alone", () => {
  // Nothing here clears this flag again, so the test stands after those that need guides to start.
  app.push(PlayerPush.info, { unguided: 1 });
  App.guide.do({ gid: 1 });
  expect(App.guide.hasGuide).toBe(false);
});
