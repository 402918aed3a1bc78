/*
 * Turns one tap into the right request, tip or question, from the offer and operation that
 * App.raid works out.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { ensureBagRoom } from "../campaign/InfCampManager";
import { OpType } from "./RaidManager";
import { RaidMsgProxy } from "./RaidMsgProxy";

/** Receives the waiting income or, when there is none, sweeps. A paid sweep is confirmed first. */
export function collectIncome(): void {
  const { offer, opType } = App.raid;
  if (!offer || !ensureBagRoom()) return;
  // The price is compared before the allowance, so a player short of points gets that tip first.
  if (opType === OpType.Receive) RaidMsgProxy.offlineReward();
  else if (opType === OpType.FreeSweep) RaidMsgProxy.sendraid(0);
  else if (App.playerVo.point < offer.price) showTip("8");
  else if (opType === OpType.Exhausted) showTip("raid8");
  else {
    // The confirmed request carries the very price that was shown, even if the offer changes
    // meanwhile.
    const { price, left } = offer;
    Alert.show(Language.getString("task66", price, left), { confirm: () => RaidMsgProxy.sendraid(price) });
  }
}
