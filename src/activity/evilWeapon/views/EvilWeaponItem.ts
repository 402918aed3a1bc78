/*
 * Draws a piece of a weapon as a square picture, faint until the piece has been claimed, with a
 * red dot while it can be. The list sets the piece and marks the chosen one through the selected
 * state.
 */
import { isClaimedOut } from "@/activity/model/rules";
import { CENTER, group, ItemRenderer, image, type PartsOf, skin } from "@/engine";
import { highlightPlate, redDot, rowPlate } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { TierStatus } from "../../model/protocol";

const SIDE = 84;
const UNLIT_ALPHA = 0.35;

const pieceSkin = skin("EvilWeaponItem", () => {
  const pieceImg = image({ ...CENTER, width: 60, height: 60 });
  const redImg = redDot();
  const plate = rowPlate({ left: 0, right: 0, top: 0, bottom: 0 });
  const root = group({ width: SIDE, height: SIDE, touchThrough: false }, plate, pieceImg, redImg);
  return { root, parts: { pieceImg, redImg }, states: { selected: [highlightPlate(plate)] } };
});

/** A piece of a weapon, dark until it is lit. */
export class EvilWeaponItem extends ItemRenderer<FunnyBagVo, PartsOf<typeof pieceSkin>> {
  constructor() {
    super(pieceSkin);
  }

  protected override dataChanged(piece: FunnyBagVo): void {
    const { pieceImg, redImg } = this.parts;
    // The picture follows the place in the list, not the piece's data: index 0 takes picture 1.
    // The pieces must therefore keep their order.
    pieceImg.source = `evilweapon_json.ew_icon_${this.itemIndex + 1}_png`;
    // A piece that is ready to be claimed is still faint; the red dot alone tells it apart.
    pieceImg.alpha = isClaimedOut(piece) ? 1 : UNLIT_ALPHA;
    redImg.visible = piece.status === TierStatus.Claimable;
  }
}
