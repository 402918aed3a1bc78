import { column, scroller, skin } from "@/engine";
import { popGroup } from "../frame/PopGroup";
import { bodyText, insetPanel } from "../theme";

export const helpDescFrameSkin = skin("HelpDescFrameSkin", () => {
  const descTxt = bodyText({ lineSpacing: 10 });
  const descScroller = scroller({ minHeight: 140, maxHeight: 560, flex: 1 }, column(descTxt));
  const frameGroup = popGroup("harry9", insetPanel({ flex: 1 }, descScroller));
  return { root: frameGroup, parts: { frameGroup, descTxt, scroller: descScroller } };
});
