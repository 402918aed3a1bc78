import { App } from "@/core/App";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { isClaimedOut } from "../model/rules";

/** The theme week's next gift for time online, and the seconds until it can be taken. */
export function nextOnlineGift(): { tier: FunnyBagVo; remaining: number } | undefined {
  const tier = App.funny.getOnlineFunnyVo()?.bagList.find((gift) => !isClaimedOut(gift));
  return tier && { tier, remaining: App.funny.getOnlineRemaining(tier) };
}
