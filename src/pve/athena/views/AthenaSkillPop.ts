import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { ATHENA } from "../../godsPlane/protocol";
import { favourRow } from "../../godsPlane/rules/favour";

/** What Athena casts in the player's fights. */
export class AthenaSkillPop extends BaseSkillTipPopUI<[]> {
  constructor() {
    super("AthenaSkillPop");
  }

  protected override eventsOf() {
    return [GEvent.ATHENAFAVORINFO];
  }

  protected override describe(): SkillTip {
    const row = favourRow(ATHENA);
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
      learnt: App.godsplane.getAthenaGrade() > 0,
      blocks: [["advance_effect", desc]],
      details: [
        detail("skilldesc1", Language.getString("skilldesc101", atkcount)),
        detail("skilldesc2", Language.getString("skilldesc102", cd)),
      ],
    };
  }
}
