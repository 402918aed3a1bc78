/*
 * Gives the shared blade checks the names that the red dot registry uses.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

/**
 * The function puts off reading `App.blade` until a check needs it.
 */
const checks = checksOf(() => App.blade);

export const bladeChecks = {
  checkBladeRedPoint: checks.any,
  checkBladeCardRp: checks.card,
  checkBladeUpStarPoint: checks.star,
  checkBladeIllPointByType: checks.cardsOfKind,
  checkBladeSkillItemRed: checks.talent,
  checkBladePillPoint: checks.poolPill,
};

type BladeChecks = typeof bladeChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BladeChecks {}
}
