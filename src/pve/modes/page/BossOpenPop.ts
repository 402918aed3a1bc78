/*
 * Builds a popup that announces a boss with a text, a countdown, a few rewards and a button that
 * leads to it. A subclass only supplies `notice()`, which `initData` reads once to fill the skin's
 * parts. The optional entrance effects come last, after all content is set.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { footer, heading, primaryButton } from "@/widgets/theme";

const SHOWN_REWARDS = 5;

const openPopSkin = (name: string) =>
  skin(name, () => {
    const popLab = heading({ textAlign: "center" });
    const timeLab = countdown("familybattle17", { textAlign: "center", endedKey: "442" });
    const rewardList = rewardStrip();
    const challengeBtn = primaryButton("103");
    const frameGroup = popGroup("boss10", popLab, rewardList, timeLab, footer(challengeBtn));
    return { root: frameGroup, parts: { frameGroup, popLab, timeLab, rewardList, challengeBtn } };
  });

export interface BossNotice {
  /** In place of the words that announce a boss. */
  titleKey?: string;
  textKey: string;
  /** Preview keys. */
  rewards: string | undefined;
  endSecond: number | undefined;
  /**
   * Called on its own, detached from the notice and after the popup is disposed, so it must not
   * rely on `this` or on the popup's parts.
   */
  go(): void;
}

/** Tells that a boss has come, with the way to it. */
export abstract class BossOpenPop extends BasePopFrame<PartsOf<ReturnType<typeof openPopSkin>>> {
  constructor(id: string) {
    super(id, openPopSkin(id));
  }

  protected abstract notice(): BossNotice;

  protected override initData(): void {
    const { popLab, timeLab, rewardList, challengeBtn } = this.parts;
    const { titleKey, textKey, rewards, endSecond, go } = this.notice();
    // Without a key the frame keeps the title that the skin gave it, "boss10".
    if (titleKey) this.parts.frameGroup.title = Language.getString(titleKey);
    popLab.text = Language.getString(textKey);
    timeLab.endSecond = endSecond;
    // Of eight goods only the first five show; a shorter list shows whole.
    rewardList.goods = previewGoods(rewards).slice(0, SHOWN_REWARDS);
    this.onTap(challengeBtn, () => {
      this.dispose();
      go();
    });
    // Only motion may follow here, since players who turned tweens off leave at this point.
    if (!App.gamesetting.tweenPlay) return;
    TweenPlugin.showTopToBtmTween(popLab);
    rewardList.popIn();
  }
}
