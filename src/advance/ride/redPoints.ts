/*
 * Publishes the shared card checks for the mounts under the names that the red point registry
 * uses.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

/**
 * A function rather than App.ride itself, so the model need not exist while this module loads.
 */
const checks = checksOf(() => App.ride);

export const rideChecks = {
  checkRideRedPoint: checks.any,
  checkRideUpgradeRedPoint: checks.grade,
  checkRideCardRp: checks.card,
  checkRideIllPointByType: checks.cardsOfKind,
  checkRideSkillItemRed: checks.talent,
  checkRidePillPoint: checks.poolPill,
};

type RideChecks = typeof rideChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RideChecks {}
}
