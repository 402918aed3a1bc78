import { App } from "@/core/App";
import type { CampTemp } from "../campaign/camps";
import { FIRST_KILL_REWARDS, FirstKillState } from "./protocol";

/** A first-kill reward of this boss can be taken: that for the whole server also by those who cannot face the boss yet. */
function checkKillTopRed({ mapid }: CampTemp): boolean {
  const record = App.kill.getRewardInfo(mapid);
  return FIRST_KILL_REWARDS.some((reward) => record?.[reward] === FirstKillState.Claimable);
}

const checkBKRPByRebirth = (bosses: readonly CampTemp[]): boolean => bosses.some(checkKillTopRed);

/** Over all turns, with the bosses of a running activity. */
const checkFirstKill = (): boolean =>
  App.kill.turns.some(([turn, bosses]) => checkBKRPByRebirth(App.campaign.concatFunnyBoss(bosses, turn)));

export const firstKillChecks = { checkKillTopRed, checkBKRPByRebirth, checkFirstKill };
