/*
 * Describes the transformation skill in a popup and offers a button that leads onward. The content
 * is built from the main skill's row, its grade and the cards now fighting, all read from the
 * manager that the popup is opened with. After each update the button also gets its red dot.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { allowed } from "@/advance/shared/rules/Verdict";
import { passiveLines } from "@/advance/shared/views/passiveLines";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { mainSkillTemp } from "../mainSkillTemp";
import type { PhantomGodManager } from "../PhantomGodManager";
import { PHANTOM_EVENTS } from "../phantomEvents";
import { phantomChecks } from "../redPoints";

/** The transformation: what it does, how often, and which talents work with it. */
export class PhdXianSkillTips extends BaseSkillTipPopUI<[phantom: PhantomGodManager]> {
  constructor() {
    super("PhdXianSkillTips");
  }

  protected override eventsOf() {
    return PHANTOM_EVENTS;
  }

  protected override describe(phantom: PhantomGodManager): SkillTip {
    const skill = mainSkillTemp();
    // Grade 0 means still sealed. The grade picks the note, the button's label and its
    // destination, so the three conditions below have to stay in step.
    const grade = phantom.god.getMainSkillGrade();
    // Only active cards that also fight are passed on to the passive lines.
    const fighting = phantom.activeCards().filter(({ sonType }) => phantom.god.getIsIll(sonType));
    // With no skill row the popup still opens, with blank texts and zeros.
    const { name = "", icon = 0, desc = "", damagep1 = 0, cd = 0 } = skill ?? {};
    return {
      titleKey: "phantom_transformation",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      kind: SkillKind.Active,
      note: grade > 0 ? Language.getString("public105", grade) : Language.getString("phantom_sealed_hint"),
      blocks: [["shikigami14", StringUtil.getString(desc, Math.floor(damagep1 / 10))]],
      details: [
        {
          desc: Language.getString("attr30"),
          value: Language.getString("public106", App.player.playerAttrsInfo.henshin_dmgup / 10),
        },
        { desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) },
      ],
      passives: passiveLines(phantom, fighting),
      // Whoever can transform looks up what the further unveilings bring.
      upStep: {
        labelKey: grade > 0 ? "phantom_gallery_title" : "phantom_go",
        verdict: allowed(),
        send: grade > 0 ? SwitchHelps.openPhdGodFrame : SwitchHelps.openPhantomAct,
      },
    };
  }

  /**
   * The dot follows the next unveiling and not the button's verdict, which is `allowed()` in
   * either case. It is set after the base class has updated the popup.
   */
  protected override updateView(phantom: PhantomGodManager): void {
    super.updateView(phantom);
    showRedPoint(this.parts.upStepBtn, phantomChecks.checkPhantomGodRp());
  }
}
