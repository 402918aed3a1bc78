import { App } from "@/core/App";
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
