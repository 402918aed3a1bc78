/*
 * Checks that the midnight event alone renews the sweep offer, with server pushes fed through the
 * real proxy into the manager.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { RaidPush } from "./protocol";
import { RaidManager } from "./RaidManager";
import { RaidMsgProxy } from "./RaidMsgProxy";

const app = await startTestApp({ models: () => ({ raid: RaidManager.instance }), proxies: [RaidMsgProxy] });

it("forgets yesterday's paid sweeps at midnight, before the server's next record", () => {
  // Three sweeps, two of them paid, leave one of four and a price of 350. At midnight both counts
  // must fall to 0: the sweep count brings back all four, and the paid count the starting price of
  // 200.
  app.push(RaidPush.offline, { ...App.raid.offliner, mwc: 2 });
  app.push(RaidPush.info, { count: 3 });
  expect(App.raid.offer).toEqual({ isFree: false, price: 350, left: 1 });
  DispatcherManager.dispatch(QVEvent.UPDATE_HOUR24);
  expect(App.raid.offer).toEqual({ isFree: true, price: 200, left: 4 });
});
