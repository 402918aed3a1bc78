/*
 * Lays out the result of a draw over the whole screen: a black ground, a scene picture, and a
 * centred board of fixed size with everything that moves or changes. The places of the cards are
 * worked out once and become empty groups, which the view fills by index. The line about the best
 * prize and the row of buttons start hidden, as they belong to the end of the show.
 */
import { COVER, FILL, group, image, rect, row, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { bodyText, frameMetrics, hint, ONE_LINE, outlinedText, primaryButton, quietButton } from "@/widgets/theme";
import { CARD, drawPicture } from "../drawArt";

const GAP = 14;
const CARDS_IN_ROWS = [3, 4, 3];
const TOP = 196;
const PITCH = { x: CARD.width + GAP, y: CARD.height + GAP + 4 };
const { width: WIDTH, height: HEIGHT } = frameMetrics;
const BUTTON_WIDTH = 170;
export const CIRCLE = 440;

/**
 * Ten places in lines of 3, 4 and 3, in the order in which the cards are dealt. The gap after the
 * last card of a line does not count, hence `+ GAP`; half of the width left over is the margin on
 * each side.
 */
const slotPlaces = CARDS_IN_ROWS.flatMap((cards, line) =>
  Array.from({ length: cards }, (_, index) => ({
    x: (WIDTH - cards * PITCH.x + GAP) / 2 + index * PITCH.x,
    y: TOP + line * PITCH.y,
  })),
);
/** Where a card that has the screen to itself lies. */
export const ALONE = { x: WIDTH / 2 - CARD.width * 0.8, y: 300, scaleX: 1.6, scaleY: 1.6 };

export const effViewSkin = skin("LotterySkgmEffView", () => {
  const backShape = rect({ ...FILL, fillColor: 0 });
  const sceneImg = image({ ...COVER, source: "draw_result_jpg" });
  const circleImg = image({
    source: drawPicture("circle"),
    width: CIRCLE,
    height: CIRCLE,
    x: WIDTH / 2,
    y: 445,
    anchorOffsetX: CIRCLE / 2,
    anchorOffsetY: CIRCLE / 2,
    alpha: 0.35,
  });
  const titleImg = image({ source: drawPicture("title"), horizontalCenter: 0, top: 62 });
  const luckLab = bodyText({ ...ONE_LINE, horizontalCenter: 0, top: 128, width: WIDTH - 40, size: 20, visible: false });
  // The view makes no more cards than there are groups here, so prizes beyond the tenth are not
  // shown.
  const cardGroups = slotPlaces.map((place) => group({ ...place, ...CARD }));
  const cardLayer = group({ width: WIDTH, height: HEIGHT, x: 0, y: 0 }, ...cardGroups);
  const costIcon = smallIcon();
  const costTxt = outlinedText({ ...ONE_LINE, size: 18 });
  const nextBtn = primaryButton({ width: BUTTON_WIDTH });
  const backBtn = quietButton("Cp104", { width: BUTTON_WIDTH });
  // Stands right above `nextBtn`: two buttons of 170 with a gap of 30 take 370, so the second
  // starts at 370 / 2 - 170 = 15 past the middle.
  const costGroup = row(
    { gap: 6, justify: "center", x: WIDTH / 2 + 15, width: BUTTON_WIDTH, y: 0, height: 30 },
    costIcon,
    costTxt,
  );
  /** Points at the way back. */
  const doneEff = loopingEffect({ x: WIDTH / 2 - 18, y: 58, scaleX: 0.8, scaleY: 0.8 });
  const continueGroup = group(
    { x: 0, y: 762, width: WIDTH, height: 100, visible: false },
    costGroup,
    // Where nothing more can be drawn, the way back has the middle to itself.
    row({ x: 0, y: 34, width: WIDTH, gap: 30, justify: "center" }, backBtn, nextBtn),
    doneEff,
  );
  const skipTxt = hint("lottery_skip", { ...ONE_LINE, horizontalCenter: 0, y: 800, size: 16, width: WIDTH });
  // The view shakes this group alone, while the ground and the scene stay still. `skipTxt` at 800
  // lies within the strip of `continueGroup`, from 762 to 862, so it must be hidden before that
  // one is shown.
  const board = group(
    { width: WIDTH, height: HEIGHT, horizontalCenter: 0, verticalCenter: 0 },
    circleImg,
    titleImg,
    luckLab,
    cardLayer,
    skipTxt,
    continueGroup,
  );
  return {
    root: group({ ...FILL, touchThrough: false }, backShape, sceneImg, board),
    parts: {
      board,
      circleImg,
      titleImg,
      luckLab,
      cardLayer,
      cardGroups,
      skipTxt,
      continueGroup,
      costGroup,
      costIcon,
      costTxt,
      nextBtn,
      backBtn,
      doneEff,
      sceneImg,
    },
  };
});
