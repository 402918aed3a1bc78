/*
 * Draws one ghost card of the grid and opens its popup on a tap. The row it receives as data
 * supplies the sonType, from which the picture, the grey filter and the red dot follow, and the
 * same row is passed on to the popup.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { UIConst } from "@/core/ui/UIConst";
import { FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { getGhostCard } from "../../fairyArt";
import { findFairyChecks, GHOST_EVENTS } from "../../redPoints";
import { FindFairyPriCardPopUI } from "./FindFairyPriCardPopUI";

const CELL = { width: 114, height: 152 } as const;

const cardSkin = skin("FindFairyPriCardItem", () => {
  const cardImg = image(FILL);
  const nameLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 8, size: 16 });
  const redPoint = redDot();
  return { root: group(CELL, cardImg, nameLab, redPoint), parts: { cardImg, nameLab, redPoint } };
});

/** A ghost card, grey until it is activated. */
export class FindFairyPriCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(GHOST_EVENTS);
    // The row is read at the tap and not when the handler is bound, so an item that has since been
    // given another row opens the popup for the one it shows now.
    this.onTap(this, () => App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyPriCardPopUI, null, this.data));
  }

  protected override dataChanged({ sonType, name = "" }: UpgradeTemp): void {
    const { cardImg, nameLab, redPoint } = this.parts;
    // Any grade above 0 counts as active. Grade 0 sets the grey filter, while grade 1 sets an
    // empty list, which also removes the grey of an earlier state.
    const isActive = App.ff.getGhostStarGrade(sonType) > 0;
    cardImg.set({ source: getGhostCard(sonType), filters: isActive ? [] : [UIFilter.getGrayFilter()] });
    nameLab.text = name;
    redPoint.visible = findFairyChecks.checkFindFairyGhostRedBySub(sonType);
  }
}
