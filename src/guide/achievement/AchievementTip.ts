/*
 * Shows a reached achievement at the side of the screen and claims it when the player confirms.
 * The tip holds only the task's id and looks the record up at each use, so showing, drawing and
 * claiming all go by the current state.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { SpecialBaseTip } from "@/mainui/sideTips/SpecialBaseTip";
import { PICTURE_SIZE, sideTipSkin } from "@/mainui/sideTips/SpecialBaseTip.skin";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { TaskType } from "../task/protocol";
import { TaskMsgProxy } from "../task/TaskMsgProxy";
import { isClaimable, type TaskRecord } from "../task/TaskRecord";

const achievementTipSkin = sideTipSkin("AchievementTip", () => goodsItem({ size: PICTURE_SIZE }));

/** Tells of an achievement at the moment it is reached, and hands over its reward. */
export class AchievementTip extends SpecialBaseTip<PartsOf<typeof achievementTipSkin>> {
  constructor() {
    super("AchievementTip", achievementTipSkin);
    this.parts.nameTxt.text = Language.getString("achievement_reached");
    this.parts.confirmBtn.label = Language.getString("task_claim");
  }

  /**
   * Without info the id becomes NaN, which matches no task, and the methods below take the
   * undefined that follows.
   */
  private get task(): TaskRecord | undefined {
    return App.task.getTaskByIdAndType(Number(this.specialInfo?.data), TaskType.Achievement);
  }

  override checkShow(): boolean {
    return this.task !== undefined && isClaimable(this.task);
  }

  override updateView(): void {
    // A task that has gone leaves an empty title and no item. Of several rewards only the first is
    // pictured.
    const { de = "", reward } = this.task?.tem ?? {};
    const [goods] = parseGoodsList(reward);
    // Deeds have long names, and the title has the most room.
    this.parts.titleTxt.text = de;
    this.parts.item.data = goods && GoodsInfo.of(goods);
  }

  protected override initEvent(): void {
    super.initEvent();
    // The reward may also be claimed elsewhere, as on the achievements page; the tip then closes
    // itself.
    this.addGevent(GEvent.TASK_TURNUP_UPDATE, () => {
      if (!this.checkShow()) this.dispose();
    });
  }

  protected override execute(): void {
    // The task is looked up once more, since it may have gone after the tip was drawn.
    if (this.task) TaskMsgProxy.claim(this.task);
  }
}
