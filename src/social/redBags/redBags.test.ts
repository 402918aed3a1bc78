/*
 * Tests how red bag pushes reach the manager and its listeners, and how the charge gate decides on
 * chat lines. The first test runs a small app with just the red bag and chat managers and steps
 * the ticker by hand to let the batch timer fire. The second calls the manager directly and flips
 * the gate between two calls.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { chargeGateSlot } from "@/core/player/charging";
import { ticker } from "@/engine";
import { ChatManager } from "../chat/ChatManager";
import { RedBagPush, type RedBagRecord } from "./protocol";
import { RedBagManager } from "./RedBagManager";
import { RedBagMsgProxy } from "./RedBagMsgProxy";

const bag = (id: number): RedBagRecord => ({
  id,
  type: 1,
  iid: 1,
  uid: 5,
  name: "ann",
  r: 0,
  left: 3,
  all: 9,
  end: 9e9,
});
/**
 * With `rc` at 0 a list leaves the daily count alone, which the first test relies on when it
 * expects 2 to remain.
 */
const listOf = (...ids: number[]) => ({ rc: 0, redpkg_list: Object.fromEntries(ids.map((id) => [id, bag(id)])) });

it("announces the bags of a burst together, each once, and none that is older than the login", async () => {
  const app = await startTestApp(
    defineFeature({
      models: () => ({ rb: RedBagManager.instance, chat: ChatManager.instance }),
      proxies: [RedBagMsgProxy],
    }),
  );
  // The stub also replaces the manager's own check for repeats, so a bag announced once here shows
  // that the proxy's set removed the duplicate.
  const announce = vi.spyOn(RedBagManager.prototype, "sendRedBagToQuene").mockImplementation(() => {});
  const updates = app.record("RED_BAG_UPDATE", "RED_BAG_OPEN_UPDATE");
  const wait = () => {
    for (let frame = 0; frame < 20; frame++) ticker.step();
  };
  App.rb.redBagGetDayCount = 2;
  app.push(RedBagPush.list, listOf(1));
  wait();
  expect([updates.length, announce.mock.calls, App.rb.hideDisplayIds]).toEqual([1, [], [1]]);

  app.push(RedBagPush.list, listOf(2));
  app.push(RedBagPush.list, listOf(2, 3));
  wait();
  // Bag 2 came in both lists, yet the batch adds one update and one call for each id.
  expect([updates.length, announce.mock.calls, App.rb.redBagGetDayCount]).toEqual([2, [[2], [3]], 2]);

  app.push(RedBagPush.opened, { id: 3, r: 1, left: 2, all: 9, grabs: [] });
  app.push(RedBagPush.opened, { id: 404, left: 0, all: 9, grabs: [] });
  // No wait is needed, as opened bags dispatch at once. The unknown bag 404 raises the event too,
  // so the updates go from 2 to 4.
  expect([App.rb.isGetRedBag(3), App.rb.getLastAndAllCount(3), updates.length]).toEqual([true, [2, 9], 4]);
});

it("shows the chat no red bags where paying is closed", () => {
  const isOpen = vi.fn(() => false);
  chargeGateSlot.fill({ isOpen, allows: () => true, vouchersOpen: () => false });
  App.rb.redbagInfo.redBagList = { 7: bag(7) };
  App.rb.sendRedBagToChat(7);
  expect(App.chat.chatList).toEqual([]);

  isOpen.mockReturnValue(true);
  App.rb.sendRedBagToChat(7);
  expect(App.chat.chatList).toMatchObject([{ redBagId: 7 }]);
});
