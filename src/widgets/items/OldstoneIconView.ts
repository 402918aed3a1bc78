import { Button, group, image, skin } from "@/engine";
import { builder } from "../builder";
import { SMALL_ICON_SIZE } from "./SmallIcon";

/** How far the picture reaches to the left of and above the view's position. */
const OVERHANG = 15;

const oldstoneSkin = skin("OldstoneIconView", () => {
  const size = { width: SMALL_ICON_SIZE, height: SMALL_ICON_SIZE };
  return { root: group(size, image("main_json.main_xianyu_png", size)), parts: {} };
});

/** The premium currency's icon in a header. Its holder listens for the tap. */
export class OldstoneIconView extends Button {
  override pressScale = 0.96;

  constructor() {
    super(oldstoneSkin);
    this.anchorOffsetX = this.anchorOffsetY = OVERHANG;
  }
}

export const oldstoneIcon = builder(OldstoneIconView);
