/*
 * Names the shared card checks for the pets, so that the red point registry can offer them.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

/**
 * App.pet is passed inside a function, so it is not read while this module loads.
 */
const checks = checksOf(() => App.pet);

export const petChecks = {
  checkPetTogRedPoint: checks.any,
  checkPetIllPoint: checks.allCards,
  checkPetIllPointByType: checks.cardsOfKind,
  checkPetUpStarPoint: checks.star,
  checkPetPillPoint: checks.poolPill,
};

type PetChecks = typeof petChecks;

/**
 * The types follow from petChecks, so a check added there is declared here too.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PetChecks {}
}
