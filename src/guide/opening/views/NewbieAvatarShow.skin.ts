/*
 * Builds the figure show: a glow at the back, with a figure and a name plate over it that fade in
 * together when `reveal_mc` plays.
 */
import { Ease, group, skin, timeline, track } from "@/engine";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { banner, title } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";

export const GLOW = { x: 126, y: 180 };
const REVEAL_MS = 400;

export const newbieAvatarShowSkin = skin("NewbieAvatarShow", () => {
  const glow = new MovieEffect().set(GLOW);
  const figure = new FigureView().set({ x: 176, y: 320, alpha: 0 });
  const nameTxt = title({ size: 26 });
  const namePlate = banner({ horizontalCenter: 0, y: 330, alpha: 0 }, nameTxt);
  // Both parts start at alpha 0, so they stay unseen until this plays.
  const reveal_mc = timeline(
    ...[figure, namePlate].map((part) => track(part, (tween) => tween.to({ alpha: 1 }, REVEAL_MS, Ease.sineOut))),
  );

  return {
    root: group({ width: 2 * GLOW.x, height: 370 }, glow, figure, namePlate),
    parts: { glow, figure, nameTxt, reveal_mc },
  };
});
