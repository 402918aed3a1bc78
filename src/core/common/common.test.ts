/*
 * Drives the common and settings features with server pushes and clock steps, then compares the
 * texts shown, the events dispatched and the requests sent. One test app serves the whole file.
 * Expectations compare whole lists, so shown texts and requests must not carry over from one test
 * to the next.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { atOnce, ticker } from "@/engine";
import settingsFeature from "../settings/feature";
import { DisplayQuality, SettingsPush, SettingsRequest } from "../settings/protocol";
import { loginMessageSlot } from "./CommonMsgProxy";
import { CommonPush, CommonRequest } from "./protocol";

const app = await startTestApp(settingsFeature);
// Takes the place of the login part, so that a code handed to the slot can be recognised in the
// shown text.
loginMessageSlot.fill((code) => `login ${code}`);

// One row for each path: success, a code of the login part, a code of renaming, and 113, just past
// the last renaming code.
it.each([
  [1, [], true],
  [5, ["login 5"], false],
  [101, ["这个名字已被他人使用"], false],
  [113, [], false],
])("reports rename result %i", (res, shown, succeeded) => {
  const events = app.record(GEvent.RENAME_RES_UI);
  app.push(CommonPush.renameResult, { res });
  expect([app.shown, events]).toEqual([shown, [["RENAME_RES_UI", succeeded]]]);
});

// Kind 3 speaks up only for result 2, kind 11 treats 0 like any result other than 1, and 99 has no
// reaction at all.
it.each([
  [{ c: 3, r: 1 }, [], []],
  [{ c: 3, r: 2 }, [], [["UPSTAR_FAIL", 2]]],
  [{ c: 11, r: 0 }, ["buy07"], []],
  [{ c: 20, r: 1, userId: 7 }, ["chat159"], [["GM_CHAT_DEL_WINDOW", 7]]],
  [{ c: 99, r: 1 }, [], []],
])("reacts to the operate result %j", (result, keys, announced) => {
  const events = app.record(GEvent.UPSTAR_FAIL, GEvent.GM_CHAT_DEL_WINDOW);
  app.push(CommonPush.operateResult, result);
  expect([app.shown, events]).toEqual([keys.map((key) => Language.getString(key)), announced]);
});

it("names goods in a server's tip and keeps markup out of it", () => {
  app.push(CommonPush.tip, { key: "attr1", args: [{ tid: Currency.gold }, "<b>"] });
  expect(app.shown).toEqual(["铜钱+&lt;b&gt;"]);
});

// This needs a key that the language pack lacks and a login not yet completed. The text is added
// before `completeLogin` because the waiting notice looks it up when `SEND_OVER` fires.
it("holds a server's tip back until its text has come", () => {
  app.push(CommonPush.tip, { key: "of_a_late_feature" });
  expect(app.shown).toEqual([]);
  Language.add({ of_a_late_feature: "来了" });
  atOnce(App.common.completeLogin());
  expect(app.shown).toEqual(["来了"]);
});

// The second push has no content, so the final check also proves that the first one's text
// survives it.
it("unescapes a bulletin, and asks for it to open only when told to", () => {
  const events = app.record(GEvent.BULLETIN_INFO, GEvent.BULLETIN_FORCED);
  app.push(CommonPush.bulletin, { c: "a\\nb\\tc" });
  app.push(CommonPush.bulletin, { f: true });
  expect(App.common.bulletinInfo.c).toBe("a\nb\tc");
  expect(events.flat()).toEqual(["BULLETIN_INFO", "BULLETIN_INFO", "BULLETIN_FORCED"]);
});

// Event 1 loses its award alone and stays silent. Event 3 never had one, so its arrival is
// announced although it also comes alone and without an award.
it("keeps quiet about a lone trigger event that has lost its award", () => {
  const events = app.record(GEvent.TRIGGER_EVENT_UPDATE);
  app.push(CommonPush.triggerEvents, { 1: { award: 1 }, 2: { award: 1 } });
  app.push(CommonPush.triggerEvents, { 1: {} });
  app.push(CommonPush.triggerEvents, { 3: {} });
  expect(App.common.eventsDic).toEqual({ 1: {}, 2: { award: 1 }, 3: {} });
  expect(events.map(([, ids]) => ids)).toEqual([[1, 2], [3]]);
});

// The steps add up to 118,000 ms, which passes the 60,000 ms interval once but not twice.
it("asks for the time once a minute", () => {
  const timeRequests = () => app.requests.filter(([id]) => id === CommonRequest.syncTime).length;
  app.push(CommonPush.time, { time: Date.now(), openTime: 0, utcOffset: 480 });
  ticker.step(59_000);
  expect(timeRequests()).toBe(0);
  ticker.step(59_000);
  expect(timeRequests()).toBe(1);
});

// The second push disagrees with the local choice of `qua`: the local value wins and is sent
// alone, while `autoskgm` is taken from the server.
it("keeps the settings that were chosen while the link was down, and stores them", () => {
  app.push(SettingsPush.stored, { qua: DisplayQuality.High, autoskgm: 0 });
  expect(app.requests).toEqual([]);
  App.gamesetting.displayqua = DisplayQuality.Low;
  app.push(SettingsPush.stored, { qua: DisplayQuality.High, autoskgm: 1 });
  expect(App.gamesetting.info).toMatchObject({ qua: DisplayQuality.Low, autoskgm: 1 });
  expect(app.requests).toEqual([[SettingsRequest.save, null, null, null, { qua: DisplayQuality.Low }]]);
});
