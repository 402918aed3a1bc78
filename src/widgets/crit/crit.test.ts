/*
 * Checks both crit helpers against real layers, with the ticker stepped by hand and the pictures
 * mocked. The first test follows positions and the light's life; the second counts what has popped
 * at each turn of the queue.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { type Group, group, resources, Texture, ticker } from "@/engine";
import critFeature from "./feature";
import { UpgradeCritSecUtils } from "./UpgradeCritSecUtils";
import { UpgradeCritUtils } from "./UpgradeCritUtils";

await startTestApp(bareLayers, critFeature);
// As on a mini-game host, whose menu button moves the layers down.
App.layer.updateOffY(40);
// Any picture with 99 in its name is missing, which gives the queue a crit that has nothing to
// show.
vi.spyOn(resources, "has").mockImplementation((source) => !source.includes("99"));
vi.spyOn(resources, "getTexture").mockReturnValue(Texture.blank(40, 20));

function controlOnScreen(): Group {
  const control = group({ x: 10, y: 20, width: 100, height: 40 });
  App.layer.uiLayer.addChild(group({ x: 100, y: 200 }, control));
  return control;
}

// The layers and the queue are shared between tests, so leftovers have to run out before the next
// count.
afterEach(() => ticker.step(2000));

it("lights a control and pops from its middle, also after the screen that had the light has closed", () => {
  const first = controlOnScreen();
  UpgradeCritUtils.do(first, 0);
  // The marker still holds the light that was in this parent when the next control is marked.
  first.parent?.dispose();

  const control = controlOnScreen();
  UpgradeCritUtils.do(control, 2);
  // The middle is 100 + 10 + 50 = 160 across and 200 + 20 + 20 = 240 down; the layers' shift of 40
  // must not show.
  expect(App.layer.popLayer.children).toMatchObject([{ x: 160, y: 240 }]);
  // A margin of 6 on each side turns 10, 20, 100 and 40 into 4, 14, 112 and 52.
  expect(control.parent?.getChildByName("critLight")).toMatchObject({ x: 4, y: 14, width: 112, height: 52 });
  ticker.step(400);
  expect(control.parent?.numChildren).toBe(1);
});

it.each<[string, (control: Group) => void, number[]]>([
  ["to its end", () => {}, [1, 1, 2, 2]],
  ["until it is cleared", () => DispatcherManager.dispatch(GEvent.CLEAR_CRIT_QUEUE), [1, 1, 1, 1]],
  ["until its control goes", (control) => control.dispose(), [1, 1, 1, 1]],
])("takes a turn of the queue every 250 ms %s; a crit without a picture takes one too", (_when, interrupt, counts) => {
  const control = controlOnScreen();
  for (const crit of [2, 99, 3]) UpgradeCritSecUtils.do(control, crit);
  interrupt(control);
  // Counted before each step: 2 pops at once, 99 adds nothing at 250 ms, 3 pops at 500 ms, and the
  // empty queue ends the run at 750 ms.
  const popped = counts.map(() => {
    const count = App.layer.popLayer.numChildren;
    ticker.step(250);
    return count;
  });
  expect([popped, UpgradeCritSecUtils.instance.isPlayTween]).toEqual([counts, false]);
});
