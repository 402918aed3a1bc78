/*
 * Lays out the sky god's draw: background and god, nine small prizes around a large card, and a
 * panel with the draw buttons at the bottom. The skin only builds and places the parts; pictures,
 * prizes and visibility are filled in by the view that uses it. SLOTS is exported because the view
 * animates the prizes to the same places, so a slot's index must mean the same prize in both.
 */
import { LotteryGoldCardItem } from "@/draw/gold/views/LotteryGoldCardItem";
import { CARD, drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { COVER, column, FILL, group, image, row, skin } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  frameMetrics,
  glassPanel,
  goldPill,
  linkButton,
  ONE_LINE,
  outlinedText,
  roundButton,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { skyGodPicture } from "../skyGodArt";

/**
 * Size of a slot before its own scale: at 0.9 it is drawn 63 wide.
 */
const SLOT = 70;
const MIDDLE = frameMetrics.width / 2;
/** The middle of each prize in the sky, and how large it is. */
export const SLOTS = [
  { x: 62, y: 300, scale: 0.9 },
  { x: 478, y: 300, scale: 0.9 },
  { x: 118, y: 386, scale: 0.85 },
  { x: 422, y: 386, scale: 0.85 },
  { x: 56, y: 456, scale: 0.85 },
  { x: 484, y: 456, scale: 0.85 },
  { x: 128, y: 532, scale: 0.85 },
  { x: 412, y: 532, scale: 0.85 },
  { x: MIDDLE, y: 560, scale: 1 },
] as const;
const REWARD_SCALE = 1.35;
/**
 * The card's size after scaling, used for the group around it so that centring goes by what is
 * seen. A card 100 wide would need a group of 135.
 */
const REWARD = { width: CARD.width * REWARD_SCALE, height: CARD.height * REWARD_SCALE };
/** It reaches beyond the card. */
const GLOW_SCALE = 2.6;
const GOD = 300;

export const skyGodSkin = skin("SkyGodLotteryView", () => {
  const bgImg = image(COVER);
  const boyImg = image({ width: GOD, height: GOD, horizontalCenter: 0, top: 34 });
  const timeLab = countdown("time_left", { size: 16 });
  const lastTxt = caption({ size: 16 });
  // The anchor at half the size makes x and y the middle of the slot, and lets it scale around
  // that middle. The slot at x 62 with scale 0.9 spans 30.5 to 93.5.
  const slots = SLOTS.map(({ x, y, scale }) =>
    goodsItem({ size: SLOT, x, y, anchorOffsetX: SLOT / 2, anchorOffsetY: SLOT / 2, scaleX: scale, scaleY: scale }),
  );
  const rewardCard = new LotteryGoldCardItem().set({ scaleX: REWARD_SCALE, scaleY: REWARD_SCALE });
  // Placed at the middle of the scaled card, hence REWARD and not CARD.
  const glowEff = loopingEffect({ x: REWARD.width / 2, y: REWARD.height / 2, scaleX: GLOW_SCALE, scaleY: GLOW_SCALE });
  const emptyImg = image({ ...FILL, source: skyGodPicture("empty") });
  const emptyTxt = outlinedText("skygod_choose", { ...ONE_LINE, horizontalCenter: 0, bottom: 26, size: 18 });
  // Covers the whole reward box and takes the taps itself, so a tap anywhere on it can open the
  // choice.
  const emptyGroup = group({ ...FILL, touchThrough: false }, emptyImg, emptyTxt);
  // Later children lie on top: the glow behind the card, and the empty picture over both while
  // nothing is chosen.
  const bigRewardGroup = group({ ...REWARD, horizontalCenter: 0, top: 276 }, glowEff, rewardCard, emptyGroup);
  const changeBtn = smallPrimaryButton("skygod_change", { horizontalCenter: 0, top: 474 });
  const descBtn = roundButton(drawPicture("odds"), "lottery22");
  const rankEnter = new NewRankEnterView();
  const oneBtn = drawButton("draw_pray_one", { dot: true });
  const tenBtn = drawButton("draw_pray_ten", { main: true });
  const getBtn = linkButton({ alignSelf: "center" });
  // The order is the drawing order: the background must come first, and the reward group after the
  // slots so that it covers them where they overlap.
  const root = group(
    FILL,
    bgImg,
    boyImg,
    ...slots,
    bigRewardGroup,
    changeBtn,
    goldPill({ horizontalCenter: 0, top: 12, height: 36, gap: spacing.md }, lastTxt, timeLab),
    column({ left: 10, top: 62, width: 80 }, descBtn),
    column({ right: 10, top: 62, minWidth: 80, align: "center" }, rankEnter),
    glassPanel(
      { left: 14, right: 14, bottom: 12, padding: [spacing.sm, spacing.md], gap: spacing.xs },
      row({ justify: "evenly" }, oneBtn, tenBtn),
      getBtn,
    ),
  );
  return {
    root,
    parts: {
      bgImg,
      boyImg,
      timeLab,
      lastTxt,
      slots,
      glowEff,
      rewardCard,
      emptyGroup,
      bigRewardGroup,
      changeBtn,
      descBtn,
      rankEnter,
      oneBtn,
      tenBtn,
      getBtn,
    },
  };
});
