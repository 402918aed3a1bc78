import { App } from "@/core/App";
import { FunnyMsgProxy } from "../model/FunnyMsgProxy";

/** Sends a `ChaosOp` of the camp. */
export function sendChaos(op: number): void {
  const [tier] = App.chaos.funnyData?.bagList ?? [];
  if (tier) FunnyMsgProxy.sendReceiveReward(tier.id, null, { op });
}
