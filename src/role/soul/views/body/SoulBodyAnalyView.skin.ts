/*
 * Lays out the break-down window: body tabs, a scrolling grid of pieces, a row of quality boxes,
 * the yields and the button. The boxes are built from the same list of qualities that the window's
 * logic reads, and the two are matched by index.
 */
import { CENTER, group, Label, list, row, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { checkBox, dangerButton, footer, hint, insetPanel, qualityColor, spacing } from "@/widgets/theme";
import { PIECE_GRID } from "./pieceCell.skin";
import { SoulBodyAnalyCountItem } from "./SoulBodyAnalyCountItem";
import { SoulBodyAnalyItem } from "./SoulBodyAnalyItem";
import { SoulBodyAnalyTab } from "./SoulBodyAnalyTab";

/**
 * The order counts: box 0 stands for quality 5 and box 4 for quality 9, both when ticks are
 * restored and when they are stored.
 */
export const BOX_QUALITIES = [5, 6, 7, 8, 9];

function qualityBox(quality: number) {
  const box = checkBox(`quality${quality}`);
  const { labelDisplay } = box.parts;
  // The check gives access to textColor; a box with some other kind of label keeps its default
  // colour.
  if (labelDisplay instanceof Label) labelDisplay.textColor = qualityColor(quality);
  return box;
}

export const analyViewSkin = skin("SoulBodyAnalyView", () => {
  const bodyTabs = list({ renderer: SoulBodyAnalyTab, horizontal: true, requireSelection: true, gap: spacing.sm });
  const pieceList = tileList({ ...PIECE_GRID, renderer: SoulBodyAnalyItem });
  const pieceScroller = scroller({ height: 436 }, pieceList);
  const checkBoxes = BOX_QUALITIES.map(qualityBox);
  const yieldList = list({ ...CENTER, width: 220, renderer: SoulBodyAnalyCountItem, gap: spacing.xs });
  // Shares its place with the yield list, and is shown just while no recipe is chosen and that
  // list is empty.
  const hintTxt = hint("soul120", CENTER);
  // The view hides this button while there is nothing to break down, which is when keepSpace
  // matters.
  const analyBtn = dangerButton("soul113", { keepSpace: true });
  const frameGroup = popGroup(
    "soul110",
    bodyTabs,
    insetPanel(pieceScroller),
    row({ justify: "between" }, ...checkBoxes),
    group({ height: 60 }, yieldList, hintTxt),
    footer(analyBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, bodyTabs, pieceList, pieceScroller, checkBoxes, yieldList, hintTxt, analyBtn },
  };
});
