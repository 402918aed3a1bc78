import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import type { CampTemp } from "../campaign/camps";
import { CampType } from "../campaign/camps";
import { CampReward } from "../campaign/protocol";
import { type ChallengeFamily, COMPANION_CAMPS, familyOf } from "./families";
import { topOf, type WipePrice, wipePrice } from "./rules";

/** One chapter of the companion or the suit camps, as the player has left it. */
export interface Chapter {
  family: ChallengeFamily;
  camp: CampTemp;
  /** Counted from 1. */
  chapter: number;
  cleared: number;
  top: number;
  isOpen: boolean;
  reward: ClaimState;
  /** The server second until which the reward must be earned; nothing if it waits for good. */
  endSecond?: number;
}

/** Its time has run out before it was earned. */
export const hasMissedReward = ({ isOpen, reward, endSecond }: Chapter): boolean =>
  isOpen && reward === ClaimState.Unreached && endSecond !== undefined && endSecond <= App.clock.serverSecond;

export function chaptersOf(family: ChallengeFamily): Chapter[] {
  const camps = App.campaign.getCampsByType(family.type).filter((camp) => familyOf(camp) === family);
  return camps.map((camp) => chapterOf(family, camp));
}

function chapterOf(family: ChallengeFamily, camp: CampTemp): Chapter {
  const { godInfo, suitInfo } = App.campaign;
  const { mapid } = camp;
  const top = topOf(camp);
  const base = { family, camp, top, chapter: camp.chapter ?? 1 };
  if (family.type === CampType.Suit) {
    const cleared = suitInfo.pd[mapid] ?? 0;
    const reward = claimStateOf(cleared >= top, Boolean(suitInfo.rw[mapid]));
    return { ...base, cleared, reward, isOpen: CondHelp.isReachByTemp(camp) };
  }
  const openTime = godInfo.openTime[mapid] ?? 0;
  const state = godInfo.rewardState[mapid];
  return {
    ...base,
    cleared: godInfo.progressDict[mapid] ?? 0,
    reward: claimStateOf(state === CampReward.Claimable, state === CampReward.Claimed),
    isOpen: openTime > 0,
    endSecond: openTime + (App.campaign.getGodTimeConf()[mapid] ?? 0),
  };
}

/** What sweeping the cleared chapters costs next. */
export function nextWipe(family: ChallengeFamily): WipePrice | undefined {
  const { godInfo, suitInfo } = App.campaign;
  const used = family === COMPANION_CAMPS ? godInfo.wipeCount : suitInfo.getSc(family.kind);
  const tickets = family.ticket ? App.goods.getCountByTId(family.ticket) : 0;
  return wipePrice(family, used, tickets, App.campaign.getWipeNeedConfig());
}
