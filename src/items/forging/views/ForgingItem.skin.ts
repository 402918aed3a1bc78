/*
 * Builds the square cell that ForgingItem fills, with its layers listed from the icons at the back
 * to the red dot in front. Neither icon takes touches, so the cell handles them as a whole.
 */
import { legendWeaponItem } from "@/cultivation/legendWeapon/views/LegendWeaponGoodsItem";
import { CENTER, FILL, group, image, skin } from "@/engine";
import { equipGoodsItem } from "@/items/tips/equipment/EquipGoodsItem";
import { outlinedText, redDot, slotHighlight } from "@/widgets/theme";

/**
 * Side of the square. ForgingItem halves it to centre its burst, at 45 by 45.
 */
export const CELL_SIZE = 90;

export const forgingItemSkin = skin("ForgingItem", () => {
  const equipIcon = equipGoodsItem({ ...CENTER, touchEnabled: false, showNumTxt: false });
  const weaponIcon = legendWeaponItem({ ...CENTER, touchEnabled: false });
  // Covers the whole cell and starts hidden; ForgingItem shows either this group or `equipIcon`,
  // never both.
  const weaponGroup = group({ ...FILL, visible: false }, weaponIcon);
  const selectImg = slotHighlight({ ...CENTER, visible: false });
  const qua = image({ left: 2, top: 2, width: 30, height: 30 });
  // Not the icon's own count, which an empty part lacks.
  const gradeTxt = outlinedText({ right: 11, bottom: 8 });
  const redPointImg = redDot({ right: 1, top: 1 });
  const root = group(
    { width: CELL_SIZE, height: CELL_SIZE },
    equipIcon,
    weaponGroup,
    selectImg,
    qua,
    gradeTxt,
    redPointImg,
  );
  return { root, parts: { equipIcon, weaponIcon, weaponGroup, selectImg, qua, gradeTxt, redPointImg } };
});
