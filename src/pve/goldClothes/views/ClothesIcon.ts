/*
 * Draws a part's picture over that of its quality in a square of a given side, under a dark mask
 * while the part is inactive. One icon can serve many parts in turn, as show() replaces both
 * pictures and sets or removes the mask.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { qualityArt } from "@/core/goods/qualities";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { CENTER, Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { athenaArt } from "../../athena/athenaArt";

/**
 * The share of the side that the part takes up: a side of 110 gives 90.2, centred, which leaves a
 * rim of the quality picture.
 */
const FILLED = 0.82;

const iconSkin = (side: number) =>
  skin("ClothesIcon", () => {
    const qualityImg = image(FILL);
    const partImg = iconView({ ...CENTER, width: side * FILLED, height: side * FILLED });
    return { root: group({ width: side, height: side }, qualityImg, partImg), parts: { qualityImg, partImg } };
  });

/** The picture of a part of the gold clothes, grey until it is active. */
export class ClothesIcon extends Component<PartsOf<ReturnType<typeof iconSkin>>> {
  constructor(side: number) {
    super(iconSkin(side));
    this.touchChildren = false;
  }

  show({ qua = 0, sonType }: UpgradeTemp, isActive: boolean): void {
    this.parts.qualityImg.source = qualityArt(qua);
    this.parts.partImg.source = athenaArt.clothes(sonType);
    if (isActive) GlobalUtils.deleteMask(this);
    else GlobalUtils.setDarkMask(this);
  }
}
