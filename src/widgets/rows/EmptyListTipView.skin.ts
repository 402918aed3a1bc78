/*
 * Centres a picture over a muted text, with a slot for an icon behind the picture.
 */
import { CENTER, column, group, image, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText, colors, spacing } from "../theme";
import { widgetArt } from "../widgetArt";

export const emptyListSkin = skin("EmptyListTipView", () => {
  const backIcon = iconView(CENTER);
  const tipImg = image(widgetArt("empty_list"));
  // Has the same key as the initial `tipMsg`, so the getter matches the screen before the setter
  // runs.
  const tipTxt = bodyText("list_empty", { textAlign: "center", textColor: colors.textMuted });
  const root = column({ ...CENTER, width: 360, gap: spacing.sm }, group({ elastic: false }, backIcon, tipImg), tipTxt);
  return { root, parts: { backIcon, tipImg, tipTxt } };
});
