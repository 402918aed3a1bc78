import { App } from "@/core/App";
import { drawableLayers, layersOf, pageOf } from "./rules";

/** Rewards wait, or a layer can be challenged. */
export function checkBattleTeamExpedRP(): boolean {
  const { expeditonInfo: info } = App.bt;
  const camp = App.campaign.getBattleTeamExpedCamp(App.bt.getExpedCurChapter());
  if (!camp || !App.bt.isCanEnter()) return false;
  const layers = layersOf(camp);
  if (drawableLayers(info, layers) > 0) return true;
  return (info.ecc ?? 0) > 0 && App.bt.getStartTime() === 0 && (info.ep ?? 0) < pageOf(info, layers).last;
}
