/*
 * Drives the guide arrow through taps and stepped time in a started test app. The ticker is
 * paused, so ten seconds of waiting are one `ticker.step`, and nothing happens between two steps.
 * Controls and arrow callbacks write to one shared list, `heard`, whose order shows which of them
 * ran first. The clean-up after a test doesn't end a guide, so a test that leaves one running has
 * to finish it.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import guideFeature from "@/core/guide/feature";
import { NoviceArrowData } from "@/core/guide/NoviceArrowData";
import { NoviceNodeBase } from "@/core/guide/NoviceNodeBase";
import { StageManager } from "@/core/StageManager";
import soundFeature from "@/core/sound/feature";
import { LayerMode } from "@/core/ui/layers/Layer";
import { LayerManager } from "@/core/ui/layers/LayerManager";
import { UIManager } from "@/core/ui/UIManager";
import { group, ticker } from "@/engine";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { above, type GuideStep, NoviceRoute } from "../route";
import { TaskManager } from "../task/TaskManager";
import arrowFeature from "./feature";
import { Spotlight } from "./Spotlight";

/**
 * The control is made along with the route and not inside the step, so the step returns the same
 * one however often it is called.
 */
class LockedTabGuide extends NoviceRoute {
  protected route(): GuideStep[] {
    const target = control("locked tab");
    return [() => ({ target, tip: above(), detour: true })];
  }
}

/** What the player does with its control is up to the test. */
class LessonGuide extends NoviceRoute {
  /**
   * Both controls are on the layer from the start, as `map` makes them before any step is called.
   */
  protected route(): GuideStep[] {
    return ["entrance", "page"].map((name) => {
      const target = control(name);
      return () => ({ target, tip: above() });
    });
  }
}

// Paused before the app starts, so that no timer set during the start runs by itself.
ticker.pause();
vi.spyOn(MovieEffect.prototype, "play").mockImplementation(() => {});
await startTestApp(soundFeature, guideFeature, arrowFeature, {
  models: () => ({ layer: new LayerManager(), ui: UIManager.instance, task: new TaskManager() }),
  guides: { 1: NoviceNodeBase, 2: LockedTabGuide, 3: LessonGuide },
});
// Leads the tasks of the last test to guide 3, whose first control is "entrance".
replaceTables({ task_guide: { 1: { gid: 3, ids: [1] } } });
App.layer.init(StageManager.stage);

const heard: string[] = [];

/**
 * They all lie at the same place, so tests tap an object directly and not a position.
 */
function control(name: string) {
  const made = App.layer.uiLayer.addChild(group({ x: 100, y: 200, width: 80, height: 40 }));
  return made.on("tap", () => heard.push(name));
}

/**
 * The callback joins the request after `show`, so the arrow has to read it when the tap comes. It
 * records `true` for a tap on the target, and `false` for one elsewhere or by the arrow itself.
 */
function pointAt(name: string, fields: Partial<NoviceArrowData> = {}) {
  const target = control(name);
  const request = Object.assign(new NoviceArrowData(target), fields);
  App.novice.show(request);
  request.setCallBack((tapped) => heard.push(`callback ${tapped}`));
  return { target, request };
}

afterEach(() => {
  App.novice.dispose();
  App.playerVo.chapter = 1;
  heard.length = 0;
});

// The tap at 300 ms is lost and the one at 600 ms counts. The label is a child of the target,
// which is enough, and the callback runs before the control's own listener. The 20 seconds after
// it show that an arrow once used doesn't tap again.
it("swallows an early tap, and lets a later one through from inside the target", () => {
  const label = pointAt("button").target.addChild(group());
  ticker.step(300);
  label.dispatchTap();
  expect(heard).toEqual([]);
  ticker.step(300);
  label.dispatchTap();
  ticker.step(20_000);
  expect(heard).toEqual(["callback true", "button"]);
});

it("turns a tap on nothing into one on the click object", () => {
  pointAt("button", { evtobj: control("stand-in") });
  ticker.step(600);
  StageManager.stage.dispatchTap();
  expect(heard).toEqual(["callback false", "stand-in"]);
});

// The taps come at 1600, 2100 and 2700 ms. The first two reach nobody and leave the arrow where it
// is; the third reaches the other control and ends the guide.
it("only beckons at a tap on another control, and lets the player who insists have their way", () => {
  App.guide.do({ gid: 1 });
  const { target } = pointAt("button");
  const other = control("other");
  ticker.step(1600);
  other.dispatchTap();
  ticker.step(500);
  other.dispatchTap();
  expect([heard, App.novice.target]).toEqual([[], target]);
  ticker.step(600);
  other.dispatchTap();
  expect([heard, App.guide.hasGuide]).toEqual([["callback false", "other"], false]);
});

// The first arrow taps by itself after ten seconds. In the test of the click object a tap on the
// stage counted after 600 ms; here one after 900 ms still doesn't, because an automatic tap came
// just before.
it("takes no tap that was meant for an arrow which has just tapped for the player", () => {
  pointAt("first");
  ticker.step(10_100);
  const { target } = pointAt("second");
  ticker.step(900);
  StageManager.stage.dispatchTap();
  expect([heard, App.novice.target]).toEqual([["callback false", "first"], target]);
});

// The callback still runs, but the button hears nothing and the guide is over.
it("ends the guide instead, past the early chapters", () => {
  App.playerVo.chapter = StaticData.AUTO_CLICK_CH + 1;
  App.guide.do({ gid: 1 });
  pointAt("button");
  ticker.step(10_100);
  expect([heard, App.guide.hasGuide]).toEqual([["callback false"], false]);
});

// Had the second arrow inherited the 2000 ms of the first, it would have tapped after 8000 ms, so
// silence at 9000 ms proves a fresh count. The new callback replaces the recording one, which is
// why only "button" is heard, and the arrow that it shows outlives the tap.
it("gives each arrow its own ten seconds, also one that a callback aims at the same control", () => {
  pointAt("replaced");
  ticker.step(2000);
  const { target, request } = pointAt("button");
  request.setCallBack(() => App.novice.show(new NoviceArrowData(target)));
  ticker.step(9000);
  expect(heard).toEqual([]);
  ticker.step(1100);
  expect([heard, App.novice.target]).toEqual([["button"], target]);
});

// The first touch starts the second of rest, and 900 ms fall short of it. A finger held down for
// 3000 ms isn't rest either: the count starts anew when it lifts, and 1100 ms later the arrow is
// there.
it("appears, and darkens the rest, only once the player has left the screen alone for a second", () => {
  const lights = () => App.layer.uiLayer.children.filter((child) => child instanceof Spotlight).length;
  const { touches } = StageManager.stage;
  touches.tap(5, 5);
  pointAt("button");
  ticker.step(900);
  touches.begin(5, 5);
  ticker.step(3000);
  expect([App.novice.stage, lights()]).toEqual([null, 0]);
  touches.end(5, 5);
  ticker.step(1100);
  expect([App.novice.parent, lights()]).toEqual([App.layer.uiLayer, 1]);
  App.novice.dispose();
  expect(lights()).toBe(0);
});

// Once on stage the target's middle is at (110 + 40, 200 + 20) = (150, 220), and the offset of
// (-53, -54) puts the arrow at (97, 166). The shift by 10 comes after `show`, so a position taken
// at that moment would be wrong.
it("waits for its target to come on stage, and follows it", () => {
  const target = group({ x: 100, y: 200, width: 80, height: 40 });
  App.novice.show(new NoviceArrowData(target).setOffset(-53, -54));
  expect(App.novice.stage).toBeNull();
  App.layer.uiLayer.addChild(target).x += 10;
  ticker.step(50);
  expect([App.novice.x, App.novice.y]).toEqual([97, 166]);
});

// The arrow gives up its target while the notice covers it, so 20 seconds pass without an
// automatic tap. The guide itself goes on and aims at the same control again.
it("taps for nobody beneath a notice, and points again once that is gone", () => {
  App.guide.do({ gid: 3 });
  ticker.step(1100);
  const { target } = App.novice;
  const notice = group();
  App.layer.stageTopLayer.addToLayer(notice, LayerMode.Cover);
  ticker.step(20_000);
  expect([heard, App.novice.target]).toEqual([[], undefined]);
  notice.dispose();
  ticker.step(50);
  expect([target?.stage, App.novice.target]).toEqual([StageManager.stage, target]);
  App.guide.finish();
});

// The 25 seconds leave time for two automatic taps, so a single entry shows that the arrow didn't
// come back.
it("does not return to a detour that led nowhere", () => {
  App.guide.do({ gid: 2 });
  ticker.step(25_000);
  expect([heard, App.novice.target]).toEqual([["locked tab"], undefined]);
});

it("drops the guide of a task that the player does without it, but leads on whoever follows it", () => {
  // Returns the task object itself, so that a test can raise its `pro` later, as when the player
  // makes progress without the guide.
  const teach = () => {
    const task = { tid: 2, tt: 1, pro: 0, fin: false, tem: { tid: 2, tt: 1, type: 1, mv: 1 } };
    App.task.taskVo = task;
    DispatcherManager.dispatch(GEvent.COMPLETE_TASK, 1);
    return task;
  };
  // Three cases follow: progress while `isShowPop` is set, progress before any arrow has tapped,
  // and progress after the tap on the entrance. Only the last keeps its guide.
  App.guide.isShowPop = true;
  const waiting = teach();
  ticker.step(50);
  waiting.pro = 1;
  ticker.step(50);
  expect(App.guide.hasGuide).toBe(false);

  App.guide.isShowPop = false;
  const begun = teach();
  ticker.step(50);
  begun.pro = 1;
  ticker.step(50);
  expect(App.guide.hasGuide).toBe(false);

  const followed = teach();
  ticker.step(600);
  // A card that the task before has brought is shown first.
  expect(App.novice.target).toBeUndefined();
  // Together with the 600 ms before, this passes the second at which the arrow appears; the next
  // step passes its ten seconds.
  ticker.step(500);
  ticker.step(10_100);
  followed.pro = 1;
  ticker.step(50);
  expect([heard, App.guide.hasGuide]).toEqual([["entrance"], true]);
  App.guide.finish();
});
