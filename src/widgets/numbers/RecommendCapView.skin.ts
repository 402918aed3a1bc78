/*
 * Lays out a centred row of a caption picture and a button that starts hidden; the view appends
 * its number to `capGroup`, after the caption.
 */
import { image, row, skin } from "@/engine";
import { smallButton, spacing } from "../theme";

export const recommendCapSkin = skin("RecommendCapView", () => {
  const suggestImg = image("game_json.game_recommended_png");
  const capGroup = row({ gap: spacing.xs }, suggestImg);
  const capBtn = smallButton("raisePower", { visible: false });
  return {
    root: row({ gap: spacing.md, justify: "center" }, capGroup, capBtn),
    parts: { capGroup, suggestImg, capBtn },
  };
});
