/*
 * Draws a card as a tile with frame, icon and name, for lists of children as well as lists of
 * gear. Two marks work apart from each other: the tick comes from the entry's worn flag in
 * dataChanged, while the highlight belongs to the selected state of the skin. A tile can therefore
 * show either, both or neither.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, qualityArt, qualityFrame, slotHighlight, textSizes, tick } from "@/widgets/theme";

export interface TileEntry {
  card: UpgradeTemp;
  /** The child that is being dressed has it on. */
  worn: boolean;
}

/**
 * The picture is 78 high in a root of 100, which leaves 22 for the name below it.
 */
const PICTURE = { width: 78, height: 78 } as const;

const tileSkin = skin("GearTile", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 62, height: 62 });
  const wornImg = tick({ right: 2, top: 2, width: 26, height: 26 });
  // Starts hidden and is shown by the selected state alone. It is not among the parts, so
  // dataChanged has no hold on it.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 0, size: textSizes.tiny });
  return {
    root: group(
      { width: PICTURE.width, height: 100, touchThrough: false },
      group({ ...PICTURE, top: 0, left: 0 }, backImg, iconImg, wornImg, highlight),
      nameLab,
    ),
    parts: { backImg, iconImg, wornImg, nameLab },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** An owned child or piece of gear, as a picture with its name. */
export class GearTile extends BaseItemRenderer<TileEntry, PartsOf<typeof tileSkin>> {
  constructor() {
    super(tileSkin);
  }

  /**
   * Sets every part anew from the entry, so a tile that is given another entry keeps nothing of
   * the last one. A missing quality counts as 0 and a missing name as empty.
   */
  protected override dataChanged({ card, worn }: TileEntry): void {
    const { backImg, iconImg, wornImg, nameLab } = this.parts;
    backImg.source = qualityArt(card.qua ?? 0);
    iconImg.source = IconManager.getGoodsIconSrc(costOf(card).tid);
    wornImg.visible = worn;
    nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
  }
}
