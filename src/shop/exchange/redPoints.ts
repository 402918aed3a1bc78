/*
 * Holds the red dots of the exchange shop, each a check with the events that call for asking
 * again. The two shop dots follow their own shop and the counts of held goods.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { SellType } from "../goods/rules";
import { ExchangeSwitch } from "./protocol";

export const smeltingDot: RedDot = {
  check: () => RedPointUtils.checkShopBuyRP(SellType.Smelting, ExchangeSwitch.Smelting),
  events: [GEvent.SMELTING_SHOP, ...HELD_COUNT_EVENTS],
};

export const soulStoneDot: RedDot = {
  check: () => RedPointUtils.checkShopBuyRP(SellType.SoulStone, ExchangeSwitch.SoulStone),
  events: [GEvent.SOUL_STONE_SHOP, ...HELD_COUNT_EVENTS],
};

/** The dot of the way in. */
export const exchangeDot: RedDot = {
  // Smelting has no part in this dot and shows its own on its tab. The events take in those of the
  // soul stone dot, as its check is asked here too.
  check: () => App.shop.exshopLoginRed || soulStoneDot.check(),
  events: [GEvent.DAY_HIDE_RED, ...soulStoneDot.events],
};
