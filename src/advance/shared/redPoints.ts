/*
 * Turns the verdicts of the card rules into plain booleans, by type code, for red points. Most
 * checks look up the owner of the type first, and an owner without `cards` gets false from the
 * pill checks.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { awakening } from "./awakening";
import { countHeld } from "./cardTabs";
import { ownerOf } from "./growthOwners";
import { starVerdict } from "./rules/starRules";
import { rowOf } from "./rules/upgradeRows";

/** The checks that hold for the cards of any type code, on the shared machinery or not. */
export const cardChecks = {
  checkUpStarTempRP(card: UpgradeTemp | undefined, type = card?.masType ?? 0): boolean {
    const owner = ownerOf(type);
    const star = card && owner.star?.(card.sonType);
    // A star of 0 goes on to the verdict; only undefined, from an owner that tells no star, ends
    // here.
    if (!card || star === undefined) return false;
    return (owner.starVerdict?.(card) ?? starVerdict(card, star, countHeld, type)).ok;
  },

  checkActiveGiftRP: ({ masType, sonType }: UpgradeTemp): boolean =>
    App.tool.getUpStarGrade(masType, sonType) > 0 && App.tool.getBoxState(masType, sonType) !== 1,

  canSwallowByInfo: (type: number, sonType: number, kind: number): boolean =>
    ownerOf(type).cards?.rules.pill(sonType, kind).ok ?? false,

  checkOneKeySwallow: (type: number, sonType: number): boolean =>
    ownerOf(type).cards?.rules.allPills(sonType).ok ?? false,

  checkAwakeBtnRed: (type: number, sonType: number): boolean => awakening(rowOf(type, sonType))?.verdict.ok ?? false,
};

type CardChecks = typeof cardChecks;

/**
 * Types only: it makes the checks known on RedPointChecks and adds nothing at run time.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CardChecks {}
}
