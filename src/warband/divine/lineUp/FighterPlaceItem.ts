/*
 * Draws one cell of the line-up: a fighter's figure with name and quality, or a plus sign when the
 * place is empty. The skin builds the parts once, and dataChanged fills them again for each row
 * that the list hands over. The last row is kept in a field that serves two ends: the next change
 * is compared with it, and a long press opens the tips for it.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { group, image, type PartsOf, skin } from "@/engine";
import { elementSeal } from "@/shikigami/frame/shikigamiPictures";
import { slotOf } from "@/shikigami/model/rules";
import { EffectData } from "@/widgets/effects/EffectData";
import { LongPress } from "@/widgets/items/LongPress";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, pedestal, textSizes, themeArt } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { FighterKind } from "../protocol";
import { DExpUpfightTips } from "./DExpUpfightTips";
import { fighterModel, fighterQuality } from "./fighterLooks";

const CELL = { width: 78, height: 98 } as const;
/**
 * The feet stand at x 39 (78 / 2) and y 72, which leaves the bottom of the 98 high cell to the
 * name.
 */
const FEET = { x: CELL.width / 2, y: 72, includeInLayout: false } as const;
/** Phantoms tower over the others. */
const SCALES: Readonly<Record<FighterKind, number>> = {
  [FighterKind.Athena]: 0.25,
  [FighterKind.Phantom]: 0.2,
  [FighterKind.Companion]: 0.26,
};

const placeSkin = skin("FighterPlaceItem", () => {
  const figure = new FigureView().set(FEET);
  const addImg = image(themeArt("round_plus"), { width: 36, height: 36, horizontalCenter: 0, top: 24 });
  const typeImg = image({ left: 0, top: 0, width: 24, height: 24 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 0, size: textSizes.tiny });
  const base = pedestal({ horizontalCenter: 0, top: 60, width: 74, height: 20 });
  return {
    root: group({ ...CELL, touchThrough: false }, base, figure, addImg, typeImg, nameLab),
    parts: { figure, addImg, typeImg, nameLab },
  };
});

/** A place of the line-up with its fighter. A long press tells about him. */
export class FighterPlaceItem extends BaseItemRenderer<{ row?: UpgradeTemp }, PartsOf<typeof placeSkin>> {
  /**
   * The row drawn last, undefined while the place is empty. It must be replaced after the
   * comparison in dataChanged, not before.
   */
  private shown: UpgradeTemp | undefined;

  constructor() {
    super(placeSkin);
  }

  protected override initEvent(): void {
    // On an empty place the && stops before the popup, so a long press does nothing there.
    new LongPress(this, () => this.shown && App.ui.popup(null, DExpUpfightTips, null, this.shown));
  }

  protected override dataChanged({ row }: { row?: UpgradeTemp }): void {
    const { figure, addImg, typeImg, nameLab } = this.parts;
    // The burst plays when a fighter who stood here is replaced or taken away. The first filling
    // of an empty place and a redraw with the same row object stay quiet.
    if (this.shown && this.shown !== row) {
      this.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, FEET.x, FEET.y / 2));
    }
    this.shown = row;
    figure.visible = row !== undefined;
    addImg.visible = row === undefined;
    typeImg.visible = row?.masType === FighterKind.Companion;
    nameLab.set({ text: row?.name ?? "", quality: row ? fighterQuality(row) : 0 });
    // The rest needs a row. An emptied place keeps its old body, hidden by the visible flag above.
    if (!row) return;
    const scale = SCALES[row.masType as FighterKind];
    figure.set({ scaleX: scale, scaleY: scale });
    figure.updatePart(fighterModel(row), AvatarConsts.PART_BODY);
    if (typeImg.visible) typeImg.source = elementSeal(slotOf(row));
  }
}
