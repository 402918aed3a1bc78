/*
 * Draws one floor as a picture with its name, a lock, a dot and a ring that marks the chosen
 * floor. Size, picture and name are fixed on construction, while `show` sets whatever changes and
 * can be called again at each redraw. The ring is touched only when the choice changes, so other
 * updates do not interrupt its turning.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Component, group, image, type PartsOf, skin, Tween } from "@/engine";
import { lock, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { floorPicture } from "../floorArt";

const CLOSED = 0x6a6a7a;
const OPEN = 0xffffff;
/** The name overlaps the picture's foot. */
const FOOT = 12;
const RING = { share: 1.5, turnMs: 2000 };

const floorSkin = (width: number, height: number) =>
  skin("SelExChangeFloorItem", () => {
    // With a size of 70 by 82 the picture is 70 square and the ring 105 across, 17.5 beyond each
    // edge of the picture.
    const side = height - FOOT;
    const ring = side * RING.share;
    // Anchored at its own middle, so that it turns on the spot, and kept out of the layout, which
    // its size would otherwise affect.
    const selImg = image({
      source: floorPicture("ring"),
      x: width / 2,
      y: side / 2,
      width: ring,
      height: ring,
      anchorOffsetX: ring / 2,
      anchorOffsetY: ring / 2,
      includeInLayout: false,
      visible: false,
    });
    const floorImg = image({ horizontalCenter: 0, top: 0, width: side, height: side });
    const nameLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 0 });
    const lockImg = lock({ horizontalCenter: side / 3, top: 8, width: 22, height: 22 });
    const redPoint = redDot({ right: (width - side) / 2, top: 4 });
    return {
      root: group({ width, height, touchThrough: false }, selImg, floorImg, nameLab, lockImg, redPoint),
      parts: { selImg, floorImg, nameLab, lockImg, redPoint },
    };
  });

export interface FloorState {
  isOpen: boolean;
  isChosen: boolean;
  isRed: boolean;
}

/** A floor of a shop. A ring of light turns round the chosen one. */
export class SelExChangeFloorItem extends Component<PartsOf<ReturnType<typeof floorSkin>>> {
  constructor(
    readonly floor: number,
    picture: string,
    { width, height }: { width: number; height: number },
  ) {
    super(floorSkin(width, height));
    this.parts.floorImg.source = picture;
    this.parts.nameLab.text = Language.getString("floor_name", floor);
  }

  show({ isOpen, isChosen, isRed }: FloorState): void {
    const { selImg, floorImg, lockImg, redPoint } = this.parts;
    floorImg.tint = isOpen ? OPEN : CLOSED;
    lockImg.visible = !isOpen;
    redPoint.visible = isRed;
    // Without this return, each redraw would stop the ring and start its tween anew.
    if (isChosen === selImg.visible) return;
    selImg.visible = isChosen;
    // The tween loops without end, so it has to be removed when the ring is hidden.
    Tween.removeTweens(selImg);
    if (isChosen && App.gamesetting.tweenPlay) {
      Tween.get(selImg, { loop: true }).to({ rotation: 360 }, RING.turnMs).set({ rotation: 0 });
    }
  }
}
