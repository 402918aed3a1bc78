import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { GIFT_PACKS_SWITCH } from "@/shop/packs/rules";
import { getOpenPushPackList } from "@/shop/push/pushPacks";

/** The line of a seat's packs is its number after this one. */
const SEAT_LINES = 19;

/** The pack that helps in the contest for a seat, while that lasts. */
export function seatPack(seat: number): GiftPackTemp | undefined {
  if (!App.lx.masterOpenedByType(seat) || !isopen(GIFT_PACKS_SWITCH, false)) return undefined;
  return getOpenPushPackList(SEAT_LINES + seat)[0];
}
