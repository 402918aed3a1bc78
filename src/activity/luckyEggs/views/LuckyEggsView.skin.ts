/*
 * Lays out the egg screen, from the clock and the odds button through the great prize and the
 * strip of goods down to the nest and its buttons. The builder makes the widgets first, arranges
 * them under one root and hands those that the view fills or listens to back as parts. It reads no
 * activity data itself.
 */
import { sequence } from "@/core/utils/lists";
import { drawPicture } from "@/draw/shared/drawArt";
import { COVER, column, FILL, group, image, row, skin, spacer, tiles } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  glassPanel,
  glow,
  hint,
  ONE_LINE,
  page,
  pill,
  plusButton,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { EGG_HAMMER, EGGS } from "../rules";
import { LuckyEggsItem } from "./LuckyEggsItem";

/**
 * The side of the great prize. Its group is 110 + 30 = 140 high, which leaves 30 below the picture
 * for the caption.
 */
const GREAT = 110;

export const eggsSkin = skin("LuckyEggsView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const oddsBtn = roundButton(drawPicture("odds"), "lottery22");
  const bigView = goodsItem({ size: GREAT });
  const strip = rewardStrip({ size: 56, justify: "start" });
  // The place in this array gives an egg its number: the view adds 1 to the index, so index 0 is
  // egg 1 and index 7 is egg 8.
  const eggs = sequence(EGGS).map(() => new LuckyEggsItem());
  // The price of one egg is fixed at one hammer, so the line is not among the parts.
  const cost = costLine({ cost: { tid: EGG_HAMMER, count: 1 } });
  const addBtn = plusButton();
  const refreshTxt = caption(ONE_LINE);
  const refreshBtn = secondaryButton("eggs4");
  const allBtn = primaryButton("eggs3");
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("lucky_eggs") }),
    page(
      row(column({ width: 80 }, oddsBtn), spacer(), pill(timeLab)),
      group(
        { height: GREAT + 30 },
        glow({ horizontalCenter: 0, top: -30, width: 220, height: 220 }),
        group({ width: GREAT, height: GREAT, horizontalCenter: 0, top: 0 }, bigView),
        caption("eggs2", { horizontalCenter: 0, bottom: 0, wordWrap: false }),
      ),
      glassPanel({ alignSelf: "stretch" }, strip),
      group({ flex: 1 }, tiles({ ...FILL, columns: 4, gap: 12, lineGap: spacing.md, justify: "center" }, ...eggs)),
      hint("eggs_how", { textAlign: "center" }),
      row(
        { justify: "center", align: "end", gap: spacing.lg },
        column({ gap: spacing.xs }, refreshTxt, refreshBtn),
        column(row({ gap: spacing.sm, justify: "center" }, cost, addBtn), allBtn),
      ),
    ),
  );
  return { root, parts: { timeLab, oddsBtn, bigView, strip, eggs, refreshTxt, refreshBtn, addBtn, allBtn } };
});
