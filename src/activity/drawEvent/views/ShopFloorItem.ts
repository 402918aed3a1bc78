/*
 * Draws one floor on the shop's map, with its picture, name, lock, glow and red dot. The floor
 * number and the picture are fixed when the item is made, while show sets what can change and may
 * be called again at any time.
 */
import { Language } from "@/core/text/Language";
import { Component, group, image, type PartsOf, skin } from "@/engine";
import { lock, ONE_LINE, outlinedText, redDot, themeArt } from "@/widgets/theme";
import { FLOOR_SIZE } from "../floorPlaces";

const CLOSED = 0x6a6a7a;
const OPEN = 0xffffff;
const LIGHT = 150;

const floorSkin = skin("ShopFloorItem", () => {
  // First in the group and wider than the floor picture, 150 against 92, so that it shows around
  // it as a glow.
  const chosenImg = image(themeArt("glow"), { horizontalCenter: 0, verticalCenter: -8, width: LIGHT, height: LIGHT });
  const floorImg = image({ horizontalCenter: 0, top: 0, width: 92, height: 92 });
  const nameLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 0 });
  const lockImg = lock({ horizontalCenter: 34, top: 8, width: 22, height: 22 });
  const redPoint = redDot({ right: 12, top: 4 });
  return {
    root: group({ ...FLOOR_SIZE, touchThrough: false }, chosenImg, floorImg, nameLab, lockImg, redPoint),
    parts: { chosenImg, floorImg, nameLab, lockImg, redPoint },
  };
});

export interface FloorState {
  isOpen: boolean;
  isChosen: boolean;
  isRed: boolean;
}

/** A floor of the shop, on its map. */
export class ShopFloorItem extends Component<PartsOf<typeof floorSkin>> {
  constructor(
    readonly floor: number,
    picture: string,
  ) {
    super(floorSkin);
    this.name = "ShopFloorItem";
    this.parts.floorImg.source = picture;
    this.parts.nameLab.text = Language.getString("floor_name", floor);
  }

  /**
   * Sets each changing part both ways, so nothing of an earlier state is left over when a floor
   * closes or loses the choice.
   */
  show({ isOpen, isChosen, isRed }: FloorState): void {
    const { chosenImg, floorImg, lockImg, redPoint } = this.parts;
    chosenImg.visible = isChosen;
    floorImg.tint = isOpen ? OPEN : CLOSED;
    lockImg.visible = !isOpen;
    redPoint.visible = isRed;
  }
}
