import { passiveLines } from "@/advance/shared/views/passiveLines";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { mainSkillTemp } from "../mainSkillTemp";
import { PHANTOM_EVENTS } from "../phantomEvents";

/** The transformation: what it does, how often, and which talents work with it. */
export class PhdXianSkillTips extends BaseSkillTipPopUI<[]> {
  constructor() {
    super("PhdXianSkillTips");
  }

  protected override eventsOf() {
    return PHANTOM_EVENTS;
  }

  protected override describe(): SkillTip {
    const skill = mainSkillTemp();
    const grade = App.phd.god.getMainSkillGrade();
    const { name = "", icon = 0, desc = "", damagep1 = 0, cd = 0 } = skill ?? {};
    return {
      titleKey: "phantom_transformation",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      note: grade > 0 ? Language.getString("public105", grade) : Language.getString("phantom_sealed_hint"),
      blocks: [["shikigami14", StringUtil.getString(desc, Math.floor(damagep1 / 10))]],
      details: [
        {
          desc: Language.getString("attr30"),
          value: Language.getString("public106", App.player.playerAttrsInfo.henshin_dmgup / 10),
        },
        { desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) },
      ],
      passives: passiveLines(App.phd),
    };
  }
}
