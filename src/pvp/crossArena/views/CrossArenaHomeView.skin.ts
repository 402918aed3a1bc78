/*
 * Lays out the ladder page and hands its controls to the view that fills them. Controls are built
 * first and then placed: a stage area on top, a panel of promotion rewards, a panel of victory
 * boxes, and at the foot the way to a match. The view reaches them through the parts object alone,
 * and CrossHomeParts is derived from that object, so a control that is built but not listed there
 * is unknown to the view.
 */
import { CENTER, column, group, image, list, type PartsOf, RowLayout, row, scroller, skin, spacer } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { betweenSideArrows } from "@/widgets/lists/betweenArrows";
import {
  bodyText,
  caption,
  checkBox,
  figure,
  glassPanel,
  glow,
  heading,
  helpButton,
  hint,
  ONE_LINE,
  page,
  plusButton,
  progressBar,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { CrossArenaHomeItem } from "./CrossArenaHomeItem";

/**
 * Used for the badge's size and for the column below it, so both move together: the badge ends at
 * 20 + 240 = 260, and the column starts at 240 + 28 = 268.
 */
const BADGE = 240;

export const crossHomeSkin = skin("CrossArenaHomeView", () => {
  const stageImg = image("", { horizontalCenter: 0, top: 20, width: BADGE, height: BADGE });
  const stageTxt = heading({ ...ONE_LINE, textAlign: "center" });
  // The view sets the value in percent, so the maximum stays 100 whatever score the next stage
  // needs.
  const scoreBar = progressBar({ tone: "gold", maximum: 100, width: 300 });
  const buffLab = hint("", ONE_LINE);
  const descBtn = helpButton();
  const hideBtn = smallButton("cross_grand_prize");
  const itemView = goodsItem({ size: 72 });
  const bigRewardTxt = caption({ textAlign: "center" });
  // Starts hidden; a tap on hideBtn toggles it as a whole, item and caption together.
  const bigRewardGroup = column({ gap: 2, align: "center", visible: false }, itemView, bigRewardTxt);
  const targetBtn = smallButton("mt_title");
  const rankBtn = smallButton("rank_enter");
  const historyBtn = smallButton("crossarena15");
  const vsBtn = smallButton("cross_champions");
  const stage = group(
    { flex: 1 },
    glow({ horizontalCenter: 0, top: -40, width: 480, height: 420 }),
    stageImg,
    column({ horizontalCenter: 0, top: BADGE + 28, gap: spacing.sm, align: "center" }, stageTxt, scoreBar, buffLab),
    column({ left: 0, top: 0, gap: spacing.sm, align: "center" }, descBtn, hideBtn, bigRewardGroup),
    column({ right: 0, top: 0, gap: spacing.xs }, rankBtn, historyBtn, vsBtn, targetBtn),
  );
  const promoteTxt = hint("crossarena59", { flex: 1 });
  const rewards = rewardStrip({ size: 52 });
  // Starts hidden, as the view shows it only when the best stage lies beyond the step whose
  // rewards are listed beside it.
  const rewardGetImg = stamp("claim_taken", "jade", { ...CENTER, scaleX: 0.75, scaleY: 0.75, visible: false });
  const winTxt = figure({ size: 26 });
  const boxDataGroup = list({ renderer: CrossArenaHomeItem }).set({ layout: new RowLayout({ gap: 5 }) });
  const countTxt = bodyText({ wordWrap: false });
  const buyCountBtn = plusButton();
  const autoCheckBox = checkBox("shura9");
  const startBtn = effectButton("crossarena11");
  // Shares the foot of the page with matchGroup. The view shows exactly one of the two, depending
  // on the season's status.
  const closedTxt = hint("cross_closed", { textAlign: "center" });
  // Tries, checkbox and start button sit in one group, so that a single flag hides them all when
  // no ladder is running.
  const matchGroup = column(
    { gap: spacing.sm, align: "center" },
    row({ gap: spacing.sm }, countTxt, buyCountBtn, spacer(), autoCheckBox).set({ width: 420 }),
    startBtn,
  );
  return {
    root: page(
      { gap: spacing.md },
      stage,
      glassPanel(row({ gap: spacing.sm }, promoteTxt, group({ width: 96, height: 52 }, rewardGetImg), rewards)),
      glassPanel(
        { gap: spacing.sm },
        row({ gap: spacing.sm, justify: "center" }, hint("arena25", ONE_LINE), winTxt),
        betweenSideArrows(scroller(boxDataGroup)),
      ),
      closedTxt,
      matchGroup,
    ),
    parts: {
      stageImg,
      stageTxt,
      scoreBar,
      buffLab,
      descBtn,
      rankBtn,
      historyBtn,
      vsBtn,
      targetBtn,
      hideBtn,
      bigRewardGroup,
      itemView,
      bigRewardTxt,
      promoteTxt,
      rewards,
      rewardGetImg,
      winTxt,
      boxDataGroup,
      countTxt,
      buyCountBtn,
      autoCheckBox,
      startBtn,
      closedTxt,
      matchGroup,
    },
  };
});

export type CrossHomeParts = PartsOf<typeof crossHomeSkin>;
