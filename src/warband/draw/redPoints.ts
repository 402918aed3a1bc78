import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { RedDot } from "@/core/redpoint/RedDot";
import { BAND_LUCK } from "./protocol";

/** The player holds the tokens for a draw. */
export const vaultDot: RedDot = {
  check: () => App.lottery.offer(BAND_LUCK, 1)?.affordable ?? false,
  events: [GEvent.GOODS_UPDATE, GEvent.BT_EUDEMON_INFO],
};
