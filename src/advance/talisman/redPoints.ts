/*
 * Gives the shared card checks the names under which the talisman's red points are known.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

/**
 * Passed as a function because `App.tailsman` may not exist yet when this module loads.
 */
const checks = checksOf(() => App.tailsman);

export const tailsmanChecks = {
  checkTailsmanRedPoint: checks.any,
  checkTailsmanCardRp: checks.card,
  checkTailsmanIllPointByType: checks.cardsOfKind,
  checkTailsmanSkillItemRed: checks.talent,
  checkTailsmanPillPoint: checks.poolPill,
};

type TailsmanChecks = typeof tailsmanChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TailsmanChecks {}
}
