/*
 * Decides when the sword pages show a red dot. Small predicates ask the verdicts of `App.ns` about
 * one part, sword or position, and the checks widen them to a type, a page or the whole feature.
 * `whileOpen` ties each check to the feature's switch. The dots at the end pair a check with the
 * events after which it must be asked again.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { SWORD_EVENTS } from "./NewSwordManager";
import { NEW_SWORD_SWITCH, SwordType } from "./protocol";

/**
 * Read anew at each call, so the table need not be loaded when this module is.
 */
const swords = (): number[] => rowsOf(SwordType.Star).map(({ sonType }) => sonType);

const canRaisePart = (part: number): boolean => App.ns.partVerdict(part).ok;
const canRaiseUpPart = (part: number): boolean => App.ns.upPartVerdict(part).ok;
/**
 * A sword short of parts still counts as growing if one of those parts can be paid for, since that
 * leads to its next star.
 */
const starGrows = (sword: number): boolean =>
  App.ns.starVerdict(sword).ok || App.ns.getStarPartSubVec(sword).some(canRaisePart);
/**
 * Feeding needs enough of a single item: amounts of different items are not added up.
 */
const upGrows = (sword: number): boolean =>
  App.ns.reachesNextGrade(sword) || App.ns.getUpPartSubVec(sword).some(canRaiseUpPart);
const positionWaits = (position: number): boolean => App.ns.positionWaits(position);
/**
 * Goes through the positions listed for the player, so a last position that is still hidden can't
 * light the dot.
 */
const anyPositionWaits = (): boolean => App.ns.positions().some(({ sonType }) => positionWaits(sonType));

/**
 * Checks with a parameter serve a single card, part, tab or position; those without one serve a
 * page or the entry.
 */
export const newSwordChecks = {
  nSStarPartRed: whileOpen(NEW_SWORD_SWITCH, canRaisePart),
  nSStarCardRed: whileOpen(NEW_SWORD_SWITCH, starGrows),
  nSStarTypeTog: whileOpen(NEW_SWORD_SWITCH, (type: number) => App.ns.getSubTypeVecByP(type).some(starGrows)),
  nSStarPageRed: whileOpen(NEW_SWORD_SWITCH, () => swords().some(starGrows)),
  nSUpPartRed: whileOpen(NEW_SWORD_SWITCH, canRaiseUpPart),
  nSUpCardRed: whileOpen(NEW_SWORD_SWITCH, upGrows),
  nSUpTypeTog: whileOpen(NEW_SWORD_SWITCH, (type: number) => App.ns.getSubTypeVecByP(type).some(upGrows)),
  nSUpPageRed: whileOpen(NEW_SWORD_SWITCH, () => swords().some(upGrows)),
  nSFightPosRed: whileOpen(NEW_SWORD_SWITCH, positionWaits),
  nSFightPageRed: whileOpen(NEW_SWORD_SWITCH, anyPositionWaits),
  newSwordEnter: whileOpen(
    NEW_SWORD_SWITCH,
    () => swords().some((sword) => starGrows(sword) || upGrows(sword)) || anyPositionWaits(),
  ),
};

/** The bonds of the swords stand among those of the blades. */
export const bondsDot: RedDot = {
  check: whileOpen(NEW_SWORD_SWITCH, () => App.blade.dots.fetters()),
  // A getter, so `App.blade` is looked up when the events are asked for, not while this module
  // loads.
  get events() {
    return App.blade.events;
  },
};

/** The dot of the page where swords are forged, from which the bonds are reached. */
export const forgeDot = anyDot({ check: newSwordChecks.nSStarPageRed, events: SWORD_EVENTS }, bondsDot);

/** The dot of every way to the swords. */
export const swordsDot = anyDot({ check: newSwordChecks.newSwordEnter, events: SWORD_EVENTS }, bondsDot);

type NewSwordChecks = typeof newSwordChecks;

/**
 * Makes the names above known to the shared checks, so a new entry needs no second declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends NewSwordChecks {}
}
