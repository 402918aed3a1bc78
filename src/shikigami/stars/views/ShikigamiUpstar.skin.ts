/*
 * Builds the layout of the stars page and returns its root with the parts that the page fills in.
 * From top to bottom come the fighting slots, the stage with the figure and its buttons, the
 * growth row and the scrolling cards. No card is known here: pictures, texts and visibility that
 * depend on one are set by the page at each redraw.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { capUpTip } from "@/advance/shared/views/parts/CapUpTipPP";
import { awakeButton } from "@/advance/shared/views/parts/SkgAwakeBtn";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { COVER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, insetPanel, page, roundButton, spacing, textSizes } from "@/widgets/theme";
import { skgmPicture } from "../../frame/shikigamiPictures";
import { companionFigure } from "../../frame/views/CompanionFigure";
import { ShikigamiItem } from "../../frame/views/ShikigamiItem";
import { legendPreview } from "../../legend/views/BMSkgmPreCardGroup";
import { talentArc } from "../../talents/views/ShikigamiTalentSkillView";
import { ShikigamiTalentSkillItem } from "../../talents/views/TalentSkillItem";
import { SkgmUpstarFightView } from "./SkgmUpstarFightView";

const GROWTH_HEIGHT = 182;
/**
 * Shared by the awakening button and the god-ware picture, which stand in for the star button. The
 * page shows exactly one of the three for a card, so the place keeps its size whichever it is.
 */
const STAR_PLACE = { width: 140, height: GROWTH_HEIGHT } as const;
const CARD_HEIGHT = 150;
/** It fits between the name and the buttons, above the figure. */
const PREVIEW_SCALE = 0.8;

export const upstarSkin = skin("ShikigamiUpstar", () => {
  // Left without a source, as the scenery belongs to the slot and is set when the page lists that
  // slot's cards.
  const bgImg = image(COVER);
  const outFightView = new SkgmUpstarFightView();

  const typeImg = image({ width: 30, height: 30 });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const quaImg = qualityBadge();
  // It has to take touches itself, because the page answers a tap on the figure with the
  // companion's talk.
  const figure = companionFigure({ horizontalCenter: 0, verticalCenter: -8, touchThrough: false });
  const power = centredPower({ horizontalCenter: 0, bottom: -22 });
  const godForce = godForceAttrView({ right: 0, bottom: 0 });
  const capUp = capUpTip({ left: 0, bottom: 0 });
  const useBtn = roundButton(skgmPicture("skgm_lineup"), "skgm_use");
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const storyBtn = roundButton(skgmPicture("skgm_story"), "skgm_story");
  const skillBtn = slotButton();
  const hmBtn = roundButton(skgmPicture("skgm_hongmeng"), "shikigami185");
  const showBtn = roundButton(advanceArt("show"), "advance_show");
  const boxBtn = awardBox({ left: 76, top: 40 });
  const bmSkgmGroup = legendPreview({ right: 83, top: 0, scaleX: PREVIEW_SCALE, scaleY: PREVIEW_SCALE });
  // The stage takes the height that the fixed rows leave. The frame and the figure share the
  // vertical offset of -8; change both together, or the figure no longer sits in the middle of its
  // frame. The two button columns list their buttons in the order in which the page names them for
  // popInSides.
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: -8 }),
    figure,
    row({ horizontalCenter: 0, top: 0, gap: spacing.sm }, typeImg, nameLab, quaImg),
    column({ left: 0, top: 0, gap: spacing.xs }, useBtn, attrBtn, storyBtn),
    column({ right: 0, top: 0, gap: spacing.xs }, skillBtn, hmBtn, showBtn),
    boxBtn,
    bmSkgmGroup,
    power,
    godForce,
    capUp,
  );

  const attrLab = caption();
  // The panel stretches and the talents keep their own height, so the attribute text gets what is
  // left of the growth row's 182.
  const attrPanel = insetPanel({ flex: 1, justify: "center", padding: [6, 16] }, attrLab);
  const talents = talentArc({ renderer: ShikigamiTalentSkillItem });
  const upstarBtn = starUpButton();
  const awakeBtn = awakeButton(STAR_PLACE);
  const advImg = iconView(STAR_PLACE);
  const growth = row(
    { height: GROWTH_HEIGHT, gap: spacing.sm, align: "stretch" },
    column({ flex: 1, gap: spacing.xs }, attrPanel, talents),
    upstarBtn,
    awakeBtn,
    advImg,
  );

  // The page draws whichever card is selected here and keeps no copy of the choice, hence the
  // required selection.
  const cardList = list({ renderer: ShikigamiItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  const cardScroller = scroller({ height: CARD_HEIGHT }, cardList);
  return {
    root: group(FILL, bgImg, page({ gap: spacing.sm, padding: [10, 20] }, outFightView, stage, growth, cardScroller)),
    parts: {
      bgImg,
      outFightView,
      typeImg,
      nameLab,
      quaImg,
      figure,
      power,
      godForce,
      capUp,
      useBtn,
      attrBtn,
      storyBtn,
      skillBtn,
      hmBtn,
      showBtn,
      boxBtn,
      bmSkgmGroup,
      attrLab,
      talents,
      upstarBtn,
      awakeBtn,
      advImg,
      cardList,
    },
  };
});

/**
 * Derived from the skin, so a part added to the returned object is typed in the page at once, and
 * one removed fails to compile where it is still used.
 */
export type UpstarParts = PartsOf<typeof upstarSkin>;
