/*
 * One power in the gallery: portrait, name, attributes and a stamp. Its grade is read from
 * App.phd.god when the data is set; above 0 it counts as free, which shows the stamp and lifts the
 * dark filter from the portrait.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { column, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, rowPlate, spacing, stamp, textSizes } from "@/widgets/theme";
import { phantomIcons } from "../../phantomArt";

const rowSkin = skin("DemonRow", () => {
  const portrait = iconView({ width: 96, height: 96 });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const attrLab = caption();
  const freeImg = stamp("phantom_unveiled", "jade");
  const texts = column({ flex: 1, gap: spacing.xs }, nameLab, attrLab);
  return {
    root: rowPlate({ gap: spacing.md }, portrait, texts, freeImg),
    parts: { portrait, nameLab, attrLab, freeImg },
  };
});

/** A power that is, or can be, unveiled. */
export class DemonRow extends BaseItemRenderer<{ row: UpgradeTemp }, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ row }: { row: UpgradeTemp }): void {
    const { portrait, nameLab, attrLab, freeImg } = this.parts;
    // One flag drives both the filter and the stamp, so the two cannot disagree.
    const isFree = App.phd.god.getMainSkillGrade(row.sonType) > 0;
    // Source and filters are set together on each draw; the empty list clears the filter left from
    // before the power was freed.
    portrait.set({
      source: phantomIcons.getSmallDemon(row.icon ?? 0),
      filters: isFree ? [] : [UIFilter.getDarkFilter()],
    });
    nameLab.set({ text: row.name ?? "", quality: row.qua ?? 0 });
    // Level 1 whatever the grade, so a sealed power already shows what it would give.
    attrLab.richText = attrText(levelAttrs(row, 1));
    freeImg.visible = isFree;
  }
}
