import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { UIConst } from "@/core/ui/UIConst";
import { TALENT_EVENTS, talentChecks } from "../redPoints";
import { skillOfTalent, skillPicture } from "../talentSkill";
import { ShikigamiTalentPop } from "./ShikigamiTalentPop";

/** A talent of a companion: grey until its card has the stars for it. A tap tells of it, and leads to its next step. */
export class TalentSkillItem extends SlotButton {
  constructor(private readonly talent: UpgradeTemp) {
    super();
    this.name = "TalentSkillItem";
    this.on("tap", () => App.ui.popup(UIConst.SHIKIGAMI, ShikigamiTalentPop, null, talent));
    listenWhileAlive(this, TALENT_EVENTS, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { talent } = this;
    const step = App.shikigami.getTalentStep(talent.sonType);
    const skill = skillOfTalent(talent);
    this.show(skillPicture(skill), skill?.name ?? "", step > 0);
    this.parts.countLab.text = step > 0 ? Language.getString("public105", step) : "";
    showRedPoint(this, talentChecks.checkSKMSkillItemRed(talent.sonType));
  }
}
