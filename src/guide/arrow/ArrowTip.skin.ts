/*
 * Builds the tip beside the guide arrow: a centred plate with shrinking text, and over it a square
 * pointer that ArrowTip turns and moves.
 */
import { CENTER, FILL, group, image, skin } from "@/engine";
import { colors, spacing, valueText } from "@/widgets/theme";
import { ARROW_POINTER, POINTER_SIZE, TIP_BOX, TIP_PLATE } from "./arrowArt";

const MIDDLE = POINTER_SIZE / 2;

export const arrowTipSkin = skin("ArrowTip", () => {
  const { name, width, height } = TIP_PLATE;
  const tipTxt = valueText({
    ...FILL,
    left: spacing.md,
    right: spacing.md,
    size: 18,
    textColor: colors.textOnGold,
    stroke: 0,
    textAlign: "center",
    verticalAlign: "middle",
    overflow: "shrink",
  });
  const plate = group({ ...CENTER, width, height }, image(`${name}_png`), tipTxt);
  // Position and anchor are both the middle of the square, so the image stays in place and turns
  // about its centre for any rotation.
  const pointerImg = image(`${ARROW_POINTER}_png`, {
    x: MIDDLE,
    y: MIDDLE,
    anchorOffsetX: MIDDLE,
    anchorOffsetY: MIDDLE,
  });
  const pointer = group({ width: POINTER_SIZE, height: POINTER_SIZE }, pointerImg);
  return { root: group(TIP_BOX, plate, pointer), parts: { tipTxt, plate, pointer, pointerImg } };
});
