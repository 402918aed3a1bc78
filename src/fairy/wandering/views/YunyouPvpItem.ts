import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { OpponentCard } from "@/pve/modes/mirror/OpponentCard";
import { FairyPvpMsgProxy } from "../FairyPvpMsgProxy";
import { FairyPvpOp } from "../protocol";

/** A wanderer whom the player may fight. */
export class YunyouPvpItem extends OpponentCard {
  constructor(place: number) {
    super("YunyouPvpItem", () => {
      if (App.yunyou.getYunyouNum() <= 0) showTip("yunyou_none_left");
      else if (App.scene.isCanSwitc()) FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Challenge, place);
    });
  }
}
