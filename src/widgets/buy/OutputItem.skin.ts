import { group, skin } from "@/engine";
import { bodyText, caption, colors, ONE_LINE, redDot, rowPlate, themeImage } from "../theme";

export const outputItemSkin = skin("OutputItemSkin", () => {
  const descTxt = bodyText({ ...ONE_LINE, textAlign: "left", flex: 1 });
  const redPoint = redDot({ right: -2, top: -2 });
  const plate = rowPlate(
    { left: 0, right: 0, height: 54, gap: 6, padding: [0, 16] },
    descTxt,
    caption("claim_go", { textColor: colors.textGold }),
    themeImage("chevron", { width: 13, height: 20 }),
  );
  return { root: group(plate, redPoint), parts: { descTxt, redPoint } };
});
