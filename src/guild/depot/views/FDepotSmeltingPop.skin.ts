/*
 * Lays out the smelting window: two filter lists above a scrolling grid of goods, then the value
 * of the choice, the progress towards a chest, a note and the buttons. It holds no logic;
 * FDepotSmeltingPop fills the parts and listens to them.
 */
import { group, row, scroller, skin, spacer, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { PullListView } from "@/widgets/lists/PullListView";
import {
  bodyText,
  caption,
  footer,
  insetPanel,
  linkButton,
  primaryButton,
  progressBar,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import type { LimitChoice } from "../smelting";
import { FDepotSmeltingItem } from "./FDepotSmeltingItem";

export const depotSmeltingSkin = skin("FDepotSmeltingPop", () => {
  const goodsList = tileList({ renderer: FDepotSmeltingItem, columns: 5, gap: 8, lineGap: 8, justify: "center" });
  // The rows of both lists carry a LimitChoice, whose limit the window reads when the selection
  // changes.
  const gradeBox = new PullListView<LimitChoice>().set({ width: 150 });
  const qualityBox = new PullListView<LimitChoice>().set({ width: 150 });
  const valueTxt = bodyText({ wordWrap: false });
  const previewBtn = linkButton("family_smelt_preview");
  const progress = progressBar({ labelled: true });
  const descTxt = caption({ textAlign: "center" });
  const allBtn = secondaryButton("family228");
  const smeltBtn = primaryButton("family229");
  const filters = row(
    { left: 0, right: 0, top: 0, gap: spacing.sm },
    caption("family349", { wordWrap: false }),
    spacer(),
    gradeBox,
    qualityBox,
  );
  // The panel starts 52 below the top to leave room for the filter row, and with its height of 360
  // fills the group of 412 exactly.
  const goods = insetPanel({ left: 0, right: 0, top: 52, height: 360 }, scroller({ flex: 1 }, goodsList));
  const frameGroup = popGroup(
    "family209",
    // The lists drop over the goods.
    group({ height: 412 }, goods, filters),
    row(valueTxt, spacer(), previewBtn),
    progress,
    descTxt,
    footer(allBtn, smeltBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      goodsList,
      gradeBox,
      qualityBox,
      valueTxt,
      previewBtn,
      progress,
      descTxt,
      allBtn,
      smeltBtn,
    },
  };
});
