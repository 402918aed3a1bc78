/*
 * Lays out a banner of two pictures, 170 pixels above the middle, and the timeline that plays it.
 * The background only fades, while the title also slides in from the left and out to the right.
 */
import { Ease, group, image, skin, timeline, track } from "@/engine";
import { battleStartArt } from "./mapArt";

const SIZE = { width: 540, height: 130 };
const HOLD_MS = 900;
const FADE_MS = 250;

export const befallSkin = skin("MapBefallEnterEffect", () => {
  const backImg = image(battleStartArt("befall_bg"), SIZE);
  const backImg_1 = image(battleStartArt("befall_title"), SIZE);
  // Both tracks last 250 + 900 + 250 = 1400 ms, so the pictures vanish together.
  const bosslaixi = timeline(
    track(backImg, (tween) =>
      tween.set({ alpha: 0 }).to({ alpha: 1 }, FADE_MS).wait(HOLD_MS).to({ alpha: 0 }, FADE_MS),
    ),
    track(backImg_1, (tween) =>
      tween
        .set({ alpha: 0, x: -200 })
        .to({ alpha: 1, x: 0 }, FADE_MS, Ease.sineOut)
        .wait(HOLD_MS)
        .to({ alpha: 0, x: 200 }, FADE_MS, Ease.sineIn),
    ),
  );
  const root = group({ ...SIZE, horizontalCenter: 0, verticalCenter: -170 }, backImg, backImg_1);
  return { root, parts: { backImg, backImg_1, bosslaixi } };
});
