import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import type { ChatVO } from "@/social/chat/ChatVO";
import { type CampTemp, CampType } from "../campaign/camps";
import { FALL_FAIRY_SWITCH } from "./protocol";
import { difficultyOf } from "./rules";

export const isDifficultyOpen = (camp: CampTemp): boolean => difficultyOf(camp) <= (App.fallfairy.campInfo.diff ?? 1);

/** Shows the player's own team, or those of a difficulty that have room. */
export function openTeams(camp: CampTemp): void {
  if (App.team.myTeam.tid) SwitchHelps.teamUpdate(App.team.myTeam.type);
  else if (!isDifficultyOpen(camp)) showTip("fallf_closed");
  else if (!CondHelp.isReachByTemp(camp)) CondHelp.showCondTip(camp);
  else if (App.scene.isCanSwitc()) void App.ui.showPopup("FallFairyTeamPop", camp.mapid);
}

/** Answers a team's call in the chat. */
export function answerCall({ item }: ChatVO): void {
  const camp = App.campaign.getTempByMapidAndType(CampType.FallFairy, item?.sid ?? 0);
  if (camp && isopen(FALL_FAIRY_SWITCH)) openTeams(camp);
}
