import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { Group, RowLayout } from "@/engine";
import { builder } from "@/widgets/builder";
import { SkgmType } from "../../model/protocol";
import { TalentSkillItem } from "./TalentSkillItem";

/** The talents of a card, side by side. */
export class ShikigamiTalentSkillView extends Group {
  private shown: UpgradeTemp | undefined;

  constructor() {
    super();
    this.layout = new RowLayout({ justify: "evenly" });
    this.minHeight = 74;
  }

  set card(card: UpgradeTemp | undefined) {
    if (card === this.shown) return;
    this.shown = card;
    this.disposeChildren();
    const talents = numbersOf(card?.p8).flatMap((talent) => rowOf(SkgmType.Talent, talent) ?? []);
    for (const talent of talents) this.addChild(new TalentSkillItem(talent));
    this.visible = talents.length > 0;
  }
}

export const talentArc = builder(ShikigamiTalentSkillView);
