/*
 * Shows one opponent and turns a tap on his card into a sweep or a challenge for his place. `show`
 * judges him and labels the button; the tap, which comes later, goes by that judgement.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";
import type { Opponent } from "@/pve/modes/mirror/Opponent";
import { OpponentCard } from "@/pve/modes/mirror/OpponentCard";
import { FairyPvpMsgProxy } from "../FairyPvpMsgProxy";
import { FairyPvpOp } from "../protocol";
import { canSweep } from "../rules";

/** A wanderer whom the player may fight or, if he is weak, beat without a fight. */
export class YunyouPvpItem extends OpponentCard {
  private isWeak = false;

  constructor(place: number) {
    super("YunyouPvpItem", () => {
      if (App.yunyou.getYunyouNum() <= 0) showTip("yunyou_none_left");
      else if (this.isWeak) FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Sweep, place);
      else if (App.scene.isCanSwitc()) FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Challenge, place);
    });
  }

  override show(opponent: Opponent | undefined): void {
    super.show(opponent);
    // After 4 fights and with an own total of 1000, an opponent of 700 is weak and one of 701 is
    // not. An empty place never is.
    this.isWeak = opponent !== undefined && canSweep(App.yunyou.fairyPvpInfo, opponent.cap, App.player.totalCap);
    this.challengeBtn.label = Language.getString(this.isWeak ? "arena13" : "task_challenge");
  }
}
