/*
 * Lays out the buying button: a gold background filling a fixed box, the cost icon and label
 * centred over it, and a corner image on top.
 */
import { FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { SMALL_ICON_SIZE } from "@/widgets/items/SmallIcon";
import { colors, DOT_CORNER, ONE_LINE, spacing, textSizes, themeImage, valueText } from "../theme";

export const priceButtonSkin = skin("SimpleEffectBtn3", () => {
  // Hidden until `SimpleEffectBtn3` is given a path, so a button without a cost shows its label
  // alone.
  const costImg = iconView({ width: SMALL_ICON_SIZE, height: SMALL_ICON_SIZE, visible: false });
  const labelDisplay = valueText({ ...ONE_LINE, size: textSizes.heading, textColor: colors.textOnGold });
  const imgGroup = row({ ...FILL, gap: spacing.xs, justify: "center" }, costImg, labelDisplay);
  const iconDisplay = image(DOT_CORNER);
  // Later children are drawn over earlier ones, so the background has to come first.
  const mainGroup = group({ width: 168, height: 52 }, themeImage("button_gold", FILL), imgGroup, iconDisplay);
  return { root: mainGroup, parts: { mainGroup, imgGroup, costImg, labelDisplay, iconDisplay } };
});

export type PriceButtonParts = PartsOf<typeof priceButtonSkin>;
