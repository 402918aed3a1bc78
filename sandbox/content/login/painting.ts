// The layers of the painting behind the login screens: a moonrise over a sea of clouds, with a floating mountain.
import { colors } from "@/widgets/theme/tokens";
import { alpha, mix } from "../art/color";
import { blur, glow } from "../art/filters";
import { halo, horizontal, radial, vertical } from "../art/gradients";
import { glints, luckyCloud } from "../art/ornaments";
import { atResolution, picture } from "../art/picture";
import { mist, pagoda, peak, pine, range } from "../art/scenery";
import { seeded } from "../art/seeded";
import { circle, ellipse, group, type Markup, type Point, path, polygon, rect, times } from "../art/svg";

const [WIDTH, HEIGHT] = [720, 1280];
const NIGHT = 0x0a1733;
const TWILIGHT = 0x27497c;
const MAUVE = 0x8f7ab0;
const ROSE = 0xf3b3a4;
const AFTERGLOW = 0xffe6bd;
const ROCK = 0x16304a;
const LEAF = 0x1d6a63;

/**
 * The seas are circles without a fill of their own and take colour from the group round them. Its
 * opacity applies to the group as a whole, so overlapping seas don't build up into darker spots.
 */
function moon(x: number, y: number, radius: number): Markup {
  const random = seeded("moon");
  const seas = times(9, () =>
    circle(x + (random() - 0.5) * radius * 1.3, y + (random() - 0.5) * radius * 1.3, 14 + random() * 30, {}),
  );
  return [
    circle(x, y, radius * 2.3, { fill: halo(AFTERGLOW, 0.75) }),
    [1.12, 1.3].map((reach) => circle(x, y, radius * reach, { fill: "none", stroke: alpha(AFTERGLOW, 0.22) })),
    glow(0xfff3d0, 22, circle(x, y, radius, { fill: vertical(0xfffdf0, 0xffedc0, 0xffd3a0) })),
    group({ fill: 0xe5b98c, opacity: 0.2 }, blur(14, seas)),
  ];
}

/** A bank of billows, lit along their tops. */
function cloudBank(y: number, size: number, top: number, foot: number): Markup {
  // The bank's height is also its seed, so moving a bank up or down reshuffles its billows too.
  const random = seeded(y);
  // One more than the width needs, so the bank reaches past the right edge. A size of 44 gives 720
  // / 46.2, rounded up to 16, plus 1, which is 17.
  const count = Math.ceil(WIDTH / (size * 1.05)) + 1;
  // The last term of y lifts billows by their distance from a point just left of the middle, so a
  // bank dips in the centre and climbs at the sides. At size 100 the first billow is raised by
  // about 61.
  const billows = times(count, (index) => ({
    x: (index + random() * 0.5 - 0.25) * size * 1.05,
    y: y + (random() - 0.5) * size * 0.55 - Math.abs(index / count - 0.47) * size * 1.3,
    radius: size * (0.6 + random() * 0.45),
  }));
  const fill = vertical(top, [0.3, mix(top, foot, 0.6)], [0.6, foot], alpha(foot, 0));
  // Higher billows are painted first, so the lower ones overlap them and their lit tops stay
  // visible.
  return billows
    .toSorted((first, second) => first.y - second.y)
    .map(({ x, y, radius }) => ellipse(x, y, radius * 1.25, radius * 0.8, { fill }));
}

function crag(x: number, base: number, width: number, height: number, seed: string): Markup {
  return peak(x, base, width, height, { color: ROCK, mist: mix(MAUVE, TWILIGHT, 0.55), seed });
}

const curl = (x: number, y: number, width: number) =>
  luckyCloud(x, y, width, vertical(mix(MAUVE, AFTERGLOW, 0.35), TWILIGHT), alpha(AFTERGLOW, 0.7));

/**
 * Painted from far to near. The banks at 865, 925, 1005 and 1110 come after the peaks whose feet
 * they hide, so their places in the list matter as much as their heights. The pine comes before
 * the ledge so that the rock covers its foot. The last rectangle darkens everything from y = 900
 * down.
 */
export const sky = atResolution(
  picture(WIDTH, HEIGHT, () => [
    rect(0, 0, WIDTH, HEIGHT, {
      fill: vertical(NIGHT, [0.24, TWILIGHT], [0.46, MAUVE], [0.58, ROSE], [0.66, AFTERGLOW], [0.8, MAUVE], NIGHT),
    }),
    glints(WIDTH, 480, 90, 0xfff6dc, "stars"),
    moon(360, 560, 178),
    group({ opacity: 0.5 }, curl(96, 430, 150), curl(640, 380, -130)),
    range(WIDTH, 850, 170, { color: mix(MAUVE, ROSE, 0.35), mist: AFTERGLOW, seed: "far" }),
    mist(WIDTH, 820, 60, AFTERGLOW, "far"),
    cloudBank(865, 44, 0xfff3dc, mix(ROSE, MAUVE, 0.25)),
    peak(640, 960, 300, 330, { color: mix(TWILIGHT, MAUVE, 0.35), mist: ROSE, seed: "right" }),
    peak(60, 960, 280, 290, { color: mix(TWILIGHT, MAUVE, 0.3), mist: ROSE, seed: "left" }),
    cloudBank(925, 60, mix(AFTERGLOW, ROSE, 0.45), mix(MAUVE, ROSE, 0.15)),
    pine(60, 874, 96, 0x10283c),
    crag(60, 1110, 340, 250, "ledge"),
    crag(690, 1120, 320, 290, "spur"),
    cloudBank(1005, 78, mix(ROSE, MAUVE, 0.6), mix(MAUVE, TWILIGHT, 0.75)),
    cloudBank(1110, 100, mix(MAUVE, TWILIGHT, 0.6), mix(TWILIGHT, NIGHT, 0.6)),
    rect(0, 900, WIDTH, HEIGHT - 900, { fill: vertical(alpha(NIGHT, 0), [0.45, alpha(NIGHT, 0.78)], colors.well) }),
  ]),
  // Far and hazy, it may be soft, and the first screen waits until all its pixels are with the GPU.
  1,
);

/** The underside of a floating rock: a cluster of hanging spurs, the longest in the middle. */
function hangingRock(x: number, y: number, width: number, depth: number, seed: string): Markup {
  // One random sequence serves the spurs and then the turf, so adding a draw or reordering the
  // spurs changes the shape of everything that follows.
  const random = seeded(seed);
  // The argument runs from -1 at the left to 1 at the right. For the main rock, 270 wide and 185
  // deep, the middle spur has a half width of 54 and a length of 157 to 185, while an outer one
  // has 32.4 and about 60 to 70.
  const spur = (across: number) => {
    const middle = x + across * width * 0.38;
    const half = width * (0.2 - Math.abs(across) * 0.08);
    const length = depth * (1 - Math.abs(across) * 0.62) * (0.85 + random() * 0.15);
    // The tip leans back towards the rock's centre, so the outer spurs taper inward.
    const tip: Point = [middle - across * width * 0.08, y + length];
    // Points at 0.25 and 0.32, and again at 0.6 and 0.68, lie close together and break the edge
    // into ledges. The narrowing factor stays below 1.05, so at 0.68 at least 0.28 of the half
    // width is left and a flank can't cross the spur's middle line.
    const flank = (side: number): Point[] =>
      [0, 0.25, 0.32, 0.6, 0.68].map((down) => [
        middle + (tip[0] - middle) * down + side * half * (1 - down * (0.6 + random() * 0.45)),
        y + length * down,
      ]);
    // Kept in a variable because each call of flank draws new random numbers. The lit face and the
    // shaded face must share this same edge, or the shade would stick out of the spur.
    const right = flank(1);
    return [
      polygon([...flank(-1), tip, ...right.toReversed()], { fill: vertical(0x35527a, 0x5c649a, 0xa98cb4) }),
      polygon([[middle, y], [middle + half * 0.15, y + length * 0.4], tip, ...right.toReversed()], {
        fill: vertical(ROCK, 0x3f4a80),
        opacity: 0.75,
      }),
    ];
  };
  // Nine tufts spaced evenly about index 4, wide enough to overlap. On the main rock their centres
  // reach 117.6 to each side and their ends about 140.5, just past the spurs' outer edge at 135.
  const turf = times(9, (index) =>
    ellipse(
      x + ((index - 4) / 9) * width * 0.98,
      y + random() * 3,
      width * 0.085,
      width * (0.026 + random() * 0.02),
      {},
    ),
  );
  // The outer spurs go first and the longest last, so it stands in front. The turf then covers the
  // flat tops.
  return [[-1, 1, -0.55, 0.5, 0].map(spur), group({ fill: vertical(0x52a88c, LEAF, 0x14444c) }, turf)];
}

/**
 * Drawn round an origin at the middle of its base, with negative y upwards, and moved and scaled
 * by the group at the end.
 */
function hall(x: number, base: number, scale: number): string {
  // The eaves turn up at both ends: the tips lie 6 above y and the roof's underside 3 below it.
  const roof = (half: number, y: number) =>
    path(
      `M${-half} ${y - 6}Q${-half * 0.62} ${y} ${-half * 0.45} ${y - 15}H${half * 0.45}Q${half * 0.62} ${y} ${half} ${y - 6}` +
        `Q${half * 0.9} ${y + 3} ${half * 0.6} ${y + 3}H${-half * 0.6}Q${-half * 0.9} ${y + 3} ${-half} ${y - 6}Z`,
      { fill: ROCK, stroke: 0xe8bd6a, strokeWidth: 0.7 },
    );
  const storey = (half: number, y: number, height: number, bays: number) => [
    rect(-half, y - height, half * 2, height, { fill: 0x8c2f33 }),
    times(bays, (bay) => {
      const pitch = (half * 2) / bays;
      // Margins of 0.22 on both sides and a window of 0.56 fill one bay exactly. The lower storey
      // has a pitch of 12, so its windows are 6.72 wide.
      return rect(-half + pitch * (bay + 0.22), y - height + 5, pitch * 0.56, height - 7, { fill: 0xffd98a });
    }),
  ];
  // The roofs come after the storeys. The lower roof rises to -40 and so hides the foot of the
  // upper storey, which stands at -36.
  return group(
    { transform: `translate(${x} ${base}) scale(${scale})` },
    rect(-38, -5, 76, 7, { fill: 0xb9b4cc }),
    storey(30, -5, 20, 5),
    storey(18, -36, 15, 3),
    roof(50, -25),
    roof(34, -51),
  );
}

function blossom(x: number, y: number, size: number): Markup {
  // Seeded by position, so the two trees on the island differ, and moving one sideways changes its
  // crown.
  const random = seeded(x);
  // The mix runs from 0 to 1 over the 16 puffs, so the palest are painted last and lie on top.
  const puffs = times(16, (index) =>
    circle(x + (random() - 0.5) * size * 1.3, y - size * (0.55 + random() * 0.55), size * (0.13 + random() * 0.13), {
      fill: mix(0xd8628e, 0xffd0dc, index / 15),
    }),
  );
  return [path(`M${x} ${y}q-4 ${-size * 0.4} 2 ${-size * 0.8}`, { stroke: ROCK, strokeWidth: 3, fill: "none" }), puffs];
}

const waterfall = (x: number, y: number, width: number, length: number) => [
  rect(x, y, width, length, { rx: 3, fill: vertical(0xe4fbff, alpha(0xbfe6ff, 0.75), alpha(0xffffff, 0)) }),
  rect(x + width * 0.3, y, 1.5, length * 0.8, { fill: vertical(0xffffff, alpha(0xffffff, 0)) }),
];

/**
 * Buildings and trees come before the rock they stand on, so its turf covers their feet. The
 * waterfalls come after the main rock because they fall in front of it.
 */
export const island = atResolution(
  picture(480, 420, () => [
    pine(424, 122, -44, ROCK),
    hangingRock(424, 120, 70, 62, "east"),
    hall(46, 268, 0.42),
    hangingRock(46, 268, 72, 66, "west"),
    peak(250, 232, 220, 96, { color: LEAF, mist: 0x1b4a5a, seed: "knoll" }),
    pagoda(250, 150, 128, ROCK),
    pine(122, 226, -74, 0x123c48),
    hall(190, 222, 0.95),
    hall(312, 222, 0.66),
    blossom(358, 226, 40),
    blossom(256, 228, 30),
    hangingRock(240, 226, 270, 185, "main"),
    waterfall(282, 224, 13, 190),
    waterfall(164, 228, 6, 120),
  ]),
  1.5,
);

export const cloud = picture(360, 110, () => [
  ellipse(180, 70, 178, 34, { fill: halo(AFTERGLOW, 0.7) }),
  rect(20, 84, 320, 2, { fill: horizontal(alpha(AFTERGLOW, 0), AFTERGLOW, alpha(AFTERGLOW, 0)) }),
  luckyCloud(222, 64, 110, vertical(0xfff8ea, ROSE), 0xd6958e),
  luckyCloud(144, 68, -140, vertical(0xfffdf6, mix(ROSE, AFTERGLOW, 0.3)), 0xd6958e),
]);

function crane(x: number, y: number, scale: number): string {
  // The dark shape is slightly larger than the pale one laid over it, and what is left showing
  // forms the dark feather tips.
  const wing = (transform: string, fill: number) =>
    group(
      { transform },
      path("M6-2C8-16-2-30-24-40L-20-32L-27-33L-20-24L-26-23L-17-15L-21-12L-8 0Z", { fill: ROCK }),
      path("M7-1C9-16-1-30-20-38C-12-26-10-14-7 1Z", { fill }),
    );
  const pen = { fill: "none", stroke: ROCK, strokeLinecap: "round" };
  // The far wing, turned and reduced to 0.85, goes behind the body, and the near wing is painted
  // last, in front of it.
  return group(
    { transform: `translate(${x} ${y}) scale(${scale}) rotate(-12)` },
    wing("rotate(26) scale(.85)", 0xdfe0ee),
    path("M-14 3L-42 8M-14 4L-40 12", { ...pen, strokeWidth: 1 }),
    path("M12 0Q24 1 33-4", { ...pen, strokeWidth: 3 }),
    path("M35-5L46-5", { ...pen, stroke: colors.gold, strokeWidth: 1.4 }),
    circle(34, -5.5, 2, { fill: colors.red }),
    path("M-22 2Q-4-8 15-1Q2 10-22 2Z", { fill: 0xffffff }),
    wing("", 0xffffff),
  );
}

export const cranes = picture(150, 120, () => [crane(100, 46, 0.9), crane(40, 96, 0.62)]);

export const lantern = picture(48, 48, () => [
  circle(24, 24, 24, { fill: halo(0xffb85c, 0.8) }),
  path("M16 17Q24 11 32 17L29 34Q24 36 19 34Z", { fill: radial(0xfff6c8, 0xff9c4a) }),
  ellipse(24, 34, 4.5, 1.6, { fill: 0xfffbe6 }),
]);
