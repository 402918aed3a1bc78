import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Tween } from "@/engine";
import { GAINS_STAY_MS } from "@/widgets/buttons/CircleUpStarBtn";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import type { TrumpViewParts } from "./BaseTrumpView.skin";

const WHEEL_QUALITY = 3;
const WHEEL_INTERVAL_MS = 100;
const REAPPEAR_MS = 200;

/** Celebrates a further star: the banner, what it added, and on a fine display a wheel behind the figure. */
export function playUpStarEffect(gain: MaybeAttrs, { figure, upStarBtn, capUp }: TrumpViewParts): void {
  SuccessTips.playEffect(SuccessTips.shengxing);
  upStarBtn.flashStar();
  upStarBtn.setUpstarTips(gain);
  // What the next star would bring stands in the same place.
  Tween.get(capUp.set({ alpha: 0 }))
    .wait(GAINS_STAY_MS)
    .to({ alpha: 1 }, REAPPEAR_MS);
  if (!App.gamesetting.isHigher(WHEEL_QUALITY)) return;
  const wheel = App.uiEffFactory.getBurst(EffectData.UI_FALUN, figure.width / 2, figure.height / 2, WHEEL_INTERVAL_MS);
  figure.addChildAt(wheel, 1).includeInLayout = false;
}
