/*
 * Decides when the bids show a red dot: the player is in a guild, hasn't marked today's visit, and
 * at least one lot is running by the server's clock.
 */
import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { DepotSwitch } from "../depot/protocol";
import { BID_VISIT } from "./protocol";

export const bidChecks = {
  /** Lots are up that the player has not looked at today. */
  checkFamilyBidRp: whileOpen(
    DepotSwitch.Bids,
    () =>
      App.family.isJoin && !App.common.checkDayRPClickStatus(BID_VISIT) && App.familyBid.getAllBidInfos().length > 0,
  ),
};

export const bidsDot: RedDot = { check: bidChecks.checkFamilyBidRp, events: ["FAMILY_BID", "DAY_HIDE_RED"] };
