/*
 * Draws one difficulty in the horizontal list of the defence: its picture, a highlight when it is
 * chosen, and the power still asked for while it is locked. The lock is worked out from the
 * saints' total attack each time data is set, and the list's own view refuses the choice by the
 * same test.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, group, type PartsOf, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, slotHighlight } from "@/widgets/theme";
import { defenceArt } from "../defenceArt";
import { askedPower, isCampReached } from "../rules";

const SIZE = { width: 150, height: 92 };
/**
 * Also the padding above the item, which leaves room for the chosen picture to rise.
 */
const LIFT = 6;

const itemSkin = skin("AthenaDefendTypeItem", () => {
  const typeImg = iconView(SIZE);
  const mark = slotHighlight({ left: -3, right: -3, top: -3, bottom: -3, visible: false });
  const condTxt = caption({ textAlign: "center", width: SIZE.width, height: 20 });
  const mainGroup = group(SIZE, typeImg, mark);
  return {
    root: column({ gap: 2, padding: { top: LIFT } }, mainGroup, condTxt),
    parts: { typeImg, mark, condTxt, mainGroup },
  };
});

/** A difficulty. It stays dark until the saints are a match for the one before. */
export class AthenaDefendTypeItem extends BaseItemRenderer<CampTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override dataChanged(camp: CampTemp): void {
    const { typeImg, condTxt } = this.parts;
    const index = Number(camp.sp4);
    const isReached = isCampReached(camp, App.towerDefend.allAtk);
    // The power shown is that of the difficulty before this one, since that is what unlocks it.
    const need = askedPower(App.towerDefend.getCampTempByIndex(index - 1));
    typeImg.source = defenceArt.difficulty(index);
    condTxt.text = isReached ? "" : Language.getString("athenadf_16", StringUtil.formatNumber_4(need));
    // The mask has to be taken off as well as put on, because an item can be given new data after
    // it was dark.
    if (isReached) GlobalUtils.deleteMask(typeImg);
    else GlobalUtils.setDarkMask(typeImg);
  }

  protected override selectedChanged(): void {
    const { mainGroup, mark } = this.parts;
    mark.visible = this.selected;
    // Runs for both states, so an item that loses the choice is told to settle back too.
    TweenPlugin.showChosenTween(mainGroup, this.selected, -LIFT);
  }
}
