import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";

const checks = checksOf(() => App.el);

const checkElEquipPartRed = (piece: number): boolean => App.el.dots.isOpen && App.el.equip.raisePiece(piece).ok;

/** A set that can rise, or has a piece that can. */
function checkElEquipCardRed(set: number): boolean {
  const { dots, equip } = App.el;
  return dots.isOpen && (equip.raiseSet(set).ok || equip.getEquipSubVecBySkillSub(set).some(checkElEquipPartRed));
}

const checkElEquipRed = (): boolean => App.el.equip.sets().some(({ sonType }) => checkElEquipCardRed(sonType));

export const enlivenerChecks = {
  checkElRedPoint: (): boolean => checks.any() || checkElEquipRed(),
  checkElCardRp: checks.card,
  checkElTogRed: checks.cardsOfKind,
  checkElTalentItemRed: checks.talent,
  checkEnLivenerFetterRed: (): boolean => App.el.dots.fetters(),
  checkElEquipRed,
  checkElEquipCardRed,
  checkElEquipPartRed,
};

type EnlivenerChecks = typeof enlivenerChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends EnlivenerChecks {}
}
