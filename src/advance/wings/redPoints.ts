/*
 * Gives the shared card checks their names for the wings, ready to be registered by the feature.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

/**
 * Passed as a function so that `App.pinion` is not read while this module loads, before the
 * manager is in place.
 */
const checks = checksOf(() => App.pinion);

export const pinionChecks = {
  checkPinionRedPoint: checks.any,
  checkPinionUpgradeRedPoint: checks.grade,
  checkPinionCardRP: checks.card,
  checkPinionIllPointByType: checks.cardsOfKind,
  checkPinionSkillItemRed: checks.talent,
  // Takes a whole fetter row but judges it by its `sonType` alone.
  checkPinionFetterPoint: (fetter: UpgradeTemp): boolean => App.pinion.rules.fetter(fetter.sonType).ok,
};

type PinionChecks = typeof pinionChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PinionChecks {}
}
