/*
 * Puts the ring's red-dot checks under public names, most of them straight from the shared card
 * checks, and merges their types into RedPointChecks.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

const checks = checksOf(() => App.cpRing);

export const ringChecks = {
  /** Anything that the rings wait for. */
  checkRing: checks.any,
  // Asks the ring's own dots on every call.
  checkRingUpgrade: (): boolean => App.cpRing.dots.track(),
  checkRingUpgradeRedPoint: checks.grade,
  checkRingIllPoint: checks.allCards,
  checkRingIllPointByType: checks.cardsOfKind,
  checkOneRingRP: checks.card,
};

type RingChecks = typeof ringChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RingChecks {}
}
