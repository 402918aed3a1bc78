/*
 * Lists the summed attributes of one card or of a whole card system, followed by the special
 * effects. `preData` receives the card manager, and the two drawing methods both look the card up
 * in it by the current subtype, so attributes and effects describe the same choice.
 */
import { Language } from "@/core/text/Language";
import { list } from "@/engine";
import { spacing } from "@/widgets/theme";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import type { CardManager } from "../../CardManager";
import { swallowedAttrs } from "../../rules/cardAttrs";
import { specialOf } from "../../UpgradeUtils";
import { BaseAdvanceAttrLab } from "../parts/BaseAdvanceAttrLab";

/** The attributes of one card, or with son type 0 of its whole system, and the special effects among them. */
export class CardAttrPop extends AttrbutBaseFrame {
  private cards: CardManager | undefined;

  override preData(sonType?: number, cards?: CardManager): void {
    // Stored before the base class runs, because `updateView` draws nothing while the manager is
    // missing.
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
    const { bdSkillGroup, bdSkillLab, bdSkillLines } = this.parts;
    const card = this.cards?.cardRow(this.subtype);
    // A card found by subtype is taken alone; otherwise the active cards are gone through. Rows
    // without a special effect return an empty array, which `flatMap` drops, so three cards with
    // one special between them give one line.
    const specials = (card ? [card] : (this.cards?.activeCards() ?? [])).flatMap((row) => {
      const special = specialOf(row);
      return special ? { ...special, desc: Language.getString("23", row.name ?? "", special.desc) } : [];
    });
    bdSkillGroup.visible = specials.length > 0;
    bdSkillLab.text = Language.getString("advance_special");
    bdSkillLines.addChild(list({ renderer: BaseAdvanceAttrLab, gap: spacing.xs })).items = specials;
  }
}
