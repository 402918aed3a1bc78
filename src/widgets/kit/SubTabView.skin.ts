/*
 * Builds a tab row and a container for the pages; the row is added last, so it draws over them.
 */
import { FILL, group, skin } from "@/engine";
import { TabRow } from "../frame/TabRow";
import { frameMetrics } from "../theme";

const ROW = { left: frameMetrics.margin, right: frameMetrics.margin, top: 8, height: 50 };

export const subTabViewSkin = skin("SubTabView", () => {
  const subTabRow = new TabRow().set(ROW);
  const pages = group({ ...FILL, top: ROW.height });
  return { root: group(FILL, pages, subTabRow), parts: { subTabRow, pages } };
});
