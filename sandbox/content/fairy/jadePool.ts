/*
 * Paints a pool in two parts: `water`, a still backdrop, and `pool`, a rig of ripples, lotuses and
 * clouds that move over it. Both cover the same 500 by 390 area, but the rig counts from its
 * middle and the backdrop from its corner. The two sets of ripples fade in opposite turns, so one
 * is bright while the other is faint.
 */
import { alpha, WHITE } from "../art/color";
import { halo, vertical } from "../art/gradients";
import { icon } from "../art/icon";
import { pinkLotus } from "../art/keepsakes";
import { luckyCloud } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { rig, swing, through } from "../art/rig";
import { range } from "../art/scenery";
import { circle, ellipse, rect, times } from "../art/svg";

const WIDTH = 500;
const HEIGHT = 390;
const SHORE = 96;
/**
 * The one duration of the animation and of its tracks. `rock(1.5, 4)` fits four bobs into it, 3
 * seconds each.
 */
const ROUND_MS = 12_000;

/** The water between the far hills and the near bank. */
export const water = picture(WIDTH, HEIGHT, () => [
  rect(0, 0, WIDTH, HEIGHT, { fill: vertical(0x123c4e, 0x2d8f8c) }),
  circle(WIDTH / 2, 40, 150, { fill: halo(0xe6fff2, 0.5) }),
  range(WIDTH, SHORE, 70, { color: 0x1c5a63, mist: 0x8fd6c4, seed: "jade pool" }),
  rect(0, SHORE, WIDTH, HEIGHT - SHORE, { fill: vertical(0x3fb3a4, 0x0f4a55) }),
]);

/** One of two sets of ripples, which come and go in turns. */
const ripples = (first: number): Picture =>
  picture(WIDTH, HEIGHT - SHORE, () =>
    times(13, (index) => {
      // One set takes the even places and the other the odd ones, so they share none. The
      // remainders scatter the places without chance, and the picture is the same at each drawing:
      // place 5 lands at x 185, y 279.
      const place = 2 * index + first;
      const [x, y] = [(place * 137) % WIDTH, 14 + ((place * 53) % (HEIGHT - SHORE - 20))];
      // The y above stays between 14 and 287, inside the layer's height of 294.
      return ellipse(x, y, 26 + (place % 4) * 12, 3, { fill: alpha(WHITE, 0.22) });
    }),
  );

/** Every third lotus, so that three sets rock each in its own time. */
const lotuses = (first: number): Picture =>
  picture(WIDTH, HEIGHT - SHORE, () =>
    times(3, (index) => {
      // Places 0 to 8 are dealt out among the three sets. As `place % 3` equals `first`, a set has
      // one size throughout: 20, 28 or 36.
      const place = 3 * index + first;
      return icon(pinkLotus, 30 + ((place * 113) % (WIDTH - 60)), 34 + ((place * 71) % 240), 20 + (place % 3) * 8);
    }),
  );

/**
 * A negative width is allowed: size and middle use its absolute value, and the sign reaches
 * `luckyCloud` unchanged.
 */
const cloud = (width: number): Picture =>
  picture(Math.abs(width) + 20, 70, () =>
    luckyCloud(Math.abs(width) / 2 + 10, 35, width, alpha(WHITE, 0.45), alpha(WHITE, 0.65)),
  );

/**
 * The water layer is 294 high and begins at 96, so its middle lies at 243. Seen from the rig's
 * middle at 195 that is 48, half of `SHORE`.
 */
const MIDDLE_OF_WATER = SHORE / 2;
const rock = (reach: number, times: number) => ({
  y: swing(ROUND_MS, reach, 0, times),
  x: swing(ROUND_MS, 2 * reach, 0, 1),
});

/** What moves on the pool and above it, round the pool's middle. */
export const pool = rig(
  [-WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT],
  {
    far: { picture: ripples(0), y: MIDDLE_OF_WATER },
    near: { picture: ripples(1), y: MIDDLE_OF_WATER },
    lotus0: { picture: lotuses(0), y: MIDDLE_OF_WATER },
    lotus1: { picture: lotuses(1), y: MIDDLE_OF_WATER },
    lotus2: { picture: lotuses(2), y: MIDDLE_OF_WATER },
    leftCloud: { picture: cloud(110), x: 70 - WIDTH / 2, y: 40 - HEIGHT / 2 },
    rightCloud: { picture: cloud(-120), x: 420 - WIDTH / 2, y: 62 - HEIGHT / 2 },
  },
  {
    s: {
      duration: ROUND_MS,
      tracks: {
        far: { x: swing(ROUND_MS, 14), alpha: through(ROUND_MS, 1, 0.2, 1, 0.2, 1) },
        near: { x: swing(ROUND_MS, -14), alpha: through(ROUND_MS, 0.2, 1, 0.2, 1, 0.2) },
        lotus0: rock(1.5, 4),
        lotus1: rock(-2, 3),
        lotus2: rock(2.5, 3),
        leftCloud: { x: swing(ROUND_MS, 16) },
        rightCloud: { x: swing(ROUND_MS, -12) },
      },
    },
  },
);
