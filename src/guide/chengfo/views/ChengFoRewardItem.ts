import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { plainItem } from "@/widgets/items/BaseItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, colors, ONE_LINE, redDot, spacing, tick } from "@/widgets/theme";
import { ChengFoMsgProxy } from "../ChengFoMsgProxy";
import { RewardStatus } from "../protocol";

interface Place {
  page: number;
  index: number;
}

const rewardItemSkin = skin("ChengFoRewardItem", () => {
  const item = plainItem();
  const gotMark = tick({ ...CENTER, width: 40, height: 40 });
  const dot = redDot();
  const claimEff = loopingEffect(CENTER);
  const proLab = bodyText(ONE_LINE);
  const root = column(
    { width: 110, gap: spacing.xs, touchThrough: false },
    group({ elastic: false }, item, claimEff, gotMark, dot),
    proLab,
  );
  return { root, parts: { item, claimEff, gotMark, dot, proLab } };
});

/** One goal's reward. A tap claims it, or else shows the goods. */
export class ChengFoRewardItem extends BaseItemRenderer<Place, PartsOf<typeof rewardItemSkin>> {
  constructor() {
    super(rewardItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, this.claimOrShow);
    this.refreshOn([GEvent.CHENG_FO]);
  }

  protected override dataChanged({ page, index }: Place): void {
    const reward = App.chengfo.getRewardItemByIndex(page, index);
    if (!reward) return;
    const { item, claimEff, gotMark, dot, proLab } = this.parts;
    const { tid, count, target, status } = reward;
    item.set({ data: new GoodsInfo(tid, count), gray: status === RewardStatus.Claimed });
    gotMark.visible = status === RewardStatus.Claimed;
    dot.visible = status === RewardStatus.Claimable;
    claimEff.key = dot.visible ? EffectData.ui_lingqutishi : undefined;
    proLab.text = Language.getString(`chengfo_goal_${page}`, target);
    proLab.textColor = status === RewardStatus.Unreached ? colors.text : colors.gain;
  }

  private claimOrShow(): void {
    if (!this.data) return;
    const { page, index } = this.data;
    if (RedPointUtils.checkChengFoIndexRed(page, index)) ChengFoMsgProxy.requestReward(page, index);
    else TipsManager.instance.show(this.parts.item.data);
  }
}
