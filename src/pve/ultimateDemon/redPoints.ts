/*
 * Decides whether the followed demon earns a red dot, judging its camp, its tier and its present
 * state.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { CampType } from "../campaign/camps";
import { DEMON_SWITCH } from "./protocol";
import { tierOf, tierRow } from "./rules";

export const DEMON_EVENTS = ["ULTIMATE_DEMON_INFO", "VIP_INFO_UPDATE"] as const;

/** The demon that the player follows can be fought. */
export const checkUltimateDemon = whileOpen(DEMON_SWITCH, () => {
  const { sel, info } = App.campaign.ultimateVo;
  // Positions count from 1: position 4 is the camp at index 3 and lies in tier 2, as 4 / 3 rounds
  // up.
  const camp = App.campaign.getCampsByType(CampType.UltimateDemon)[sel - 1];
  const isWithinReach = CondHelp.isReachByTemp(camp) && PrivilegeHelp.isReachByTemp(tierRow(tierOf(sel)));
  return isWithinReach && (info[sel]?.h ?? 0) > 0;
});
