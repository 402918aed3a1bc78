import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { Position } from "../model/positions";
import { KILL_DEVIL_SWITCH } from "../war/rules";
import { BoxState, DevilStep } from "./protocol";

const hasKills = (): boolean => (App.fkd.warInfo.kill ?? 0) > 0;
const hasBox = (): boolean => App.fkd.warInfo.kd === BoxState.Claimable;

function isBattleToCome(): boolean {
  const { currStep, warInfo } = App.fkd;
  const { si, bs, count = 0 } = warInfo;
  return currStep === DevilStep.Battle && Boolean(si) && !bs && count > 0;
}

/** The player has no squad for the guild's next battle. Whoever has a box by now may have fought for another guild. */
const isSquadWaiting = (): boolean =>
  App.family.isJoin && isBattleToCome() && !App.fkd.warInfo.kd && App.fkd.getFightInfo() === undefined;

/**
 * The guild is to be signed up, or the player to join a squad; he is to begin the battle, as an officer; or his squad
 * fights, and he has not looked yet.
 */
function isActionWaiting(): boolean {
  const { currStep, warInfo, hasVisited } = App.fkd;
  if (!App.family.isJoin) return false;
  const fights = App.fkd.getFightInfo() !== undefined;
  if (currStep === DevilStep.SignUp) return !fights;
  if (warInfo.bs) return fights && !hasVisited;
  return isBattleToCome() && App.family.holds(Position.Deputy);
}

export const devilChecks = {
  checkFKDAction: whileOpen(KILL_DEVIL_SWITCH, isActionWaiting),
  checkFKDSquad: whileOpen(KILL_DEVIL_SWITCH, isSquadWaiting),
  checkFKDBox: whileOpen(KILL_DEVIL_SWITCH, hasBox),
  checkFKDKills: whileOpen(KILL_DEVIL_SWITCH, hasKills),
  checkFKDAllRp: whileOpen(KILL_DEVIL_SWITCH, () => isActionWaiting() || isSquadWaiting() || hasBox() || hasKills()),
};

export const DEVIL_EVENTS = [GEvent.FAMILY_KILL_DEVIL, GEvent.FAMILY_KILL_TOTAL_INFO, GEvent.FAMILY_INFO] as const;
