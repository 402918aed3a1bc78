import { skin } from "@/engine";
import { goldPanel, ONE_LINE, outlinedText, textSizes } from "../theme";

export const closingNoticeSkin = skin("ClosingNotice", () => {
  const msgTxt = outlinedText({ ...ONE_LINE, size: textSizes.body });
  return {
    root: goldPanel({ horizontalCenter: 0, verticalCenter: -80, padding: [16, 28] }, msgTxt),
    parts: { msgTxt },
  };
});
