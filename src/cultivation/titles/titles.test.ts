/*
 * Checks through pushed messages that a total power of 0 replaces an earlier 2000. If the proxy
 * tested cap for truth instead of for undefined, the old total would remain.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { AppellManager } from "./AppellManager";
import { AppellMsgProxy } from "./AppellMsgProxy";
import { AppellPush } from "./protocol";

const app = await startTestApp({ models: () => ({ appell: AppellManager.instance }), proxies: [AppellMsgProxy] });
const TITLE = 121401;

it("forgets the power of the only title as that ends", () => {
  app.push(AppellPush.titles, { [TITLE]: { isact: true, grade: 1 }, cap: 2000 });
  app.push(AppellPush.titles, { [TITLE]: { isact: false, grade: 0 }, cap: 0 });
  expect(App.appell.totalCap).toBe(0);
});
