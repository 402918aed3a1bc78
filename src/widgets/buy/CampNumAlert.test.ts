/*
 * Checks which way `CampNumAlert.show` goes for each kind of ticket by counting calls of `buy` and
 * comparing the messages shown. The bag count and the boss configuration are mocked, so each row
 * depends on its own figures.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { CampNumAlert } from "./CampNumAlert";

const app = await startTestApp();

it.each([
  { when: "a mode that asks first", ticket: 500401030, canBuy: 2, shown: [/>50<.*2\/6/s] },
  { when: "a mode that asks for itself", ticket: 500401050, canBuy: 2, buys: 1 },
  { when: "a mode that sells none", ticket: 500401010, canBuy: 2 },
  { when: "a ticket in the bag", ticket: 500401050, canBuy: 2, held: 1 },
  { when: "nothing left to buy", ticket: 500401050, canBuy: 0, shown: [/次数已用完/] },
  { when: "nothing left, quietly", ticket: 500401050, canBuy: 0, tip: false },
])("attempts used up, with $when", ({ ticket, canBuy, tip, held = 0, buys = 0, shown = [] }) => {
  const buy = vi.fn();
  app.shown.length = 0;
  vi.spyOn(App.goods, "getCountByTId").mockReturnValue(held);
  // The fourth entry is the maximum and the fifth the price, hence `50` and `2/6` in the question
  // of the first row.
  vi.spyOn(ConfigManager.instance, "getDataByName").mockReturnValue([0, 0, 0, 6, 50]);

  CampNumAlert.show(ticket, canBuy, buy, undefined, tip);
  expect(buy).toHaveBeenCalledTimes(buys);
  expect(app.shown).toEqual(shown.map((text) => expect.stringMatching(text)));
});
