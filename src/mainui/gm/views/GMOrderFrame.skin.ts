/*
 * Lays out the console as a full frame with a scrolling list, three command buttons to a row, each
 * drawn by `GMOrderItem`.
 */
import { scroller, skin, tileList } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { page, spacing } from "@/widgets/theme";
import { GMOrderItem } from "./gmRows";

export const gmOrderFrameSkin = skin("GMOrderFrame", () => {
  const orderList = tileList({ columns: 3, gap: spacing.md, renderer: GMOrderItem });
  const frameGroup = fullFrame("gm_title", page(scroller({ flex: 1 }, orderList)));
  return { root: frameGroup, parts: { frameGroup, orderList } };
});
