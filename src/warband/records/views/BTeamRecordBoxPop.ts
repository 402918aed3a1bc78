/*
 * Shows what the box of one deed holds and asks the server for it. `preData` has to run before a
 * claim, as it keeps the task id that the button sends and fills the strip of rewards. The row
 * that opened the popup judges its own button by the team info, so nothing is handed back to it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { footer, primaryButton } from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { type BandDeedRecord, BandOp } from "../../model/protocol";

const boxSkin = skin("BTeamRecordBoxPop", () => {
  const rewards = rewardStrip({ size: 72 });
  const claimBtn = primaryButton("104");
  const frameGroup = popGroup("public107", row({ justify: "center" }, rewards), footer(claimBtn));
  return { root: frameGroup, parts: { frameGroup, rewards, claimBtn } };
});

/** The box of one of the band's deeds. */
export class BTeamRecordBoxPop extends BasePopFrame<PartsOf<typeof boxSkin>> {
  private taskId = 0;

  constructor() {
    super("BTeamRecordBoxPop", boxSkin);
  }

  override preData({ taskId = 0, pid = "" }: BandDeedRecord): void {
    this.taskId = taskId;
    // The record names only a pack id; the goods are looked up from it.
    this.parts.rewards.goods = App.goods.getGoodsListByPreId(pid);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.CLOSE_TIPSPP, () => this.dispose());
    this.onTap(this.parts.claimBtn, () => {
      BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.DeedReward, this.taskId);
      // Closes at once, without waiting for the server's answer.
      this.dispose();
    });
  }
}
