/*
 * Lays out the treasury screen: the hall picture with the great prizes over it, the grid of
 * ordinary prizes below, and the refresh and draw buttons at the bottom. It holds no behaviour;
 * the view receives the named parts and fills the lists, labels and visibility.
 */
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, FILL, group, image, list, row, skin, tileList } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import {
  caption,
  frameMetrics,
  glassPanel,
  roundButton,
  smallButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { treasuryPicture } from "../treasuryArt";
import { CrossArenaTreasuryItem } from "./CrossArenaTreasuryItem";

const COLUMNS = 5;
/**
 * Enlarges the shared cell of 92 by 118 to 115 by 147.5, so the great prizes need no renderer of
 * their own.
 */
const GREAT_SCALE = 1.25;

export const treasurySkin = skin("CrossArenaTreasuryView", () => {
  const moneyLab = moneyView();
  const leftTxt = caption({ textAlign: "center" });
  const greatList = list({
    renderer: CrossArenaTreasuryItem,
    horizontal: true,
    gap: 26,
    scaleX: GREAT_SCALE,
    scaleY: GREAT_SCALE,
    horizontalCenter: 0,
    top: 112,
  });
  const itemList = tileList({
    renderer: CrossArenaTreasuryItem,
    columns: COLUMNS,
    gap: spacing.sm,
    horizontalCenter: 0,
    top: 322,
  });
  const boxBtn = roundButton(drawPicture("odds"), "fll_help");
  const refreshBtn = smallButton();
  // Shares a row with refreshBtn. The view shows one of the two at a time: this one for an emptied
  // pool, the other otherwise.
  const freeBtn = smallPrimaryButton("treasury_free");
  const oneBtn = drawButton("treasury_one");
  // Starts with the same text key as the single draw; the view replaces the label with the number
  // of draws it really sells.
  const tenBtn = drawButton("treasury_one", { main: true, dot: false, saves: true });
  const root = group(
    FILL,
    image({ source: treasuryPicture("hall"), left: 0, top: 0, width: frameMetrics.width, height: 320 }),
    column({ left: 20, right: 20, top: 10, gap: 4 }, row({ justify: "center" }, moneyLab), leftTxt),
    greatList,
    itemList,
    column({ right: 8, top: 8, width: 72 }, boxBtn),
    row({ horizontalCenter: 0, bottom: 138, justify: "center" }, refreshBtn, freeBtn),
    glassPanel(
      { left: 14, right: 14, bottom: 12, padding: [spacing.sm, spacing.md] },
      row({ justify: "evenly" }, oneBtn, tenBtn),
    ),
  );
  return { root, parts: { moneyLab, leftTxt, greatList, itemList, boxBtn, refreshBtn, freeBtn, oneBtn, tenBtn } };
});
