/*
 * Lays out the duel page from top to bottom: the stage with the couple and the lanterns, the
 * controls of a run, and the weekly boxes. The stage takes the height that the rest leaves. The
 * returned `parts` are the controls that `CpPvpView` fills and listens to by name, so a name
 * changed here must change there too.
 */
import { column, group, list, RowLayout, row, scroller, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { betweenSideArrows } from "@/widgets/lists/betweenArrows";
import {
  bodyText,
  checkBox,
  figure,
  glassPanel,
  glow,
  helpButton,
  hint,
  ONE_LINE,
  outlinedText,
  page,
  pedestal,
  plusButton,
  primaryButton,
  smallButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { CpPvpBoxItem } from "./CpPvpBoxItem";

/**
 * How far each figure stands from the middle: `side` turns it into -120 for the player and 120 for
 * the partner.
 */
const APART = 120;
/**
 * The height of the feet above the bottom of a stand. The pedestal starts at 46 - 34 = 12 and is
 * 68 high, so its middle lies at 12 + 34 = 46, just where the figure is placed.
 */
const FEET = 46;

function stand(side: -1 | 1) {
  const figure = new FigureView();
  const nameTxt = outlinedText(ONE_LINE);
  const place = group(
    { horizontalCenter: side * APART, bottom: 0, width: 220, height: 360 },
    pedestal({ horizontalCenter: 0, bottom: FEET - 34, width: 210, height: 68 }),
    group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0 }, figure),
    column({ left: 0, right: 0, bottom: 0, align: "center" }, nameTxt),
  );
  return { place, figure, nameTxt };
}

export const cpPvpSkin = skin("CpPvpView", () => {
  const own = stand(-1);
  const partner = stand(1);
  const lightGroup = row({ justify: "center", gap: spacing.sm });
  const lives = column(
    { horizontalCenter: 0, top: 0, gap: spacing.xs, align: "center" },
    hint("cppvp3", ONE_LINE),
    lightGroup,
  );
  const descBtn = helpButton({ left: 0, top: 0 });
  const rankBtn = smallButton("rank_enter", { right: 0, top: 0 });
  // Children are drawn in this order: the glow must come first to stay behind the figures, and the
  // lanterns and buttons last to stay above them.
  const stage = group(
    { flex: 1 },
    glow({ horizontalCenter: 0, bottom: 20, width: 460, height: 460 }),
    own.place,
    partner.place,
    lives,
    descBtn,
    rankBtn,
  );

  const ticketItem = goodsItem({ size: 44 });
  const costTxt = valueText({ wordWrap: false });
  const addBtn = plusButton();
  const enterBtn = primaryButton("cppvp4");
  // This group and `pvpGroup` take turns: the view shows this one without a run, the other during
  // it.
  const enterGroup = column(
    { gap: spacing.sm, align: "center" },
    row({ gap: spacing.sm }, ticketItem, costTxt, addBtn),
    enterBtn,
  );
  const roundTxt = bodyText({ wordWrap: false });
  const autoBtn = checkBox("shura9");
  const pvpBtn = primaryButton("crossarena11");
  const pvpGroup = column(
    { gap: spacing.sm, align: "center" },
    row({ gap: spacing.lg, justify: "center" }, roundTxt, autoBtn),
    pvpBtn,
  );

  const winTxt = figure({ size: 26 });
  const timeTxt = countdown("cppvp_ends", { ...ONE_LINE });
  const boxList = list({ renderer: CpPvpBoxItem }).set({ layout: new RowLayout({ gap: 5 }) });
  const boxes = glassPanel(
    { gap: spacing.sm },
    row({ gap: spacing.sm, justify: "center" }, hint("fairyroad23", ONE_LINE), winTxt),
    betweenSideArrows(scroller(boxList)),
    row({ justify: "center" }, timeTxt),
  );
  return {
    root: page({ gap: spacing.md }, stage, enterGroup, pvpGroup, boxes),
    parts: {
      ownFigure: own.figure,
      ownNameTxt: own.nameTxt,
      partnerFigure: partner.figure,
      partnerNameTxt: partner.nameTxt,
      lightGroup,
      descBtn,
      rankBtn,
      ticketItem,
      costTxt,
      addBtn,
      enterBtn,
      enterGroup,
      roundTxt,
      autoBtn,
      pvpBtn,
      pvpGroup,
      winTxt,
      timeTxt,
      boxList,
    },
  };
});
