/*
 * Turns a part's row and its live grade into the record that the inherited pop-up displays. Two
 * limits shape the result: the row's own `maxgrade`, and the lower or equal one that the goddess's
 * favour allows at present. The helpers at the end tell whether a part waits for more favour or
 * has nothing left to wait for, which decides the note and the mark of the top.
 */
import { attrText } from "@/advance/shared/attrText";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { WeaponOp } from "../../godsPlane/protocol";
import { favourRow } from "../../godsPlane/rules/favour";
import { weaponPartAttrs } from "../../godsPlane/rules/weapon";
import { canRaisePart, WEAPON_EVENTS } from "../redPoints";
import { weaponSuitText } from "../weaponText";

/** A part of Athena's weapon, its next grade, and the skill that it serves. */
export class AthenaWeaponPartTips extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  constructor() {
    super("AthenaWeaponPartTips");
  }

  protected override eventsOf() {
    return WEAPON_EVENTS;
  }

  protected override describe(part: UpgradeTemp): SkillTip {
    const { sonType, name = "", qua = 0 } = part;
    const grade = App.godsplane.getAthenaWeaponPartGrade(sonType);
    const { tid } = costOf(part);
    // Only this limit removes the upgrade step from the tip. A part held back by favour keeps its
    // step, with the verdict of `canRaisePart`.
    const isTop = grade >= part.maxgrade;
    // Grade 0 is reckoned as 1, so the power and the attributes of an unmade part show what making
    // it will give.
    const attrs = weaponPartAttrs(part, Math.max(1, grade));
    return {
      titleKey: "athena_tab_weapon",
      icon: IconManager.getGoodsIconSrc(tid),
      name: grade > 0 ? Language.getString("shikigami91", name, grade) : name,
      quality: qua,
      worth: { power: capOf(attrs) },
      inactive: grade === 0,
      note: isTop ? "" : favourNote(part, grade),
      atTop: isTop || isAtLastCap(part, grade),
      blocks: [
        ["role3", attrText(attrs)],
        ["athena_11", weaponSuitText(Number(part.p2))],
      ],
      upStep: isTop
        ? undefined
        : {
            labelKey: grade > 0 ? "public008" : "public012",
            cost: { tid, count: 1 },
            verdict: canRaisePart(part),
            // `grade` is the one read when the tip was described, so the effect matches the
            // button's label: `jihuo` with `public012` at grade 0, `shengji` with `public008`
            // above it.
            send() {
              SuccessTips.playEffect(grade > 0 ? SuccessTips.shengji : SuccessTips.jihuo);
              GodsPlaneMsgProxy.sendUpAthenaWeapon(WeaponOp.Part, sonType);
            },
          },
    };
  }
}

/** The part has come as far as the highest favour allows. */
function isAtLastCap({ p4 }: UpgradeTemp, grade: number): boolean {
  // Both conditions must hold. With a limit of 10, a part of grade 10 is at its last cap if the
  // favour is 8 of 8, but not if it is 4 of 8. Without a favour row the highest favour counts as
  // 0, so the second condition is met by any grade from 0 up.
  const goddess = Number(p4);
  const { godsplane } = App;
  return (
    grade >= godsplane.getAthenaWeaponMaxGrade(goddess) &&
    godsplane.getAthenaGrade(goddess) >= (favourRow(goddess)?.maxgrade ?? 0)
  );
}

/** The favour that a part waits for. */
function favourNote(part: UpgradeTemp, grade: number): string {
  const goddess = Number(part.p4);
  // There is no note while the part has room under the present limit, nor when no higher favour is
  // left. With limit 10, part grade 10 and favour 4 of 8, the note names favour 5.
  if (grade < App.godsplane.getAthenaWeaponMaxGrade(goddess) || isAtLastCap(part, grade)) return "";
  return Language.getString(grade > 0 ? "athena_9_1" : "athena_9", App.godsplane.getAthenaGrade(goddess) + 1);
}
