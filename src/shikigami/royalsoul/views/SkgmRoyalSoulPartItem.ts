/*
 * Shows one part beside its royal skill and opens SkgmRoyalPartTips on a tap. The page calls
 * show() with a son type each time it draws a skill, and the row found there is kept for the tap.
 * The component listens to no events of the game itself, so its grade and red point are as fresh
 * as the last show().
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Component, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { SkgmType } from "../../model/protocol";
import { SkgmRoyalPartTips } from "./SkgmRoyalPartTips";

const SIDE = 66;

const partItemSkin = skin("SkgmRoyalSoulPartItem", () => {
  // Takes no touches itself, as the tap belongs to the whole component.
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const gradeLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 2 });
  const redPointImg = redDot();
  return {
    root: group({ width: SIDE, height: SIDE, touchThrough: false }, item, gradeLab, redPointImg),
    parts: { item, gradeLab, redPointImg },
  };
});

/** A part round its royal skill: grey until it is fed. A tap leads to its next grade. */
export class SkgmRoyalSoulPartItem extends Component<PartsOf<typeof partItemSkin>> {
  private part: UpgradeTemp | undefined;

  constructor() {
    super(partItemSkin);
    this.name = "SkgmRoyalSoulPartItem";
    // The part is read at the time of the tap, so one listener serves whichever part was shown
    // last, and an empty place opens nothing.
    this.on("tap", () => this.part && App.ui.popup(UIConst.SHIKIGAMI, SkgmRoyalPartTips, null, this.part));
  }

  show(sonType: number): void {
    const { item, gradeLab, redPointImg } = this.parts;
    const { shikigami } = App;
    this.part = rowOf(SkgmType.RoyalPart, sonType);
    // A son type without a row hides the place. It also clears `part`, so that nothing of the
    // former skill lingers.
    this.visible = this.part !== undefined;
    if (!this.part) return;
    const grade = shikigami.getRSPGBySontype(sonType);
    // The part is pictured by the item that feeds it.
    item.data = new GoodsInfo(costOf(this.part).tid, 1);
    item.gray = grade === 0;
    // The empty text wipes the grade of a part shown here before.
    gradeLab.text = grade > 0 ? Language.getString("public169", grade) : "";
    redPointImg.visible = shikigami.royalPartVerdict(sonType, countHeld).ok;
  }
}
