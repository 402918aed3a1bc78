/*
 * Draws one foe as a list row with portrait, name and power. The skin lays out the parts, and
 * `dataChanged` fills them when the base renderer hands over a person card.
 */
import { column, type PartsOf, skin } from "@/engine";
import type { PersonCard } from "@/social/people/PersonCard";
import { personHead } from "@/social/people/personHead";
import { powerText } from "@/social/people/powerText";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, highlightPlate, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";

const foeSkin = skin("RevengeFoeItem", () => {
  const head = personHead({ size: 52 });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 260 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const root = rowPlate(
    { gap: spacing.md, padding: [spacing.xs, spacing.sm] },
    head,
    column({ flex: 1, align: "start" }, nameTxt, capTxt),
  );
  // The highlight is tied to the selected state here, so choosing a foe needs no code in the
  // class.
  return { root, parts: { head, nameTxt, capTxt }, states: { selected: [highlightPlate(root)] } };
});

export class RevengeFoeItem extends BaseItemRenderer<PersonCard, PartsOf<typeof foeSkin>> {
  constructor() {
    super(foeSkin);
  }

  /**
   * Overwrites all three parts, so nothing of an earlier foe stays in a row that gets a new one.
   */
  protected override dataChanged(foe: PersonCard): void {
    const { head, nameTxt, capTxt } = this.parts;
    head.player = foe;
    nameTxt.text = foe.name;
    capTxt.text = powerText(foe.cap);
  }
}
