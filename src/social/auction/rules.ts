import { TemplateManager } from "@/core/config/TemplateManager";
import { DAY_SECONDS, HOUR_SECONDS } from "@/core/time/units";
import { DateUtil } from "@/core/utils/DateUtil";
import type { AuctionLot } from "./protocol";

/** The hours of the day at which a boss falls and its spoils are put up. */
export const AUCTION_HOURS = [12, 15, 18, 21];

/** How long an auction lasts, in seconds. */
export const auctionSeconds = (): number => Number.parseInt(TemplateManager.getConfigText("AUCTION_TIME"), 10) || 0;

/** What the next bid has to be. */
export function bidPrice({ auctionItemId, itemPrice, userId }: AuctionLot): number {
  const step = TemplateManager.getAuctionTempById(auctionItemId)?.ap ?? 0;
  return userId ? itemPrice + step : itemPrice;
}

/** The second at which the latest boss has fallen. */
export function lastKill(now: number): number {
  const midnight = DateUtil.getCurrDayZeroBySec(now);
  const kills = [midnight - DAY_SECONDS, midnight].flatMap((day) => AUCTION_HOURS.map((h) => day + h * HOUR_SECONDS));
  return kills.findLast((kill) => kill <= now) ?? 0;
}

export function nextKill(now: number): number {
  const midnight = DateUtil.getCurrDayZeroBySec(now);
  const kills = [midnight, midnight + DAY_SECONDS].flatMap((day) => AUCTION_HOURS.map((h) => day + h * HOUR_SECONDS));
  return kills.find((kill) => kill > now) ?? 0;
}
