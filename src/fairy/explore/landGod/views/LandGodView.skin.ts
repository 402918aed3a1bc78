/*
 * Lays out the furnace page on a board of fixed size over a picture that fills the page. The god's
 * figure stands on the board in either state; above it lie one group for when he has come, with
 * the furnace's controls, and one for when he is still locked, with the preview and the unlock
 * button. The skin sets no visibility, so the view that uses it has to choose between the groups.
 */
import { ThemeWeekEntry } from "@/activity/buttons/ThemeWeekEntry";
import { ThemeWeek } from "@/activity/themeWeek/themes";
import { column, FILL, group, image, row, skin } from "@/engine";
import { RefiningProBtn } from "@/items/refining/views/RefiningProBtn";
import { iconView } from "@/widgets/items/BaseIconView";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  footer,
  glassPanel,
  heading,
  primaryButton,
  roundButton,
  spacing,
  textStyles,
  valueText,
} from "@/widgets/theme";
import { FIGURE_SIZE, landGodArt } from "../landGodArt";

/**
 * The positions below count on this size, so a change here means moving the figure and the buttons
 * as well.
 */
const BOARD = { width: 490, height: 785 };
/**
 * Shared by the speed panel and the rest panel, which therefore cover the same spot. Whoever shows
 * one must hide the other.
 */
const TOP_PANEL = { horizontalCenter: 0, top: 54, width: 360, height: 84, justify: "center" } as const;

export const landGodSkin = skin("LandGodView", () => {
  // Centred by hand: (490 - 300) / 2 = 95. The figure ends at 146 + 300 = 446, just above the
  // locked panel, which begins at 460.
  const figureImg = iconView({ width: FIGURE_SIZE, height: FIGURE_SIZE, x: 95, y: 146 });

  const goodsCell = goodsItem({ size: 60, showNumTxt: false, touchEnabled: false });
  const nameTxt = valueText();
  const timeTxt = countdown("refining_left", textStyles.gain);
  const words = column({ flex: 1, gap: 2 }, row({ gap: spacing.sm }, caption("explore21"), nameTxt), timeTxt);
  const speedGroup = glassPanel({ ...TOP_PANEL, touchThrough: false }, row({ gap: spacing.md }, goodsCell, words));
  const shownTxt = heading({ textAlign: "center" });
  const restGroup = glassPanel({ ...TOP_PANEL, gap: 2 }, shownTxt, caption("explore33", { textAlign: "center" }));
  const outputBtn = roundButton(landGodArt.frame("output"), "southrelic45", { x: 4, y: 180 });
  const speedBtn = roundButton(landGodArt.frame("speed"), "explore27", { x: 4, y: 300 });
  const themeEntry = new ThemeWeekEntry(ThemeWeek.LandGod, landGodArt.frame("theme")).set({ x: 395, y: 180 });
  const wishBtn = new RefiningProBtn().set({ x: 395, y: 370 });
  // Empty at first and placed at the board's origin, so whatever is added to it can use the
  // board's own coordinates.
  const itemGroup = group({ x: 0, y: 0 });
  const controls = { speedGroup, restGroup, outputBtn, speedBtn, themeEntry, wishBtn, itemGroup };
  // Object.values keeps the order in which the controls are written, and that is the order of the
  // children. The same object is spread into the parts, so a control added there is both placed
  // and reachable.
  const openGroup = group(FILL, ...Object.values(controls));

  const condTxt = bodyText({ textAlign: "center" });
  const rewardList = rewardStrip({ size: 60 });
  const unlockBtn = primaryButton("public153");
  const lockGroup = glassPanel(
    { left: 20, right: 20, top: 460, gap: spacing.md },
    heading("explore18", { textAlign: "center" }),
    bodyText("explore38", { textAlign: "center" }),
    rewardList,
    condTxt,
    footer(unlockBtn),
  );

  // The figure is a child of the board and not of openGroup, so hiding either group leaves it in
  // place.
  const board = group({ ...BOARD, horizontalCenter: 0, verticalCenter: -26 }, figureImg, openGroup, lockGroup);
  return {
    root: group(FILL, image({ ...FILL, source: landGodArt.frame("temple") }), board),
    parts: {
      ...controls,
      board,
      figureImg,
      shownTxt,
      goodsCell,
      nameTxt,
      timeTxt,
      openGroup,
      condTxt,
      rewardList,
      unlockBtn,
      lockGroup,
    },
  };
});
