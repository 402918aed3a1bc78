import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { growthChecks } from "../redPoints";

const LATER = 100_000;

/** The place of the rule that the page chooses by itself: one that can rise, or else the least grown. */
export function bestRule(rules: readonly UpgradeTemp[]): number {
  const keys = rules.map((rule, index) => {
    const waits = growthChecks.checkOneFFGodRuleRp(rule) ? 0 : LATER;
    return waits + 10 * App.ff.getGodRuleGradeBySub(rule.sonType) + index;
  });
  return keys.indexOf(Math.min(...keys));
}
