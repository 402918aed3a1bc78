/*
 * Lays out the small time button: a fixed caption above the running time. The background is handed
 * out as a part because it takes the tap.
 */
import { FILL, group, image, skin } from "@/engine";
import { caption, colors, ONE_LINE, valueText } from "@/widgets/theme";

export const indulgeTimeSkin = skin("IndulgeTimeBtn", () => {
  const backImg = image("bar_json.indulge_back_png", FILL);
  const titleTxt = caption("indulge1", { ...ONE_LINE, x: 24, y: 7, width: 72, height: 16, size: 14 });
  const timeTxt = valueText({ ...ONE_LINE, x: 24, y: 27, width: 70, height: 16, size: 16, textColor: colors.textGold });
  return { root: group({ width: 98, height: 49 }, backImg, titleTxt, timeTxt), parts: { backImg, timeTxt } };
});
