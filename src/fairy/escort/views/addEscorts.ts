import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { addTries } from "@/pvp/shared/addTries";
import { ESCORT_TICKET, EscortCount, EscortOp } from "../protocol";
import { dailyLimits, escortOffer } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";

/** @param fullKey What a player is told who has all of the day's escorts left. */
export function addEscorts(fullKey: "yaochi29" | "yaochi30"): void {
  const { yaochi } = App;
  if (yaochi.countOf(EscortCount.Escorts) >= dailyLimits().escorts) {
    showTip(fullKey);
    return;
  }
  addTries({
    offer: escortOffer(yaochi.yaochiInfo),
    ticket: ESCORT_TICKET,
    question: "fairyroad75",
    buy: () => YaoChiMsgProxy.sendYaochi(EscortOp.Buy),
  });
}
