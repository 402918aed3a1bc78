import { openByName } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, type PartsOf, row, skin } from "@/engine";
import { caption, glassPanel, heading, spacing } from "@/widgets/theme";
import { guildArt } from "../../model/guildArt";

const ICON = { width: 54, height: 54 };

/** By entry number: the picture, and the helper that opens what it tells of. */
const ENTRIES = {
  1: ["welfare", "openFamilyWelfare"],
  2: ["donate", "openFamilyDonate"],
  3: ["altar", "openSectAltarFrame"],
} as const;
export type GuideEntryNumber = keyof typeof ENTRIES;

const guidesItemSkin = skin("FamilyNewbieGuidesItem", () => {
  const iconImg = image(ICON);
  const nameTxt = heading({ textAlign: "left" });
  const descTxt = caption({ textAlign: "left" });
  const texts = column({ flex: 1, gap: 2 }, nameTxt, descTxt);
  const root = glassPanel({ width: 256, touchThrough: false }, row({ gap: spacing.md }, iconImg, texts));
  return { root, parts: { iconImg, nameTxt, descTxt } };
});

/** One thing that a new member should know. A tap leads there. */
export class FamilyNewbieGuidesItem extends BaseUI<PartsOf<typeof guidesItemSkin>> {
  constructor(private readonly entry: GuideEntryNumber) {
    super("FamilyNewbieGuidesItem", guidesItemSkin);
  }

  protected override initData(): void {
    const [art, helper] = ENTRIES[this.entry];
    this.parts.iconImg.source = guildArt(art);
    this.parts.nameTxt.text = Language.getString(`family_guide_${this.entry}`);
    this.parts.descTxt.text = Language.getString(`family_guide_${this.entry}_desc`);
    this.onTap(this, () => openByName(helper));
  }
}
