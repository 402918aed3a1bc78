/*
 * Lists the summed-up sources of the couple's attributes, asking the registry again whenever the
 * couple's info changes, and closes once the player's marriage state differs from that at opening.
 */
import { GEvent } from "@/core/events/GEvent";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { allCoupleShares } from "../coupleShares";

/** All that the couple's features add to the player's attributes. */
export class CpAttrPop extends AttrbutBaseFrame {
  protected override initEvent(): void {
    super.initEvent();
    closeWithMarriage(this);
    this.refreshOn([GEvent.CP_CPINFO], this.updateView);
  }

  protected override updateView(): void {
    this.showAttr(allCoupleShares());
  }
}
