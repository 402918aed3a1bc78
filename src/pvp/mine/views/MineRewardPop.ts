/*
 * Shows the goods waiting in App.mine.rewardInfo as a grid of tiles. Opening the pop-up takes them
 * out of that shared state and sends the Reward option, so the button has nothing left to do but
 * close.
 */
import { skeletonAt } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, type PartsOf, skin, tileList } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { bodyText, footer, primaryButton, spacing } from "@/widgets/theme";
import { MineMsgProxy } from "../MineMsgProxy";
import { MineOption } from "../protocol";

const COLUMNS = 4;

const rewardSkin = skin("MineRewardPop", () => {
  const goodsList = tileList({
    renderer: GoodsItemRenderer,
    columns: COLUMNS,
    gap: spacing.sm,
    justify: "center",
    horizontalCenter: 0,
    verticalCenter: 0,
  });
  const confirmBtn = primaryButton("7");
  const stage = group({ minHeight: 260 }, skeletonAt(BonesData.PUSH_PACK, CENTER), goodsList);
  const frameGroup = popGroup("mine61", bodyText("mine60", { textAlign: "center" }), stage, footer(confirmBtn));
  return { root: frameGroup, parts: { frameGroup, goodsList, confirmBtn } };
});

/** What a node has brought that the player has given up or lost. */
export class MineRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("MineRewardPop", rewardSkin);
  }

  /** Whatever arrives from now on is for the next one. */
  protected override initData(): void {
    const { goodsList, confirmBtn } = this.parts;
    const { item = {} } = App.mine.rewardInfo;
    // Has to follow the read above and precede the request below: cleared later, it could wipe
    // goods that came in meanwhile.
    App.mine.rewardInfo = {};
    // Keys of an object are strings, so the goods id is turned back into a number: { "12": 3 }
    // becomes goods 12 with a count of 3. Without an item the list is empty.
    goodsList.items = Object.entries(item).map(([tid, count]) => new GoodsInfo(Number(tid), count));
    this.onTap(confirmBtn, () => this.dispose());
    MineMsgProxy.sendMineOption(MineOption.Reward);
    TweenPlugin.showRewardTween(goodsList);
  }
}
