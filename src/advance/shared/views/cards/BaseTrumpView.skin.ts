/*
 * Lays out the card page from top to bottom: a stage with the figure and its buttons, a row of
 * growth controls, the kind tabs and a scrolling strip of cards. Nothing here depends on a card.
 * BaseTrumpView receives the parts, listens to the buttons and lists, and on each selection or
 * update sets contents and visibility, so a part left out of the returned object is out of its
 * reach.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { COVER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { iconView } from "@/widgets/items/BaseIconView";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, insetPanel, page, roundButton, smallButton, spacing } from "@/widgets/theme";
import { advanceArt } from "../../advanceArt";
import { specialAttrPanel } from "../parts/BaseUpgAttrUI";
import { capUpTip } from "../parts/CapUpTipPP";
import { cardFigure } from "../parts/CardFigure";
import { awakeButton } from "../parts/SkgAwakeBtn";
import { frameBone } from "../parts/skeletons";
import { BaseCardItem } from "./BaseCardItem";
import { CARD_CELL } from "./BaseCardItem.skin";
import { CardKindTab } from "./CardKindTab";

/** Leaves room for hats, crowns and halos. */
const BELOW_NAME = 0.9;
/**
 * One size for the awakening button and the god-ware picture, and the height of the growth row.
 * BaseTrumpView shows one control at a time here: awakening replaces the star button, and a
 * god-ware replaces both.
 */
const STAR_PLACE = { width: 140, height: 182 } as const;

export const trumpViewSkin = skin("BaseTrumpView", () => {
  const namePlate = sealedName({ horizontalCenter: 0, top: 0 });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 8, zoom: BELOW_NAME });
  const power = centredPower({ horizontalCenter: 0, bottom: -12 });
  const godForce = godForceAttrView({ right: 0, bottom: 0 });
  const capUp = capUpTip({ left: 0, bottom: 48 });
  const bgImg = image(COVER);
  // Has no label yet, as the view writes a different one for a worn look than for one that can be
  // worn.
  const illBtn = roundButton(advanceArt("wear"));
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const showBtn = roundButton(advanceArt("show"), "advance_show");
  const boxBtn = awardBox();
  // Starts empty; the view adds the page links once, when it is initialised.
  const linkGroup = column({ gap: spacing.sm });
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: -4 }),
    figure,
    namePlate,
    column({ left: 0, top: 0, gap: spacing.sm }, illBtn, attrBtn, showBtn),
    column({ right: 0, top: 0, gap: spacing.sm }, boxBtn, linkGroup),
    power,
    godForce,
    capUp,
  );

  const baseAttrLab = caption({ flex: 1 });
  const specialAttr = specialAttrPanel({ width: 190 });
  const attrRow = row(baseAttrLab, specialAttr);
  const attrPanel = insetPanel({ padding: [6, 16] }, attrRow);
  // Refilled for each selected card. When it stays empty the view hides the whole pillRow, and the
  // one-key button with it.
  const swallowGroup = row({ gap: 2 });
  const onekeyBtn = smallButton("pinion31");
  const pillRow = row({ justify: "between" }, swallowGroup, onekeyBtn);
  const upStarBtn = starUpButton();
  const awakeBtn = awakeButton(STAR_PLACE);
  const godwareImg = iconView(STAR_PLACE);
  const growth = row(
    { height: STAR_PLACE.height, gap: spacing.sm, align: "stretch" },
    column({ flex: 1, gap: spacing.sm, justify: "center" }, attrPanel, pillRow),
    upStarBtn,
    awakeBtn,
    godwareImg,
  );

  const toggleBtnList = list({ renderer: CardKindTab, horizontal: true, requireSelection: true, gap: spacing.sm });
  const cardList = list({ renderer: BaseCardItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const cardScroller = scroller({ height: CARD_CELL.height }, cardList);

  // The backdrop sits beside the padded page and not in it, so the padding of 12 and 20 does not
  // inset it.
  return {
    root: group(FILL, bgImg, page({ gap: spacing.sm, padding: [12, 20] }, stage, growth, toggleBtnList, cardScroller)),
    parts: {
      namePlate,
      figure,
      power,
      godForce,
      illBtn,
      attrBtn,
      showBtn,
      boxBtn,
      linkGroup,
      attrRow,
      baseAttrLab,
      specialAttr,
      capUp,
      bgImg,
      growth,
      pillRow,
      swallowGroup,
      onekeyBtn,
      upStarBtn,
      awakeBtn,
      godwareImg,
      toggleBtnList,
      cardList,
      cardScroller,
    },
  };
});

export type TrumpViewParts = PartsOf<typeof trumpViewSkin>;
