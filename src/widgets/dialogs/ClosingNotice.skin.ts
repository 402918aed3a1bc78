import { group, skin } from "@/engine";
import { banner, ONE_LINE, outlinedText, textSizes } from "../theme";

export const closingNoticeSkin = skin("ClosingNotice", () => {
  const msgTxt = outlinedText({ ...ONE_LINE, size: textSizes.body });
  const plate = banner({ height: 52, padding: [0, 40] }, msgTxt);
  return { root: group({ horizontalCenter: 0, verticalCenter: -80 }, plate), parts: { msgTxt } };
});
