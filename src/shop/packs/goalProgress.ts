import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { PackStage } from "./rules";

/** How far the player has come towards a pack that he has yet to earn. */
export function goalProgress(pack: GiftPackTemp): string {
  const { value1: goal = 0 } = pack;
  const reached = App.indulge.getUpgradeModleTarGiftPro(pack);
  if (reached >= goal || App.directBuy.getPackStage(pack) !== PackStage.Locked) return "";
  return `${NumberUtil.toString(reached)}/${NumberUtil.toString(goal)}`;
}
