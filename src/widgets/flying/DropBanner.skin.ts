/*
 * Lays out a dropped item above its name plate, with an entrance in which the item falls and
 * bounces and the plate follows from below.
 */
import { CENTER, Ease, group, image, skin, timeline, track } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { ONE_LINE, outlinedText, textSizes } from "../theme";

export const dropBannerSkin = skin("RefineingDropEff", () => {
  const goodsIcon = iconView({ width: 96, height: 96, horizontalCenter: 0, top: 92 });
  const msgImg = image({ ...CENTER, width: 300, height: 44 });
  const msgTxt = outlinedText({ ...CENTER, ...ONE_LINE, width: 240, size: textSizes.large });
  const plate = group({ left: 0, right: 0, bottom: 12, height: 44 }, msgImg, msgTxt);
  // The icon fades in high above its place for 100 ms and then falls for 520, which ends at 620
  // ms. The plate starts at 450 ms, while the icon still bounces, and ends at 700.
  const show_mc = timeline(
    track(goodsIcon, (tween) =>
      tween.set({ alpha: 0, shiftY: -140 }).to({ alpha: 1, shiftY: -120 }, 100).to({ shiftY: 0 }, 520, Ease.bounceOut),
    ),
    track(plate, (tween) =>
      tween.set({ alpha: 0, shiftY: 16 }).wait(450).to({ alpha: 1, shiftY: 0 }, 250, Ease.quadOut),
    ),
  );
  return { root: group({ width: 300, height: 290 }, goodsIcon, plate), parts: { goodsIcon, msgImg, msgTxt, show_mc } };
});
