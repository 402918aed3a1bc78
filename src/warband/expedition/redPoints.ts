/*
 * Decides when the expedition shows a red dot: the current chapter has rewards to draw, or its
 * next layer can be challenged. Both checks look the chapter up anew and give false when there is
 * none.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GEvent } from "@/core/events/GEvent";
import { dotOfChecks, dotWhile } from "@/core/redpoint/RedDot";
import type { CampTemp } from "@/pve/campaign/camps";
import { drawableLayers, layersOf, pageOf } from "./rules";

/** The next layer of the chapter can be challenged now. */
export function isLayerDue(camp: CampTemp): boolean {
  const { expeditonInfo: info } = App.bt;
  // A passed page blocks the next layer until its rewards are drawn: with 5 layers passed, none
  // drawn and 12 in all, `last` is 5, and 5 < 5 fails.
  const isLeft = (info.ecc ?? 0) > 0 && (info.ep ?? 0) < pageOf(info, layersOf(camp)).last;
  return isLeft && App.bt.isCanEnter() && App.bt.getStartTime() === 0 && CondHelp.isReachByTemp(camp);
}

const currentCamp = (): CampTemp | undefined => App.campaign.getBattleTeamExpedCamp(App.bt.getExpedCurChapter());

function hasRewards(): boolean {
  const camp = currentCamp();
  return camp !== undefined && drawableLayers(App.bt.expeditonInfo, layersOf(camp)) > 0;
}

function canChallenge(): boolean {
  const camp = currentCamp();
  return camp !== undefined && isLayerDue(camp);
}

export const layersDot = dotWhile(
  () => App.bt.isCanEnter(),
  dotOfChecks([hasRewards, canChallenge], [GEvent.BATTLE_TEAM_EXPED_INFO]),
);

export const checkBattleTeamExpedRP = layersDot.check;
