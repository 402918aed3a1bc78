import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import type { CardManager } from "../../CardManager";
import { swallowedAttrs } from "../../rules/cardAttrs";
import { specialLines } from "../passiveLines";

/** The attributes of one card, or with son type 0 of its whole system, and the special effects among them. */
export class CardAttrPop extends AttrbutBaseFrame {
  private cards: CardManager | undefined;

  override preData(sonType?: number, cards?: CardManager): void {
    this.cards = cards;
    super.preData(sonType);
  }

  protected override updateView(): void {
    const { cards } = this;
    if (!cards) return;
    this.parts.titleLab.text = Language.getString(cards.system.texts.attrTitle);
    const card = cards.cardRow(this.subtype);
    this.showAttr([...cards.attrsOf(card), cards.system.listsPills ? swallowedAttrs(cards, card) : undefined]);
  }

  protected override showBdSkillInfo(): void {
    const { bdSkillGroup, bdSkillLab, bdSkillDesc } = this.parts;
    const card = this.cards?.cardRow(this.subtype);
    const lines = specialLines(card ? [card] : (this.cards?.activeCards() ?? []));
    bdSkillGroup.visible = lines.length > 0;
    bdSkillLab.text = Language.getString("advance_special");
    bdSkillDesc.richText = lines.join("\n");
  }
}
