/*
 * Varies the gem tip for food. The first row joins the food's attributes with its devouring value,
 * followed by the description and, if there is one, the source. The count is shown even while the
 * bag is closed, and the jump group stays hidden.
 */
import type { GoodsTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import type { DescriptionRow } from "../rows/GoodsAttributeRenderer";
import { GemGoodsTips } from "./GemGoodsTips";

/** The tip of a food, with what devouring one is worth. */
export class DevourFoodsTips extends GemGoodsTips {
  protected override get showsCount(): boolean {
    return true;
  }

  protected override describe(template: GoodsTemp): DescriptionRow[] {
    const { p3: value = 0, desc, outsrc } = template;
    const worth = `${this.attrText(template)}\n${Language.getString("devour04", value)}`;
    // Without attributes the text starts with a line break, which trim removes.
    const rows = [
      { title: Language.getString("basetip1"), content: worth.trim() },
      { title: Language.getString("public162"), content: desc },
    ];
    if (outsrc) rows.push({ title: Language.getString("output01"), content: Language.getString("output03", outsrc) });
    return rows;
  }

  protected override updateAttrGroup(template: GoodsTemp): void {
    super.updateAttrGroup(template);
    // Set after the inherited method, so that the group ends up hidden whatever that method
    // decided.
    this.parts.jumpGroup.visible = false;
  }
}
