/*
 * Lays out the parts that the row classes of growth pages fill: a lone text, a description beside
 * its value, and a title over an icon with its text.
 */
import { column, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { bodyText, caption, heading, spacing } from "@/widgets/theme";

export const descRowSkin = skin("SimpleDescItem", () => {
  const descLab = bodyText();
  return { root: column({ touchThrough: false }, descLab), parts: { descLab } };
});

export const detailRowSkin = skin("BaseSkillDeTailItem", () => {
  // The description takes the width that is left, which pushes the value to the far edge.
  const descLab = caption({ flex: 1 });
  const valueLab = bodyText();
  return { root: row({ gap: spacing.md }, descLab, valueLab), parts: { descLab, valueLab } };
});

export const skillAttrSkin = skin("SkillAttrItem", () => {
  const titleLab = heading({ textAlign: "center" });
  const goodsIcon = smallIcon();
  const descLab = bodyText({ wordWrap: false });
  const root = column({ minWidth: 86, gap: spacing.xs }, titleLab, row({ justify: "center" }, goodsIcon, descLab));
  return { root, parts: { titleLab, goodsIcon, descLab } };
});
