/*
 * Lays out one row of the title list: the title with its power on the left, attributes and
 * description in the middle, cost and actions on the right. It builds every button and the worn
 * stamp at once, for any state of a title, and returns them as parts for the row's owner to fill
 * and switch.
 */
import { column, group, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { titleView } from "@/widgets/names/BaseAppellView";
import {
  bodyText,
  caption,
  linkButton,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
  stamp,
  valueText,
} from "@/widgets/theme";

/**
 * A box of fixed size, in which the title is centred, so the texts beside it start at the same
 * place in each row.
 */
const TITLE = { width: 160, height: 64 };

export const personalTitleSkin = skin("PersonalTitleItem", () => {
  const appellView = titleView({ horizontalCenter: 0, verticalCenter: 0 });
  const attrTxt = bodyText();
  const descTxt = caption();
  const capTxt = valueText();
  const costIcon = smallIcon();
  const costTxt = valueText();
  const costGroup = row({ gap: 4, justify: "center" }, costIcon, costTxt);
  const actBtn = smallPrimaryButton("public153");
  const wearBtn = smallButton("appell19");
  const upgradeBtn = smallPrimaryButton("title_raise");
  const showBtn = linkButton("title_show");
  const curImg = stamp("title_worn", "jade");
  const mainGroup = rowPlate(
    column({ gap: spacing.xs, align: "center" }, group(TITLE, appellView), capTxt),
    column({ flex: 1, gap: 6 }, attrTxt, descTxt),
    column({ gap: 6, align: "center" }, costGroup, actBtn, wearBtn, curImg, upgradeBtn, showBtn),
  );
  return {
    root: mainGroup,
    parts: {
      mainGroup,
      appellView,
      attrTxt,
      descTxt,
      capTxt,
      costGroup,
      costIcon,
      costTxt,
      actBtn,
      wearBtn,
      upgradeBtn,
      showBtn,
      curImg,
    },
  };
});
