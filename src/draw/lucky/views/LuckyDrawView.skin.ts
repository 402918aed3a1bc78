/*
 * Lays out a lucky draw page: the title above, the ring of twelve cells around a wheel in the
 * middle, and a panel with the state, the countdown and two buttons below. It builds the parts,
 * while the view fills them and decides which are visible.
 */
import { column, FILL, group, image, row, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  figure,
  glassPanel,
  linkButton,
  primaryButton,
  secondaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { LuckyDrawItem } from "./LuckyDrawItem";

/** The cells on the border of a square, clockwise from its top left. */
const RING = [
  [0, 0],
  [125, 0],
  [250, 0],
  [375, 0],
  [375, 122],
  [375, 244],
  [375, 367],
  [250, 367],
  [125, 367],
  [0, 367],
  [0, 244],
  [0, 122],
] as const;
/**
 * Has to match the side of LuckyDrawItem. The board is 459 by 451, so that the cells at 375 and
 * 367 still fit inside it.
 */
const CELL = 84;
const BOARD = { width: 375 + CELL, height: 367 + CELL };

export const luckyDrawSkin = skin("LuckyDrawView", () => {
  // The order is part of the rules: a cell's index here is the one that the server's won list and
  // the running light use.
  const cells = RING.map(([x, y]) => new LuckyDrawItem().set({ x, y }));
  const wheelImg = image({
    horizontalCenter: 0,
    verticalCenter: -26,
    width: 210,
    height: 210,
  });
  const drawBtn = primaryButton("ld_draw", { horizontalCenter: 0, verticalCenter: 104, width: 150 });
  // Takes the same place as drawBtn, so the view shows one of the two at a time.
  const roundBtn = primaryButton("ld_13", { horizontalCenter: 0, verticalCenter: 104, width: 150 });
  const fullMark = stamp("ld_all_won", "jade", { horizontalCenter: 0, verticalCenter: -26 });
  const board = group({ ...BOARD, horizontalCenter: 0, top: 110 }, wheelImg, ...cells, fullMark, drawBtn, roundBtn);
  const titleTxt = figure({ textAlign: "center" });
  const stateTxt = bodyText({ textAlign: "center" });
  const roundTxt = caption({ textAlign: "center" });
  const timeLab = countdown("ld_next", { textAlign: "center" });
  const nextBtn = secondaryButton("sevencharge1");
  const oddsBtn = linkButton("lottery22");
  const root = group(
    FILL,
    column({ left: 20, right: 20, top: 22, gap: 6 }, titleTxt, roundTxt),
    board,
    glassPanel(
      { left: 20, right: 20, bottom: 18 },
      stateTxt,
      timeLab,
      row({ gap: spacing.lg, justify: "center" }, oddsBtn, nextBtn),
    ),
  );
  return {
    root,
    parts: { wheelImg, cells, drawBtn, roundBtn, fullMark, titleTxt, stateTxt, roundTxt, timeLab, nextBtn, oddsBtn },
  };
});
