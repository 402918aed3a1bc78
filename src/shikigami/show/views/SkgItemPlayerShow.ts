/*
 * Fills the chat popup of a companion through the hooks of its base class. `preData` keeps two
 * values of the message that `updateMainView` needs but is not handed, and `updateMainView` merges
 * them with the card's row into one card for the base view, the skill button and the skill popup.
 */
import { SlotButton } from "@/advance/shared/views/parts/SlotButton";
import { BaseTrumpShow, type CardMessage } from "@/advance/show/views/BaseTrumpShow";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { presentRow, slotOf, talentsOf } from "../../model/rules";
import { skillOfTalent, skillPicture } from "../../talents/talentSkill";
import { SkgPlayerSkillShow } from "./SkgPlayerSkillShow";
import { SkgPlayerTalentItem } from "./SkgPlayerTalentItem";

/** A companion that another player has shown in the chat, with its skills and talents. */
export class SkgItemPlayerShow extends BaseTrumpShow {
  private lifeGrade = 0;
  private raisedBy = 0;

  constructor() {
    super("SkgItemPlayerShow");
  }

  /**
   * The fields are set before the base takes the message, so that any drawing it starts finds the
   * values of this item, not of the one before.
   */
  override preData(message: CardMessage): void {
    const { life_grade = 0, inhe = 0 } = message.item;
    this.lifeGrade = life_grade;
    this.raisedBy = inhe;
    super.preData(message);
  }

  protected override totalsOf(card: UpgradeTemp, { item }: CardMessage): [power: string, count: string] {
    const slot = slotOf(card);
    return [Language.getString(`shikigami154_${slot}`, item.p1), Language.getString(`shikigami155_${slot}`, item.p2)];
  }

  protected override updateMainView(card: UpgradeTemp, cap: number): void {
    const { name = "", icon = 0, qua = 0, skillid = 0, modulstr = "" } = presentRow(card, this.lifeGrade);
    // A copy, so that the row passed in stays as it is. A quality of 4 raised by 1 is shown as 5.
    const shown = { ...card, name, icon, qua: qua + this.raisedBy, skillid, modulstr };
    super.updateMainView(shown, cap);
    const { skillDataGroup } = this.parts;
    const skill = skillOfTalent(shown);
    const skillBtn = new SlotButton().set({ name: "skillBtn" });
    skillBtn.show(skillPicture(skill), Language.getString("advance_skill"), true);
    skillBtn.on("tap", () => App.ui.popup(null, SkgPlayerSkillShow, null, shown));
    // The group is emptied first, or a second message would add its buttons behind the old ones.
    skillDataGroup.disposeChildren();
    // The skill comes first, then the talents, which are looked up by the unmerged card.
    for (const view of [skillBtn, ...talentsOf(card).map((talent) => new SkgPlayerTalentItem(talent))]) {
      skillDataGroup.addChild(view);
    }
  }
}
