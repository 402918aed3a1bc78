/*
 * Builds the stone evolution page: the part ring with the level display in its middle, then the
 * master panel, the cost row and the button. The pieces are created first and handed out by name,
 * so that the view can fill and hide them.
 */
import { CENTER, column, group, image, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  arrowRight,
  caption,
  footer,
  glassPanel,
  goldPanel,
  heading,
  ONE_LINE,
  outlinedText,
  page,
  primaryButton,
  redDot,
  spacing,
  valueText,
} from "@/widgets/theme";
import { forgingPicture } from "../forgingArt";
import { PartRing } from "./PartRing";
import { StoreItemView } from "./StoreItemView";

/**
 * Exported because the view centres its animated arrow in this same box, at 22 by 22.
 */
export const ARROW_SIZE = 44;

export const storeEvoViewSkin = skin("StoreEvoView", () => {
  const power = centredPower();
  const nameIcon = image();
  const curItem = new StoreItemView(1, true);
  // The last argument makes this cell show one stone level more than curItem for the same part.
  // Both start on part 1 until the view sets equipPart.
  const nextItem = new StoreItemView(1, true, true);
  const curName = outlinedText(ONE_LINE);
  const nextName = outlinedText(ONE_LINE);
  const equipArrow = arrowRight(CENTER);
  // The box has a fixed size, so it keeps its place when the view hides equipArrow and plays an
  // animation there instead.
  const arrowGroup = group({ width: ARROW_SIZE, height: ARROW_SIZE }, equipArrow);
  const nextGroup = row(arrowGroup, column({ width: 120 }, nextItem, nextName));
  const attrs = attrComparison();
  const levels = row(column({ width: 120 }, curItem, curName), nextGroup);
  const equip = new PartRing(power, nameIcon, levels, glassPanel({ width: 304 }, attrs));

  const lv = outlinedText({ horizontalCenter: 0, bottom: 0 });
  const redPoint = redDot({ right: 2, top: 2 });
  const descTxt = caption();
  const masterDesc = caption();
  const emblem = group(
    { width: 84, height: 84 },
    image({ source: forgingPicture("top_2"), width: 84, height: 84 }),
    lv,
    redPoint,
  );
  // The view treats the whole panel as one tap target, hence touchThrough is off.
  const masterGarade = goldPanel(
    { height: 140, justify: "center", touchThrough: false },
    row({ gap: spacing.lg }, emblem, column({ flex: 1, gap: spacing.sm }, descTxt, masterDesc)),
  );

  const costImg = smallIcon();
  const needLab = valueText();
  const upgradeGroup = row({ gap: 6 }, costImg, needLab);
  const maxLab = heading("store130");
  const evoBtn = primaryButton("store161");
  // Price and top-level text share a row of fixed height, so swapping one for the other does not
  // shift the button.
  const costRow = row({ height: 28, justify: "center" }, upgradeGroup, maxLab);
  const levelParts = { curItem, nextItem, curName, nextName, equipArrow, arrowGroup, nextGroup, attrs };
  const masterParts = { masterGarade, lv, redPoint, descTxt, masterDesc };
  // The part groups are merged by spread, where a repeated name would silently replace the earlier
  // part.
  return {
    root: page({ gap: spacing.sm, padding: [spacing.sm, spacing.lg] }, equip, masterGarade, costRow, footer(evoBtn)),
    parts: {
      ...levelParts,
      ...masterParts,
      fightView: power,
      nameIcon,
      equip,
      costImg,
      needLab,
      upgradeGroup,
      maxLab,
      evoBtn,
    },
  };
});
