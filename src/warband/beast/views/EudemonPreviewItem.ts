/*
 * Draws one bonus of the beast or a skin as an icon and a text. An inactive bonus keeps its words
 * but is dimmed.
 */
import { image, type PartsOf, row, skin, stripMarkup } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, colors } from "@/widgets/theme";
import type { BeastAttribute } from "../attributes";
import { beastArt } from "../beastArt";

const previewSkin = skin("EudemonPreviewItem", () => {
  const icon = image("", { width: 28, height: 28 });
  const text = bodyText({ flex: 1, textAlign: "left" });
  return { root: row({ gap: 4 }, icon, text), parts: { icon, text } };
});

/** A line of what the beast gives; a special one has the icon of its effect before it. */
export class EudemonPreviewItem extends BaseItemRenderer<BeastAttribute, PartsOf<typeof previewSkin>> {
  constructor() {
    super(previewSkin);
  }

  protected override dataChanged({ attrType, attrValue, noActive }: BeastAttribute): void {
    const { icon, text } = this.parts;
    // Type 0 has no effect icon, so the picture is hidden and its source cleared.
    icon.set({ visible: attrType !== 0, source: attrType === 0 ? "" : beastArt(`effect_${attrType}`) });
    // Set in both cases, so that a row given new data loses its former dimming.
    icon.alpha = noActive ? 0.4 : 1;
    // Markup is stripped so that its own colours cannot override the muted one.
    text.richText = noActive ? stripMarkup(attrValue) : attrValue;
    text.textColor = noActive ? colors.textMuted : colors.text;
  }
}
