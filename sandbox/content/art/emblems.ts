/*
 * Draws emblems as vector pictures, each composed inside a callback given to picture. The
 * coordinates are written by hand for a square of 100, and shapes are painted in list order, so a
 * later one covers an earlier one; many joints rely on this to hide loose ends. Buildings share
 * roof, column and the lacquer and stone colours, and the heap of gold repeats one ingot. Most
 * other pictures repeat their parts through small local functions.
 */
import { darken, lighten, mix, shades, type Tone } from "./color";
import { halo, vertical } from "./gradients";
import { glint, luckyCloud } from "./ornaments";
import { type Picture, picture } from "./picture";
import { circle, ellipse, group, type Markup, path, rect, times } from "./svg";
import { text } from "./text";

/**
 * The shapes don't scale with this: their coordinates assume 100, so another value would change
 * only the canvas and the mirror axis of the gate.
 */
const SIDE = 100;
const LACQUER = 0xc23b28;
const STONE = vertical(0xfff6e2, 0xb8a98c);

/** A roof whose eaves turn up, `half` wide from its middle. */
function roof(x: number, eave: number, half: number, height: number, tone: Tone): Markup {
  // The eave is the height that the roof rests on, and the tips rise 5 above it while the
  // underside hangs 2 below. For roof(50, 58, 48, 18) the ridge lies at y 40, the tips are at x 2
  // and 98 and y 53, and the underside is at y 60. The underside is drawn in to 0.84 of the half
  // width, which makes the corners seem to turn up.
  const { light, base, dark } = shades(tone);
  const ridge = half * 0.45;
  const top = eave - height;
  const slope = `M${x - half} ${eave - 5}Q${x - half * 0.7} ${eave - 3} ${x - ridge} ${top}H${x + ridge}Q${x + half * 0.7} ${eave - 3} ${x + half} ${eave - 5}L${x + half * 0.84} ${eave + 2}H${x - half * 0.84}Z`;
  return [
    path(slope, {
      fill: vertical(light, base, dark),
      stroke: darken(dark, 0.3),
      strokeWidth: 1,
      strokeLinejoin: "round",
    }),
    rect(x - ridge - 3, top - 2.5, 2 * ridge + 6, 4, { rx: 2, fill: lighten(light, 0.3) }),
  ];
}

/**
 * Here x is the middle of the column and top its upper end. The foot is fixed at y 88, a little
 * below the top of the stone bases at 86, so columns of different heights stand on one ground. Top
 * has to stay above 88, that is be a smaller number, or the height would be negative.
 */
const column = (x: number, top: number, width = 5): string =>
  rect(x - width / 2, top, width, 88 - top, { rx: 1, fill: vertical(lighten(LACQUER, 0.2), darken(LACQUER, 0.35)) });

/** A hall of the heavenly palace: two roofs on red columns. */
export const palace: Picture = picture(SIDE, SIDE, () => [
  rect(4, 86, 92, 9, { rx: 2, fill: STONE }),
  rect(14, 58, 72, 29, { fill: darken(LACQUER, 0.55) }),
  times(4, (index) => rect(21 + index * 16, 64, 10, 23, { rx: 1, fill: vertical(0xfff2c4, 0xf0b85a) })),
  times(5, (index) => column(17 + index * 16.5, 58)),
  roof(50, 58, 48, 18, "jade"),
  rect(30, 27, 40, 14, { fill: darken(LACQUER, 0.3) }),
  times(3, (index) => rect(34 + index * 12, 29, 8, 9, { rx: 1, fill: 0xffe6a0 })),
  roof(50, 28, 34, 19, "gold"),
]);

/** A memorial gateway of stone and lacquer, with three roofs. */
export const gateway: Picture = picture(SIDE, SIDE, () => [
  [12, 32, 68, 88].map((x) => rect(x - 6, 86, 12, 8, { rx: 2, fill: STONE })),
  [12, 88].map((x) => column(x, 50)),
  [32, 68].map((x) => column(x, 30, 6)),
  rect(12, 54, 76, 6, { fill: vertical(0x59b6a0, 0x1f6a60) }),
  rect(30, 36, 40, 16, { rx: 2, fill: vertical(0x2e6fb0, 0x1c3f78), stroke: 0xf0c45a, strokeWidth: 2 }),
  roof(14, 50, 15, 11, "jade"),
  roof(86, 50, 15, 11, "jade"),
  roof(50, 33, 31, 17, "gold"),
]);

/** The gate of the gods, shut, with their light behind its leaves. */
export const godsGate: Picture = picture(SIDE, SIDE, () => {
  const gold = 0xf0c45a;
  // This is the right leaf only, from x 51 to 78, with its ring near the middle of the gate. The
  // studs fill three columns and four rows: stud 5 has remainder 2 and row 1, so it sits at x 73
  // and y 63.5.
  const leaf = [
    rect(51, 49, 27, 38, {
      fill: vertical(lighten(LACQUER, 0.12), darken(LACQUER, 0.35)),
      stroke: gold,
      strokeWidth: 1,
    }),
    times(12, (stud) => circle(59 + (stud % 3) * 7, 54.5 + Math.floor(stud / 3) * 9, 1.7, { fill: gold })),
    circle(54.5, 68, 2.6, { fill: "none", stroke: gold, strokeWidth: 1.4 }),
  ];
  // Mirroring sends x to 100 - x, so the left leaf covers 22 to 49, and the bright strip fills the
  // gap of 2 between the leaves. The roofs come last because their eaves hide the upper ends of
  // columns and leaves.
  return [
    rect(4, 90, 92, 6, { rx: 2, fill: STONE }),
    rect(9, 86, 82, 6, { rx: 2, fill: STONE }),
    leaf,
    group({ transform: `translate(${SIDE}) scale(-1 1)` }, leaf),
    rect(49, 49, 2, 38, { fill: 0xfffbe0 }),
    [15, 85].map((x) => column(x, 47, 9)),
    rect(24, 19, 52, 19, { fill: darken(LACQUER, 0.3) }),
    rect(33, 23.5, 34, 11.5, { rx: 1.5, fill: vertical(0x2e6fb0, 0x1c3f78), stroke: gold, strokeWidth: 1.4 }),
    text("诸神", 50, 29.2, { size: 9.5, font: "heavySerif", fill: 0xffe6a0 }),
    roof(50, 49, 48, 11, "jade"),
    roof(50, 20, 36, 15, "gold"),
  ];
});

/** A stone with an inscription, on the back of a turtle. */
export const stele: Picture = picture(SIDE, SIDE, () => [
  path("M14 84Q12 66 34 64H66Q88 66 86 84Z", { fill: vertical(0x9fb8a4, 0x4c6a5c), stroke: 0x24382f, strokeWidth: 2 }),
  circle(88, 72, 8, { fill: vertical(0xb8cdb8, 0x5f7f6c), stroke: 0x24382f, strokeWidth: 2 }),
  circle(90, 70, 1.4, { fill: 0x24382f }),
  [22, 70].map((x) => rect(x, 80, 12, 9, { rx: 3, fill: 0x5f7f6c, stroke: 0x24382f, strokeWidth: 2 })),
  path("M27 66V24Q27 8 50 8Q73 8 73 24V66Z", {
    fill: vertical(0xfff0c0, 0xd8a848),
    stroke: 0x6a4418,
    strokeWidth: 2.4,
  }),
  path("M33 60V27Q33 14 50 14Q67 14 67 27V60Z", { fill: vertical(0x8c2a20, 0x5c1814) }),
  [42, 50, 58].map((x) => path(`M${x} 26V54`, { stroke: 0xffdc8c, strokeWidth: 3, strokeDasharray: "5 3" })),
]);

/** Gold in the shape of a boat. */
function ingot(x: number, y: number, scale: number): string {
  const { light, base, dark } = shades("gold");
  // The ingot is drawn round its own origin, so x and y place its middle and scale also thickens
  // or thins the outline. The stroke is set on the group and inherited by the three shapes. The
  // front band is painted after the dome and covers its lower edge, so the dome seems to sit
  // inside the boat.
  return group(
    { transform: `translate(${x} ${y}) scale(${scale})`, stroke: darken(dark, 0.25), strokeWidth: 1.4 },
    path("M-26-10Q-22 16-10 18H10Q22 16 26-10Q14 2 0 2Q-14 2-26-10Z", { fill: vertical(light, base, dark) }),
    ellipse(0, -3, 14, 10, { fill: vertical(0xffffff, light, base) }),
    path("M-26-10Q-14 4 0 4Q14 4 26-10Q22 8 0 9Q-22 8-26-10Z", { fill: vertical(light, base) }),
  );
}

/** A heap of gold ingots. */
export const ingots: Picture = picture(SIDE, SIDE, () => [ingot(29, 68, 1), ingot(71, 68, 1), ingot(50, 40, 1.15)]);

/** A copper coin with its square hole. */
export const copperCoin: Picture = picture(SIDE, SIDE, () => {
  const { light, base, dark } = shades("gold");
  const rim = darken(dark, 0.2);
  // The four marks are one rectangle turned by quarter turns about the centre. It spans y 19 to 28
  // and so fits between the inner rim at 14 and the border of the hole at 36. The discs must come
  // first, as each covers the middle of the one before.
  return [
    circle(50, 50, 46, { fill: vertical(light, base, dark), stroke: rim, strokeWidth: 3 }),
    circle(50, 50, 36, { fill: vertical(base, mix(base, light, 0.5)), stroke: rim, strokeWidth: 2.5 }),
    rect(38, 38, 24, 24, { fill: darken(dark, 0.55), stroke: light, strokeWidth: 4 }),
    times(4, (side) => rect(44, 19, 12, 9, { rx: 2, fill: rim, transform: `rotate(${side * 90} 50 50)` })),
  ];
});

/**
 * Half is half the length of a straight run of cord and gap the distance between neighbouring
 * runs. The steps -12, -4, 4 and 12 used below are written out for a gap of 8, so the two have to
 * change together or the turns no longer meet the runs.
 */
const KNOT = { x: 50, y: 40, half: 16, gap: 8 };

/** The knot of luck and love, with its tassel: one cord, woven into a lozenge. */
export const luckyKnot: Picture = picture(SIDE, SIDE, () => {
  const { light, base, dark } = shades("red");
  const { x, y, half, gap } = KNOT;
  const cord = (width: number, stroke: number) => ({
    fill: "none",
    stroke,
    strokeWidth: width,
    strokeLinecap: "round",
  });
  const run = (step: number) => `M${x - half} ${y + step}H${x + half}`;
  // A half circle at either end, bulging outwards, leads from the run at this step to the one a
  // gap higher. So turn(-4) joins -4 to -12, and turn(12) joins 12 to 4.
  const turn = (step: number) => [
    `M${x - half} ${y + step}a${gap / 2} ${gap / 2} 0 0 1 0-${gap}`,
    `M${x + half} ${y + step}a${gap / 2} ${gap / 2} 0 0 0 0-${gap}`,
  ];
  // Four runs and two pairs of turns make two closed, long loops side by side.
  const strands = [-12, -4, 4, 12].map(run).concat(turn(-4), turn(12)).join("");
  // Draws the entire knot in one width and colour. The same loops turned by 45 and by 135 degrees
  // cross at right angles and form the lozenge; the side rings and the cord above and below are
  // not turned.
  const weave = (width: number, color: number) => [
    group({ transform: `rotate(45 ${x} ${y})` }, path(strands, cord(width, color))),
    group({ transform: `rotate(135 ${x} ${y})` }, path(strands, cord(width, color))),
    [-1, 1].map((side) => circle(x + side * 29, y, 6, cord(width, color))),
    path(`M${x} 3V14M${x} 64V74`, cord(width, color)),
  ];
  // The knot is painted three times, each time thinner and brighter, which leaves a dark rim of
  // 1.1 on either side of the cord. As each pass covers the whole knot, no outline cuts through a
  // crossing. The tassel threads start at y 78, under the clasp that ends at 79, so the clasp has
  // to stay last.
  return [
    times(7, (index) =>
      path(`M${44 + index * 2} 78Q${41 + index * 3} 88 ${41 + index * 3} 97`, cord(2.6, index % 2 ? base : dark)),
    ),
    weave(6.4, darken(dark, 0.2)),
    weave(4.2, base),
    weave(1.1, light),
    rect(43, 71, 14, 8, { rx: 3, fill: vertical(0xfff0b0, 0xd08a24), stroke: 0x8a4a14, strokeWidth: 1 }),
  ];
});

/** The seven-stringed zither of scholars, with its row of mother-of-pearl marks and its tassel. */
export const zither: Picture = picture(SIDE, SIDE, () => {
  const line = { stroke: 0x2c120c, strokeWidth: 2, strokeLinejoin: "round" };
  // The instrument is laid out level and then turned as a whole, so the numbers read as for a
  // zither lying flat. The strings run from x 12 to 88, from the middle of one bridge to the
  // middle of the other, and come after both so as to lie on them. The tassel cord is first, with
  // its start hidden by the body.
  return group(
    { transform: "rotate(-38 50 50)" },
    path("M93 54Q100 57 97 65", { fill: "none", stroke: LACQUER, strokeWidth: 3.5, strokeLinecap: "round" }),
    path("M2 42Q0 50 2 58L24 60L30 57H72L78 61L95 59Q99 50 95 41L78 39L72 43H30L24 40Z", {
      fill: vertical(0xb0623c, 0x7c3820, 0x4a1c12),
      ...line,
    }),
    rect(10, 41, 4, 18, { rx: 1.5, fill: 0xf0c45a }),
    rect(86, 41, 4, 18, { rx: 1.5, fill: 0xf0c45a }),
    times(7, (index) => rect(12, 44.2 + index * 1.9, 76, 0.7, { fill: 0xfff0cc })),
    times(9, (index) => circle(20 + index * 7.5, 41.8, 1.2, { fill: 0xe8fff6 })),
  );
});

/** The long case of jade in which a zither travels, with its straps and a handle. */
export const zitherCase: Picture = picture(SIDE, SIDE, () => {
  const { light, base, dark } = shades("jade");
  const edge = { stroke: darken(dark, 0.6), strokeWidth: 2.4, strokeLinejoin: "round" };
  // The stroke width stands after the spread of edge on purpose: the later key wins, so 1.6
  // replaces the shared 2.4.
  const strap = (x: number) => rect(x, 33, 7, 35, { rx: 1.5, fill: vertical(light, dark), ...edge, strokeWidth: 1.6 });
  // The handle is one path stroked twice, 7.5 wide in dark and 3.4 in jade, which gives it a rim
  // of about 2. It precedes the case, which covers its ends. The turn matches that of the zither.
  return group(
    { transform: "rotate(-38 50 50)" },
    path("M39 36Q39 23 50 23T61 36", { ...edge, fill: "none", strokeWidth: 7.5 }),
    path("M39 36Q39 23 50 23T61 36", { fill: "none", stroke: base, strokeWidth: 3.4 }),
    path("M0 41Q0 36 6 36L93 32Q101 32 101 39V62Q101 69 93 69L6 65Q0 65 0 60Z", {
      fill: vertical(light, base, dark),
      ...edge,
    }),
    path("M0 52H101", { ...edge, strokeWidth: 1.8 }),
    [strap(19), strap(75)],
    circle(50, 52, 7, { fill: vertical(lighten(light, 0.5), light), ...edge, strokeWidth: 1.8 }),
  );
});

/** The gourd in which immortals keep wine, elixirs and demons. */
export const gourd: Picture = picture(SIDE, SIDE, () => {
  const { light, base, dark } = shades("orange");
  const line = { stroke: darken(dark, 0.25), strokeWidth: 2 };
  // The stalk is painted first so that the body covers its lower end. The sash follows the body
  // and its highlights, as it has to lie over the waist, where the outline narrows to between x 39
  // and 61.
  return [
    path("M50 12Q46 4 56 3", { fill: "none", stroke: 0x5a7a2c, strokeWidth: 5, strokeLinecap: "round" }),
    path(
      "M50 11C37 11 31 20 31 30C31 38 36 42 39 46C26 51 19 61 19 72C19 88 32 96 50 96S81 88 81 72C81 61 74 51 61 46C64 42 69 38 69 30C69 20 63 11 50 11Z",
      {
        fill: vertical(light, base, dark),
        ...line,
      },
    ),
    ellipse(38, 66, 8, 12, { fill: lighten(light, 0.5), opacity: 0.6 }),
    ellipse(42, 25, 5, 6, { fill: lighten(light, 0.5), opacity: 0.6 }),
    path("M36 43Q50 51 64 43L62 50Q50 56 38 50Z", { fill: 0xd23a2c, stroke: 0x7a1a14, strokeWidth: 1.4 }),
    path("M62 47Q76 52 74 68M62 47Q70 56 64 70", {
      fill: "none",
      stroke: 0xd23a2c,
      strokeWidth: 4,
      strokeLinecap: "round",
    }),
  ];
});

/** A pair of shoes embroidered for a bride. */
export const embroideredShoes: Picture = picture(SIDE, SIDE, () => {
  // The shoe is drawn from its own origin near the upper left and then moved. The angle step of
  // 1.257 is about a fifth of a full turn in radians, so the five petals close into a flower.
  const shoe = (x: number, y: number) =>
    group(
      { transform: `translate(${x} ${y})` },
      path("M0 26Q-2 4 12 3Q22 6 26 17Q42 15 56 24Q66 25 70 12Q76 30 64 34H6Q0 34 0 26Z", {
        fill: vertical(0xff7a5c, 0xc8281e, 0x7a1414),
        stroke: 0x4a0c0c,
        strokeWidth: 2,
      }),
      path("M4 10Q14 6 22 19Q26 24 34 20", { fill: "none", stroke: 0xffd070, strokeWidth: 2.6 }),
      times(5, (petal) =>
        circle(48 + 4 * Math.cos(petal * 1.257), 26 + 4 * Math.sin(petal * 1.257), 2.4, { fill: 0xffe6a8 }),
      ),
      rect(4, 33, 62, 4, { rx: 2, fill: 0xfff0d8 }),
    );
  // The shoe that stands lower is painted last, to lie in front.
  return [shoe(20, 18), shoe(6, 50)];
});

/** A writing brush, as judges of the dead hold it. */
export const writingBrush: Picture = picture(SIDE, SIDE, () =>
  group(
    { transform: "rotate(38 50 50)" },
    rect(45, 0, 10, 62, { rx: 4, fill: vertical(0xf6dca0, 0xb8813c), stroke: 0x5c3814, strokeWidth: 1.6 }),
    times(3, (ring) => rect(44.4, 12 + ring * 16, 11.2, 2, { fill: 0x8a5a24 })),
    rect(42, 58, 16, 9, { rx: 3, fill: vertical(0xe05038, 0x8a1e16), stroke: 0x4a0c0c, strokeWidth: 1.4 }),
    path("M42 67Q37 82 50 101Q63 82 58 67Z", {
      fill: vertical(0xfffaf0, 0xd8ccb8, 0x1c1c24),
      stroke: 0x2a2a34,
      strokeWidth: 1.4,
    }),
  ),
);

/** A green mountain with a waterfall and a peach tree. */
export const fruitMountain: Picture = picture(SIDE, SIDE, () => {
  // One colour gives the whole slope: a lighter top, a darker foot and a still darker outline.
  const ridge = (d: string, color: number) =>
    path(d, {
      fill: vertical(lighten(color, 0.45), color, darken(color, 0.4)),
      stroke: darken(color, 0.6),
      strokeWidth: 1.6,
      strokeLinejoin: "round",
    });
  const blossom = (x: number, y: number, radius: number) =>
    circle(x, y, radius, { fill: vertical(0xffd4e4, 0xf07aa4), stroke: 0x8a3454, strokeWidth: 1 });
  // Painted from back to front: the side peaks, the middle peak, its waterfall, then the tree.
  // Blossoms come after the branches to cover the twig ends, and the cloud bank is last because it
  // hides where mountains and water stop.
  return [
    ridge("M4 88Q10 62 18 58Q20 42 27 40Q34 44 36 56L44 88Z", 0x3f9a80),
    ridge("M58 88Q62 58 70 52Q74 36 80 35Q88 40 88 54Q96 66 97 88Z", 0x348a78),
    ridge("M18 92Q28 62 34 52Q36 22 48 12Q60 14 62 34Q70 50 72 64Q82 78 86 92Z", 0x4cae7c),
    path("M50 30Q55 34 54 48L60 90H42Q50 66 46 46Q46 34 50 30Z", { fill: vertical(0xffffff, 0xc4f0ff, 0x8fd4f4) }),
    path("M70 66Q70 56 76 50M72 58L66 52", { fill: "none", stroke: 0x6a4030, strokeWidth: 3, strokeLinecap: "round" }),
    [blossom(64, 48, 7), blossom(83, 48, 7), blossom(74, 42, 9)],
    path("M2 94Q6 84 16 88Q22 80 32 87Q42 80 50 88Q60 80 68 87Q78 80 84 88Q96 84 98 94Z", {
      fill: vertical(0xffffff, 0xd8ecf4),
      stroke: 0x7a9cb0,
      strokeWidth: 1.2,
    }),
  ];
});

/** A wisp of the violet breath from which heaven and earth were made. */
export const primalQi: Picture = picture(SIDE, SIDE, () => {
  const { light, base, dark } = shades("violet");
  // Pale lowers the share of the darker shade in the two lower colours: 0.3 leaves 0.3 and 0.1,
  // while 0 leaves 0.6 and 0.4. It should not exceed 0.4, since mix doesn't clamp and a negative
  // share could push a channel out of its range.
  const cloud = (x: number, y: number, width: number, pale: number) =>
    luckyCloud(
      x,
      y,
      width,
      vertical(lighten(light, 0.4), mix(light, base, 0.6 - pale), mix(base, dark, 0.4 - pale)),
      darken(dark, 0.15),
    );
  // The clouds grow darker from top to bottom, and each is painted over the one above it.
  return [
    circle(50, 50, 50, { fill: halo(base) }),
    cloud(60, 27, -56, 0.3),
    cloud(38, 50, 78, 0.15),
    cloud(56, 76, -88, 0),
    [glint(22, 22, 9, light), glint(86, 48, 7, light)],
  ];
});

/** The jade that immortals pay with, cut in the shape of a cloud of good wishes. */
export const immortalJade: Picture = picture(SIDE, SIDE, () => {
  const cloud =
    "M50 96C24 86 5 70 5 49C5 34 15 24 28 25C28 11 38 4 50 4S72 11 72 25C85 24 95 34 95 49C95 70 76 86 50 96Z";
  const rim = { stroke: 0x0b4a5c, strokeWidth: 4, strokeLinejoin: "round" };
  const shine = { fill: "none", stroke: 0xffffff, strokeWidth: 4.5, strokeLinecap: "round" };
  // The outline is used twice. Transforms apply from right to left, so the inner copy is moved to
  // the origin, shrunk to 0.62 and put back one unit lower, which also thins its stroke to about
  // 2.5. Its gradient runs from dark to light, against that of the outer shape, so it looks
  // hollowed out.
  return [
    path(cloud, { fill: vertical(0xe6fffb, 0x6fe6ea, 0x1fa6c4, 0x0f6f94), ...rim }),
    path(cloud, {
      fill: vertical(0x48cfe0, 0x8ff4ee, 0xd8fffa),
      stroke: 0x128aa8,
      strokeWidth: 4,
      transform: "translate(50 51) scale(.62) translate(-50 -50)",
    }),
    path("M12 45Q14 33 26 32M36 17Q41 10 50 10", shine),
  ];
});
