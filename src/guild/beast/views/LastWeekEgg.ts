/*
 * Draws one egg of last week with its name or a reason below it. The owner passes everything to
 * show(), which turns the claim state into greyness, shaking, light, tick and button; the view
 * keeps no state of its own and sends no claim.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { shakeBox } from "@/widgets/effects/shakeBox";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { ClaimState } from "@/widgets/kit/claimState";
import { caption, smallPrimaryButton, spacing, tick } from "@/widgets/theme";

const SIZE = 96;

const lastEggSkin = skin("LastWeekEgg", () => {
  // The anchor lies at 48, 48, the middle of the 96 box, so that turning or scaling the item goes
  // round its centre.
  const item = goodsItem({ size: SIZE, ...CENTER, anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 });
  const light = loopingEffect(CENTER);
  const claimedImg = tick({ right: 0, bottom: 0 });
  const nameLab = caption({ textAlign: "center" });
  const claimBtn = smallPrimaryButton("familymonsteregg08");
  const egg = group({ width: SIZE, height: SIZE }, item, light, claimedImg);
  return {
    root: column({ gap: spacing.xs, align: "center" }, egg, nameLab, claimBtn),
    parts: { item, light, claimedImg, nameLab, claimBtn },
  };
});

/** An egg that the beast laid last week: lit while it waits, and grey for those who can't have it. */
export class LastWeekEgg extends BaseUI<PartsOf<typeof lastEggSkin>> {
  constructor() {
    super("LastWeekEgg", lastEggSkin);
  }

  /** @param text The egg's name, or why it can't be claimed. */
  show(tid: number, state: ClaimState, text: string): void {
    const { item, light, claimedImg, nameLab, claimBtn } = this.parts;
    item.data = GoodsInfo.of({ tid, count: 1 });
    item.gray = state === ClaimState.Unreached;
    // Each effect is set for both outcomes, not just switched on, so a view shown again with
    // another state drops the shaking, light, tick or button of the former one.
    shakeBox(item, state === ClaimState.Claimable);
    light.key = state === ClaimState.Claimable ? EffectData.ui_lingqutishi : undefined;
    claimedImg.visible = state === ClaimState.Claimed;
    claimBtn.visible = state === ClaimState.Claimable;
    nameLab.text = text;
  }
}

export const lastWeekEgg = builder(LastWeekEgg);
