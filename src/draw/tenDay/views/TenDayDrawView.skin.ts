/*
 * Lays out the ten-lantern draw: lanterns hanging on threads from a branch, a large card in the
 * middle, and a bottom panel with the buttons. HOOKS is the shared source of places: each entry
 * yields one thread and one lantern, so moving a hook moves both. The parts leave this skin
 * without prizes, and the lanterns are handed out as an array in the order of HOOKS.
 */
import { LotteryGoldCardItem } from "@/draw/gold/views/LotteryGoldCardItem";
import { CARD, drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { Component, column, FILL, group, image, type PartsOf, rect, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, frameMetrics, glassPanel, goldPill, roundButton, spacing } from "@/widgets/theme";

const tenDayPicture = (name: string) => `tendaydraw_json.td_${name}_png`;

const LANTERN = { width: 104, height: 158 };
/** Where the lanterns hang: four from the branch, and three down each side. */
const HOOKS = [
  [58, 66],
  [168, 62],
  [372, 62],
  [482, 66],
  [76, 234],
  [464, 234],
  [58, 352],
  [482, 352],
  [178, 440],
  [362, 440],
] as const;
/** Behind the branch. */
const THREAD_TOP = 50;
const GRAND_SCALE = 1.5;

const lanternSkin = skin("TenDayLantern", () => {
  const goodsView = goodsItem({ size: 56, horizontalCenter: 0, top: 58 });
  return {
    root: group(LANTERN, image({ ...FILL, source: tenDayPicture("lantern") }), goodsView),
    parts: { goodsView },
  };
});

/** A lantern with a prize in its light. It swings from its hook. */
class TenDayLantern extends Component<PartsOf<typeof lanternSkin>> {
  constructor() {
    super(lanternSkin);
    // Puts the hook at the middle of the lantern's top edge: at x 58 it spans 6 to 110. Without it
    // the thread would meet the left corner.
    this.anchorOffsetX = LANTERN.width / 2;
  }
}

export const tenDaySkin = skin("TenDayDrawView", () => {
  const pityTxt = caption({ size: 17 });
  // Each thread is 2 wide and starts 1 to the left, so it is centred on its hook. It runs from
  // THREAD_TOP down to the hook: 16 long for y 66, 390 for y 440.
  const threads = HOOKS.map(([x, y]) =>
    rect({ x: x - 1, y: THREAD_TOP, width: 2, height: y - THREAD_TOP, fillColor: 0xe8ac3c }),
  );
  const lanterns = HOOKS.map(([x, y]) => new TenDayLantern().set({ x, y }));
  // The card scales from its top left corner, so x is worked out from the scaled width. A card 100
  // wide in a frame of 540 would stand at 195.
  const grandCard = new LotteryGoldCardItem().set({
    x: (frameMetrics.width - CARD.width * GRAND_SCALE) / 2,
    y: 216,
    scaleX: GRAND_SCALE,
    scaleY: GRAND_SCALE,
  });
  const haloImg = image({ source: tenDayPicture("halo"), horizontalCenter: 0, top: 150, width: 360, height: 360 });
  const helpBtn = roundButton(drawPicture("odds"), "lottery22");
  const sourceBtn = roundButton(drawPicture("source"), "td_source");
  const oneBtn = drawButton("td_one", { dot: true });
  const tenBtn = drawButton("td_ten", { main: true });
  // Drawn in this order, the branch hides the upper ends of the threads, while the lanterns hang
  // in front of both the branch and the halo.
  const root = group(
    FILL,
    ...threads,
    image({ source: tenDayPicture("branch"), left: 0, top: 0, width: frameMetrics.width, height: 130 }),
    haloImg,
    ...lanterns,
    grandCard,
    goldPill({ horizontalCenter: 0, top: 14, height: 38 }, pityTxt),
    glassPanel(
      { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm] },
      row({ justify: "evenly" }, column({ width: 72 }, helpBtn), oneBtn, tenBtn, column({ width: 72 }, sourceBtn)),
    ),
  );
  return { root, parts: { pityTxt, lanterns, grandCard, helpBtn, sourceBtn, oneBtn, tenBtn } };
});
