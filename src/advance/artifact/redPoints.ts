/*
 * Gives the shared artifact checks the names under which the red dot registry knows them.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

/**
 * Passed as a function, so `App.artifact` need not exist yet when this module loads.
 */
const checks = checksOf(() => App.artifact);

export const artifactChecks = {
  checkArtifactRedPoint: checks.any,
  checkArtifactUpgradeRedPoint: checks.grade,
  checkArtifactCardRP: checks.card,
  checkArtifactIllPointByType: checks.cardsOfKind,
  checkArtifactSkillItemRed: checks.talent,
  // Asks the model's own fetter rule, by son type.
  checkArtifactFetterPoint: (fetter: UpgradeTemp): boolean => App.artifact.rules.fetter(fetter.sonType).ok,
};

type ArtifactChecks = typeof artifactChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ArtifactChecks {}
}
