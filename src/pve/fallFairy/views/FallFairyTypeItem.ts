/*
 * Draws one difficulty of the dungeon as a tile, tinted and locked while it lies above the highest
 * open one. The tile compares its own difficulty with openTo, and the selection adds a highlight
 * and a tween. The skin name, openTo and picture can be replaced by a subclass, which then keeps
 * the rest of the drawing.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, slotHighlight } from "@/widgets/theme";
import type { CampTemp } from "../../campaign/camps";
import { fallFairyArt } from "../fallFairyArt";
import { difficultyOf } from "../rules";

const SIZE = { width: 119, height: 144 };
const RISE = 6;
const CLOSED_TINT = 0x667088;

export const typeSkin = (name: string) =>
  skin(name, () => {
    const bgImg = image("", SIZE);
    const nameTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 10, size: 20, bold: true });
    const lockImg = lock({ ...CENTER, width: 34, height: 34 });
    const chosenImg = slotHighlight({ left: -2, right: -2, top: -2, bottom: -2, visible: false });
    // The tween for the selection works on this inner group, while the root around it keeps its
    // size and place in the list.
    const mainGroup = group(SIZE, bgImg, nameTxt, lockImg, chosenImg);
    return {
      root: group({ ...SIZE, touchThrough: false }, mainGroup),
      parts: { mainGroup, bgImg, nameTxt, lockImg, chosenImg },
    };
  });

/** A difficulty. It is dark until the one before has been climbed to the top. */
export class FallFairyTypeItem extends BaseItemRenderer<CampTemp, PartsOf<ReturnType<typeof typeSkin>>> {
  constructor(name = "FallFairyTypeItem") {
    super(typeSkin(name));
  }

  protected override selectedChanged(): void {
    const { mainGroup, chosenImg } = this.parts;
    chosenImg.visible = this.selected;
    TweenPlugin.showChosenTween(mainGroup, this.selected, -RISE);
  }

  /** The highest difficulty that is open, and the pictures of all. */
  protected get openTo(): number {
    // Without a stored diff only the first difficulty is open.
    return App.fallfairy.campInfo.diff ?? 1;
  }

  protected picture(difficulty: number): string {
    return fallFairyArt(`type_bg_${difficulty}`);
  }

  protected override dataChanged(camp: CampTemp): void {
    const { bgImg, nameTxt, lockImg } = this.parts;
    const difficulty = difficultyOf(camp);
    // With openTo at 3, difficulties 1 to 3 are open, and 4 is tinted and locked.
    const isOpen = difficulty <= this.openTo;
    // White leaves the picture as it is. It has to be set explicitly, because the same tile may
    // have been drawn closed before.
    bgImg.set({ source: this.picture(difficulty), tint: isOpen ? 0xffffff : CLOSED_TINT });
    nameTxt.text = Language.getString(`fallf08_${difficulty}`);
    lockImg.visible = !isOpen;
  }
}
