/*
 * Builds the bulletin's panel at a fixed height of 380: title and divider stay put, and the text
 * scrolls in the space that remains.
 */
import { column, scroller, skin } from "@/engine";
import { bodyText, divider, heading, insetPanel } from "@/widgets/theme";

export const bulletinViewSkin = skin("BulletinView", () => {
  const titleTxt = heading({ textAlign: "center" });
  const contentTxt = bodyText({ lineSpacing: 10 });
  const root = insetPanel({ height: 380 }, titleTxt, divider(), scroller({ flex: 1 }, column(contentTxt)));
  return { root, parts: { titleTxt, contentTxt } };
});
