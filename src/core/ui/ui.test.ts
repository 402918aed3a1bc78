/*
 * Drives the UI manager and the action queue behind `App` on a bare stage, with the loading and
 * releasing of resource groups replaced by spies, and checks which views are open and which
 * parameters reached them. One manager is built for the whole run, so registrations, the spies'
 * answers and their recorded calls carry over from one test to the next. Tests move fades and
 * queued actions on with `ticker.step`, whereas group loads settle as promises and have to be
 * awaited.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { Group, resources, Stage, skin, ticker } from "@/engine";
import { SCREENS_GROUP } from "@/engine/resources/formats";
import { App } from "../App";
import coreFeature from "../feature";
import { BaseManager } from "../features/BaseManager";
import { ActionQueueBase, ActionType } from "./actions/ActionQueueBase";
import { ShowAvatarAction } from "./actions/ShowAvatarAction";
import { strollSlot, UnaskedPopupAction } from "./actions/UnaskedPopupAction";
import uiFeature from "./feature";
import { UIConst } from "./UIConst";
import { UIUtil } from "./UIUtil";
import { BaseFrame } from "./views/BaseFrame";
import { PopUI } from "./views/PopUI";

const { CHAT, MINE, ARENA, BAG } = UIConst;
const stage = new Stage();
const tips: string[] = [];
const indicator = { shown: false, show: () => (indicator.shown = true), hide: () => (indicator.shown = false) };
/**
 * ARENA is left out, so opening it has to wait for `loadGroup`, while the other three frames are
 * open as soon as `open` returns.
 */
const loadedGroups = new Set<string>([CHAT, MINE, BAG]);
const loadGroup = vi.spyOn(resources, "loadGroup");
const releaseGroup = vi.spyOn(resources, "releaseGroup").mockImplementation(() => {});

/**
 * Supplies the fields that `BaseFrame` uses of its frame group. The empty `id` is overwritten in
 * `init`, and without a close button `touchBlankSpace` has nothing to tap.
 */
const frameSkin = skin("TestFrame", () => {
  const frameGroup = Object.assign(new Group(), { id: "", title: "", closeButton: undefined });
  return { root: frameGroup, parts: { frameGroup } };
});

class TestFrame extends BaseFrame {
  /**
   * One entry per `preData` call, so `[[2]]` means a single call with 2. A frame opened without
   * parameters is expected to leave this empty.
   */
  readonly received: unknown[][] = [];
  constructor(id: string) {
    super(id, frameSkin);
  }
  override preData(...params: unknown[]): void {
    this.received.push(params);
  }
}

class TestPopup extends PopUI {
  constructor() {
    super("TestPopup");
    // Small enough that a tap at (5, 5) falls beside the pop-up while one at (270, 480) hits it.
    this.set({ width: 100, height: 100 });
  }
}

/**
 * Answers "closed" for a frame that is not open, to tell it from an open one that was given
 * nothing, which yields an empty list.
 */
function paramsOf(id: typeof CHAT | typeof MINE | typeof ARENA) {
  const frame = App.ui.getUIById(id);
  return frame instanceof TestFrame ? frame.received : "closed";
}

const loadsEnded = () => vi.waitFor(() => expect(App.ui.isLoading).toBe(false));

beforeAll(() => {
  vi.stubGlobal("vyrPlatSdk", { getMenuButtonOffY: () => {} });
  vi.spyOn(console, "warn").mockImplementation(() => {});
  // A group that can be held needs no loading, which is what lets CHAT, MINE and BAG open
  // synchronously.
  vi.spyOn(resources, "holdGroup").mockImplementation((name) => name === SCREENS_GROUP || loadedGroups.has(name));
  const manager = new BaseManager([coreFeature, uiFeature]);
  manager.initGConfig(stage);
  manager.initSetting(stage);
  App.msgtip = { show: (text) => tips.push(text) };
  App.ui.setLoading(indicator);
  // Passes the class itself under its id instead of an importing function, so no code has to be
  // fetched and any waiting comes from the resource group.
  for (const id of [CHAT, MINE, ARENA, BAG]) App.ui.addFrame(id, { [id]: TestFrame });
});

afterEach(() => {
  App.ui.closeAll();
  // Closing a pop-up only starts its fade; without this step it would still be on its layer when
  // the next test begins.
  ticker.step(200);
});

describe("frames", () => {
  it("replace one another, and close when opened twice", () => {
    App.ui.open(CHAT, 1);
    App.ui.open(MINE, 2);
    expect([paramsOf(CHAT), paramsOf(MINE)]).toEqual(["closed", [[2]]]);
    App.ui.open(MINE);
    expect(App.ui.existUI).toBe(false);
  });

  it("can be tried again after a failed load, and keep nothing of a failed or overtaken opening", async () => {
    // Only the first load fails. The resolved answer stays in place for the later calls.
    loadGroup.mockRejectedValueOnce(new Error("offline")).mockResolvedValue();
    App.ui.open(ARENA, "failed");
    expect(indicator.shown).toBe(true);
    await loadsEnded();
    expect([indicator.shown, tips.length, paramsOf(ARENA)]).toEqual([false, 1, "closed"]);

    App.ui.open(ARENA, "overtaken");
    App.ui.open(CHAT);
    await loadsEnded();
    expect([indicator.shown, paramsOf(ARENA), paramsOf(CHAT)]).toEqual([false, "closed", []]);

    App.ui.open(ARENA);
    await loadsEnded();
    // An empty list shows that neither "failed" nor "overtaken" was kept for this third opening.
    expect(paramsOf(ARENA)).toEqual([]);
  });

  it("lead back, screen by screen, to where each was opened from, but never in circles", () => {
    App.ui.open(CHAT, 3);
    App.ui.open(MINE, "tab");
    App.ui.open(BAG);
    App.ui.close(BAG);
    expect(paramsOf(MINE)).toEqual([["tab"]]);
    // Disposing the frame directly has to lead back just as `close` does.
    App.ui.getUIById(MINE)?.dispose();
    expect(paramsOf(CHAT)).toEqual([[3]]);

    // CHAT is reached again by way of CHAT and MINE. `trailTo` finds it at index 0 and cuts the
    // trail to nothing, so closing it opens no other screen.
    App.ui.open(MINE);
    App.ui.open(CHAT);
    App.ui.close(CHAT);
    expect(App.ui.existUI).toBe(false);
  });

  it("keep their way back when they are opened afresh, and lose it with the trail or on the map", () => {
    // Opens MINE from CHAT, runs the steps, closes MINE and answers where that led; undefined
    // means that the way back was lost.
    const screenAfter = (...steps: (() => void)[]) => {
      App.ui.closeAll();
      App.ui.open(CHAT);
      App.ui.open(MINE);
      for (const step of steps) step();
      App.ui.close(MINE);
      return App.ui.getExistUIFrame()?.id;
    };
    expect(screenAfter(() => App.ui.openAfresh(() => App.ui.open(MINE)))).toBe(CHAT);
    expect(screenAfter(() => App.ui.leadTo(() => App.ui.open(MINE)))).toBe(CHAT);
    expect(screenAfter(() => App.ui.forgetTrail())).toBeUndefined();
    expect(
      screenAfter(
        () => App.ui.closeAll(),
        () => App.ui.open(MINE),
      ),
    ).toBeUndefined();
  });

  it("let go of the art of an opening that was overtaken", async () => {
    loadGroup.mockResolvedValue();
    // The spy still holds the calls of earlier tests, and the check below compares the complete
    // list.
    releaseGroup.mockClear();
    App.ui.open(ARENA);
    App.ui.open(CHAT);
    await loadsEnded();
    expect(releaseGroup.mock.calls).toEqual([[ARENA]]);
  });

  it("keep their parameters when a pop-up joins them while they load", async () => {
    loadGroup.mockResolvedValue();
    App.ui.open(ARENA, "tab");
    App.ui.popup(ARENA, TestPopup);
    await loadsEnded();
    expect(paramsOf(ARENA)).toEqual([["tab"]]);
  });

  it("reopen after the player has left the map they led to", () => {
    // The last argument is handed to the frame when it reopens. Arriving on map 900 opens nothing;
    // moving on to map 1 does.
    App.ui.enterMapOpenUI(900, MINE, null, false, "floor");
    App.ui.$enterMap(900);
    expect(paramsOf(MINE)).toBe("closed");
    App.ui.$enterMap(1);
    expect(paramsOf(MINE)).toEqual([["floor"]]);
    // The record is used up by the first return, so entering map 1 again leaves MINE closed.
    App.ui.closeAll();
    App.ui.$enterMap(1);
    expect(paramsOf(MINE)).toBe("closed");
  });

  it("leave what the player has opened meanwhile, or closes for a while, before them", async () => {
    App.ui.enterMapOpenUI(900, MINE);
    App.ui.open(CHAT, 3);
    App.ui.$enterMap(1);
    const comeBack = App.ui.setAside();
    expect([App.ui.existUI, paramsOf(MINE)]).toEqual([false, "closed"]);
    comeBack();
    expect(paramsOf(CHAT)).toEqual([[3]]);

    App.ui.setAside();
    App.ui.enterMapOpenUI(900, MINE);
    loadGroup.mockResolvedValue();
    // ARENA is still loading when the map changes, yet already counts as opened by the player and
    // keeps MINE from taking its place.
    App.ui.open(ARENA);
    App.ui.$enterMap(1);
    await loadsEnded();
    expect(App.ui.getExistUIFrame()?.id).toBe(ARENA);
  });

  it.each(["before", "after"])("then still lead back, if they were recorded %s the screens closed", (order) => {
    App.ui.open(CHAT);
    App.ui.open(MINE);
    // Recording must still find the way to MINE just after `closeAll`, although a plain `open` at
    // that point would start without one.
    if (order === "after") App.ui.closeAll();
    App.ui.enterMapOpenUI(900, MINE);
    App.ui.closeAll();
    App.ui.$enterMap(900);
    App.ui.$enterMap(1);
    App.ui.close(MINE);
    expect(paramsOf(CHAT)).toEqual([]);
  });

  it("stay closed on every way back once the player has no business there", () => {
    let isMember = true;
    App.ui.returnOnlyWhile(() => isMember, new Set([MINE]));
    App.ui.open(MINE);
    App.ui.open(CHAT);
    App.ui.close(CHAT);
    expect(paramsOf(MINE)).toEqual([]);
    App.ui.open(CHAT);
    isMember = false;
    App.ui.close(CHAT);
    App.ui.enterMapOpenUI(900, MINE);
    App.ui.$enterMap(1);
    expect(paramsOf(MINE)).toBe("closed");
    // `returnOnlyWhile` offers no way to withdraw a term, so this one stays with the manager and
    // must hold again for the tests that follow.
    isMember = true;
  });

  it("coexist for one popupWithFrame only", () => {
    App.ui.open(CHAT);
    // MINE coexists only for the opening made here, which is why the plain `open` further down
    // closes CHAT.
    UIUtil.popupWithFrame(MINE, TestPopup);
    expect([App.ui.hasUI(CHAT), App.ui.hasUI(MINE)]).toEqual([true, true]);
    App.ui.close(MINE);
    App.ui.open(MINE);
    expect(App.ui.hasUI(CHAT)).toBe(false);
  });
});

describe("pop-ups", () => {
  it("close with their owner, and announce it once, after fading", () => {
    const owned = App.ui.popup(CHAT, TestPopup);
    const free = App.ui.popup(null, TestPopup);
    const announced = vi.fn();
    owned.on("DISPOSE", announced);
    App.ui.close(CHAT);
    expect(announced).not.toHaveBeenCalled();
    ticker.step(100);
    // A second disposal, 100 ms after closing began, must not add another announcement.
    owned.dispose();
    ticker.step(100);
    expect([announced.mock.calls.length, free.disposed]).toEqual([1, false]);
    free.dispose();
  });

  it("load behind the indicator, which a frame opening meanwhile does not take away", async () => {
    loadGroup.mockResolvedValue();
    App.ui.addPopUI("TestPopup", async () => ({ TestPopup }));
    const shown = App.ui.showPopupByName("TestPopup");
    // CHAT opens at once from its loaded group, and finishing that must not hide the indicator
    // that the pop-up still needs.
    App.ui.open(CHAT);
    expect(indicator.shown).toBe(true);
    const popup = await shown;
    expect([indicator.shown, popup?.stage]).toEqual([false, stage]);
    popup?.dispose();
  });

  it("close one by one, topmost first, on a tap beside them but not on one within", () => {
    const popups = [App.ui.popup(null, TestPopup), App.ui.popup(null, TestPopup)];
    const closedAfterTap = (x: number, y: number) => {
      // Lets the effects run out before and after the tap, so that `disposed` reflects its
      // outcome. The second pop-up lies on top, hence `[false, true]` after the first tap beside
      // them.
      ticker.step(200);
      stage.touches.tap(x, y);
      ticker.step(200);
      return popups.map((popup) => popup.disposed);
    };
    expect(closedAfterTap(270, 480)).toEqual([false, false]);
    expect(closedAfterTap(5, 5)).toEqual([false, true]);
    expect(closedAfterTap(5, 5)).toEqual([true, true]);
    expect(App.layer.popLayer.numChildren).toBe(0);
  });
});

it("keeps a pop-up that nobody has asked for from coming over another, or over a fight", () => {
  const started = vi.fn();
  let isFighting = true;
  // The slot's answer decides whether the action may start. Here two obstacles are removed in
  // turn: first the open pop-up, then the fight.
  strollSlot.fill(() => !isFighting);
  class News extends UnaskedPopupAction<[]> {
    protected override execute(): void {
      started();
      this.overAction();
    }
  }
  const question = App.ui.popup(null, TestPopup);
  App.aqueue.addAction(News);
  ticker.step(1000);
  expect(started).not.toHaveBeenCalled();
  question.dispose();
  ticker.step(1000);
  expect(started).not.toHaveBeenCalled();
  isFighting = false;
  ticker.step(1000);
  expect(started).toHaveBeenCalledOnce();
});

it("runs one action of a type at a time, holds main-screen actions back, and drops stale ones", () => {
  const started: ActionQueueBase[] = [];
  class Waiting extends ActionQueueBase<[]> {
    protected override execute(): void {
      // Only notes the start. The action goes on running, and blocks others of its type, until the
      // test calls `overAction`.
      started.push(this);
    }
  }
  class OnMainScreen extends Waiting {
    override readonly actionType = ActionType.OnMainScreen;
  }
  const startedAfter = (ms: number) => {
    ticker.step(ms);
    return started.map((action) => action.actionType);
  };
  App.ui.open(CHAT);
  for (const action of [OnMainScreen, Waiting, Waiting, Waiting]) App.aqueue.addAction(action);
  // OnMainScreen was queued first but is held back while CHAT is open, so one Waiting starts and
  // the other two wait for it.
  expect(startedAfter(100)).toEqual([1]);
  started[0]?.overAction();
  expect(startedAfter(100)).toEqual([1, 1]);
  App.ui.closeAll();
  // The second Waiting is still running, but OnMainScreen has another type and starts beside it
  // once the screens are closed.
  expect(startedAfter(100)).toEqual([1, 1, 2]);
  expect(startedAfter(301_000)).toEqual([1, 1, 2]);
});

it("goes on after an appearance that could not be presented", () => {
  const goesOn = vi.fn();
  // `goesOn` is the callback that the action owes its caller; it must come exactly once even when
  // nothing could be shown.
  App.aqueue.addAction(ShowAvatarAction, 149, 1, 1, 149, 1, goesOn);
  ticker.step(100);
  expect(goesOn).toHaveBeenCalledOnce();
});
