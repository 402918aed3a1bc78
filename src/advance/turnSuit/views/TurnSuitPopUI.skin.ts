/*
 * Lays out the page of the turn suits: a row of suit cards between two arrows, a stage for the
 * chosen suit, a panel of attributes and a footer. On the stage the figure stands in the middle,
 * its members at the right, and the notes on rates at the left. Numbers, the member column and the
 * progress line are left empty here, and go out through `parts` to be filled.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { column, group, list, row, scroller, skin } from "@/engine";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  gainText,
  goldPanel,
  heading,
  nextButton,
  page,
  previousButton,
  primaryButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { TurnSuitTopItem } from "./TurnSuitTopItem";

/** Three cards fill the width between the arrows, so that none is cut. */
const CARD_GAP = 26;

export const turnSuitSkin = skin("TurnSuitPopUI", () => {
  const suitList = list({ renderer: TurnSuitTopItem, horizontal: true, requireSelection: true, gap: CARD_GAP });
  // It takes the width that the arrows leave, and is as high as a card so that none is cut off
  // below.
  const listScroller = scroller({ flex: 1, height: CARD_CELL.height }, suitList);
  const leftBtn = previousButton();
  const rightBtn = nextButton();
  const namePlate = sealedName({ horizontalCenter: 0, top: -4 });
  // The small offsets shift the scaled figure off the centre of the stage; `power` repeats the 6,
  // which keeps it in line under the figure.
  const figure = cardFigure({ horizontalCenter: 6, verticalCenter: 16, scaleX: 0.61, scaleY: 0.61 });
  // The scale applies to the column as a whole, so its gaps shrink along with the members.
  const memberGroup = column({ right: 0, verticalCenter: -4, gap: spacing.xs, scaleX: 0.86, scaleY: 0.86 });
  const power = centredPower({ horizontalCenter: 6, bottom: -10 });
  const godForce = godForceAttrView({ left: 0, top: 0 });
  // This line and the two rates below have fixed places, at 38, 60 and 88 from the top, so hiding
  // one does not move the others.
  const nextLab = bodyText("turnsuit_next", { left: 0, top: 38, wordWrap: false });
  const rateNum = pictureNumber({ font: NumberFont.Percent });
  // Words and number form one row. Both the row and the number are in `parts`, so the number can
  // be set by itself and the whole line hidden.
  const rateGroup = row({ left: 0, top: 60 }, gainText("advance_fetter_rate", { wordWrap: false }), rateNum);
  const companionNum = pictureNumber({ font: NumberFont.Percent });
  const companionGroup = row({ left: 0, top: 88 }, gainText("turnsuit_companions", { wordWrap: false }), companionNum);
  const actImg = stamp("card_tip_active", "jade", { left: 0, bottom: 20 });
  // The figure comes first and is therefore drawn behind the name, the members and the notes.
  const stage = group(
    { flex: 1 },
    figure,
    namePlate,
    memberGroup,
    power,
    godForce,
    nextLab,
    rateGroup,
    companionGroup,
    actImg,
  );
  const attrs = attrComparison();
  const proLab = bodyText({ textAlign: "center" });
  const mainBtn = primaryButton("public012");
  const turnBtn = secondaryButton("turnsuit_wear");
  const maxLab = heading("devour18", { textAlign: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      row(leftBtn, listScroller, rightBtn),
      stage,
      goldPanel(attrs, proLab),
      footer(turnBtn, mainBtn, maxLab),
    ),
    parts: {
      suitList,
      listScroller,
      leftBtn,
      rightBtn,
      namePlate,
      figure,
      memberGroup,
      power,
      godForce,
      nextLab,
      rateGroup,
      rateNum,
      companionGroup,
      companionNum,
      actImg,
      attrs,
      proLab,
      mainBtn,
      turnBtn,
      maxLab,
    },
  };
});
