/*
 * Pushes server messages through MapMsgProxy in a small test app and checks which events, alerts
 * or scene entries come out. One app is shared by all the cases, so the campaign model keeps what
 * earlier pushes stored. Entering a scene is replaced by a spy that does nothing; its calls pile
 * up across cases, which is why those that look at it clear it first.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { Alert } from "@/core/ui/Alert";
import { ticker } from "@/engine";
import { CampaignManager } from "@/pve/campaign/CampaignManager";
import { ExitReason, MapPush } from "@/world/map/protocol";
import { SceneManager } from "@/world/scene/SceneManager";
import { MapMsgProxy } from "./MapMsgProxy";
import { startBarrageSlot } from "./mapSlots";

const app = await startTestApp(
  defineFeature({
    models: () => ({ scene: new SceneManager(), campaign: new CampaignManager() }),
    proxies: [MapMsgProxy],
  }),
);
const enter = vi.spyOn(App.scene, "enter").mockImplementation(() => {});

it("turns pushed nodes into records, and comments only on living ones", () => {
  const commented: number[] = [];
  startBarrageSlot.fill((id) => commented.push(id));
  const events = app.record(GEvent.MAP_SP_BOSS, GEvent.MAP_BOSS_NODES);
  // An empty push must stay silent: the two events expected below both come from the push after
  // it.
  app.push(MapPush.nodes, []);
  app.push(MapPush.nodes, [
    { id: 1, sp: 1, nodeType: 89, head: 201, p4: 3, attr: { hp: 900, lefthp: 400 } },
    null,
    { id: 2, sp: 1, nodeType: 20, s: 2 },
  ]);
  const living = { icon: 201, index: 3, isboss: true, filterCamera: true, attr: { lefthp: 400 } };
  // Both nodes have sp 1 and the later one wins, so the special boss is node 2. The null between
  // them is dropped from the list.
  expect(events).toMatchObject([
    [GEvent.MAP_SP_BOSS, { id: 2 }],
    [GEvent.MAP_BOSS_NODES, [living, { state: 2, isboss: false, filterCamera: false }]],
  ]);
  expect(commented).toEqual([1]);
});

it.each([
  [{ 7: 3 }, [{ tid: 7, count: 3 }]],
  [{}, [{ tid: 1, count: 1 }]],
])("takes a result's awards from its items %o, if it has any", (item, awards) => {
  const events = app.record(GEvent.MAP_RESULT);
  // A filled item { 7: 3 } replaces the awards that were sent along, while an empty one leaves
  // them as they are.
  app.push(MapPush.result, { stype: 107, r: 1, item, awards: [{ tid: 1, count: 1 }] });
  expect(events).toMatchObject([[GEvent.MAP_RESULT, { awards }]]);
});

it.each([
  [undefined, "36", "confirm"],
  [ExitReason.GuildWar, "familywar28", "cancel"],
] as const)("leads from the forced exit %s back to the chapter", (t, text, answer) => {
  enter.mockClear();
  app.push(MapPush.forcedExit, { t });
  // The alert alone must not move the player; the entry comes with the answer.
  expect([app.shown, enter.mock.calls]).toEqual([[Language.getString(text)], []]);
  vi.mocked(Alert.show).mock.lastCall?.[1]?.[answer]?.();
  expect(enter.mock.calls).toEqual([[1001, true]]);
});

it("leads home whoever leaves the notice of an ended map unanswered", () => {
  enter.mockClear();
  app.push(MapPush.forcedExit, { t: ExitReason.Ended });
  // Nine seconds fall short of the ten that the notice stays; two more make eleven and pass it.
  ticker.step(9 * MS_PER_SECOND);
  expect(enter).not.toHaveBeenCalled();
  ticker.step(2 * MS_PER_SECOND);
  expect(enter.mock.calls).toEqual([[1001, true]]);
});

it.each([
  [true, []],
  [false, [[1001, false]]],
])("returns silently only from a fight (free to switch: %s)", (isFree, entries) => {
  enter.mockClear();
  vi.spyOn(App.scene, "isCanSwitc").mockReturnValue(isFree);
  app.push(MapPush.forcedExit, { t: ExitReason.Silent });
  expect(enter.mock.calls).toEqual(entries);
});

it("announces only what changed in the camps' times", () => {
  const events = app.record(GEvent.UNREAL_MONSTER_OPEN, GEvent.UNREAL_MONSTER_CLOSE, GEvent.UNREAL_CAMP_TIME_CHANGE);
  // The first push differs from the empty store in both keys, the second repeats it and announces
  // nothing, and the third changes s_1 alone, so the time event comes once.
  for (const open of [1, 1, 0]) app.push(MapPush.unrealCampTimes, { s_1: open, nt_1: 500 });
  expect(events.flat()).toEqual([
    GEvent.UNREAL_MONSTER_OPEN,
    GEvent.UNREAL_CAMP_TIME_CHANGE,
    GEvent.UNREAL_MONSTER_CLOSE,
  ]);
});
