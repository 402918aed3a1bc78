/*
 * Exposes the enlivener's red dot checks under the names that `RedPointChecks` takes on, reading
 * `App.el` at the time of each check.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

const checks = checksOf(() => App.el);

const checkElEquipRed = (): boolean => App.el.equip.dot();

export const enlivenerChecks = {
  checkElRedPoint: checks.any,
  checkElCardRp: checks.card,
  checkElTogRed: checks.cardsOfKind,
  checkElTalentItemRed: checks.talent,
  // `fetters()` is asked for only once the dots are open.
  checkEnLivenerFetterRed: (): boolean => App.el.dots.isOpen && App.el.dots.fetters(),
  checkElEquipRed,
};

type EnlivenerChecks = typeof enlivenerChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends EnlivenerChecks {}
}
