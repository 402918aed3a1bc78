/*
 * Draws one cell for a fighter, or an empty place when the entry has no row. The fighter's row
 * decides picture, quality, stars and name, while the tick comes from the entry. A long press
 * opens the fighter's tips; what a tap does is left to the list that holds the cell.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { image, type PartsOf } from "@/engine";
import { elementSeal } from "@/shikigami/frame/shikigamiPictures";
import { smallItemSkin } from "@/shikigami/lineup/views/SkgmSmallItem";
import { slotOf } from "@/shikigami/model/rules";
import { LongPress } from "@/widgets/items/LongPress";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { qualityArt, themeArt } from "@/widgets/theme";
import { FighterKind } from "../protocol";
import { DExpUpfightTips } from "./DExpUpfightTips";
import { fighterIcon, fighterQuality, fighterStars } from "./fighterLooks";

/** In the middle of an empty place. */
const ADD = { source: themeArt("round_plus"), width: 36, height: 36, left: 21, top: 21 } as const;

export interface FighterEntry {
  /** Nothing for an empty place. */
  row?: UpgradeTemp;
  /** Whether to tick it, among those who can be chosen. */
  fights?: boolean;
}

/** A fighter, or an empty place of the line-up. A long press tells about the fighter. */
export class FighterItem extends BaseItemRenderer<FighterEntry, PartsOf<typeof smallItemSkin>> {
  /**
   * Added here and not in smallItemSkin, which belongs to another view's items.
   */
  private readonly addImg = this.addChild(image(ADD));

  constructor() {
    super(smallItemSkin);
  }

  protected override initEvent(): void {
    // The data is read at the moment of the press, so a cell that has been given another fighter
    // tells about the current one. On an empty place nothing opens.
    new LongPress(this, () => this.data?.row && App.ui.popup(null, DExpUpfightTips, null, this.data.row));
  }

  /**
   * Sets every part whether or not there is a fighter, because a cell may be given new data and
   * would otherwise keep the last one's picture or stars.
   */
  protected override dataChanged({ row, fights = false }: FighterEntry): void {
    const { backImg, iconImg, typeImg, useImg, starView, nameLab } = this.parts;
    const isCompanion = row?.masType === FighterKind.Companion;
    const quality = row ? fighterQuality(row) : 0;
    const star = row ? fighterStars(row) : 0;
    backImg.source = row ? qualityArt(quality) : themeArt("slot");
    iconImg.source = row ? fighterIcon(row) : undefined;
    this.addImg.visible = !row;
    // Clearing the source as well drops the seal of a companion shown here before.
    typeImg.set({ visible: isCompanion, source: isCompanion && row ? elementSeal(slotOf(row)) : undefined });
    useImg.visible = fights;
    starView.set({ visible: star > 0, currStar: star });
    nameLab.set({ text: row?.name ?? "", quality });
  }
}
