import { CENTER, group, list, row, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { checkBox, dangerButton, footer, hint, insetPanel, spacing } from "@/widgets/theme";
import { PIECE_GRID } from "./pieceCell.skin";
import { SoulBodyAnalyCountItem } from "./SoulBodyAnalyCountItem";
import { SoulBodyAnalyItem } from "./SoulBodyAnalyItem";

export const BOX_QUALITIES = [5, 6, 7, 8, 9];

export const analyViewSkin = skin("SoulBodyAnalyView", () => {
  const pieceList = tileList({ ...PIECE_GRID, renderer: SoulBodyAnalyItem });
  const pieceScroller = scroller({ height: 420 }, pieceList);
  const checkBoxes = BOX_QUALITIES.map((quality) => checkBox(`quality${quality}`));
  const yieldList = list({ ...CENTER, width: 220, renderer: SoulBodyAnalyCountItem, gap: spacing.xs });
  const hintTxt = hint("soul120", CENTER);
  const analyBtn = dangerButton("soul113", { keepSpace: true });
  const frameGroup = popGroup(
    "soul110",
    insetPanel(pieceScroller),
    row({ justify: "between" }, ...checkBoxes),
    group({ height: 60 }, yieldList, hintTxt),
    footer(analyBtn),
  );
  return {
    root: frameGroup,
    parts: { frameGroup, pieceList, pieceScroller, checkBoxes, yieldList, hintTxt, analyBtn },
  };
});
