/*
 * Drives the bridge through a started test app, with a stubbed host SDK on one side and pushes and
 * recorded requests on the other. The tests share that app, the host record and the switch spies,
 * so state set by one test, such as the host kind, lasts into the next.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { LoadingConst } from "@/core/host/LoadingConst";
import type { ExtraActionAnswer } from "@/core/host/PlatformSdk";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import loginFeature from "@/login/feature";
import { shareSignature } from "@/login/share/shareSignature";
import bridgeFeature from "./feature";
import { awardKey, PlatformAward, PlatformPush, PlatformRequest, ShareOp } from "./protocol";

const host = { attention: "", answer(_answer: ExtraActionAnswer) {} };
// The stub must stand before the app starts, since PlatformManager's constructor calls the SDK.
// Its isOpenCharge never answers, so charging keeps its initial true; searchExtraAction returns an
// object, so hostOffers is true for whatever is asked.
vi.stubGlobal("vyrPlatSdk", {
  isOpenCharge() {},
  searchExtraAction: () => ({ status: 0 }),
  getMiniLaunchOpt: () => ({ query: { attention: host.attention } }),
  gameExtraAction(_name: string, _params: object, callback: typeof host.answer) {
    // Holding the callback back lets a test choose when the host answers, and with what.
    host.answer = callback;
  },
});
const app = await startTestApp(loginFeature, bridgeFeature);
const isopen = vi.spyOn(SwitchHelps, "isopen").mockReturnValue(true);
vi.spyOn(SwitchHelps, "checkIsClose").mockReturnValue(false);
vi.spyOn(SwitchHelps, "hide_ios_recharge").mockReturnValue(false);

it("counts a reward as received at its limit, and keeps the entries that a push leaves out", () => {
  app.push(PlatformPush.awards, { t_1: { c: 1 } });
  app.push(PlatformPush.awards, { t_2: { c: 1, max: 2 } });
  // Type 1 has no max, so 1 - 1 = 0 claims are left and it is received. Type 2 has 2 - 1 = 1 left,
  // and type 3, never pushed, has the default single claim.
  expect([1, 2, 3].map((type) => App.platform.isReceived(type))).toEqual([true, false, false]);
});

it("has charging open while both the switch and the host allow it", () => {
  const events = app.record(GEvent.OPEN_CHARGE_SATUS);
  const openAfter = (answer: number) => {
    App.platform.getIsOpenCharge(answer);
    return App.platform.isOpenChange;
  };
  expect([App.platform.isOpenChange, openAfter(0), openAfter(1)]).toEqual([true, false, true]);
  // One event for each of the two host answers; reading isOpenChange dispatches nothing.
  expect(events).toHaveLength(2);
  // The host's last answer was 1, so the switch alone closes charging here.
  isopen.mockReturnValueOnce(false);
  expect(App.platform.isOpenChange).toBe(false);
});

it("hands on the verdict of a content check whenever it comes", () => {
  const verdict = vi.fn();
  App.platform.checkContent(1, "name", verdict);
  expect(verdict).not.toHaveBeenCalled();
  host.answer({ retCode: 7 });
  expect(verdict).toHaveBeenCalledExactlyOnceWith(7);
});

// "yes" parses to NaN and "0" to 0, both falsy, so neither claims. The last row has a good
// attention value but the wrong host.
it.each([
  ["tamsin", "1", true],
  ["tamsin", "0", false],
  ["tamsin", "yes", false],
  ["qq", "1", false],
] as const)("on the host %s, attention=%s claims the follow reward: %s", (hostKind, attention, claims) => {
  LoadingConst.host = hostKind;
  host.attention = attention;
  // Empties the shared log in place, so that only what tmsOpear sends is compared.
  app.requests.length = 0;
  App.platform.tmsOpear();
  expect(app.requests).toEqual(claims ? [[PlatformRequest.tamsinReward, 1]] : []);
});

it("claims a watched video again if the claim went down with the link, until it has been counted", () => {
  const claim = [PlatformRequest.award, PlatformAward.VideoAd];
  const answerTo = (c: number) => {
    app.push(PlatformPush.awards, { [awardKey(PlatformAward.VideoAd)]: { c, max: 5 } });
    return [...app.requests];
  };
  // Sets the count that claimDeed takes as its starting point, 2.
  answerTo(2);
  App.platform.claimDeed(PlatformAward.VideoAd);
  expect(app.requests).toEqual([claim]);
  // A push that still says 2 means the claim was not counted, so it goes out again. At 3 the
  // listener removes itself, and the repeated 3 sends nothing.
  expect([answerTo(2), answerTo(3), answerTo(3)]).toEqual([[claim], [], []]);
});

it.each([GEvent.SEND_OVER, QVEvent.GAME_RECONNECTION])(
  "reports the link that the player came back by at %s",
  (event) => {
    const [shareUID, shareTime] = [7, 5];
    const sign = shareSignature({ shareUID, shareTime, shareOpenID: "" });
    // checkShareQuery reports only a link whose shareUID is the player's own uid.
    App.playerVo.uid = shareUID;
    // The launch query carries text, while the request below is expected to carry numbers.
    App.qqShare.onShowData = { query: { shareUID: String(shareUID), shareTime: String(shareTime), sign } };
    app.requests.length = 0;
    // SEND_OVER runs tmsOpear too; it adds no request because the follow reward table left the
    // host at "qq".
    DispatcherManager.dispatch(event);
    expect(app.requests).toEqual([[PlatformRequest.share, ShareOp.Report, shareUID, shareTime]]);
  },
);
