import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { anyDot, dotWhile } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { Position } from "../model/positions";
import { DuelStep } from "./protocol";
import { DUEL_SWITCH } from "./rules";

/** The guild is to be signed up, a challenge is left, or the reward waits, as it does once a guild has no one left. */
function isDuelWaiting(): boolean {
  const { currStep, info, isMiss, fdc } = App.fd;
  if (!App.family.isJoin) return false;
  if (currStep === DuelStep.SignUp) return !info.join && App.family.holds(Position.Deputy);
  if (isMiss) return false;
  return info.win ? !info.state : currStep === DuelStep.Fight && fdc > 0;
}

export const duelChecks = { checkFamilyDuelRp: whileOpen(DUEL_SWITCH, isDuelWaiting) };

const DUEL_EVENTS = [GEvent.FAMILY_DUEL_INFO, GEvent.FAMILY_DUEL_COUNT, GEvent.FAMILY_INFO] as const;

/** The dot of every way to the duel. A place in its list outlives the guild. */
export const duelDot = dotWhile(
  () => isopen(DUEL_SWITCH, false),
  anyDot({ check: duelChecks.checkFamilyDuelRp, events: DUEL_EVENTS }, ranksDot(RankType.FAMILY_DUEL)),
);
