/*
 * Builds the pop-up that lists sources: the goods and an optional offer at the top, then a
 * scrolling area for the links or the text that replaces them.
 */
import { column, list, row, scroller, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { JumpIconItem } from "@/widgets/items/JumpIconItem";
import { popGroup } from "../frame/PopGroup";
import { bodyText, caption, heading, sectionHeading, spacing } from "../theme";

export const goodsSourcePopSkin = skin("OutputAlert", () => {
  // Not called `goodsItem`, since that name would shadow the imported builder within its own
  // initialiser.
  const item = goodsItem();
  const nameTxt = heading();
  const heldTxt = caption();
  // Stays hidden unless `GoodsSourcePop` finds an offer due.
  const offerList = list({ renderer: JumpIconItem, visible: false });
  const jumpGroup = column({ gap: 6, padding: 2 });
  const outstrTxt = bodyText({ textAlign: "center" });
  const frameGroup = popGroup(
    "output01",
    row({ gap: 16, justify: "center" }, item, column({ gap: spacing.sm }, nameTxt, heldTxt), offerList),
    sectionHeading("skill033"),
    scroller({ maxHeight: 390 }, column(jumpGroup, outstrTxt)),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, goodsItem: item, nameTxt, heldTxt, offerList, jumpGroup, outstrTxt },
  };
});
