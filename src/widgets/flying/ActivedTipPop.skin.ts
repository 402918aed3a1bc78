/*
 * Lays out the card with its title and the entrance that the pop-up plays for them.
 */
import { CENTER, Ease, group, image, skin, timeline, track } from "@/engine";

export const activedTipSkin = skin("ActivedTipPop", () => {
  const cardImg = image(CENTER);
  const mainGroup = group({ ...CENTER, width: 220, height: 220 }, cardImg);
  const title = image("activedpop_json.actived_title_png", { horizontalCenter: 0, top: -16 });
  // The card shrinks into place in 300 ms; the title waits 150 ms and rises for 150 ms, so both
  // finish together.
  const show_mc = timeline(
    track(mainGroup, (tween) => tween.set({ zoom: 2.4, alpha: 0 }).to({ zoom: 1, alpha: 1 }, 300, Ease.cubicIn)),
    track(title, (tween) => tween.set({ shiftY: 20, alpha: 0 }).wait(150).to({ shiftY: 0, alpha: 1 }, 150)),
  );
  return {
    root: group({ ...CENTER, width: 300, height: 340 }, mainGroup, title),
    parts: { cardImg, mainGroup, show_mc },
  };
});
