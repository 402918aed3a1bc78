/*
 * Draws one reward of the track as unreached, claimable or claimed, and answers a tap on it. Its
 * data is only the reward's place; the reward is looked up in the model whenever the item is
 * drawn, with `CHENG_FO` as the signal to refresh. A tap sends a claim without touching the
 * picture, which changes once the model has the new status.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { plainItem } from "@/widgets/items/BaseItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, ONE_LINE, outlinedText, redDot, tick } from "@/widgets/theme";
import { ChengFoMsgProxy } from "../ChengFoMsgProxy";
import { RewardStatus } from "../protocol";
import { roadArt } from "../road";

/**
 * Names where the reward stands instead of holding it, so it stays valid when the model receives a
 * new record for that place.
 */
interface Place {
  page: number;
  index: number;
}

/** A lotus, with its reward on it. */
const STEP = { width: 124, height: 122 } as const;

const rewardItemSkin = skin("ChengFoRewardItem", () => {
  const lotusImg = image({ horizontalCenter: 0, top: 46 });
  const item = plainItem({ size: 62 });
  const gotMark = tick({ ...CENTER, width: 40, height: 40 });
  const dot = redDot();
  const claimEff = loopingEffect({ ...CENTER, scaleX: 0.8, scaleY: 0.8 });
  const proLab = outlinedText({ ...ONE_LINE, bottom: 0, left: 0, right: 0, textAlign: "center", size: 17 });
  const cell = group({ horizontalCenter: 0, top: 0, width: 62, height: 62 }, item, claimEff, gotMark, dot);
  const root = group({ ...STEP, touchThrough: false }, lotusImg, cell, proLab);
  return { root, parts: { lotusImg, item, claimEff, gotMark, dot, proLab } };
});

/** One goal's reward, round the middle of its lotus. A tap claims it, or else shows the goods. */
export class ChengFoRewardItem extends BaseItemRenderer<Place, PartsOf<typeof rewardItemSkin>> {
  constructor() {
    super(rewardItemSkin);
    // Makes the item's position its middle. Placed at (96, 626), the first step spans 34 to 158
    // across and 565 to 687 down.
    this.set({ anchorOffsetX: STEP.width / 2, anchorOffsetY: STEP.height / 2 });
  }

  protected override initEvent(): void {
    this.onTap(this, this.claimOrShow);
    this.refreshOn([GEvent.CHENG_FO]);
  }

  protected override dataChanged({ page, index }: Place): void {
    const reward = App.chengfo.getRewardItemByIndex(page, index);
    // Without a reward at that place the item keeps whatever it showed before.
    if (!reward) return;
    const { lotusImg, item, claimEff, gotMark, dot, proLab } = this.parts;
    const { tid, count, target, status } = reward;
    item.set({ data: new GoodsInfo(tid, count), gray: status === RewardStatus.Claimed });
    // The lotus stays lit after the claim; the grey goods and the tick then tell a claimed reward
    // from a claimable one.
    lotusImg.source = roadArt(status === RewardStatus.Unreached ? "step" : "step_lit");
    gotMark.visible = status === RewardStatus.Claimed;
    dot.visible = status === RewardStatus.Claimable;
    // Follows the dot, so both show exactly while the reward can be claimed. The key is cleared
    // otherwise, or the effect would stay on after the claim.
    claimEff.key = dot.visible ? EffectData.ui_lingqutishi : undefined;
    proLab.text = Language.getString(`chengfo_goal_${page}`, target);
    // The text names only the goal, not the progress; its colour tells whether the goal is
    // reached.
    proLab.textColor = status === RewardStatus.Unreached ? colors.text : colors.gain;
  }

  private claimOrShow(): void {
    // A tap before the item has its data does nothing.
    if (!this.data) return;
    const { page, index } = this.data;
    // Asks the same check that feeds the red dots. Unreached and claimed rewards both fall through
    // to the goods' tip.
    if (RedPointUtils.checkChengFoIndexRed(page, index)) ChengFoMsgProxy.requestReward(page, index);
    else TipsManager.instance.show(this.parts.item.data);
  }
}
