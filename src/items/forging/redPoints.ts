/*
 * Decides which forging dots are lit. Small checks for one part, for gems and for masters are
 * joined into one check for each page, and `forgingDot` joins the three pages. The checks store
 * nothing: each call reads the current grades, gems and goods, so `forgingEvents` has to name
 * whatever can change their answer.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { anyDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { canInlay, nextMerge } from "./gemRules";
import { masters, stoneMaster } from "./masters";
import { ForgingPage, ForgingSwitch, MasterKind } from "./protocol";
import { type PartTrack, POSITIONS, stoneTrack, strengthTrack } from "./rules";

/** Everything that a forging dot depends on. */
export const forgingEvents = (): EventName[] => [
  ...HELD_COUNT_EVENTS,
  GEvent.FORGING_ST_UPDATE,
  GEvent.FORGING_MASTER_UPDATE,
  GEvent.STONE_UPDATE,
  GEvent.VIP_INFO_UPDATE,
];

/**
 * Every goods in the cost must be held in full, so one missing kind is enough to say no.
 * `nextCost` gives undefined at the top grade or where a part has no row, and `?? false` then
 * leaves the dot off.
 */
function canPayStep(track: PartTrack, position: number, grade: number): boolean {
  return track.nextCost(position, grade)?.every(({ tid, count }) => App.goods.checkCostEnough(tid, count)) ?? false;
}

/** Whether the master of a page can take its next grade. */
function updateRedHandler(page: number, kind: MasterKind, grade: number): boolean {
  if (!masters[kind].hasNext(grade)) return false;
  // Asks about the step after the present one: with the master at 3, the need is that of grade 4.
  // For strengthening the need goes to `checkCanUpGrade`; for gems it is compared with the total
  // of all gem grades. `grade` serves only the check above, so callers pass the grade that
  // `App.forg` holds.
  const need = App.forg.getEquipGradeByNextStep(App.forg.getMasterGrade(kind) + 1, kind);
  return page === ForgingPage.Strengthen ? App.forg.checkCanUpGrade(need) : App.forg.getGemTotalGrade() >= need;
}

const masterDot = (page: number, kind: MasterKind) => updateRedHandler(page, kind, App.forg.getMasterGrade(kind));

const checkStRedPoint = whileOpen(ForgingSwitch.Strengthen, (position: number) =>
  canPayStep(strengthTrack, position, App.forg.getStGrade(position)),
);
const checkStoneLvRedPoint = whileOpen(ForgingSwitch.Stones, (position: number) =>
  canPayStep(stoneTrack, position, App.forg.getStoneLvGrade(position)),
);
const checkStoreEvoMasRp = whileOpen(ForgingSwitch.Stones, () =>
  stoneMaster.canRaise(App.forg.progress, App.forg.getStoneMasterGrade()),
);
const checkOneGemRedPoint = whileOpen(ForgingSwitch.Gems, () => canInlay(App.forg.gems, App.vip.svipGrade));
const checkGemMergeRedPoint = whileOpen(ForgingSwitch.Gems, () => nextMerge(App.forg.gems) !== undefined);

const checkStrengthPage = whileOpen(
  ForgingSwitch.Strengthen,
  () =>
    POSITIONS.some((position) => checkStRedPoint(position)) || masterDot(ForgingPage.Strengthen, MasterKind.Strengthen),
);
const checkGemPage = whileOpen(
  ForgingSwitch.Gems,
  () => checkOneGemRedPoint() || checkGemMergeRedPoint() || masterDot(ForgingPage.Gems, MasterKind.Gems),
);
/**
 * Needs no `whileOpen` of its own, because both checks that it joins are already tied to the
 * stones switch.
 */
const checkStonePage = () => POSITIONS.some((position) => checkStoneLvRedPoint(position)) || checkStoreEvoMasRp();

export const forgingChecks = {
  updateRedHandler,
  checkStRedPoint,
  checkOneGemRedPoint,
  checkGemMergeRedPoint,
  checkStoneLvRedPoint,
  checkStoreEvoRpByType: checkStoneLvRedPoint,
  checkStoreEvoMasRp,
  checkStrengthPage,
  checkGemPage,
  checkStonePage,
};

export const forgingDot = anyDot(
  ...[checkStrengthPage, checkGemPage, checkStonePage].map((check) => ({ check, events: forgingEvents() })),
);
