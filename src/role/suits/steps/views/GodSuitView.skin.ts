/*
 * Lays out the suit page: tab row on top, below it the stage with its tool buttons and the panels.
 * GodSuitView fills the panels and the stage's columns.
 */
import { FILL, group, skin } from "@/engine";
import { TabRow } from "@/widgets/frame/TabRow";
import { frameMetrics } from "@/widgets/theme";
import { suitStage, toolButton } from "../../views/suitStage";

const TAB_ROW = { left: frameMetrics.margin, right: frameMetrics.margin, top: 8, height: 50 };

export const godSuitViewSkin = skin("GodSuitView", () => {
  const subTabRow = new TabRow().set(TAB_ROW);
  const panels = group(FILL);
  const resolveBtn = toolButton("resolve", "soul110");
  const targetBtn = toolButton("gift", "godsuit_target");
  const attrBtn = toolButton("attrs", "godsuit_attrs");
  const stage = suitStage([resolveBtn, targetBtn], [attrBtn]);
  // The content group begins 50 down, the height of the tab row, which is added last and so lies
  // in front.
  const root = group(FILL, group({ ...FILL, top: TAB_ROW.height }, panels, stage.root), subTabRow);
  return { root, parts: { ...stage.parts, subTabRow, panels, resolveBtn, targetBtn, attrBtn } };
});
