/*
 * Defines the skins for rows that only show text. Each names its labels in `parts`, and the row
 * classes pair those names with their data, so renaming a part means changing its row class too.
 */
import { column, image, row, skin } from "@/engine";
import { bodyText, caption, colors, divider, spacing, textSizes } from "../theme";
import { widgetArt } from "../widgetArt";

/**
 * Equal `flex` splits the width evenly, and `start` keeps both texts at the top when one wraps to
 * more lines.
 */
export const doubleLineSkin = skin("BaseDoubleLineItem", () => {
  const value1 = bodyText({ flex: 1 });
  const value2 = bodyText({ flex: 1 });
  return { root: row({ gap: spacing.md, align: "start" }, value1, value2), parts: { value1, value2 } };
});

export const breakLineSkin = skin("BaseBreakOneLineItem", () => {
  const lab1 = bodyText({ bold: true, textColor: colors.textGold });
  const lab2 = caption();
  return { root: column({ gap: spacing.xs }, lab1, lab2), parts: { lab1, lab2 } };
});

export const cloudLineSkin = skin("BaseCloudItem", () => {
  const descIcon = image(widgetArt("cloud_bullet"));
  const descLab = bodyText({ flex: 1 });
  return { root: row({ gap: spacing.sm, align: "start" }, descIcon, descLab), parts: { descIcon, descLab } };
});

/**
 * Makes skins that differ only in name and text size, so their row classes can fill the same
 * `descLab`.
 */
function plainLineSkin(name: string, size: number) {
  return skin(name, () => {
    const descLab = bodyText({ size });
    return { root: column(descLab), parts: { descLab } };
  });
}

export const bodyLineSkin = plainLineSkin("BaseEightTeenPxLab", textSizes.body);
export const captionLineSkin = plainLineSkin("BaseSixTeenPxLab", textSizes.caption);

export const labelLineSkin = skin("BaseLabelItem", () => {
  const value = bodyText();
  return { root: column(value), parts: { value } };
});

/**
 * The divider is not among the parts, since no row changes it.
 */
export const recordLineSkin = skin("GeneralRecordItem", () => {
  const lab = caption();
  return { root: column({ gap: 6 }, lab, divider({ alpha: 0.4 })), parts: { lab } };
});
