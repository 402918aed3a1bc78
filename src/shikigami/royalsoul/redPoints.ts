/*
 * Tells whether anything in the royal soul can be done now, from the bottom up: a part by its
 * verdict, a skill by its own verdict or its parts, a slot by its listed skills, and the page by
 * its open slots. Nothing is stored here; the checks read App.shikigami and the held items at each
 * call.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { openSlots } from "../frame/openSlots";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";

/**
 * Views ask again on these events, so a check that starts to depend on other state needs its event
 * added here.
 */
export const ROYAL_SOUL_EVENTS: readonly EventName[] = ["SKGM_ROYAL_SOUL", "GOODS_UPDATE", "SHIKIGAMI_USE_UPDATE"];

/** A hidden skill shows itself once a part of it is fed, or can reach its next grade. */
function isShow(skill: UpgradeTemp): boolean {
  return numbersOf(skill.p5).some((part) => {
    const row = rowOf(SkgmType.RoyalPart, part);
    if (!row) return false;
    const { need } = App.shikigami.royalFeeding(part);
    // What is already fed is not taken off `need` here: with a need of 5, an ungraded part shows
    // its skill at 5 held items, not at 4.
    return App.shikigami.getRSPGBySontype(part) > 0 || countHeld(costOf(row).tid) >= need;
  });
}

/** The royal skills that a slot lists. */
export const listedSkills = (slot: number): UpgradeTemp[] =>
  App.shikigami.getRoyalTempBySontype(slot).filter((skill) => !skill.hide || isShow(skill));

/** Whether a part of the skill can be fed. */
const checkRSPUpPoint = (skill: UpgradeTemp): boolean =>
  numbersOf(skill.p5).some((part) => App.shikigami.royalPartVerdict(part, countHeld).ok);

const checkRSSkillPoint = (skill: UpgradeTemp): boolean =>
  App.shikigami.royalSkillVerdict(skill.sonType).ok || checkRSPUpPoint(skill);

/**
 * A slot of grade 0 gives no red point, whatever its skills could do.
 */
const checkRSSTypePoint = (slot: number): boolean =>
  App.shikigami.getGradeByType(slot) > 0 && listedSkills(slot).some(checkRSSkillPoint);

export const royalSoulChecks = {
  checkRSPUpPoint,
  checkRSSkillPoint,
  checkRSSTypePoint,
  checkSkgmRSPoint: whileOpen(ShikigamiSwitch.RoyalSoul, () =>
    openSlots().some(({ sonType }) => checkRSSTypePoint(sonType)),
  ),
};
