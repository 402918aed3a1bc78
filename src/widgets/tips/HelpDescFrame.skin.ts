/*
 * Lays out the help popup as one text block in a scroller between 140 and 560 high. The text
 * starts without content; `HelpDescFrame` fills `descTxt` once its JSON has loaded.
 */
import { column, scroller, skin } from "@/engine";
import { popGroup } from "../frame/PopGroup";
import { readOn } from "../lists/readOn";
import { bodyText, insetPanel, spacing } from "../theme";

export const helpDescFrameSkin = skin("HelpDescFrameSkin", () => {
  const descTxt = bodyText({ lineSpacing: 10 });
  const descScroller = readOn(
    scroller({ minHeight: 140, maxHeight: 560, flex: 1 }, column({ padding: [spacing.xs, 0] }, descTxt)),
  );
  const frameGroup = popGroup("harry9", insetPanel({ flex: 1 }, descScroller));
  return { root: frameGroup, parts: { frameGroup, descTxt, scroller: descScroller } };
});
