/*
 * Lays out the grade page and hands its controls over as typed parts. A backdrop lies behind one
 * column: a stage with the figure in the middle and buttons down both sides, then stars,
 * attributes, the progress bar, and the cost with its buttons. The talent column and the link grid
 * start empty, and the view adds their children and sets the changing texts, pictures and
 * visibility.
 */
import { COVER, column, FILL, group, image, type PartsOf, row, skin, tiles } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  footer,
  goldPanel,
  page,
  primaryButton,
  progressBar,
  roundButton,
  secondaryButton,
  spacing,
  stamp,
  starRow,
  textSizes,
} from "@/widgets/theme";
import { advanceArt } from "../../advanceArt";
import { GRADES_PER_STEP } from "../../rules/curves";
import { stepView } from "../parts/BaseStepView";
import { specialAttrPanel } from "../parts/BaseUpgAttrUI";
import { cardFigure } from "../parts/CardFigure";
import { slotButton } from "../parts/SlotButton";
import { frameBone } from "../parts/skeletons";

const ROLL_MS = 250;
/** Keeps crowns clear of the special effect. */
const BELOW_EFFECT = 0.86;

export const advancedViewSkin = skin("BaseAdvancedView", () => {
  const bgImg = image(COVER);
  const stepBadge = stepView();
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 14, zoom: BELOW_EFFECT });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const wearBtn = roundButton(advanceArt("wear"), "advance_wear");
  const fetterBtn = roundButton(advanceArt("fetter"), "advance_tab_fetters");
  // Unlike the other round buttons this one gets no caption here, because the view rewrites it
  // whenever the red dots are refreshed.
  const pillBtn = roundButton(advanceArt("pill"));
  const godSkillBtn = slotButton();
  const talentGroup = column({ gap: spacing.xs });
  const linkGroup = tiles({ columns: 2, gap: spacing.sm, lineGap: spacing.xs });
  const specialAttr = specialAttrPanel({ horizontalCenter: 0, top: 42, width: 200 });
  // The flexible stage takes the height that the rows below leave over. Its contents are anchored
  // to its edges or centre, so they do not push one another aside.
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: 0 }),
    figure,
    row({ horizontalCenter: 0, top: 0, gap: spacing.md }, stepBadge, nameLab),
    column({ left: 0, top: 0, gap: spacing.xs, align: "start" }, attrBtn, wearBtn, fetterBtn, pillBtn, linkGroup),
    column({ right: 0, top: 0, gap: spacing.xs }, godSkillBtn, talentGroup),
    specialAttr,
    power,
  );

  const starView = starRow({ maximum: GRADES_PER_STEP });
  const attrs = attrComparison();
  // The glint is the head of the bar and also a part of its own, so the view can switch it by its
  // key without rebuilding the bar.
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  const proBar = progressBar({ width: 420, slideDuration: ROLL_MS, head: barGlint });
  const haveLab = costLine();
  const upgradeBtn = secondaryButton("public088");
  const onekeyBtn = primaryButton("store088");
  // Wraps the cost line and both buttons so that one flag hides them together at the top grade,
  // when `maxGradeImg` is shown instead.
  const costGroup = column({ gap: spacing.xs }, haveLab, footer(upgradeBtn, onekeyBtn));
  const maxGradeImg = stamp("public014", "jade", { alignSelf: "center" });

  return {
    root: group(
      FILL,
      bgImg,
      page({ gap: spacing.sm }, stage, starView, goldPanel(attrs), proBar, costGroup, maxGradeImg),
    ),
    parts: {
      bgImg,
      stepView: stepBadge,
      nameLab,
      figure,
      power,
      attrBtn,
      wearBtn,
      fetterBtn,
      pillBtn,
      godSkillBtn,
      talentGroup,
      linkGroup,
      specialAttr,
      starView,
      attrs,
      proBar,
      barGlint,
      haveLab,
      upgradeBtn,
      onekeyBtn,
      costGroup,
      maxGradeImg,
    },
  };
});

/**
 * Derived from `parts` above, so a part renamed or dropped there turns up as a type error in the
 * view.
 */
export type AdvancedViewParts = PartsOf<typeof advancedViewSkin>;
