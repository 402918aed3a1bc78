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

/** A talent of a companion, grey until it is learnt. A tap tells of it, and leads to its next step. */
export class TalentSkillItem extends SlotButton {
  constructor(protected readonly talent: UpgradeTemp) {
    super();
    this.name = "TalentSkillItem";
    this.on("tap", () => App.ui.popup(UIConst.SHIKIGAMI, ShikigamiTalentPop, null, talent));
    listenWhileAlive(this, TALENT_EVENTS, this.refresh);
    this.refresh();
  }

  protected isLit(): boolean {
    return App.shikigami.getTalentStep(this.talent.sonType) > 0;
  }

  private refresh(): void {
    const { talent } = this;
    const step = App.shikigami.getTalentStep(talent.sonType);
    const skill = skillOfTalent(talent);
    this.show(skillPicture(skill), skill?.name ?? "", this.isLit());
    this.parts.countLab.text = step > 0 ? Language.getString("public105", step) : "";
    showRedPoint(this, talentChecks.checkSKMSkillItemRed(talent.sonType));
  }
}

/** On the page of the stars: grey until the card has the stars for it. */
export class ShikigamiTalentSkillItem extends TalentSkillItem {
  protected override isLit(): boolean {
    return App.shikigami.isTalentOpen(this.talent);
  }
}
