/*
 * Runs the real proxy and manager in a test app, with pushes in place of a server and heartbeats
 * sent by hand. It follows one auction from its opening through a bid to its end, then opens
 * another to see that nothing was carried over.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { AuctionManager } from "./AuctionManager";
import { AuctionMsgProxy } from "./AuctionMsgProxy";
import { AuctionPush } from "./protocol";
import { auctionSeconds, bidPrice } from "./rules";

it("keeps the lots until the time is up, and none of them for the next auction", async () => {
  const app = await startTestApp(
    defineFeature({ models: () => ({ auction: AuctionManager.instance }), proxies: [AuctionMsgProxy] }),
  );
  const ended = app.record("AUCTION_END");
  const now = App.clock.serverSecond;
  const lot = { auctionItemId: 1, itemCount: 1, itemPrice: 120 };
  app.push(AuctionPush.times, { killBossTime: now });
  app.push(AuctionPush.lots, { 2: lot, 10: lot });
  // Names only lot 2, so lot 10 has to survive the merge.
  app.push(AuctionPush.lots, { 2: { ...lot, itemPrice: 140, userId: 7 } });
  expect(App.auction.goodsList).toMatchObject([{ itemId: 2, itemPrice: 140 }, { itemId: 10 }]);
  // Lot 2 has a bidder, so a step of 20 is added to its 140; lot 10 has none and stays at 120.
  expect(App.auction.goodsList.map(bidPrice)).toEqual([160, 120]);

  DispatcherManager.dispatch(QVEvent.HEARTBEAT);
  expect([App.auction.isTiming, ended.length]).toEqual([true, 0]);
  // Puts the end exactly at the present second, which already counts as over.
  app.push(AuctionPush.times, { killBossTime: now - auctionSeconds() });
  DispatcherManager.dispatch(QVEvent.HEARTBEAT);
  // A second beat must not announce the end again.
  DispatcherManager.dispatch(QVEvent.HEARTBEAT);
  expect([App.auction.isTiming, App.auction.goodsList, ended.length]).toEqual([false, [], 1]);

  // No auction runs here, so lot 10 has to be dropped.
  app.push(AuctionPush.lots, { 10: lot });
  app.push(AuctionPush.times, { killBossTime: now });
  app.push(AuctionPush.lots, { 1: lot });
  expect(App.auction.goodsList).toMatchObject([{ itemId: 1 }]);
});
