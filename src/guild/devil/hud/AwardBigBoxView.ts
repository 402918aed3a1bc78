/*
 * Draws the reward box in the state that its owner sets. The setter changes picture, shaking, red
 * dot and touch together, and remembers the state so that setting the same one again does nothing.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { shakeBox } from "@/widgets/effects/shakeBox";
import { RewardEffect } from "@/widgets/reward/rewardEffects";
import { redDot } from "@/widgets/theme";
import { BoxState } from "../protocol";

const SIZE = 92;
/**
 * The anchor is the middle, 46 of 92, so that turning or scaling happens about the centre.
 */
const PIVOT = { anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 } as const;
const art = (name: string) => `familykilldevilmap_json.${name}_png`;

const boxSkin = skin("AwardBigBoxView", () => {
  const boxImg = image(art("fkdm_box"), { ...CENTER, ...PIVOT, width: SIZE, height: SIZE });
  const dot = redDot({ right: 4, top: 4 });
  return { root: group({ width: SIZE, height: SIZE }, boxImg, dot), parts: { boxImg, dot } };
});

/** The great box: closed, shaking as long as it can be claimed, or open. */
export class AwardBigBoxView extends BaseUI<PartsOf<typeof boxSkin>> {
  /**
   * Undefined until the first assignment, so that even state 0 gets past the comparison in the
   * setter.
   */
  private shown: number | undefined;

  constructor() {
    super("AwardBigBoxView", boxSkin);
  }

  /** A `BoxState`. */
  set state(state: number) {
    if (state === this.shown) return;
    // Has to be worked out before `shown` is overwritten. A box that is already claimed when first
    // shown gets no burst, as its former state is undefined.
    const hasOpened = this.shown === BoxState.Claimable && state === BoxState.Claimed;
    this.shown = state;
    const { boxImg, dot } = this.parts;
    const isClaimable = state === BoxState.Claimable;
    boxImg.source = art(state === BoxState.Claimed ? "fkdm_box_open" : "fkdm_box");
    shakeBox(boxImg, isClaimable);
    dot.visible = isClaimable;
    this.touchEnabled = state !== BoxState.Claimed;
    if (hasOpened) {
      const burst = this.addChild(App.uiEffFactory.getBurst(RewardEffect.js_baodian2));
      burst.set({ x: SIZE / 2, y: SIZE / 2 });
    }
  }
}
