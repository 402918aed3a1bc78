import { type PartsOf, row, skin, stripMarkup } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, colors, star } from "@/widgets/theme";
import type { BeastAttribute } from "../attributes";

const previewSkin = skin("EudemonPreviewItem", () => {
  const icon = star();
  const text = bodyText({ flex: 1, textAlign: "left" });
  return { root: row({ gap: 4 }, icon, text), parts: { icon, text } };
});

/** A line of what the beast gives; a special one has a mark before it. */
export class EudemonPreviewItem extends BaseItemRenderer<BeastAttribute, PartsOf<typeof previewSkin>> {
  constructor() {
    super(previewSkin);
  }

  protected override dataChanged({ attrType, attrValue, noActive }: BeastAttribute): void {
    const { icon, text } = this.parts;
    icon.visible = attrType !== 0;
    icon.alpha = noActive ? 0.4 : 1;
    text.richText = noActive ? stripMarkup(attrValue) : attrValue;
    text.textColor = noActive ? colors.textMuted : colors.text;
  }
}
