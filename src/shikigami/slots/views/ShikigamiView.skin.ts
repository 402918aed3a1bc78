/*
 * Builds the tree of the slot page and names the parts that ShikigamiView drives. Each helper
 * returns its container together with the parts inside it; the skin places the containers and
 * spreads the results into one parts object. A later key would replace an earlier one of the same
 * name there, so names must stay distinct across the helpers. Texts, costs and visibility are
 * mostly left open here, because the page sets them by the state of the slot.
 */
import { rankTypeEnterBtn } from "@/activity/races/views/rankTypeEnterBtn";
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { COVER, column, FILL, group, image, row, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  goldPanel,
  heading,
  page,
  primaryButton,
  progressBar,
  roundButton,
  secondaryButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { SHIKIGAMI_RACES } from "../../frame/races";
import { skgmPicture } from "../../frame/shikigamiPictures";
import { companionFigure } from "../../frame/views/CompanionFigure";
import { talentArc } from "../../talents/views/ShikigamiTalentSkillView";
import { ShikigamiFightView } from "./ShikigamiFightView";

/**
 * Fixed, so that the stage, which takes the remaining height, does not change its size when groups
 * of the bench are shown or hidden.
 */
const BENCH_HEIGHT = 196;
const STAR_SCALE = 0.7;

/** The companion amid its marks and the buttons to its other pages. */
function companionStage() {
  const stepBadge = stepView();
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const quaImg = qualityBadge();
  const starView = generalStarView({
    maxStar: 5,
    horizontalCenter: 0,
    top: 40,
    scaleX: STAR_SCALE,
    scaleY: STAR_SCALE,
  });
  // The figure must take taps itself, because the page makes the companion talk when it is tapped.
  const figure = companionFigure({ horizontalCenter: 0, verticalCenter: 2, touchThrough: false });
  const power = centredPower({ horizontalCenter: 0, bottom: -20 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const groupBtn = roundButton(advanceArt("fetter"), "advance_tab_fetters");
  // The page finds the pack of a button by its index in this array, and sets label and visibility
  // from it. It has at most two packs to offer, one for each button.
  const packBtns = [1, 2].map(() => roundButton(advanceArt("pack")));
  const godForce = godForceAttrView({ left: 78, top: 36 });
  const skillBtn = slotButton();
  const upBtn = roundButton(skgmPicture("skgm_lineup"), "shikigami125");
  const zhenfaBtn = roundButton(skgmPicture("skgm_zhenfa"), "zhenfa_3");
  const bmBtn = roundButton(advanceArt("pack"), "skgm_legend_pack");
  // The children go from back to front: the frame, the figure on it, and then the marks and the
  // buttons.
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: 2 }),
    figure,
    row({ horizontalCenter: 0, top: 0, gap: spacing.md }, stepBadge, nameLab, quaImg),
    starView,
    column({ left: 0, top: 0, gap: spacing.xs }, attrBtn, groupBtn, ...packBtns),
    godForce,
    column({ right: 0, top: 0, gap: spacing.xs }, skillBtn, upBtn, zhenfaBtn, bmBtn),
    power,
  );
  const marks = { stepBadge, nameLab, quaImg, starView, figure, power, godForce };
  return { stage, ...marks, attrBtn, groupBtn, packBtns, skillBtn, upBtn, zhenfaBtn, bmBtn };
}

/** Feeds the companion towards its next level. */
function levelRows() {
  const levelLab = heading({ wordWrap: false });
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  // The glint rides at the head of the bar but is also returned as a part of its own, since the
  // page turns it on and off through its key.
  const proBar = progressBar({ flex: 1, slideDuration: 250, head: barGlint });
  const costItem = costLine();
  const upgradeBtn = secondaryButton("public008");
  const onekeyBtn = primaryButton("public051");
  // The cost and the buttons form a group of their own within levelGroup, so that at the last
  // level the page can hide them and still show the level and the full bar.
  const feedGroup = column({ gap: spacing.sm }, costItem, footer(upgradeBtn, onekeyBtn));
  const levelGroup = column(
    { gap: spacing.sm },
    row({ gap: spacing.md, padding: [0, spacing.md] }, levelLab, proBar),
    feedGroup,
  );
  return { levelGroup, feedGroup, levelLab, proBar, barGlint, costItem, upgradeBtn, onekeyBtn };
}

/** Takes a companion at its last level a step further. */
function stepRows() {
  // The page writes here which level cap the next step opens.
  const stepTxt = bodyText({ textAlign: "center" });
  const stepCost = costLine();
  const stepBtn = primaryButton("blood5");
  // Takes the place of levelGroup while the slot is held at the cap of its step.
  const stepGroup = column({ gap: spacing.md }, stepTxt, stepCost, footer(stepBtn));
  return { stepGroup, stepTxt, stepCost, stepBtn };
}

/**
 * Shown at level 0 only. The text tells whether a card is there for the slot or it is still empty.
 */
function activationRows() {
  const activeTxt = bodyText({ textAlign: "center" });
  const activeBtn = primaryButton("mount21");
  const activeGroup = column({ gap: spacing.md }, activeTxt, footer(activeBtn));
  return { activeGroup, activeTxt, activeBtn };
}

export const shikigamiViewSkin = skin("ShikigamiView", () => {
  const bgImg = image(COVER);
  // A view in its own right: the page reads its listData to choose the slot that is selected
  // first.
  const outFightView = new ShikigamiFightView();
  const companion = companionStage();
  // Takes the width that the talents beside it leave.
  const attrs = attrComparison().set({ flex: 1 });
  const talents = talentArc();
  const level = levelRows();
  const step = stepRows();
  const activation = activationRows();
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  // The groups share this one place, and the page decides which are visible. The entry to the
  // races is not among the parts, so the page leaves it as it is.
  const bench = column(
    { height: BENCH_HEIGHT, justify: "center", gap: spacing.sm },
    level.levelGroup,
    step.stepGroup,
    activation.activeGroup,
    maxLab,
    rankTypeEnterBtn(SHIKIGAMI_RACES).set({ alignSelf: "center" }),
  );
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        outFightView,
        companion.stage,
        goldPanel(row({ gap: spacing.md }, attrs, talents)),
        bench,
      ),
    ),
    parts: { bgImg, outFightView, ...companion, attrs, talents, ...level, ...step, ...activation, maxLab },
  };
});
