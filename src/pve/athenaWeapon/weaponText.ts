import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { suitSteps } from "../athena/suitSteps";
import { talentRow } from "../athena/talents";
import { PlaneTrack } from "../godsPlane/protocol";
import { calAthenapledgeCost } from "../godsPlane/rules/weapon";

/** How far the parts have come towards a step of the weapon's skill. */
export function pledgeText(suit: number, step: number): string {
  const pledge = App.godsplane.getAthenaPledgeByStype(suit);
  const need = calAthenapledgeCost(step);
  return StringUtil.addColor(Language.getString("athena_13", step, pledge, need), pledge >= need ? Color.C : Color.D);
}

/** The skill that the parts serve: what it does now, and what its next step asks for and brings. */
export function weaponSuitText(suit: number): string {
  const row = talentRow(PlaneTrack.WeaponSuit);
  const step = App.godsplane.getAthenaWeaponSuitStep(suit);
  if (!row) return "";
  return suitSteps(row, step, {
    reached: (at) => (at >= row.maxgrade ? pledgeText(suit, at) : Language.getString("athena_12", at)),
    goal: (at) => pledgeText(suit, at),
  });
}
