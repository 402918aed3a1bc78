/*
 * Draws a small star as a page marker, faint at 0.35 while unselected and full in the selected
 * state, with no code of its own for the item's data.
 */
import { alter, group, ItemRenderer, skin } from "@/engine";
import { star } from "@/widgets/theme";

const DOT = 16;

const dotSkin = skin("NineFSDianItem", () => {
  const dianImg = star({ width: DOT, height: DOT, alpha: 0.35 });
  return {
    root: group({ width: DOT, height: DOT }, dianImg),
    parts: {},
    states: { selected: [alter(dianImg, { alpha: 1 })] },
  };
});

/** One page of several, as a dot. */
export class NineFSDianItem extends ItemRenderer<unknown> {
  constructor() {
    super(dotSkin);
  }
}
