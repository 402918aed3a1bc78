/*
 * Draws one row in a list of runes that could go into a slot: icon, name, level, attributes, power
 * and an arrow. The skin builds the parts, and dataChanged fills every one of them from the
 * InlayChoice the row is given. The comparison behind the arrow is made by whoever supplies the
 * choice; the row just shows its result.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, image, type PartsOf, row, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, rowPlate, spacing } from "@/widgets/theme";
import { fixedAttrsOf } from "../../attributes";
import { levelOf } from "../../rules";
import { DOWN_ARROW, UP_ARROW } from "../../runeArt";
import { fixedAttrLines, randomAttrLines } from "../runeTexts";

export interface InlayChoice {
  info: GoodsInfo;
  /** Whether it is stronger than what the slot holds. */
  state: boolean;
}

const inlayItemSkin = skin("RuneInlayItem", () => {
  const item = plainItem({ size: 64 });
  const nameTxt = qualityLabel();
  const levelTxt = caption();
  const attrTxt = caption();
  const powerTxt = caption();
  const arrowImg = image();
  const words = column({ flex: 1, gap: 6 }, row({ gap: spacing.sm }, nameTxt, levelTxt), attrTxt);
  return {
    root: rowPlate(item, words, row({ gap: spacing.xs }, powerTxt, arrowImg)),
    parts: { item, nameTxt, levelTxt, attrTxt, powerTxt, arrowImg },
  };
});

/** A rune that a slot could take. */
export class RuneInlayItem extends BaseItemRenderer<InlayChoice, PartsOf<typeof inlayItemSkin>> {
  constructor() {
    super(inlayItemSkin);
  }

  /**
   * Undefined as long as the row has no data.
   */
  get info(): GoodsInfo | undefined {
    return this.data?.info;
  }

  protected override dataChanged({ info, state }: InlayChoice): void {
    const { item, nameTxt, levelTxt, attrTxt, powerTxt, arrowImg } = this.parts;
    item.data = info;
    nameTxt.set({ text: info.name, quality: info.quality });
    levelTxt.text = Language.getString("public097", levelOf(info));
    // Fixed attributes share the first line, two spaces apart, and each random one gets a line of
    // its own: two fixed and two random ones make three lines.
    attrTxt.richText = [fixedAttrLines(fixedAttrsOf(info)).join("  "), ...randomAttrLines(info)].join("\n");
    // A rune without p2 is shown with a power of 0, the same fallback that RuneInlayPop uses when
    // it compares.
    powerTxt.richText = Language.getString("public018", info.p2 ?? 0);
    arrowImg.source = state ? UP_ARROW : DOWN_ARROW;
  }
}
