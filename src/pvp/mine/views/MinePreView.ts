/*
 * Shows a closed mine's text, countdown and sample rewards. The view listens to nothing itself:
 * its owner calls updateView() whenever the mine's times may have changed, and the parts are then
 * set from App.mine and the switch.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, glassPanel, sectionHeading, spacing } from "@/widgets/theme";
import { MineSwitch } from "../protocol";

const preSkin = skin("MinePreView", () => {
  const descTxt = bodyText("lx35", { textAlign: "center" });
  const timeTxt = countdown(undefined, { textAlign: "center", size: 30 });
  const rewards = rewardStrip();
  return {
    root: glassPanel({ gap: spacing.lg }, sectionHeading("lx32"), descTxt, timeTxt, rewards),
    parts: { descTxt, timeTxt, rewards },
  };
});

/** While the mine is closed: when it opens, and what it gives. */
export class MinePreView extends BaseUI<PartsOf<typeof preSkin>> {
  constructor() {
    super("MinePreView", preSkin);
  }

  updateView(): void {
    const { descTxt, timeTxt, rewards } = this.parts;
    // With the switch off there is no opening to wait for, so another text is shown and the
    // countdown is hidden. Its end second is set either way, which does no harm while it is
    // invisible.
    const hasFunction = isopen(MineSwitch.Mine, false);
    descTxt.text = Language.getString(hasFunction ? "lx35" : "public027");
    timeTxt.set({ visible: hasFunction, endSecond: App.mine.mineOpenTime });
    rewards.goods = previewGoods("430_3");
  }
}

export const minePre = builder(MinePreView);
