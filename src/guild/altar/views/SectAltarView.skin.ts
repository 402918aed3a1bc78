/*
 * Builds the altar page: coins and step at the top, eight prize slots in a ring round the altar,
 * and a panel below with the great prizes, the two draw buttons and the options. SectAltarView
 * fills the parts and switches between the buttons and the stamp that says the day's draws are
 * done.
 */
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { column, FILL, group, image, row, skin, spacer } from "@/engine";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  caption,
  checkBox,
  figure,
  glassPanel,
  linkButton,
  primaryButton,
  secondaryButton,
  smallButton,
  spacing,
  stamp,
  valueText,
} from "@/widgets/theme";
import { GUILD_COIN } from "../../model/rules";

/** The slots round the altar, clockwise from the top. */
const RING = [
  [188, 0],
  [322, 44],
  [376, 148],
  [322, 252],
  [188, 296],
  [54, 252],
  [0, 148],
  [54, 44],
] as const;
/**
 * The side of a slot, which the board's size must allow for since the ring gives only top-left
 * corners.
 */
const CELL = 84;
/**
 * The furthest corners plus one slot make 460 by 380. The top slot, at 188, then has its middle at
 * 230, half the width.
 */
const BOARD = { width: 376 + CELL, height: 296 + CELL };
const ALTAR = { width: 190, height: 190 };

/**
 * A draw button under its cost. The equal flex gives both draw buttons the same share of the row.
 */
function action(drawBtn: ReturnType<typeof primaryButton>, costTxt: ReturnType<typeof valueText>) {
  const cost = row({ gap: spacing.xs, justify: "center" }, smallIcon({ goodsTid: GUILD_COIN }), costTxt);
  return column({ flex: 1, gap: spacing.xs }, cost, row({ justify: "center" }, drawBtn));
}

export const sectAltarSkin = skin("SectAltarView", () => {
  const stepTxt = figure({ textAlign: "center" });
  const timeTxt = caption("family260", { textAlign: "center" });
  // Not among the parts, so the view does not set this count.
  const money = heldCount({ goodsId: GUILD_COIN });
  const coinsBtn = linkButton("family_altar_coins");
  const stepBtn = smallButton("shop4");
  const altarImg = image("familyaltar_json.altar_png", { ...ALTAR, horizontalCenter: 0, verticalCenter: 0 });
  // The order of the ring matters: a cell's place here is the slot number by which the view lights
  // it and plays its win.
  const itemArr = RING.map(([x, y]) => new LuckyDrawItem().set({ x, y }));
  const board = group({ ...BOARD, horizontalCenter: 0, top: 116 }, altarImg, ...itemArr);
  const bigAwards = rewardStrip({ size: 56 });
  const descBtn = linkButton("lottery22");
  const skipBox = checkBox("timeroam03");
  // The texts read as coins held over price, and without wrapping such a pair stays on one line.
  const [oneCostTxt, tenCostTxt] = [valueText({ wordWrap: false }), valueText({ wordWrap: false })];
  const oneBtn = secondaryButton();
  const tenBtn = primaryButton();
  const draws = row({ gap: spacing.lg }, action(oneBtn, oneCostTxt), action(tenBtn, tenCostTxt));
  // Takes turns with the draw buttons: the view shows one or the other, depending on whether draws
  // are left today.
  const doneImg = stamp("family_altar_done", "jade", { alignSelf: "center" });
  const root = group(
    FILL,
    column(
      { left: 20, right: 20, top: 14, gap: spacing.xs },
      row({ gap: spacing.sm }, money, coinsBtn, spacer(), stepBtn),
      stepTxt,
      timeTxt,
    ),
    board,
    glassPanel(
      { left: 20, right: 20, bottom: 14 },
      caption("family324", { textAlign: "center" }),
      bigAwards,
      draws,
      doneImg,
      row({ gap: spacing.xl, justify: "center" }, descBtn, skipBox),
    ),
  );
  return {
    root,
    parts: {
      altarImg,
      stepTxt,
      coinsBtn,
      stepBtn,
      itemArr,
      bigAwards,
      descBtn,
      skipBox,
      oneCostTxt,
      tenCostTxt,
      oneBtn,
      tenBtn,
      draws,
      doneImg,
    },
  };
});
