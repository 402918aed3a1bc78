/*
 * Shows the gems of one part as rows in the equipment tip. `gemBlock` looks up the gem of each
 * hole and gives the results to a list, whose renderer draws an icon, a name and the attributes. A
 * row learns its hole from its place in the list alone.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, ItemRenderer, image, list, type PartsOf, row, skin } from "@/engine";
import { caption, colors, sectionHeading, spacing } from "@/widgets/theme";
import { getGemIcon } from "../forgingArt";
import { gemIn, HOLES, VIP_HOLE } from "../gemRules";
import { inPairs } from "./inPairs";

const rowSkin = skin("ForgingEquipTipsItem", () => {
  const gemIcon = image({ width: 26, height: 26 });
  const descTxt = caption({ flex: 1, textColor: colors.textDisabled });
  const attrTxt = caption();
  return { root: row({ gap: spacing.sm }, gemIcon, descTxt, attrTxt), parts: { gemIcon, descTxt, attrTxt } };
});

/** One hole of a part in the equipment tip. */
export class ForgingEquipTipsItem extends ItemRenderer<GoodsInfo | null, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged(gem: GoodsInfo | null): void {
    const { gemIcon, descTxt, attrTxt } = this.parts;
    // Index 0 is hole 1, so the entries must stay in hole order without gaps.
    const hole = this.itemIndex + 1;
    const template = gem?.templateInfo;
    const attrs = AttributeUtil.getAttrArrById(template?.p1 ?? 0).map((text) => AttributeUtil.addColor(text) ?? "");
    gemIcon.source = getGemIcon(gem ? hole : 0);
    attrTxt.richText = inPairs(attrs, "\t");
    if (template) {
      descTxt.richText = Language.getString(
        "store159",
        GoodsQuality.getColorStringByQuality(template.qua),
        template.name,
      );
    } else {
      // Three cases end up here or above: a gem with a template shows its coloured name, a gem
      // without one shows no text, and an empty hole shows a hint, which for the VIP hole is a
      // different one.
      descTxt.text = gem ? "" : Language.getString(hole === VIP_HOLE ? "store158" : "role7");
    }
  }
}

export function gemBlock(position: number): DisplayObject {
  const holes = list({ renderer: ForgingEquipTipsItem, gap: spacing.xs });
  // An empty hole stays in the list as null, so the gems after it keep their index and with it
  // their hole number.
  holes.items = HOLES.map((hole) => gemIn(App.forg.gems.inlaid, position, hole) ?? null);
  return column({ gap: spacing.xs }, sectionHeading("store_gems"), holes);
}
