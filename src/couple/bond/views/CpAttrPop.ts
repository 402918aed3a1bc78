import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { allCoupleShares } from "../coupleShares";

/** All that the couple's features add to the player's attributes. */
export class CpAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.showAttr(allCoupleShares());
  }
}
