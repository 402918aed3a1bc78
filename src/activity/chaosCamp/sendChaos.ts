import { App } from "@/core/App";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FunnyMsgProxy } from "../model/FunnyMsgProxy";

const guard = new TapGuard();

/** Sends a `ChaosOp` of the camp. A double tap counts once. */
export function sendChaos(op: number): void {
  const [tier] = App.chaos.funnyData?.bagList ?? [];
  if (tier && guard.accept()) FunnyMsgProxy.sendReceiveReward(tier.id, null, { op });
}
