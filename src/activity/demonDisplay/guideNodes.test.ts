/*
 * Drives the two guide routes of guideNodes through a test app, with plain controls in place of
 * real screens. Each test starts a guide by its id, reports the steps of a screen through
 * App.guide.execute, and lets follow tap whatever the arrow points at. Time is paused and moves
 * only by the steps that follow takes. Both tests share the app and its UI layer; the novice is
 * disposed after each.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import guideFeature from "@/core/guide/feature";
import { VIEW_CLOSED } from "@/core/guide/GuideReport";
import { GuideView } from "@/core/guide/GuideView";
import { StageManager } from "@/core/StageManager";
import soundFeature from "@/core/sound/feature";
import { LayerManager } from "@/core/ui/layers/LayerManager";
import { UIManager } from "@/core/ui/UIManager";
import { type DisplayObject, group, ToggleButtonGroup, ticker } from "@/engine";
import arrowFeature from "@/guide/arrow/feature";
import { LeftToolBar } from "@/mainui/bars/LeftToolBar";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { TabButton } from "@/widgets/frame/TabButton";
import { NoviceNodeDemonCart, NoviceNodeDemonPot } from "./guideNodes";

const [POT, CARDS] = [1, 2];

ticker.pause();
vi.spyOn(MovieEffect.prototype, "play").mockImplementation(() => {});
await startTestApp(soundFeature, guideFeature, arrowFeature, {
  models: () => ({ layer: new LayerManager(), ui: UIManager.instance }),
  guides: { [POT]: NoviceNodeDemonPot, [CARDS]: NoviceNodeDemonCart },
});
App.layer.init(StageManager.stage);

/**
 * Gives a control a fixed box on the UI layer and returns it. All placed controls overlap, which
 * does no harm because follow sends its tap straight to the target.
 */
const place = <T extends DisplayObject>(control: T): T =>
  App.layer.uiLayer.addChild(control.set({ x: 100, y: 200, width: 80, height: 40 }) as T);

const button = place(group());
// Replaces the toolbar's getter, so that a route asking for a button gets this one, whatever type
// it names.
vi.spyOn(LeftToolBar, "instance", "get").mockReturnValue({ getBtnByType: () => button } as unknown as LeftToolBar);

/** A screen of two tabs, as it reports itself. */
function openScreen() {
  const tabs = new ToggleButtonGroup();
  // The second argument of map is the index, so the tabs get the keys 0 and 1.
  const [first, second] = [new TabButton(), new TabButton()].map((tab, tabKey) => place(tab.set({ tabKey })));
  if (!first || !second) throw new Error("no tabs");
  tabs.addToggleButton(first);
  tabs.addToggleButton(second);
  tabs.selectedIndex = 0;
  const closeBtn = place(group());
  App.guide.execute(GuideView.Demon, 1, tabs, closeBtn);
  return { second, closeBtn };
}

/** Taps what the arrow points at, once it takes taps. */
function follow(): DisplayObject | undefined {
  // The target is read before the tap and returned, because the tap may move the guide on to
  // another one.
  ticker.step(700);
  const { target } = App.novice;
  target?.dispatchTap();
  ticker.step(100);
  return target;
}

afterEach(() => App.novice.dispose());

it("leads to the pot's challenge, and out once that is done", () => {
  App.guide.do({ gid: POT });
  expect(follow()).toBe(button);
  const { closeBtn } = openScreen();
  const challengeBtn = place(group());
  App.guide.execute(GuideView.Demon, 2, challengeBtn);
  expect(follow()).toBe(challengeBtn);
  App.guide.execute(GuideView.Demon, 3);
  expect(follow()).toBe(closeBtn);
  expect(App.guide.hasGuide).toBe(false);
});

it("leads to the cards' tab, lets the player pick, and ends with the screen", () => {
  App.guide.do({ gid: CARDS });
  follow();
  const { second } = openScreen();
  expect(follow()).toBe(second);
  const upgradeBtn = place(group());
  App.guide.execute(GuideView.DemonCardPop, 2, upgradeBtn, undefined);
  expect(follow()).toBe(upgradeBtn);
  App.guide.execute(GuideView.Demon, VIEW_CLOSED);
  expect(App.guide.hasGuide).toBe(false);
});
