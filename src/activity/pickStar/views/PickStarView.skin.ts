/*
 * Lays out the pick-star page: a moving sky at the back, then the ground, the scrolling tower and
 * the controls. The parts returned here are what PickStarView binds, animates and updates. The sky
 * and its stars are built twice, so that the view can shift them by one full height without a
 * visible jump.
 */
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, FILL, group, image, row, scroller, skin, spacer } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { checkBox, frameMetrics, glassPanel, helpButton, linkButton, roundButton, spacing } from "@/widgets/theme";
import { SKY_HEIGHT, starPicture } from "../pictures";
import { StarTower } from "./StarTower";

const SKY = { source: "pick_star_sky_jpg", x: 0, width: frameMetrics.width, height: SKY_HEIGHT } as const;
/**
 * Room kept free for the foot panel. The scroller ends here, and the ground reaches 20 pixels
 * lower, to 176 from the bottom.
 */
const PANEL = 196;
/** Where its largest stars twinkle. */
const STARS = [
  [64, 150],
  [178, 62],
  [330, 236],
  [486, 372],
  [150, 590],
  [402, 668],
] as const;
/**
 * The anchor makes each listed position the point about which the star scales.
 */
const STAR = { source: starPicture("star"), anchorOffsetX: 16, anchorOffsetY: 16 };

export const pickStarSkin = skin("PickStarView", () => {
  /** Two skies, one above the other, pass without end. */
  const skies = [0, -SKY_HEIGHT];
  // Both skies carry the same pattern: the star at 64, 150 appears again at y -610. The view
  // delays each twinkle by its index in this list.
  const stars = skies.flatMap((top) => STARS.map(([x, y]) => image({ ...STAR, x, y: top + y })));
  // The view moves this group's y from 0 up to SKY_HEIGHT and then starts again from 0, where the
  // picture is the same.
  const sky = group({ x: 0, y: 0 }, ...skies.map((y) => image({ ...SKY, y })), ...stars);
  // Stays hidden until the tower's floors have arrived and the view knows whether they still reach
  // the ground.
  const groundImg = image({ source: starPicture("ground"), left: 0, bottom: PANEL - 20, visible: false });
  const tower = new StarTower();
  const floors = scroller(tower).set({ left: 0, right: 0, top: 0, bottom: PANEL });
  const helpBtn = helpButton({ left: 14, top: 10 });
  const previewBtn = roundButton(drawPicture("odds"), "lottery22").set({ left: 14, top: 62 });
  const rankEntry = new NewRankEnterView().set({ right: 14, top: 10 });
  const timeLab = countdown("time_left", { endedKey: "s4" });
  const sourceBtn = linkButton("ps_3");
  const linkBtn = linkButton("ps_11");
  const ckbox = checkBox("ps_12");
  const oneBtn = drawButton("ps_1", { dot: true });
  const tenBtn = drawButton("ps_2", { main: true });
  const foot = glassPanel(
    { left: 14, right: 14, bottom: 12, padding: [spacing.sm, spacing.md], gap: spacing.xs },
    row(timeLab, spacer(), ckbox, linkBtn),
    row({ justify: "evenly" }, oneBtn, tenBtn),
    column({ align: "center" }, sourceBtn),
  );
  const root = group(FILL, sky, groundImg, floors, helpBtn, previewBtn, rankEntry, foot);
  return {
    root,
    parts: {
      sky,
      stars,
      groundImg,
      tower,
      floors,
      helpBtn,
      previewBtn,
      rankEntry,
      timeLab,
      sourceBtn,
      linkBtn,
      ckbox,
      oneBtn,
      tenBtn,
    },
  };
});
