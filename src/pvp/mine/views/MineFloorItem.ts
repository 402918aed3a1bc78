/*
 * Draws one floor of the mine as a selectable cell. Its data is just the floor's number; the rest
 * is looked up in `App.mine` when that number is set, and selection only shows the highlight.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { alter, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, slotHighlight } from "@/widgets/theme";
import { mineArt, UNKNOWN_QUALITY } from "../mineArt";

const SIZE = { width: 78, height: 80 } as const;

const floorSkin = skin("MineFloorItem", () => {
  const highlight = slotHighlight({ ...FILL, visible: false });
  const floorImg = image("", { horizontalCenter: 0, top: 0, width: 62, height: 62 });
  const floorTxt = outlinedText({ ...ONE_LINE, size: 16, horizontalCenter: 0, bottom: 2 });
  return {
    root: group({ ...SIZE, touchThrough: false }, highlight, floorImg, floorTxt),
    parts: { floorImg, floorTxt },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A floor of the mine, by its number. */
export class MineFloorItem extends BaseItemRenderer<number, PartsOf<typeof floorSkin>> {
  constructor() {
    super(floorSkin);
  }

  protected override dataChanged(aid: number): void {
    const { floorImg, floorTxt } = this.parts;
    const area = App.mine.getAreaInfoByAid(aid);
    // A floor that the model does not know leaves picture and text empty, which also wipes what an
    // earlier floor had put there. One known without `qua` takes quality 4.
    floorImg.source = area ? mineArt.floor(area.qua ?? UNKNOWN_QUALITY) : null;
    floorTxt.text = area ? Language.getString("mine1", aid) : "";
  }
}
