/*
 * Times the scrolling of two lists, of 50 and of 10,000 rows, inside a browser page. Both share
 * one stage and one paused ticker, and each frame is stepped and drawn by hand. The medians leave
 * out the warm-up rounds, while the count of rows made covers the whole run.
 */
import {
  createStage,
  FILL,
  group,
  ItemRenderer,
  label,
  list,
  type PartsOf,
  rect,
  row,
  type Stage,
  scroller,
  skin,
  spacer,
  ticker,
} from "@/engine";
import { median, scriptTime } from "./timing";

const WINDOW_HEIGHT = 600;
/** More than a row's height, so that every frame refills a row and the median frame pays for it. */
const PIXELS_PER_FRAME = 70;
const FRAMES_PER_SWEEP = 25;
/**
 * One full sweep down and up, as it takes 2 × 25 frames.
 */
const WARM_UP_ROUNDS = 50;
const ROUNDS = 200;

const rankSkin = skin("Rank", () => {
  const parts = { rank: label(), score: label() };
  const line = row({ ...FILL, padding: 10 }, parts.rank, spacer(), parts.score);
  return { root: group(rect({ ...FILL, fillColor: 0x203040 }), line), parts };
});

function scrollingList(stage: Stage, count: number) {
  let rowsMade = 0;
  class RankRow extends ItemRenderer<number, PartsOf<typeof rankSkin>> {
    constructor() {
      super(rankSkin);
      rowsMade++;
    }

    protected override dataChanged(rank: number): void {
      this.parts.rank.text = `${rank}`.padStart(5, "0");
      this.parts.score.text = `${900_000 - rank}`;
      // Heights cycle through 50, 58 and 66, so the list can't rely on one fixed row height. With
      // the gap of 4, the tallest row takes up just the 70 pixels of a frame.
      this.height = 50 + (rank % 3) * 8;
    }
  }
  const ranks = list({ renderer: RankRow, gap: 4 }).set({ items: Array.from({ length: count }, (_, rank) => rank) });
  const pane = stage.addChild(scroller({ width: 240, height: WINDOW_HEIGHT, visible: false }, ranks));
  const gl = stage.surface?.canvas.getContext("webgl2") ?? null;
  // Centres the sweep of 25 × 70 = 1750 pixels within the scrollable range.
  const start = (pane.maxScrollV - FRAMES_PER_SWEEP * PIXELS_PER_FRAME) / 2;
  return {
    rowsMade: () => rowsMade,
    /** Sweeps up and down the middle of the list. */
    timeFrame(frame: number): number {
      // Only the list being timed is visible, so the other one isn't drawn in its frame.
      pane.visible = true;
      const spent = scriptTime(gl, () => {
        // The offset is a triangle wave: frame 0 gives 25 steps, frame 25 gives none, and frame 50
        // gives 25 again.
        pane.scrollV = start + Math.abs((frame % (2 * FRAMES_PER_SWEEP)) - FRAMES_PER_SWEEP) * PIXELS_PER_FRAME;
        ticker.step();
        stage.surface?.draw();
      });
      pane.visible = false;
      return spent;
    },
  };
}

/** The two lists take turns frame by frame, so that whatever else loads the machine hits both alike. */
export default async function measureLists() {
  const stage = await createStage(document.body);
  ticker.pause();
  const short = scrollingList(stage, 50);
  const long = scrollingList(stage, 10_000);
  const rounds = Array.from({ length: WARM_UP_ROUNDS + ROUNDS }, (_, frame) => ({
    short: short.timeFrame(frame),
    long: long.timeFrame(frame),
  })).slice(WARM_UP_ROUNDS);
  return {
    short: { frameMs: median(rounds.map((round) => round.short)) },
    long: { frameMs: median(rounds.map((round) => round.long)), rowsMade: long.rowsMade() },
  };
}
