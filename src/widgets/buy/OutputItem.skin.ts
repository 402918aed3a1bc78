/*
 * Lays out a row whose description takes up the spare width, followed by the go-to caption and
 * chevron.
 */
import { group, skin } from "@/engine";
import { bodyText, caption, colors, ONE_LINE, redDot, rowPlate, themeImage } from "../theme";

export const outputItemSkin = skin("OutputItemSkin", () => {
  const descTxt = bodyText({ ...ONE_LINE, textAlign: "left", flex: 1 });
  const goTxt = caption("claim_go", { textColor: colors.textGold });
  const chevron = themeImage("chevron", { width: 13, height: 20 });
  const redPoint = redDot({ right: -2, top: -2 });
  const plate = rowPlate({ left: 0, right: 0, height: 54, gap: 6, padding: [0, 16] }, descTxt, goTxt, chevron);
  // The dot lies beside the plate, not in it, so showing or hiding it doesn't shift the row.
  return { root: group(plate, redPoint), parts: { descTxt, goTxt, chevron, redPoint } };
});
