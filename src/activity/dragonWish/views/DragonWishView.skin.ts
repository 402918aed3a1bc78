/*
 * Lays out the page on which players draw, light balls and wish. Parts that depend on the activity
 * start empty or hidden, and the view fills them through the `parts` returned here. Balls, dragon
 * and wish button have fixed places in the middle, while the draw buttons and options sit in a
 * panel held to the bottom edge.
 */
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { PrizeStrip } from "@/draw/universe/views/PrizeStrip";
import { COVER, column, FILL, group, image, label, row, skin, spacer } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { beckoningSeal } from "@/widgets/buttons/BeckoningSeal";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  checkBox,
  glassPanel,
  helpButton,
  linkButton,
  ONE_LINE,
  outlinedText,
  redDot,
  roundButton,
  spacing,
} from "@/widgets/theme";
import { DragonWishBallItem } from "./DragonWishBallItem";
import { WishRecords } from "./WishRecords";

/** Where the balls circle round the dragon. */
const BALL_PLACES = [
  [40, 430],
  [22, 336],
  [62, 248],
  [241, 196],
  [420, 248],
  [460, 336],
  [442, 430],
] as const;
const DRAGON = { horizontalCenter: 0, top: 236, width: 290, height: 290 } as const;
/**
 * Overlaps the foot of the dragon, whose picture ends at 236 + 290 = 526 while the button starts
 * at 448. That is why `root` lists the button after the dragon.
 */
const WISH = { horizontalCenter: 0, top: 448, width: 110, height: 110 } as const;

export const dragonWishSkin = skin("DragonWishView", () => {
  const bgIcon = image(COVER);
  const prizes = new PrizeStrip(1).set({ left: 14, right: 14, top: 8 });
  // The side margins of 96 leave room for the help button on the left and the rank entry on the
  // right.
  const recordScroll = new WishRecords().set({ left: 96, right: 96, top: 98, height: 84 });
  const helpBtn = roundButton(drawPicture("odds"), "public107").set({ left: 14, top: 98 });
  const rankEntry = new NewRankEnterView().set({ right: 14, top: 92 });
  const dragonImg = image(DRAGON);
  // Balls are numbered from 1 in the order of BALL_PLACES, so reordering the places changes which
  // ball stands where.
  const balls = BALL_PLACES.map(([x, y], index) => new DragonWishBallItem(index + 1).set({ x, y }));
  const wishEff = beckoningSeal({ x: -5, y: -10 });
  const wishTxt = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 0 });
  // Needs no switching of its own: it sits inside `drawBtn`, and so comes and goes with it.
  const dot = redDot({ right: 12, top: 6, visible: true });
  const drawBtn = group({ ...WISH, touchThrough: false, visible: false }, wishEff, wishTxt, dot);
  const descHelpBtn = helpButton({ left: 20, top: 520 });
  const descTipsLab = label({ size: 17, left: 10, right: 10, top: 10 });
  const descTipsGroup = glassPanel({ left: 66, top: 496, visible: false }, descTipsLab);
  const descLab = bodyText({ flex: 1 });
  const timeTxt = countdown("time_left", { endedKey: "s4" });
  // The label here is only a start. The view puts in the same text with the number of draws filled
  // in.
  const drawBtn1 = drawButton("dragonwish3", { dot: true });
  const drawBtn2 = drawButton("dragonwish3", { main: true });
  const getBtn = linkButton("dragonwish5");
  const ckboxQuick = checkBox("dragonwish15");
  const foot = glassPanel(
    { left: 14, right: 14, bottom: 12, padding: [spacing.sm, spacing.md], gap: spacing.xs },
    row({ gap: spacing.sm }, descLab, timeTxt),
    row({ justify: "evenly" }, drawBtn1, drawBtn2),
    row(column({ flex: 1, align: "start" }, getBtn), spacer(), ckboxQuick),
  );
  const root = group(
    FILL,
    bgIcon,
    prizes,
    recordScroll,
    dragonImg,
    ...balls,
    drawBtn,
    helpBtn,
    rankEntry,
    descHelpBtn,
    descTipsGroup,
    foot,
  );
  return {
    root,
    parts: {
      bgIcon,
      prizes,
      recordScroll,
      helpBtn,
      rankEntry,
      dragonImg,
      balls,
      drawBtn,
      wishEff,
      wishTxt,
      descHelpBtn,
      descTipsGroup,
      descTipsLab,
      descLab,
      timeTxt,
      drawBtn1,
      drawBtn2,
      getBtn,
      ckboxQuick,
    },
  };
});
