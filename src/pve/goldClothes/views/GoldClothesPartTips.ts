/*
 * Describes one part for the shared skill popup: describe turns the row and the current grade into
 * plain data, and the base class is told by eventsOf which events concern it. The next grade's
 * need steers the rest: while there is one, it supplies the note and the upgrade step, and without
 * one the part counts as being at the top.
 */
import { attrText } from "@/advance/shared/attrText";
import { capOf, levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { athenaArt } from "../../athena/athenaArt";
import { clothesPartNeed } from "../../godsPlane/rules/clothes";
import { clothesSuitText } from "../clothesText";
import { GoldClothesMsgProxy } from "../GoldClothesMsgProxy";
import { CLOTHES_EVENTS, canRaisePart } from "../redPoints";

/** A part of the gold clothes, its next grade, and the skill that it serves. */
export class GoldClothesPartTips extends BaseSkillTipPopUI<[part: UpgradeTemp]> {
  constructor() {
    super("GoldClothesPartTips");
  }

  protected override eventsOf() {
    return CLOTHES_EVENTS;
  }

  protected override describe(part: UpgradeTemp): SkillTip {
    const { sonType, name = "", qua = 0 } = part;
    const grade = App.godsplane.getGoldClothesPartGrade(sonType);
    const need = clothesPartNeed(part, grade);
    // An unowned part has grade 0, for which the floor of 1 previews the first grade; at grade 4
    // the attributes are those of grade 4.
    const attrs = levelAttrs(part, Math.max(1, grade));
    return {
      titleKey: "athena_tab_clothes",
      icon: athenaArt.clothes(sonType),
      iconEffect: EffectData.TONGYONG,
      name: grade > 0 ? `${name} ${Language.getString("public090", grade)}` : name,
      quality: qua,
      worth: { power: capOf(attrs) },
      inactive: grade === 0,
      note: need ? favourNote(part, grade, need.favour) : "",
      atTop: !need,
      blocks: [
        ["role3", attrText(attrs)],
        ["athena_20", clothesSuitText()],
      ],
      upStep: need && {
        labelKey: grade > 0 ? "public088" : "public012",
        cost: need.cost,
        verdict: canRaisePart(sonType),
        // It uses the grade from when describe ran, so the step from 0 plays the jihuo effect and
        // later ones jinjie.
        send() {
          SuccessTips.playEffect(grade > 0 ? SuccessTips.jinjie : SuccessTips.jihuo);
          GoldClothesMsgProxy.raisePart(sonType);
        },
      },
    };
  }
}

/** The favour that the next grade still waits for. */
function favourNote({ p1 }: UpgradeTemp, grade: number, needed: number): string {
  // With 30 needed and 12 held, the text is filled with 30, 12 and 30; from 30 held on, the note
  // is empty.
  const favour = App.godsplane.getAthenaGrade(Number(p1));
  return needed > favour ? Language.getString(grade > 0 ? "athena_22_1" : "athena_22", needed, favour, needed) : "";
}
