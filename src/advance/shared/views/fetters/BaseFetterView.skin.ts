/*
 * Lays out the fetter page from top to bottom: the list between its arrows, the stage with the
 * emblem, the power, the attributes, and the step towards the next grade. It sets places and sizes
 * only; `BaseFetterView` fills the parts in and decides which are visible. The list draws its own
 * cells through `BaseFetterItem`, while the member group starts empty and is filled by the view
 * for the selected fetter.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { CENTER, COVER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { centredPower } from "@/widgets/numbers/FightView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  caption,
  footer,
  glow,
  goldPanel,
  nextButton,
  ONE_LINE,
  page,
  pill,
  previousButton,
  primaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { slotButton } from "../parts/SlotButton";
import { skeletonAt } from "../parts/skeletons";
import { BaseFetterItem } from "./BaseFetterItem";
import { FETTER_ICON } from "./fetterIcon.skin";

/**
 * Shared by the row and the group inside it, so the centred name picture and its effect lie on the
 * same spot.
 */
const NAME_HEIGHT = 30;

export const fetterViewSkin = skin("BaseFetterView", () => {
  const bgImg = image(COVER);
  // A selection is required because the rest of the page is drawn from the selected item.
  const fetterList = list({ renderer: BaseFetterItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const listScroller = scroller({ flex: 1, height: FETTER_ICON.height }, fetterList);
  const leftBtn = previousButton();
  const rightBtn = nextButton();

  // Has the same offsets as the skeleton on the stage; move both together or they no longer share
  // a centre.
  const emblem = iconView({ horizontalCenter: 0, verticalCenter: 18, width: 96, height: 96 });
  const quaImg = qualityBadge();
  const nameImg = iconView(CENTER);
  // Fills the stage, as the view places members by their distance from its centre.
  const memberGroup = group(FILL);
  const skillBtn = slotButton({ right: -10, bottom: -6 });
  const rateLab = caption("advance_fetter_rate", { wordWrap: false });
  const rateNum = pictureNumber({ font: NumberFont.Percent });
  // On a low stage the members come down to it, and beside the power there is room.
  const rateGroup = column({ left: 0, bottom: -14, gap: 0, align: "center" }, rateNum, pill(rateLab));
  const godForce = godForceAttrView({ right: 0, top: 0 });
  const linkGroup = column({ left: 0, top: 0, gap: spacing.sm });
  const nameEffect = loopingEffect(CENTER);
  // Order sets the layers: glow and skeleton lie behind the emblem, and the skill button comes
  // after the members, so that they do not cover it.
  const stage = group(
    { flex: 1 },
    glow({ ...CENTER, width: 320, height: 320 }),
    skeletonAt(BonesData.FETTER, { horizontalCenter: 0, verticalCenter: 18 }),
    emblem,
    memberGroup,
    row(
      { horizontalCenter: 0, bottom: 0, height: NAME_HEIGHT, gap: spacing.xs },
      quaImg,
      group({ height: NAME_HEIGHT }, nameImg, nameEffect),
    ),
    rateGroup,
    skillBtn,
    godForce,
    linkGroup,
  );

  const power = centredPower({ alignSelf: "center" });
  const attrs = attrComparison();
  const proLab = bodyText(ONE_LINE);
  const activeBtn = primaryButton();
  // Text and button sit in one group so that the view can hide them together at the top grade and
  // show `completeImg` instead.
  const stepGroup = column({ gap: spacing.xs }, proLab, footer(activeBtn));
  const completeImg = stamp("public014", "jade", { alignSelf: "center" });
  const content = page(
    { gap: spacing.xs, padding: [10, 20] },
    row(leftBtn, listScroller, rightBtn),
    stage,
    power,
    goldPanel(attrs),
    stepGroup,
    completeImg,
  );

  // The background comes before the content, so it stays behind it.
  return {
    root: group(FILL, bgImg, content),
    parts: {
      bgImg,
      content,
      fetterList,
      listScroller,
      leftBtn,
      rightBtn,
      emblem,
      quaImg,
      nameImg,
      rateGroup,
      rateLab,
      rateNum,
      nameEffect,
      memberGroup,
      skillBtn,
      godForce,
      linkGroup,
      power,
      attrs,
      proLab,
      activeBtn,
      stepGroup,
      completeImg,
    },
  };
});

/**
 * Derived from the skin, so a part renamed or dropped here shows up as a type error in the view.
 */
export type FetterViewParts = PartsOf<typeof fetterViewSkin>;
