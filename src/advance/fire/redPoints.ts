/*
 * Names the fire's red point checks and merges their signatures into RedPointChecks. The checks
 * written out here read App.fire at each call, so their answers follow the model's present state.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

const checks = checksOf(() => App.fire);

export const fireChecks = {
  checkFireRedPoint: checks.any,
  checkFirePageOneRed: (): boolean => App.fire.dots.track(),
  checkFirePageTwoRed: checks.allCards,
  checkFireUpgradeRed: (): boolean => App.fire.track.reachesNextGrade(),
  checkFireStepRed: (): boolean => App.fire.track.stepUp().ok,
  checkFireTalentItemRed: checks.talent,
  checkFireCardRed: checks.card,
  checkFireTogRed: checks.cardsOfKind,
};

/**
 * Derived from the object, so a check added above joins the global interface too.
 */
type FireChecks = typeof fireChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FireChecks {}
}
