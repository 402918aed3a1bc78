/*
 * Gives each of two married people attributes from the other's ring. The bond is not stored:
 * bondOf works it out from both ring grades whenever attributes or couple info are asked for. The
 * listeners therefore only have to refresh power and resend the info when a marriage, a resident's
 * hours or a fed ring changes the outcome.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { RingType } from "@/couple/ring/protocol";
import { ringSystem } from "@/couple/ring/ringSystem";
import { bondAttrs, ringBond } from "@/couple/ring/rules";
import { clamp } from "@/engine/math";
import { CardAccount } from "../../advance/shared/CardAccount";
import { trackFed } from "../../advance/shared/cardOperations";
import { refreshPower } from "../../core/player/power";
import { isResident, type Person } from "../../social/people/people";
import { coupleOf, marriageChanged, partnerOf, playersOf } from "../couples";
import { tellCouple } from "../info";
import { residentGrew } from "../residentGrowth";

/**
 * Caps a resident's grade: 0.5 hours count as grade 1, 42.9 as 42 and 250 as 100.
 */
const TOP_GRADE = 100;

/** A resident raises the ring by a grade in an hour of play. */
const ringGradeOf = (person: Person): number =>
  isResident(person)
    ? clamp(Math.floor(person.progress.hours), 1, TOP_GRADE)
    : new CardAccount(person, ringSystem).getGrade();

function bondOf(player: Player): { ring_per: number; partnerRing: number } | undefined {
  const partner = partnerOf(player);
  if (!partner) return undefined;
  const partnerRing = ringGradeOf(partner);
  return { ring_per: ringBond(ringGradeOf(player), partnerRing), partnerRing };
}

/** Married people share some of each other's rings. It ends with the marriage; the rings stay. */
export default defineServerFeature({
  attributes(player) {
    const bond = bondOf(player);
    return bond ? [bondAttrs(bond.partnerRing, bond.ring_per)] : [];
  },
  coupleInfo: (player) => bondOf(player) ?? {},
  listeners: [
    when(marriageChanged, refreshPower),
    when(residentGrew, (player) => {
      refreshPower(player);
      tellCouple(player);
    }),
    when(trackFed, (player, gradeType) => {
      const couple = gradeType === RingType.Ring ? coupleOf(player) : undefined;
      if (!couple) return;
      // The share depends on both grades, so feeding one ring can change the power of both
      // partners.
      playersOf(player.world, couple).forEach(refreshPower);
      tellCouple(player);
    }),
  ],
});
