import { skin } from "@/engine";
import { goldPanel, ONE_LINE, outlinedText, textSizes } from "../theme";

export const closingNoticeSkin = skin("ClosingNotice", () => {
  const msgTxt = outlinedText({ ...ONE_LINE, size: textSizes.body });
  return {
    // On the header's lower edge, clear of every page's headline.
    root: goldPanel({ horizontalCenter: 0, top: 66, padding: [8, 24] }, msgTxt),
    parts: { msgTxt },
  };
});
