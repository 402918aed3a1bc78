/*
 * Lays out the theme lottery: a ring of prize cells around the draw button, with a banner and
 * countdown above and a description below. The board's size is derived from the ring's radius and
 * the cell size.
 */
import { GMath2 } from "@/core/utils/GMath2";
import { sequence } from "@/core/utils/lists";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { CENTER, FILL, group, skin } from "@/engine";
import { AvatarRotateEffView } from "@/widgets/effects/AvatarRotateEffView";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, glassPanel, insetPanel, pill, primaryButton, spacing } from "@/widgets/theme";

/**
 * The cells stand 360 / 8 = 45 degrees apart, starting at -90: index 0 is at the top and index 2,
 * at 0 degrees, on the right.
 */
const PRIZES = 8;
const SIDE = 84;
const RADIUS = 140;
/**
 * The ring's centre is at (140, 140), so cell positions run from 0 to 280 on each axis. One more
 * side makes 364, which leaves room for the last cells.
 */
const BOARD = 2 * RADIUS + SIDE;

export const themeLotterySkin = skin("FTWLotteryView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const timeLab = countdown("time_left", { endedKey: "public035" });
  // Clockwise on the wheel, from its top.
  const cells = sequence(PRIZES, 0).map((index) =>
    new LuckyDrawItem().set(GMath2.getCirclePos2(RADIUS, RADIUS, RADIUS, (360 / PRIZES) * index - 90)),
  );
  const lotteryBtn = primaryButton({ horizontalCenter: 0, verticalCenter: 0, width: 150 });
  const lights = [new AvatarRotateEffView().set(CENTER), loopingEffect({ ...CENTER, key: EffectData.ty_lizi })];
  const board = group({ width: BOARD, height: BOARD, alignSelf: "center" }, ...lights, ...cells, lotteryBtn);
  const descLab = bodyText({ textAlign: "center" });
  const time = group({ height: 30 }, pill(FILL, timeLab));
  const root = scenicPage("theme_draw", banner, time, insetPanel({ padding: spacing.lg }, board), glassPanel(descLab));
  // Only these parts are handed out by name; the lights and the board are reachable just through
  // `root`.
  return { root, parts: { banner, timeLab, cells, lotteryBtn, descLab } };
});
