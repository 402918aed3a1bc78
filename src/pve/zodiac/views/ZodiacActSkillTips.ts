/*
 * Describes the active skill of a sign's saint for the shared skill popup. The skill row supplies
 * name, text and figures, while the strength comes from the sign's present grade, which is why the
 * popup follows the zodiac update event.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { signPower, signSkill } from "../rules";
import { zodiacArt } from "../zodiacArt";

/** What the saint of a sign casts. */
export class ZodiacActSkillTips extends BaseSkillTipPopUI<[sign: UpgradeTemp]> {
  constructor() {
    super("ZodiacActSkillTips");
  }

  protected override eventsOf() {
    return [GEvent.ZODIAC_UPDATE];
  }

  protected override describe(sign: UpgradeTemp): SkillTip {
    // The defaults cover both a missing skill row and missing fields, so the popup still draws,
    // with blanks, zeros and a single target.
    const { name = "", desc = "", p1 = 0, damagep1 = 0, cd = 0, atkcount = 1 } = signSkill(sign) ?? {};
    const detail = (key: string, value: string) => ({ desc: Language.getString(key), value });
    const targets = atkcount === 1 ? Language.getString("skilldesc105") : Language.getString("skilldesc101", atkcount);
    // A sign still shut has grade 0 and is shown with the strength of grade 1. The skill's figures
    // are kept in tenths: 250 is shown as 25.
    return {
      titleKey: "advance_skill",
      icon: zodiacArt.active(sign.sonType),
      name,
      kind: SkillKind.Active,
      note: sign.name ?? "",
      blocks: [["advance_effect", desc.replace("{}", String(p1 / 10))]],
      details: [
        detail("athenadf_14", String(signPower(sign, App.godsplane.getZodiacGrade(sign.sonType) || 1))),
        detail("athenadf_15", Language.getString("skilldesc103", damagep1 / 10)),
        detail("skilldesc17", Language.getString("skilldesc102", cd)),
        detail("skilldesc18", targets),
      ],
    };
  }
}
