/*
 * Builds the look of one slot, with seat pictures that depend on the furnace. The lock seat and
 * the material seat cover the same square, and the item shows one of the two.
 */
import { CENTER, group, image, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseJumpLab } from "@/widgets/lists/BaseJumpLab";
import { colors, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import type { Furnace } from "../Furnace";

export const SLOT_WIDTH = 88;
const SEAT = { width: SLOT_WIDTH, height: SLOT_WIDTH, touchThrough: false };

export const refiningItemSkin = (furnace: Furnace) =>
  skin("RefiningItem", () => {
    // The origin is the middle of the seat, so effects are placed from there.
    const effectGroup = group({ x: SLOT_WIDTH / 2, y: SLOT_WIDTH / 2, touchChildren: false });
    const lockImg = image(CENTER);
    const lockBtn = group(SEAT, lockImg);
    const icon = plainItem({ ...CENTER, size: 58, showNumTxt: false });
    const boxBtn = group({ ...SEAT, touchChildren: false }, icon);
    const currImg = image({ source: furnace.picture("seat_lit") });
    const jumpLab = new BaseJumpLab().set({ horizontalCenter: 0, top: -18, bold: true, color: colors.textGold });
    // Reaches 14 past the seat on both sides, which gives a name 116 instead of 88.
    const stateLab = outlinedText({ ...ONE_LINE, size: 15, left: -14, right: -14, top: SLOT_WIDTH - 4 });
    const redPoint = redDot({ right: 6, top: 6 });
    const seat = image({ source: furnace.picture("seat") });
    const parts = { currImg, lockBtn, boxBtn, jumpLab, stateLab, redPoint };
    // The parts join the root in the order they have in the object above, so moving one there
    // changes what lies over what.
    const root = group({ width: SLOT_WIDTH, height: 106 }, effectGroup, seat, ...Object.values(parts));
    return { root, parts: { ...parts, effectGroup, lockImg, icon } };
  });
