/*
 * Renders one requirement of an awakening as a spare-card picture in a quality frame beside a line
 * of coloured text. The skin makes the parts once, and `dataChanged` refills them for each
 * requirement it is given.
 */
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { qualityColor } from "@/core/goods/qualities";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { CENTER, FILL, group, ItemRenderer, image, type PartsOf, row, skin } from "@/engine";
import { bodyText, cssColor, qualityArt, qualityFrame, spacing } from "@/widgets/theme";
import { advanceArt } from "../../advanceArt";
import type { AwakeNeed } from "../../rules/starRules";

const SLOT = { width: 48, height: 48 } as const;

const needSkin = skin("AwakeNeedItem", () => {
  const frame = qualityFrame(undefined, FILL);
  const needLab = bodyText({ wordWrap: false });
  const cards = group(SLOT, frame, image(advanceArt("spare"), { ...CENTER, width: 38, height: 38 }));
  return { root: row({ gap: spacing.md, justify: "center" }, cards, needLab), parts: { frame, needLab } };
});

/** Spare cards of a quality that an awakening takes, with how many the player has. */
export class AwakeNeedItem extends ItemRenderer<AwakeNeed, PartsOf<typeof needSkin>> {
  constructor() {
    super(needSkin);
  }

  protected override dataChanged({ quality, held, need }: AwakeNeed): void {
    const { frame, needLab } = this.parts;
    // Holding exactly enough counts as met: 3 held of 3 takes the first colour, 2 of 3 the second.
    const countColor = cssColor(held >= need ? Color.C : Color.D);
    frame.source = qualityArt(quality);
    // The arguments are matched by position, so their order has to agree with the placeholders in
    // the language text.
    needLab.richText = Language.getString(
      "advance_awake_need",
      cssColor(qualityColor(quality)),
      GoodsQuality.getQuaNameByQua(quality),
      countColor,
      held,
      need,
    );
  }
}
