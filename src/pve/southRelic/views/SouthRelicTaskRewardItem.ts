/*
 * Draws one reward of a task with at most one mark on it: a lock, a tick or a red dot. The type of
 * the reward and the state of the pass decide the lock first, and the claim status counts only
 * after that.
 */
import { TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, redDot, tick } from "@/widgets/theme";
import { PassReward } from "../passRules";
import type { TaskReward } from "../SouthRelicManager";

const SIZE = 56;
const MARK = { horizontalCenter: 0, verticalCenter: 0, width: 26, height: 26 };

const rewardSkin = skin("SouthRelicTaskRewardItem", () => {
  const item = goodsItem({ size: SIZE });
  const lockImg = lock(MARK);
  const gotImg = tick(MARK);
  const redPoint = redDot();
  const root = group({ width: SIZE, height: SIZE }, item, lockImg, gotImg, redPoint);
  return { root, parts: { item, lockImg, gotImg, redPoint } };
});

/** A reward of a task. What only the pass pays is locked until that is bought, even if it is earned. */
export class SouthRelicTaskRewardItem extends BaseItemRenderer<TaskReward, PartsOf<typeof rewardSkin>> {
  override elastic = false;

  constructor() {
    super(rewardSkin);
  }

  protected override dataChanged({ type, item: goods, status }: TaskReward): void {
    const { item, lockImg, gotImg, redPoint } = this.parts;
    // Free rewards are never locked. A pass reward that is Claimable shows a lock and no dot until
    // the pass is active, and a dot afterwards.
    const isLocked = type === PassReward.Vip && !App.southRelic.isActiveVip();
    const isTaken = status === TierStatus.Claimed;
    item.set({ data: GoodsInfo.of(goods), gray: isLocked || isTaken });
    lockImg.visible = isLocked;
    // The lock and the tick share the centre of the icon, so the lock must rule the tick out.
    gotImg.visible = !isLocked && isTaken;
    redPoint.visible = !isLocked && status === TierStatus.Claimable;
  }
}
