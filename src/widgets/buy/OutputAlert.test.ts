import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { Container } from "@/engine";
import { firstChargeSlot, OutputAlert, shopGoodsSlot } from "./OutputAlert";

/**
 * Vitest lifts `vi.mock` above the imports, so what its factories use has to be hoisted as well.
 */
const { opened, world } = vi.hoisted(() => ({
  opened: [] as string[],
  world: { charged: true, offers: 0, rechargeOpen: true },
}));
vi.mock("@/core/common/notices", () => ({ showTip: (key: string) => opened.push(key) }));
vi.mock("@/core/switches/SwitchHelps", () => ({ openByName: (name: string) => opened.push(name) }));
vi.mock("@/core/switches/switchTests", () => ({ isopen: () => world.rechargeOpen }));

await startTestApp();

const [HERB, SOLD, OUT_OF_STOCK] = [1, 2, 3];
let popup = new Container();

/**
 * Serves both ways of opening a pop-up and keeps the latest one, so that tests can dispose of it.
 */
async function showPopup(id: string) {
  opened.push(id);
  popup = new Container();
  return popup;
}

Object.assign(App, { ui: { showPopup, showPopupByName: showPopup } });
firstChargeSlot.fill({
  isMade: () => world.charged,
  offer() {
    if (world.offers === 0) return false;
    world.offers--;
    opened.push("offer");
    return true;
  },
});
// Only entry 20 exists, so `SOLD` leads to a buy frame while entry 30 of `OUT_OF_STOCK` finds
// nothing.
shopGoodsSlot.fill((id) => (id === 20 ? {} : undefined));
StaticData.MATERIAL_SHOP = { [SOLD]: 20, [OUT_OF_STOCK]: 30 };
StaticData.OUT_PUT_CHARGE = 30;

/**
 * `show` does not return the promise of its pop-up. Waiting one microtask lets `OutputAlert`
 * record the opened pop-up before the test goes on.
 */
async function lack(goodsId: number): Promise<void> {
  OutputAlert.show(goodsId);
  await Promise.resolve();
}

beforeEach(() => {
  opened.length = 0;
  Object.assign(world, { charged: true, offers: 1, rechargeOpen: true });
});

// `OutputAlert` remembers its last pop-up across tests; one left open would keep the next test
// from opening its own.
afterEach(() => popup.dispose());

it.each([
  { who: "has never paid", state: { charged: false }, opens: "offer goods_short" },
  { who: "has never paid and is far on", state: { charged: false }, chapter: 31, opens: "GoodsSourcePop" },
  { who: "has had the offer", state: { charged: false, offers: 0 }, opens: "GoodsSourcePop" },
  {
    who: "has had the offer and lacks points",
    goods: Currency.point,
    state: { charged: false, offers: 0 },
    opens: "GoodsSourcePop",
  },
  { who: "lacks points", goods: Currency.point, opens: "openRecharge" },
  {
    who: "lacks points, with recharging off",
    goods: Currency.point,
    state: { rechargeOpen: false },
    opens: "GoodsSourcePop",
  },
  { who: "lacks what the shop sells", goods: SOLD, opens: "BuyFrame" },
  { who: "lacks what the shop has run out of", goods: OUT_OF_STOCK, opens: "GoodsSourcePop" },
])("a player who $who gets $opens", async ({ state, chapter = 30, goods = HERB, opens }) => {
  Object.assign(world, state);
  Object.assign(App.playerVo, { chapter });
  await lack(goods);
  // An accepted offer logs `offer` and then the tip's key, which join to `offer goods_short`.
  expect(opened.join(" ")).toBe(opens);
});

it("leaves whoever only asks where goods come from without an offer, and without being told that they are short", () => {
  world.charged = false;
  OutputAlert.showSources(HERB);
  expect(opened).toEqual(["GoodsSourcePop"]);
});

it("opens no second pop-up while the first is loading or open", async () => {
  // The second call comes while the first is loading, and the next while the source list is open,
  // so both are dropped. Only after `dispose` does `SOLD` get its buy frame.
  await Promise.all([lack(HERB), lack(SOLD)]);
  await lack(SOLD);
  popup.dispose();
  await lack(SOLD);
  expect(opened).toEqual(["GoodsSourcePop", "BuyFrame"]);
});
