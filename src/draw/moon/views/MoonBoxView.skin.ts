import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, FILL, group, row, skin } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  bodyText,
  emptySlot,
  glassPanel,
  helpButton,
  ONE_LINE,
  outlinedText,
  roundButton,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { moonBones, moonPicture } from "../moonArt";
import { MOON_BANNER } from "../moonBanners";

/** The board on which the small prizes have their places. */
const BOARD = 564;
/** On the moon of the banner. */
const GRAND = { x: 345, y: 28, side: 84 };
/** It reaches beyond the item. */
const GLOW_SCALE = 1.5;

export const moonBoxSkin = skin("MoonBoxView", () => {
  const grandItem = goodsItem({ size: GRAND.side });
  const grandEmpty = group(
    { ...FILL, touchThrough: false },
    emptySlot(FILL),
    outlinedText("mb_2", { ...ONE_LINE, horizontalCenter: 0, verticalCenter: 0, size: 16, maxWidth: GRAND.side - 8 }),
  );
  const grandGlow = loopingEffect({ x: GRAND.side / 2, y: GRAND.side / 2, scaleX: GLOW_SCALE, scaleY: GLOW_SCALE });
  const grandGroup = group(
    { x: GRAND.x, y: GRAND.y, width: GRAND.side, height: GRAND.side },
    grandGlow,
    grandItem,
    grandEmpty,
  );
  const grandBtn = smallButton("mb_change", { x: GRAND.x + GRAND.side + 6, y: GRAND.y + GRAND.side - 30, width: 60 });
  const slotLayer = group({ width: BOARD, height: 620 });
  const boxBones = moonBones(BonesData.moon_box).set({ x: BOARD / 2, y: 465 });
  const sourceBtn = roundButton(moonPicture("source"), "mb_6");
  const helpBtn = helpButton();
  const previewBtn = roundButton(moonPicture("odds"), "lottery22");
  const suitBtn = roundButton(moonPicture("suit_1"), "mb_change_suit");
  const girlBtn = roundButton(moonPicture("wheel"), "mb_wheel");
  const luckTxt = bodyText({ textAlign: "center" });
  const oneBtn = drawButton("mb_7", { dot: true });
  const tenBtn = drawButton("mb_8", { main: true });
  const root = group(
    FILL,
    group(
      { horizontalCenter: 0, top: 12, width: BOARD, height: 620 },
      group({ x: (BOARD - 500) / 2, y: 0 }, bannerView({ type: MOON_BANNER.draw }), grandGroup, grandBtn),
      boxBones,
      slotLayer,
    ),
    column({ left: 12, top: 412, gap: 14, width: 72 }, suitBtn, sourceBtn),
    column({ right: 12, top: 412, gap: 14, width: 72 }, girlBtn, previewBtn),
    group({ right: 16, top: 176 }, helpBtn),
    glassPanel(
      { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm], gap: spacing.sm },
      luckTxt,
      row({ justify: "evenly" }, oneBtn, tenBtn),
    ),
  );
  return {
    root,
    parts: {
      grandGroup,
      grandItem,
      grandEmpty,
      grandGlow,
      grandBtn,
      slotLayer,
      boxBones,
      sourceBtn,
      helpBtn,
      previewBtn,
      suitBtn,
      girlBtn,
      luckTxt,
      oneBtn,
      tenBtn,
    },
  };
});
