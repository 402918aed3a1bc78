/*
 * Decides where the challenge camps show a red dot. Small tests on a single Chapter are combined
 * into a dot per family and then into one for the whole tab, and challengeChecks offers them under
 * the names the red point system uses. Nothing is cached: each check builds its chapters anew from
 * the current progress, so the dots depend on being asked again after CHALLENGE_EVENTS.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { isopen } from "@/core/switches/switchTests";
import { ClaimState } from "@/widgets/kit/claimState";
import { ownStrength } from "../modes/floors/ownStrength";
import { type Chapter, chaptersOf, nextWipe } from "./chapters";
import { CHALLENGE_FAMILIES, type ChallengeFamily, COMPANION_CAMPS, SUIT_CAMPS } from "./families";
import { canRoll } from "./rules";

/**
 * Progress, power, privileges and goods all feed the checks below. A check that comes to depend on
 * something else needs its event here, or its dot goes stale.
 */
export const CHALLENGE_EVENTS: readonly EventName[] = [
  "GOD_CAMP_UPDATE",
  "SUIT_CAMP_UPDATE",
  "TOTAL_FIGHT_CHANGE",
  "VIP_INFO_UPDATE",
  "GOODS_UPDATE",
];

/**
 * A closed chapter is ruled out first, so the player's strength is not worked out for it.
 */
export const canKnockOutNext = ({ family, camp, cleared, isOpen }: Chapter): boolean =>
  isOpen && canRoll(family, camp, cleared, ownStrength());

export const hasReward = ({ reward }: Chapter): boolean => reward === ClaimState.Claimable;

/** The cleared chapters can be swept without paying for it. It calls nobody who has yet to finish the first. */
export function canWipeFree(family: ChallengeFamily | undefined): boolean {
  // The family may be undefined because checkSuitCampWipe passes on the result of a search by
  // kind.
  if (!family || !isopen(family.switchId, false)) return false;
  const [first] = chaptersOf(family);
  const price = nextWipe(family);
  // A ticket price counts as free if a ticket is owned. Otherwise the cost list must be empty: a
  // sweep for jade has length 1 and fails, and a missing price compares undefined with 0 and fails
  // too.
  const isPaid = price?.byTicket ? App.goods.getCountByTId(family.ticket ?? 0) > 0 : price?.cost.length === 0;
  return first !== undefined && first.cleared >= first.top && isPaid;
}

const isWaiting = (chapter: Chapter): boolean => hasReward(chapter) || canKnockOutNext(chapter);

/**
 * The switch is tested first, so a family that is not open yet shows no dot whatever its chapters
 * hold.
 */
export const familyDot = (family: ChallengeFamily): boolean =>
  isopen(family.switchId, false) && (canWipeFree(family) || chaptersOf(family).some(isWaiting));

const companions = (): Chapter[] => chaptersOf(COMPANION_CAMPS);
const ofMap = (chapters: readonly Chapter[], mapId: number) => chapters.find(({ camp }) => camp.mapid === mapId);
/**
 * An unknown kind gives an empty list, not an error.
 */
const suits = (kind: number): Chapter[] => SUIT_CAMPS.filter((family) => family.kind === kind).flatMap(chaptersOf);
/**
 * Turns a chapter that was not found into false, so the checks below can pass on any map id or
 * chapter number.
 */
const holds = (chapter: Chapter | undefined, test: (chapter: Chapter) => boolean) =>
  chapter !== undefined && test(chapter);

export const challengeChecks = {
  checkGodCampRewardBymap: (mapId: number): boolean => holds(ofMap(companions(), mapId), hasReward),
  // The chapter number is used as a position in the list, so the camps must come in chapter order:
  // chapter 3 reads index 2, and chapter 0 finds nothing.
  checkGodCampChallengeByChapter: (chapter: number): boolean => holds(companions()[chapter - 1], canKnockOutNext),
  checkGodCampItemByChapter: (chapter: number): boolean => holds(companions()[chapter - 1], hasReward),
  checkGodCampWipe: (): boolean => canWipeFree(COMPANION_CAMPS),
  // A map id is searched for across all suit families, while the check by chapter below needs the
  // kind as well, since each kind has its own chapter list.
  checkSuitCampRewardBymap: (mapId: number): boolean => holds(ofMap(SUIT_CAMPS.flatMap(chaptersOf), mapId), hasReward),
  checkSuitCampChallengeByChapter: (chapter: number, kind: number): boolean =>
    holds(suits(kind)[chapter - 1], canKnockOutNext),
  checkSuitCampWipe: (kind: number): boolean => canWipeFree(SUIT_CAMPS.find((family) => family.kind === kind)),
  checkChallengeCampRedPoint: (): boolean => CHALLENGE_FAMILIES.some(familyDot),
};
