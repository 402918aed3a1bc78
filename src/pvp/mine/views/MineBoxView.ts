import { builder } from "@/widgets/builder";
import { AwardBoxView } from "@/widgets/buttons/AwardBoxView";
import { ClaimState } from "@/widgets/kit/claimState";
import { MineMsgProxy } from "../MineMsgProxy";
import { type MineNode, MineOption } from "../protocol";

/** The boxes that the player's node has filled. */
export class MineBoxView extends AwardBoxView {
  private node: MineNode | undefined;

  constructor() {
    super();
    this.on("tap", (touch) => {
      // The node that it stands on has a tap of its own.
      touch.stopPropagation();
      if (this.node && this.node.box > 0) MineMsgProxy.sendMineOption(MineOption.OpenBoxes, this.node.nid);
    });
  }

  updateData(node: MineNode | undefined): void {
    this.node = node;
    const boxes = node?.box ?? 0;
    this.visible = boxes > 0;
    this.state = boxes > 0 ? ClaimState.Claimable : ClaimState.Unreached;
    this.label = boxes > 1 ? `×${boxes}` : "";
  }
}

export const mineBox = builder(MineBoxView);
