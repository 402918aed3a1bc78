/*
 * Lays out one page's rewards as steps on a road that ends at a floating picture of the goal. The
 * skin brings the road with an empty group, which the constructor fills with an item for each
 * reward. An item gets only page and index and looks up its reward itself, so a change of status
 * needs nothing from the page.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { caption, pill } from "@/widgets/theme";
import { GOAL, ROAD, roadArt, stepPlace } from "../road";
import { ChengFoRewardItem } from "./ChengFoRewardItem";

const chengFoPageSkin = skin("ChengFoPage", () => {
  const { x, y, size } = GOAL;
  // `GOAL` gives the middle, so half the size is taken off: the left edge is 270 - 140 = 130, the
  // top 146 - 140 = 6.
  const goalImg = image(roadArt("goal"), { x: x - size / 2, y: y - size / 2, width: size, height: size });
  const stepGroup = group(FILL);
  const descLab = caption();
  const way = image(roadArt("road"), FILL);
  const note = pill({ horizontalCenter: 0, bottom: 0, padding: [2, 16] }, descLab);
  return {
    root: group(FILL, group({ ...ROAD, ...CENTER }, way, goalImg, stepGroup, note)),
    parts: { goalImg, stepGroup, descLab },
  };
});

/** The rewards of one page, along the road to enlightenment. */
export class ChengFoPage extends BaseUI<PartsOf<typeof chengFoPageSkin>> {
  constructor(page: number) {
    super("ChengFoPage", chengFoPageSkin);
    const { goalImg, stepGroup, descLab } = this.parts;
    descLab.text = Language.getString(`chengfo_desc_${page}`);
    for (const index of App.chengfo.getRewards(page).keys()) {
      // Index 4 is the middle step of the second stretch and lands at (270, 507). The same index,
      // counted from 0, later goes into the claim.
      stepGroup.addChild(new ChengFoRewardItem()).set({ ...stepPlace(index), data: { page, index } });
    }
    TweenPlugin.showFloatTween(goalImg);
  }
}
