import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { DisplayQuality } from "@/core/settings/protocol";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import type { TrumpViewParts } from "./BaseTrumpView.skin";

const WHEEL_INTERVAL_MS = 100;

/** Celebrates a further star: the banner, what it added, and on a fine display a wheel behind the figure. */
export function playUpStarEffect(gain: MaybeAttrs, { figure, upStarBtn }: TrumpViewParts): void {
  SuccessTips.playEffect(SuccessTips.shengxing);
  upStarBtn.flashStar();
  upStarBtn.setUpstarTips(gain);
  if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
  const wheel = App.uiEffFactory.getBurst(EffectData.UI_FALUN, figure.width / 2, figure.height / 2, WHEEL_INTERVAL_MS);
  figure.addChildAt(wheel, 1).includeInLayout = false;
}
