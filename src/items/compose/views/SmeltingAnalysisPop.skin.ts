/*
 * Lays out the batch chooser: a scrolling grid of recipe cells, a strip with what the marked ones
 * yield, and two footer buttons. The returned parts are the handles through which the pop-up class
 * fills the grid and wires the buttons.
 */
import { CENTER, group, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { dangerButton, footer, hint, insetPanel, secondaryButton, sectionHeading } from "@/widgets/theme";
import { SmeltingAnalysisItem } from "./SmeltingAnalysisItem";

export const CHOOSER_COLUMNS = 4;

export const analysisPopSkin = skin("SmeltingAnalysisPop", () => {
  const goodsList = tileList({
    renderer: SmeltingAnalysisItem,
    columns: CHOOSER_COLUMNS,
    gap: 8,
    lineGap: 6,
    padding: [6, 0],
  });
  const yields = rewardStrip({ ...CENTER, size: 64 });
  // Shares the centre of one group with the yields strip, so the pop-up shows it just while there
  // are no yields.
  const emptyTxt = hint("smelting_choose", CENTER);
  const allBtn = secondaryButton("smelting_all");
  const analyBtn = dangerButton("smelting23");
  const frameGroup = popGroup(
    "smelting52",
    insetPanel(scroller({ height: 330 }, goodsList)),
    sectionHeading("smelting_yields"),
    group({ height: 64 }, yields, emptyTxt),
    footer(allBtn, analyBtn),
  );
  return { root: frameGroup, parts: { frameGroup, goodsList, yields, emptyTxt, allBtn, analyBtn } };
});
