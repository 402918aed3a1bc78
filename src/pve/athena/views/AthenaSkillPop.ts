/*
 * Fills the shared skill tip for one goddess. Her id leads to a favour row, the row to a skill
 * template, and the template to the texts.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { favourRow } from "../../godsPlane/rules/favour";

/** What a goddess casts in the player's fights. */
export class AthenaSkillPop extends BaseSkillTipPopUI<[goddess: number]> {
  constructor() {
    super("AthenaSkillPop");
  }

  protected override eventsOf() {
    return [GEvent.ATHENAFAVORINFO];
  }

  /**
   * The note takes the row's name when `getGoddessName` returns an empty string, and the skill
   * counts as learnt from grade 1.
   */
  protected override describe(goddess: number): SkillTip {
    const row = favourRow(goddess);
    // The template id is one above the row's `skillid`, so 500 looks up 501. When no template is
    // found, these defaults keep the tip drawable.
    const {
      name = "",
      desc = "",
      icon = 0,
      atkcount = 1,
      cd = 0,
    } = TemplateManager.getSkillTempById((row?.skillid ?? 0) + 1) ?? {};
    const detail = (key: string, value: string) => ({ desc: Language.getString(key), value });
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      note: App.godsplane.getGoddessName() || (row?.name ?? ""),
      learnt: App.godsplane.getAthenaGrade(goddess) > 0,
      blocks: [["advance_effect", desc]],
      details: [
        detail("skilldesc1", Language.getString("skilldesc101", atkcount)),
        detail("skilldesc2", Language.getString("skilldesc102", cd)),
      ],
    };
  }
}
