/*
 * Extends the common rank row with two contributors and a button for sending flowers to the
 * holder. The additions are attached once in `initView`, while `updateView` fills or hides them
 * for each step shown. A tap on the button leads to the sending popup only if the holder is a
 * friend.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { row } from "@/engine";
import { smallButton, spacing } from "@/widgets/theme";
import { BaseRankTierItem } from "../../ranks/kit/BaseRankTierItem";
import type { RankStep } from "../../ranks/RankVO";
import { FlowerContributor } from "./FlowerContributor";

/** A reward step of the flower lists, where the holder of a place can be given flowers. */
export class FlowerRankMainItem extends BaseRankTierItem {
  private readonly sendBtn = smallButton("flower_send", { name: "sendBtn", width: 60, right: 128, verticalCenter: 0 });

  private readonly contributors = [FlowerContributor.inRow(), FlowerContributor.inRow()];
  private readonly contributorRow = row({ gap: spacing.xs }, ...this.contributors);

  protected override initView(): void {
    this.parts.holder.addChild(this.contributorRow);
    this.parts.mainGroup.addChild(this.sendBtn);
    this.onTap(this.sendBtn, this.send);
  }

  protected override updateView(step: RankStep, isOne: boolean): void {
    super.updateView(step, isOne);
    this.contributorRow.visible = isOne;
    for (const [index, contributor] of this.contributors.entries()) {
      contributor.show(this.rankVo?.rankBoss?.[index], step.vo.list !== undefined);
    }
    // Hidden for a step that spans several places, for a place without a holder and for the
    // player's own place.
    this.sendBtn.visible = isOne && this.rankVo !== undefined && this.rankVo.uid !== App.playerVo.uid;
  }

  private send(): void {
    // The 0 only satisfies the type: a missing holder is caught by the first branch, before `uid`
    // is used.
    const { uid = 0 } = this.rankVo ?? {};
    if (!this.rankVo) showTip("flowerrank_10");
    else if (!App.friend.checkIsFriend(uid)) showTip("flowerrank_9");
    else SwitchHelps.openFlowerSendPop({ uid });
  }
}
