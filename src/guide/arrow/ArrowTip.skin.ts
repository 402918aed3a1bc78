import { CENTER, group, image, skin } from "@/engine";
import { goldPanel, valueText } from "@/widgets/theme";
import { ARROW_POINTER, POINTER_SIZE } from "./arrowArt";

const MIDDLE = POINTER_SIZE / 2;

export const arrowTipSkin = skin("ArrowTip", () => {
  const tipTxt = valueText({ height: 42, size: 17, textAlign: "center", verticalAlign: "middle", overflow: "shrink" });
  const plate = goldPanel({ ...CENTER, width: 204, padding: [4, 10] }, tipTxt);
  const pointerImg = image(`${ARROW_POINTER}_png`, {
    x: MIDDLE,
    y: MIDDLE,
    anchorOffsetX: MIDDLE,
    anchorOffsetY: MIDDLE,
  });
  const pointer = group({ width: POINTER_SIZE, height: POINTER_SIZE }, pointerImg);
  return { root: group({ width: 322, height: 164 }, plate, pointer), parts: { tipTxt, plate, pointer, pointerImg } };
});
