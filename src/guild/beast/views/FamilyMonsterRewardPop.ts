/*
 * Lists the day's task boxes with their goods and the player's progress, and rebuilds the whole
 * list on opening and at each FAMILY_TASK event. Claiming only sends the box's number; no row is
 * changed here until that event brings a redraw from taskInfo.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { claimStateOf } from "@/widgets/kit/claimState";
import { hint } from "@/widgets/theme";
import { GuildRequest } from "../../model/protocol";
import { bitOf, boxGoods, taskBoxes } from "../rules";

const rewardSkin = skin("FamilyMonsterRewardPop", () => {
  const boxList = claimList({ height: 350, flex: undefined });
  const frameGroup = popGroup("family94", hint("family123"), boxList);
  return { root: frameGroup, parts: { frameGroup, boxList } };
});

/** The boxes for what the player has done today for the beast. */
export class FamilyMonsterRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("FamilyMonsterRewardPop", rewardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILY_TASK], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { gz, jz } = App.family.taskInfo;
    // Boxes are numbered from 1, so index 0 becomes box 1 for its goods, its bit in jz and its
    // claim. Keep the order of taskBoxes(), or goals would be paired with other boxes' goods.
    this.parts.boxList.entries = taskBoxes().map((need, index) => ({
      title: Language.getString("family_beast_box_goal", need),
      rewards: boxGoods(index + 1),
      progress: [gz, need],
      state: claimStateOf(gz >= need, (jz & bitOf(index + 1)) !== 0),
      claim: () => App.socket.sendArgs(GuildRequest.taskBox, index + 1),
    }));
  }
}
