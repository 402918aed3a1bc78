/*
 * Lays out the mascot's main page and hands the view the parts that it fills or listens to. The
 * scenery lies at the back, the sky for the fireworks over it, and the page with all texts and
 * buttons in front. Several parts share one place, such as the buttons in the footer, and the
 * view's update decides which of them is seen.
 */
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { COVER, column, FILL, group, image, row, skin, spacer } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  clock,
  footer,
  glassPanel,
  glow,
  helpButton,
  hint,
  ONE_LINE,
  outlinedText,
  page,
  pedestal,
  pill,
  primaryButton,
  progressBar,
  roundButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { TipsShowView5 } from "@/widgets/tips/TipsShowView";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { mascotArt } from "../mascotArt";

/**
 * Shared by both button columns, so that they keep the same width and height on the page.
 */
const SIDE = { width: 80, gap: spacing.sm, top: 44 } as const;
/**
 * The height at which the mascot stands. Glow and pedestal are placed from it, at 46 and 50, so
 * they move along when it changes.
 */
const GROUND = 86;

export const mascotMainSkin = skin("FamilyMascotMainView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const helpBtn = helpButton();
  const rankBtn = roundButton(mascotArt("rank"), "rank_enter");
  const rewardBtn = roundButton(mascotArt("rewards"), "fm_rewards");
  const battleBtn = roundButton(mascotArt("battle"), "fm_battle");
  const countTxt = caption({ ...ONE_LINE, width: 80 });
  // Without a size and centred, so that a child's `x` counts from the middle: -150 and 150 lie
  // evenly to both sides.
  const sky = group({ horizontalCenter: 0, top: 0, width: 0, height: 0 });
  const figure = new FigureView();
  // Its origin is the point where the figure stands. Effects added here with a negative `y` appear
  // above that point.
  const figureGroup = group({ horizontalCenter: 0, bottom: GROUND, width: 0, height: 0 }, figure);
  const nameTxt = outlinedText({ horizontalCenter: 0, bottom: 30, wordWrap: false, size: 22 });
  const stageView = stepView({ horizontalCenter: 0, top: 40 });
  const bubble = new TipsShowView5().set({ includeInLayout: false });
  // Hidden at first like the step and join buttons, until the view knows how far the mascot has
  // grown.
  const maxImg = stamp("public014", "jade", { visible: false });
  const gradeTxt = bodyText({ bold: true, wordWrap: false });
  const attrTxt = caption({ flex: 1, textAlign: "right" });
  // Rides at the head of the experience bar. It has no effect of its own until the view gives it a
  // `key`.
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  const expBar = progressBar({ tone: "gold", labelled: true, slideDuration: 250, head: barGlint });
  // One price line for feeding and stepping up, since the mascot needs one or the other, never
  // both.
  const cost = costLine();
  const feedBtn = primaryButton("fm_feed");
  const feedTxt = hint("fm_feed_hint", { textAlign: "center" });
  const stepBtn = primaryButton("public088", { visible: false });
  const joinBtn = secondaryButton("family_join", { visible: false });
  // Each column is a part of its own, because the view slides them in from opposite sides.
  const leftGroup = column({ ...SIDE, left: 0 }, rankBtn, rewardBtn);
  const rightGroup = column({ ...SIDE, right: 0, align: "center" }, battleBtn, countTxt);
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("mascot") }),
    sky,
    page(
      { gap: spacing.sm },
      group(
        { flex: 1 },
        glow({ horizontalCenter: 0, bottom: GROUND - 40, width: 340, height: 340 }),
        pedestal({ horizontalCenter: 0, bottom: GROUND - 36 }),
        figureGroup,
        nameTxt,
        stageView,
        row(
          { left: 0, right: 0, top: 0 },
          helpBtn,
          spacer(),
          pill({ gap: spacing.xs }, clock({ width: 20, height: 20 }), timeLab),
        ),
        leftGroup,
        rightGroup,
        group({ left: 300, bottom: 414, width: 0, height: 0 }, bubble),
      ),
      glassPanel({ gap: spacing.sm, padding: spacing.md }, row(gradeTxt, attrTxt), expBar),
      cost,
      footer(feedBtn, stepBtn, joinBtn, maxImg),
      feedTxt,
    ),
  );
  // The glow, the pedestal and the panels are left out, as the view does not change them.
  return {
    root,
    parts: {
      timeLab,
      helpBtn,
      rankBtn,
      rewardBtn,
      battleBtn,
      countTxt,
      leftGroup,
      rightGroup,
      sky,
      figure,
      figureGroup,
      nameTxt,
      stageView,
      bubble,
      maxImg,
      gradeTxt,
      attrTxt,
      expBar,
      barGlint,
      cost,
      feedBtn,
      feedTxt,
      stepBtn,
      joinBtn,
    },
  };
});
