/*
 * Builds the fixed layout of the gather page: a strip of suit badges between two arrows, a stage
 * with the figure between two columns of piece slots, and a panel with the progress bar, the prize
 * and the claim button. The factory returns the root for display and the parts by name. It reads
 * nothing of the player's state; filling the parts and switching their visibility is left to the
 * view.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { Language } from "@/core/text/Language";
import { CENTER, column, FILL, group, image, list, row, scroller, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  caption,
  colors,
  heading,
  hint,
  linkButton,
  nextButton,
  ONE_LINE,
  page,
  panel,
  previousButton,
  primaryButton,
  progressBar,
  spacing,
  stamp,
  star,
} from "@/widgets/theme";
import { PARTS, piecesForNext, STAGES } from "../rules";
import { GatherEquipItem } from "./GatherEquipItem";
import { GatherSuitBtnItem } from "./suitBadges";

const ARROW = { width: 34, height: 62, top: 5 };
const BAR_WIDTH = 390;
const TARGET_WIDTH = 50;

export const gatherSkin = skin("GatherView", () => {
  const suitList = list({ renderer: GatherSuitBtnItem, horizontal: true, requireSelection: true });
  const strip = scroller({ ...FILL, left: 30, right: 30 }, suitList);
  const leftBtn = previousButton({ ...ARROW, left: -6 });
  const rightBtn = nextButton({ ...ARROW, right: -6 });

  const slots = PARTS.map((part) => new GatherEquipItem(part));
  // Deals the slots out by position in PARTS: 0, 2, 4 go to the left column and 1, 3, 5 to the
  // right one.
  const side = (parity: number) =>
    column({ top: 0, bottom: 0, justify: "evenly" }, ...slots.filter((_, index) => index % 2 === parity));
  const aura = image(CENTER);
  const figure = cardFigure(CENTER);
  const showcase = group(FILL, aura, figure);
  const power = centredPower({ horizontalCenter: 0, top: 4 });
  const collectTxt = heading(ONE_LINE);
  const vipLink = caption({ ...ONE_LINE, textColor: colors.link });
  const attrBtn = linkButton("gather_attrs");
  const albumBtn = linkButton("gather_album");
  const links = row({ gap: spacing.lg, justify: "center" }, attrBtn, albumBtn, vipLink);
  const stage = group(
    { flex: 1 },
    showcase,
    power,
    column({ left: 84, right: 84, bottom: 0, gap: 2 }, collectTxt, links),
    side(0).set({ left: 0 }),
    side(1).set({ right: 0 }),
  );

  const bar = progressBar({ labelled: false, width: BAR_WIDTH, top: 10, maximum: STAGES });
  // One star fewer than there are stages, because the last stage ends at the full bar, where the
  // prize stands beside it.
  const targets = Array.from({ length: STAGES - 1 }, () => star());
  // Centres each mark on the point where its stage is reached. Were STAGES 3, the first point
  // would be 390 / 3 = 130 and the mark's left edge 130 - 25 = 105. The index equals the number of
  // stages claimed before this one, which is what piecesForNext expects.
  const marks = targets.map((target, index) =>
    column(
      { x: ((index + 1) * BAR_WIDTH) / STAGES - TARGET_WIDTH / 2, y: 4, width: TARGET_WIDTH, align: "center" },
      target,
      hint({ ...ONE_LINE, text: Language.getString("gather_pieces", piecesForNext(index)) }),
    ),
  );
  const prize = goodsItem({ size: 64, showNumTxt: false });
  const nextTxt = caption({ flex: 1 });
  const getBtn = primaryButton("imm11");
  // Shares its box with hasGet, so the view must show just one of the two at a time.
  const getGroup = row({ ...FILL, gap: spacing.sm }, nextTxt, getBtn);
  const hasGet = stamp("gather_done", "jade", CENTER);
  const progress = panel(
    row({ justify: "between" }, group({ width: BAR_WIDTH, height: 60 }, bar, ...marks), prize),
    group({ height: 60 }, getGroup, hasGet),
  );

  return {
    root: page(
      { gap: spacing.sm, padding: [spacing.sm, spacing.lg] },
      group({ height: 96 }, strip, leftBtn, rightBtn),
      stage,
      progress,
    ),
    parts: {
      suitList,
      strip,
      leftBtn,
      rightBtn,
      slots,
      showcase,
      aura,
      figure,
      power,
      collectTxt,
      vipLink,
      attrBtn,
      albumBtn,
      bar,
      targets,
      prize,
      nextTxt,
      getBtn,
      getGroup,
      hasGet,
    },
  };
});
