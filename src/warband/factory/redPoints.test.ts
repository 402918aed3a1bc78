/*
 * Checks that the factory's red dot gains a cause when product waits, while the cause from an
 * earlier push stays. Pushes go through the real proxy into the real manager.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { causesOf } from "@/core/redpoint/RedDot";
import { BlackFactoryManager } from "./BlackFactoryManager";
import { BlackFactoryMsgProxy } from "./BlackFactoryMsgProxy";
import { FactoryPush } from "./protocol";
import { factoryDot } from "./redPoints";

const app = await startTestApp(
  defineFeature({ models: () => ({ blf: BlackFactoryManager.instance }), proxies: [BlackFactoryMsgProxy] }),
);
// Answers yes for every click flag, so the counts below do not depend on a visit.
Object.assign(App, { funny: { checkHasClick: () => true } });

it("calls for the product, though a catch that the player has left still waits", () => {
  replaceTables({ privilegetemp: {} });
  app.push(FactoryPush.info, { g_c: 3 });
  expect(causesOf(factoryDot)).toHaveLength(1);
  // Carries no `g_c`: the 3 catches from the first push must survive it for the count to reach 2.
  app.push(FactoryPush.info, { ac: 24 });
  expect(causesOf(factoryDot)).toHaveLength(2);
});
