/*
 * Lays out the furnace screen: a cave picture over the whole area and a centred board of fixed
 * size that carries the furnace, its fire and the controls. HEARTH ties the furnace picture, the
 * flames and the bursts to one point on the board, so moving it moves them together. The groups
 * for slots and flames are left empty here, and the view fills them.
 */
import { ThemeWeekEntry } from "@/activity/buttons/ThemeWeekEntry";
import { ThemeWeek } from "@/activity/themeWeek/themes";
import { column, FILL, group, image, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  glassPanel,
  hint,
  ONE_LINE,
  pill,
  roundButton,
  spacing,
  textStyles,
  valueText,
} from "@/widgets/theme";
import { FURNACE, refiningPicture } from "../refiningArt";
import { RefiningProBtn } from "./RefiningProBtn";

const BOARD = { width: 490, height: 785 };
/** The middle of the furnace's fire window. */
export const HEARTH = { x: BOARD.width / 2, y: 335 };
const ONE_KEY_COLOR = 0x4eff28;
/**
 * Shared by the info panel and the idle panel, which take the same place; the view shows one of
 * them at a time.
 */
const TOP_PANEL = { horizontalCenter: 0, top: 52, width: 360, height: 84, justify: "center" } as const;

export const refiningViewSkin = skin("RefiningView", () => {
  const goodsCell = goodsItem({ size: 60, showNumTxt: false, touchEnabled: false });
  const lab1 = caption("refining_19");
  const lab2 = valueText();
  const lab3 = countdown("refining_left", textStyles.gain);
  const infoGroup = glassPanel(
    { ...TOP_PANEL, touchThrough: false },
    row({ gap: spacing.md }, goodsCell, column({ flex: 1, gap: 2 }, row({ gap: spacing.sm }, lab1, lab2), lab3)),
  );
  const maskGroup = glassPanel(TOP_PANEL, caption("refining_31", { textAlign: "center" }));

  // Shifted so that the window inside the picture falls on HEARTH, at 245, 335 on the board.
  const logo = image({
    source: refiningPicture("furnace"),
    x: HEARTH.x - FURNACE.windowX,
    y: HEARTH.y - FURNACE.windowY,
  });
  // At 0, 0, so the places of the flames are board coordinates; its children take no taps.
  const fireGroup = group({ x: 0, y: 0, touchChildren: false });
  const outputBtn = roundButton(refiningPicture("output"), "southrelic45", { x: 4, y: 150 });
  const speedBtn = roundButton(refiningPicture("speed"), "refining_speed", { x: 4, y: 362 });
  const themeEntry = new ThemeWeekEntry(ThemeWeek.Refining, refiningPicture("theme")).set({ x: 400, y: 140 });
  const zhanlingBtn = roundButton(refiningPicture("pass"), "refining_pass", { x: 4, y: 256 });
  const proBtn = new RefiningProBtn().set({ x: 400, y: 350 });
  const itemGroup = group({ x: 0, y: 0 });
  const oneKeyLab = hint({ ...ONE_LINE, textColor: ONE_KEY_COLOR, underline: true });
  const tqBtn = pill({ horizontalCenter: 0, bottom: -8, height: 26, touchThrough: false }, oneKeyLab);

  // The order here is the order in which the controls join the board, after the furnace and the
  // fire.
  const controls = { infoGroup, maskGroup, outputBtn, speedBtn, themeEntry, zhanlingBtn, proBtn, itemGroup, tqBtn };
  const board = group(
    { ...BOARD, horizontalCenter: 0, verticalCenter: -26 },
    logo,
    fireGroup,
    ...Object.values(controls),
  );
  return {
    root: group(FILL, image({ ...FILL, source: refiningPicture("cave") }), board),
    parts: { ...controls, board, logo, fireGroup, goodsCell, lab2, lab3, oneKeyLab },
  };
});
