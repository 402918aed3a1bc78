import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import type { CampTemp } from "@/pve/campaign/camps";
import { drawableLayers, layersOf, pageOf } from "./rules";

/** The next layer of the chapter can be challenged now. */
export function isLayerDue(camp: CampTemp): boolean {
  const { expeditonInfo: info } = App.bt;
  const isLeft = (info.ecc ?? 0) > 0 && (info.ep ?? 0) < pageOf(info, layersOf(camp)).last;
  return isLeft && App.bt.isCanEnter() && App.bt.getStartTime() === 0 && CondHelp.isReachByTemp(camp);
}

/** Rewards wait, or a layer can be challenged. */
export function checkBattleTeamExpedRP(): boolean {
  const camp = App.campaign.getBattleTeamExpedCamp(App.bt.getExpedCurChapter());
  if (!camp || !App.bt.isCanEnter()) return false;
  return drawableLayers(App.bt.expeditonInfo, layersOf(camp)) > 0 || isLayerDue(camp);
}
