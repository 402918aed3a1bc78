/*
 * Lays out a small icon and a one-line figure side by side on a gold pill, where the figure flexes
 * into the width the icon leaves.
 */
import { type PartsOf, skin } from "@/engine";
import { goldPill, ONE_LINE, valueText } from "../theme";
import { smallIcon } from "./SmallIcon";

export const goodsCountSkin = skin("GoodsCountView", () => {
  const iconImg = smallIcon();
  const countLab = valueText({ ...ONE_LINE, flex: 1, size: 17, bold: false });
  const root = goldPill({ width: 112, gap: 2, padding: { left: 4, right: 10 } }, iconImg, countLab);
  return { root, parts: { iconImg, countLab } };
});

export type GoodsCountParts = PartsOf<typeof goodsCountSkin>;
