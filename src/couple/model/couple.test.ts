/*
 * Pushes server messages into a started test app and checks the marriage state, the calls to a
 * mocked UI and the notices shown. One app serves the whole file, so `App.cp` carries over from
 * test to test. The first test relies on this order: its first record must be the first that the
 * proxy ever gets.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it, vi } from "vitest";
import recordsFeature from "@/battle/records/feature";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { strollSlot } from "@/core/ui/actions/UnaskedPopupAction";
import { UIConst } from "@/core/ui/UIConst";
import { CpWallMsgProxy } from "../wall/CpWallMsgProxy";
import { ProposeResult, WallPush } from "../wall/protocol";
import feature from "./feature";
import { CouplePush } from "./protocol";
import { canDivorce } from "./rules";

const HOUR = 3_600_000;
/**
 * Has no `head`, so the model falls back to 1, as the first test expects.
 */
const BOB = { isWed: 1, cap: 900, ct: 5, partner: 7, partnerName: "bob", ciccap: 30, ci: { 1: { s: 3 }, 2: { s: 4 } } };

/**
 * The wall's proxy is added by hand, since the test of proposals needs its pushes.
 */
const app = await startTestApp(recordsFeature, {
  ...feature,
  proxies: [...(feature.proxies ?? []), CpWallMsgProxy],
});
const ui = { open: vi.fn(), close: vi.fn(), hasUI: vi.fn(() => false) };
Object.assign(App, { ui });
let isStrolling = true;
// The slot gets a function, so a test can start or end a fight by setting the variable.
strollSlot.fill(() => isStrolling);

beforeEach(() => {
  // Forgets the recorded calls only; `hasUI` goes on answering false.
  vi.clearAllMocks();
});

it("celebrates a wedding, but not one that was before the login", () => {
  app.push(CouplePush.info, BOB);
  expect(App.cp.cpInfo).toMatchObject({ isMarried: true, partnerName: "bob", partnerHead: 1, ciccap: 30 });
  expect(ui.open).not.toHaveBeenCalled();
  expect(App.player.playerBattleVo.partnerName).toBe("bob");

  // The name stays while `ciccap` falls from 30 to 0. The children are replaced as a whole, so
  // slot 1 disappears.
  app.push(CouplePush.info, { isWed: 0, cap: 0, ci: { 2: { s: 4 } } });
  expect(App.cp.cpInfo).toMatchObject({
    isMarried: false,
    partnerName: "bob",
    ciccap: 0,
    workChidInfo: { 2: { s: 4 } },
  });
  expect(App.cp.cpInfo.workChidInfo).not.toHaveProperty("1");
  expect(App.player.playerBattleVo.partnerName).toBeUndefined();

  // The same record as at the start, but now it follows an unmarried state and is no longer the
  // first, so it counts as a wedding.
  app.push(CouplePush.info, BOB);
  expect(ui.close).toHaveBeenCalledWith(UIConst.NEW_CP_WALL);
  expect(ui.open).toHaveBeenCalledWith(UIConst.CPFRAME);
  expect(App.cp.needShowEff).toBe(true);
});

it("lets a fight end before it shows the wedding", () => {
  // The test before leaves the player married, and without this step no wedding would be seen.
  app.push(CouplePush.info, { isWed: 0, cap: 0 });
  isStrolling = false;
  app.push(CouplePush.info, BOB);
  expect(ui.open).not.toHaveBeenCalled();

  isStrolling = true;
  // Sent twice to show that the waiting screen opens once and not again.
  DispatcherManager.dispatch(GEvent.BATTLE_UI_CHANGE, false);
  DispatcherManager.dispatch(GEvent.BATTLE_UI_CHANGE, false);
  expect(ui.open).toHaveBeenCalledExactlyOnceWith(UIConst.CPFRAME);
});

it("words what came of a proposal, and says nothing to a result that it does not know", () => {
  app.push(WallPush.proposed, { result: ProposeResult.OwnPost });
  expect(app.shown).toEqual(["不能回应自己的征缘"]);
  app.push(WallPush.proposed, { result: -7 });
  expect(app.shown).toEqual([]);
});

it("allows a divorce from the second hour on", () => {
  // Two hours are 7,200,000 ms: one millisecond less is refused, the exact value is allowed.
  expect([canDivorce(0, 2 * HOUR - 1), canDivorce(0, 2 * HOUR)]).toEqual([false, true]);
});
