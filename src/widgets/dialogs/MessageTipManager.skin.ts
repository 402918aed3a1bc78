/*
 * Centres the tip's banner across a fixed box, and leaves its height in there free for the tween
 * to move.
 */
import { group, skin } from "@/engine";
import { banner, ONE_LINE, outlinedText, textSizes } from "../theme";

export const messageTipSkin = skin("MessageTipManagerSkin", () => {
  const msgTxt = outlinedText({ ...ONE_LINE, size: textSizes.body, maxWidth: 440 });
  const contentGroup = banner({ horizontalCenter: 0, height: 46, minWidth: 320, padding: [0, 48] }, msgTxt);
  return {
    root: group({ width: 540, height: 130, horizontalCenter: 0, verticalCenter: -80 }, contentGroup),
    parts: { contentGroup, msgTxt },
  };
});
