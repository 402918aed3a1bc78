import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { WarPhase } from "./protocol";
import { GUILD_WAR_SWITCH } from "./rules";

/** The guild is to be signed up, or the player to join a squad. */
function isSignUpWaiting(): boolean {
  const { warInfo, rewardInfo } = App.familywar;
  const signsUp = rewardInfo.s === WarPhase.SignUp || rewardInfo.s === WarPhase.Matched;
  return App.family.isJoin && signsUp && !(warInfo.si && App.familywar.isJoinBattle());
}

/** The player's squad fights, and he has not looked yet. */
function isBattleWaiting(): boolean {
  const { isFighting, hasVisited } = App.familywar;
  return isFighting && App.familywar.isJoinBattle() && !hasVisited;
}

export const guildWarChecks = {
  checkFamilyWarRp: whileOpen(GUILD_WAR_SWITCH, () => isSignUpWaiting() || isBattleWaiting()),
};

export const GUILD_WAR_EVENTS = [GEvent.UPDATE_FAMILY_WAR, GEvent.FAMILY_WAR_REWARD, GEvent.FAMILY_WAR_BATTLE] as const;
