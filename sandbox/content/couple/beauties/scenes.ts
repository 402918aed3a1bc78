/*
 * Builds the larger scenes around the beauties: a skeleton with a light and circling petals, a
 * still scroll painting, and a skeleton of falling petals for the background. The figures come
 * from beautyAt at phase 0, so motion in the skeletons comes from their tracks and not from
 * redrawing. Both skeletons share one petal shape and name their parts by index, and those names
 * tie a picture to its track.
 */
import { alpha, darken, lighten } from "@sandbox/content/art/color";
import { halo, vertical } from "@sandbox/content/art/gradients";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { type Move, rig, spin, swing, through } from "@sandbox/content/art/rig";
import { circle, clipped, ellipse, path, polar, rect, times } from "@sandbox/content/art/svg";
import type { SkeletonRecipe } from "../../build/defineContent";
import { sunburst } from "../../widgets/effects/ornaments";
import { onCanvas } from "../../world/figureSheets";
import { at } from "../../world/inking";
import { BEAUTY_CANVAS, type BeautyLook, beautyAt } from "./looks";

/**
 * Enlarges the figure's picture and, with it, the offset that puts her feet on the ground; both
 * must use the same value.
 */
const SCALE = 1.53;
/**
 * The tracks of the living scene and its duration are twice this, 7200 ms, so they end together.
 */
const BREATH_MS = 3600;
/**
 * Shared centre of the light and of the petals' orbit, above the feet at 0.
 */
const MIDDLE = -112;

const petal = (color: number, size = 16): Picture =>
  picture(
    size,
    size,
    path(`M${size / 2} 1Q${size - 1} ${size * 0.4} ${size / 2} ${size - 1}Q1 ${size * 0.5} ${size / 2} 1Z`, {
      fill: vertical(lighten(color, 0.4), color),
    }),
  );

/** A beauty with a light turning behind her, and petals that circle round. */
export function livingScene(look: BeautyLook, tone: "pink" | "cyan", petals: number): SkeletonRecipe {
  // Used once for the parts and once for the tracks, so a petal cannot lose its movement through a
  // mistyped name.
  const names = times(6, (index) => `petal${index}` as const);
  // Petals start 60 degrees apart and follow nine points in steps of 45 degrees. The ninth lies a
  // full 360 from the first, which closes the loop without a jump: petal 1 runs from 60 to 420.
  // The height is squeezed by 0.82, so a radius of 128 becomes about 105 vertically.
  const orbit = (index: number): Move<string>["tracks"][string] => {
    const points = times(9, (step) => polar(0, MIDDLE, 128, index * 60 + step * 45));
    return {
      x: through(BREATH_MS * 2, ...points.map(([x]) => x)),
      y: through(BREATH_MS * 2, ...points.map(([, y]) => MIDDLE + (y - MIDDLE) * 0.82)),
      rotation: spin(BREATH_MS * 2, index % 2 ? 360 : -360),
    };
  };
  const figure = onCanvas(BEAUTY_CANVAS, SCALE, beautyAt(look, 0));
  // Distance from the centre of the canvas down to the feet: (164 - 14) / 2 is 75. Scaled by 1.53
  // it lifts the picture by 114.75, which brings the feet to y 0.
  const feet = (BEAUTY_CANVAS.above - BEAUTY_CANVAS.below) / 2;
  return rig(
    [-160, -290, 320, 310],
    {
      light: { picture: sunburst(tone, 290), blend: "add", y: MIDDLE },
      figure: { picture: figure, y: -feet * SCALE },
      ...Object.fromEntries(names.map((name) => [name, { picture: petal(petals) }])),
    },
    {
      s: {
        duration: BREATH_MS * 2,
        tracks: {
          light: { rotation: spin(BREATH_MS * 2, 60) },
          figure: { y: swing(BREATH_MS * 2, 3, 0, 2) },
          ...Object.fromEntries(names.map((name, index) => [name, orbit(index)])),
        },
      },
    },
  );
}

/** A beauty who lives in a hanging scroll. */
export function paintedScroll(look: BeautyLook): Picture {
  const [width, height] = [300, 290];
  const [PAPER, SILK, WOOD, WASH] = [0xf6ecd4, 0x7a2c3a, 0x4a2818, 0x6a7a88];
  // Serves twice below, as the shape that clips the painting and as the paper painted first within
  // it.
  const sheet = rect(74, 26, 152, 238, { fill: vertical(lighten(PAPER, 0.3), PAPER) });
  // The wash fades to nothing downwards, so the nearer range and the lady rise out of mist.
  const hills = (y: number, opacity: number) =>
    path(`M60 ${y}Q100 ${y - 66} 128 ${y - 20}Q166 ${y - 84} 196 ${y - 30}Q222 ${y - 58} 244 ${y}V270H60Z`, {
      fill: vertical(alpha(WASH, opacity), alpha(WASH, 0)),
    });
  const rod = (y: number) => [
    rect(50, y, 200, 12, { fill: vertical(lighten(WOOD, 0.3), darken(WOOD, 0.3)), rx: 6 }),
    [50, 250].map((x) => circle(x, y + 6, 9, { fill: vertical(0xffe6a0, 0xb8802c) })),
  ];
  // The rods come last because they cover the ends of the silk: it runs from 18 to 272, and the
  // rods span 12 to 24 and 264 to 276.
  return picture(
    width,
    height,
    ellipse(150, 150, 150, 140, { fill: halo(0xffe6c0, 0.5) }),
    path("M110 20L150 2L190 20", { fill: "none", stroke: SILK, strokeWidth: 2.4 }),
    rect(62, 18, 176, 254, { fill: vertical(lighten(SILK, 0.12), darken(SILK, 0.25)) }),
    clipped(
      sheet,
      sheet,
      // A moon as ink painters leave it: bare paper within a wash.
      circle(188, 74, 46, { fill: halo(WASH, 0.75) }),
      circle(188, 74, 21, { fill: lighten(PAPER, 0.6) }),
      hills(140, 0.45),
      hills(190, 0.35),
      at({ x: 148, y: 252, scale: 1.42 }, beautyAt(look, 0)),
      path("M70 64Q110 58 128 92M96 62Q104 46 122 44", { fill: "none", stroke: 0x3a3034, strokeWidth: 3.4 }),
      times(9, (index) => circle(78 + index * 6.4, 62 + 9 * Math.sin(index * 1.9), 3.4, { fill: 0xe2586c })),
    ),
    rod(12),
    rod(264),
  );
}

const FALL_MS = 9000;
const FALL = { width: 540, height: 620 } as const;
const PETALS = 14;

/** Petals that drift down behind everything. */
export function driftingPetals(): SkeletonRecipe {
  const names = times(PETALS, (index) => `petal${index}`);
  const track = (index: number) => {
    // Steps of 0.618, wrapped at 1, scatter the starting heights evenly without chance: 0, 0.618,
    // 0.236, 0.854 and so on.
    const start = (index * 0.618) % 1;
    const top = FALL.height * start;
    // The moment a petal reaches the bottom. Petal 1 starts at about 383, arrives at 620 after
    // 3438 ms, is put back to -20 one millisecond later, and is at 383 again after 9000 ms, ready
    // for the next round.
    const turn = FALL_MS * (1 - start);
    return {
      y: [
        [0, top],
        [turn, FALL.height],
        [turn + 1, -20],
        [FALL_MS, top],
      ] as [number, number][],
      x: swing(FALL_MS, 22, FALL.width * ((index * 0.382 + 0.1) % 1) - FALL.width / 2, 2),
      rotation: spin(FALL_MS, index % 2 ? 720 : -360),
    };
  };
  // The box is centred on x 0, which is why the tracks subtract half the width. Every third petal
  // is violet, the rest pink, and sizes cycle through 10, 13, 16 and 19.
  return rig(
    [-FALL.width / 2, 0, FALL.width, FALL.height],
    Object.fromEntries(
      names.map((name, index) => [
        name,
        { picture: petal(index % 3 ? 0xffa8c8 : 0xc8b0ff, 10 + (index % 4) * 3), alpha: 0.75 },
      ]),
    ),
    { s: { duration: FALL_MS, tracks: Object.fromEntries(names.map((name, index) => [name, track(index)])) } },
  );
}
