/*
 * Checks the bubbles and the score icon in a started test app whose clock moves only when a test
 * steps the ticker. The spy on `addEffect` gathers the bubbles that were put on the map, and
 * `bubblesAfter` reads their text and place from it. The app, its layers and the icon pool are
 * shared, so tests put back or dispose what they change.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { resources, Texture, TICK_MS, ticker } from "@/engine";
import { AvatarLayer } from "@/world/avatar/AvatarLayer";
import { MapChatPop } from "@/world/chat/MapChatPop";
import { NodeVO } from "../maps/NodeVO";
import { RoleVO } from "../records/RoleVO";
import type { BasePopAction } from "./BasePopAction";
import { ExpGainAction } from "./ExpGainAction";
import { MonsterPopAction } from "./MonsterPopAction";
import { RolePopAction } from "./RolePopAction";

const app = await startTestApp(bareLayers);
GApp.avatarLayer = new AvatarLayer();
vi.spyOn(resources, "getTexture").mockReturnValue(Texture.blank(8, 8));
const added = vi.spyOn(GApp.avatarLayer, "addEffect");

function bubblesAfter(ms: number, action: BasePopAction) {
  // The clock moves first, then the action is updated once, so a single update sees the whole
  // jump.
  ticker.step(ms);
  action.update();
  // A bubble that was added twice counts once, and a hidden one drops out because it has no
  // parent.
  const shown = [...new Set(added.mock.calls.map(([bubble]) => bubble))].filter(({ parent }) => parent);
  return shown.map((bubble) => [
    bubble instanceof MapChatPop ? bubble.parts.msgTxt.text : "emoticon",
    bubble.x,
    bubble.y,
  ]);
}

function moveBars(offset: number): void {
  App.layer.updateOffY(offset);
  App.layer.validateNow();
}

it("keeps a role's newest bubble over its head for three seconds", () => {
  const figure = { x: 100, y: 500, heady: 120 };
  const action = RolePopAction.create(figure, new RoleVO());
  action.popChatMsg("你好");
  expect(bubblesAfter(2000, action)).toEqual([["你好", 100, 380]]);
  action.popEmoticonMsg(1);
  figure.x = 160;
  // The emoticon began at 2000 ms and hides at 5000. At 4900 it still shows, though the chat
  // line's own time ended at 3000.
  expect(bubblesAfter(2900, action)).toEqual([["emoticon", 160, 380]]);
  expect(bubblesAfter(200, action)).toEqual([]);
});

it.each([
  { x: 270, slide: 0 },
  { x: 100, slide: 22 },
  { x: 440, slide: -22 },
  { x: -200, slide: 34 },
])("slides a bubble at $x by $slide, and leaves its tail on the speaker", ({ x, slide }) => {
  const bubble = new MapChatPop();
  bubble.preData("好");
  bubble.show();
  bubble.pointAt(x, 300);
  const { content, tail } = bubble.parts;
  // The tail shifts back by as much as the content slides: 22 and -22 add up to 0.
  expect([content.x, content.x + tail.shiftX]).toEqual([slide, 0]);
  bubble.dispose();
});

it.each([
  { y: 300, rests: 300 },
  { y: 60, rests: 205 },
  { y: 60, rests: 245, menuButton: 40 },
  { y: -200, rests: -200 },
])("keeps a bubble at $y clear of the life bar if its speaker is in sight", ({ y, rests, menuButton = 0 }) => {
  moveBars(menuButton);
  const bubble = new MapChatPop();
  bubble.preData("好");
  bubble.show();
  bubble.pointAt(270, y);
  expect(bubble.y).toBe(rests);
  bubble.dispose();
  // The bar offset belongs to the shared layers and would move the bubbles of later tests.
  moveBars(0);
});

it("lets a boss say its lines in turn, until it is disposed", () => {
  const boss = Object.assign(new NodeVO(), { chatPops: ["来者何人", "休走"] });
  const action = MonsterPopAction.create({ x: 0, y: 500, heady: 200 }, boss);
  // The first line is due at 1200 ms and said at 1500, so it hides at 4500 and the next is due at
  // 10500. The steps look at 1500, 5500 and 10600.
  const said = [1500, 4000, 5100].map((ms) => bubblesAfter(ms, action));
  expect(said).toEqual([[["来者何人", 0, 270]], [], [["休走", 0, 270]]]);
  action.dispose();
  expect(bubblesAfter(9100, action)).toEqual([]);
});

it("flies a score icon to its target after a hundred ticks, and uses it again", () => {
  const arrivals = app.record(GEvent.GAIN_ACTION_OVER);
  const fly = () => ExpGainAction.do(2, 50, { x: 100, y: 100 }, { x: 138, y: 98 });
  const icon = fly();
  // The icon rises 50 times 0.04, from 100 to 98, which leaves 38 pixels to the side. From tick
  // 101 it flies 4 a tick: 36 by tick 109, and the rest on tick 110.
  ticker.step(109 * TICK_MS);
  expect(arrivals).toEqual([]);
  ticker.step(TICK_MS);
  expect([arrivals, icon.x, icon.parent]).toEqual([[["GAIN_ACTION_OVER", 2, 50]], 138, null]);
  expect(fly()).toBe(icon);
  // The second flight took the icon out of the pool, so this covers one that is still on its way.
  ExpGainAction.clearPool();
  expect([icon.parent, icon.disposed]).toEqual([null, true]);
});
