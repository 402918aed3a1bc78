/*
 * Builds the layout shared by result frames: a band across the screen with a crest and title
 * rising over its upper edge, and below them the mode's own rows, the goods, a button and a tip.
 * The pictures start out empty and are handed out as parts, for the user of the skin to fill.
 * `goodsRoom` limits the list of goods by the height that the rows above it take.
 */
import { CENTER, column, Ease, FILL, group, image, scroller, skin, timeline, track } from "@/engine";
import { clamp } from "@/engine/math";
import { ITEM } from "@/widgets/reward/ResultsWinItem.skin";
import { caption, frameMetrics, primaryButton, sectionHeading, spacing } from "@/widgets/theme";

const CREST = { width: 480, height: 230 };
/** How far the crest's middle lies above the band's edge. */
const CREST_RISE = 44;
/**
 * The half row leaves an item cut off at the edge, which shows that the list scrolls.
 */
const ROWS_IN_SIGHT = { least: 1.5, most: 3.5 };
/** For the mode's rows and the goods together; with more of them, the crest would leave the smallest screen. */
const ROOM = 472;

/** How high the list of goods may be below rows of this height. */
export const goodsRoom = (rowsHeight: number): number =>
  clamp(ROOM - rowsHeight, ROWS_IN_SIGHT.least * ITEM.height, ROWS_IN_SIGHT.most * ITEM.height);

export const resultFrameSkin = skin("ResultFrame", () => {
  const backImg = image("", FILL);
  // Shifted by half its size, so that the origin of `titleGroup` is the crest's middle.
  const crestImg = image("", { ...CREST, x: -CREST.width / 2, y: -CREST.height / 2 });
  // Centred in a box of the crest's size, 40 pixels below its middle.
  const titleImg = image("", { horizontalCenter: 0, verticalCenter: 40 });
  const effectGroup = group();
  const titleGroup = group(
    { x: frameMetrics.width / 2, y: -CREST_RISE, includeInLayout: false, touchChildren: false },
    effectGroup,
    crestImg,
    group({ ...CREST, x: crestImg.x, y: crestImg.y }, titleImg),
  );

  // Starts transparent, as `rewardGroup` does, and `show_mc` reveals neither: the user of the skin
  // has to fade them in.
  const infoGroup = column({ gap: spacing.md, alpha: 0 });
  const itemGroup = column({ gap: spacing.xs, padding: [spacing.sm, 0] });
  const goodsScroller = scroller({ scrollPolicyH: "off" }, itemGroup);
  const rewardGroup = column({ gap: spacing.xs, alpha: 0 }, sectionHeading("result3"), goodsScroller);
  // Hidden at first but keeps its place, so the column does not jump when it appears.
  const closeBtn = primaryButton("result_confirm", { visible: false, keepSpace: true });
  const tipTxt = caption({ textAlign: "center", height: 22 });
  // The crest's middle lies 44 above the edge and half its height is 115, so it reaches 71 into
  // the band; a top padding of 76 keeps the content just below it.
  const padding = { top: 76, bottom: spacing.lg, left: 20, right: 20 };
  const body = column({ ...FILL, padding, gap: 14 }, infoGroup, rewardGroup, closeBtn, tipTxt);

  // The title waits 180 ms and then shrinks from three times its size in 220, so it lands at 400
  // ms, after the crest's 320.
  const show_mc = timeline(
    track(backImg, (tween) => tween.set({ alpha: 0 }).to({ alpha: 1 }, 200)),
    track(crestImg, (tween) => tween.set({ alpha: 0, zoom: 0.4 }).to({ alpha: 1, zoom: 1 }, 320, Ease.backOut)),
    track(titleImg, (tween) => tween.set({ alpha: 0, zoom: 3 }).wait(180).to({ alpha: 1, zoom: 1 }, 220, Ease.quadIn)),
  );
  // The title group comes last, so it is drawn over the band and its content.
  const band = group({ ...CENTER, verticalCenter: 40, width: frameMetrics.width }, backImg, body, titleGroup);
  return {
    root: group(FILL, band),
    parts: {
      backImg,
      crestImg,
      titleImg,
      effectGroup,
      infoGroup,
      rewardGroup,
      goodsScroller,
      itemGroup,
      closeBtn,
      tipTxt,
      show_mc,
    },
  };
});
