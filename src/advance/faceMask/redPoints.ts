/*
 * Names the red dot checks of the masks, joining the shared card checks with two for the track.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

const checks = checksOf(() => App.facemask);

export const faceMaskChecks = {
  checkFaceMaskRedPoint: checks.any,
  // True as soon as a single item that can be devoured is held.
  checkFaceMaskDevourRP: (): boolean => App.facemask.track.devour().ok,
  // False at the top grade and while the grade is not full; after that the price decides.
  checkFaceMaskUpgradeRP: (): boolean => App.facemask.track.breakThrough().ok,
  checkFaceMaskIllPointByType: checks.cardsOfKind,
  checkOneFaceMaskRP: checks.card,
};

type FaceMaskChecks = typeof faceMaskChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FaceMaskChecks {}
}
