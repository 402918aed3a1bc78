/*
 * Draws backgrounds and ornaments as vector pictures. In a scene the order of the list is the
 * order of painting: sky and light first, figures over them, and shade last so that it darkens the
 * foot of everything. Scattered details come from seeded sequences, so they depend on the seed and
 * on the order in which numbers are drawn. The road pictures share blessPoints, which keeps a lit
 * stretch exactly on the dotted way.
 */
import { alpha, darken, lighten, mix } from "@sandbox/content/art/color";
import { glow } from "@sandbox/content/art/filters";
import { halo, horizontal, radial, vertical } from "@sandbox/content/art/gradients";
import { glints, rays } from "@sandbox/content/art/ornaments";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { backdrop } from "@sandbox/content/art/recipes/backdrop";
import { seeded } from "@sandbox/content/art/seeded";
import { circle, ellipse, group, type Markup, path, polar, rect, times } from "@sandbox/content/art/svg";
import { text } from "@sandbox/content/art/text";
import { AT_REST } from "@sandbox/content/world/creatures/motion";
import { serpentHead } from "@sandbox/content/world/creatures/waterFolk";
import { at, band, inked } from "@sandbox/content/world/inking";

const SIZE = { width: 540, height: 756 } as const;
const CENTRE = { x: 270, y: 250 } as const;

/** Keeps the foot of a scene dark enough for panels. */
const shade = (color: number) =>
  rect(0, 0, SIZE.width, SIZE.height, {
    fill: vertical([0.3, alpha(color, 0)], [0.75, alpha(color, 0.82)], [1, alpha(color, 0.92)]),
  });

/**
 * Lays the links along a level line from the origin, then moves and turns the whole group, so any
 * direction works, also from right to left.
 */
function chain(x1: number, y1: number, x2: number, y2: number, color: number): Markup {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const turn = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
  // Links are 22 long but only 17 apart, so neighbours overlap by 5; flat and round ones alternate
  // as if seen from the edge and the face. A length of 100 gives five links, the last ending at
  // 88, and one under 17 gives none.
  const links = times(Math.floor(length / 17), (index) =>
    ellipse(index * 17 + 9, 0, 11, index % 2 ? 3 : 7, { fill: "none", stroke: color, strokeWidth: 4 }),
  );
  return group({ transform: `translate(${x1} ${y1}) rotate(${turn})` }, links);
}

/** A pit of lava under the earth, with the seal that holds what lies there. */
export function sealPit(): Picture {
  const { width, height } = SIZE;
  // One sequence serves the crags and then the sparks, so a further crag or point also moves every
  // spark.
  const random = seeded("pit");
  const crag = (side: 1 | -1, depth: number, color: number) => {
    // Nine points, 95 apart, reach down to 760 and so past the foot at 756. Depth is the least
    // that the rock juts in from its side: with 96 on the right, x lies between 398 and 444.
    const points = times(9, (index) => `${width / 2 + side * (width / 2 - depth - random() * 46)} ${index * 95}`);
    const edge = width / 2 + (side * width) / 2;
    return path(`M${edge} 0L${points.join("L")}L${edge} ${height}Z`, { fill: color });
  };
  // The deeper, lighter crags come before the shallow, dark ones, which therefore stand in front.
  return picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(0x12060c, 0x4a1420, [0.62, 0xb8431c], 0x2a0a10) }),
    circle(CENTRE.x, CENTRE.y, 300, { fill: halo(0xff7a2c, 0.75) }),
    times(3, (index) =>
      circle(CENTRE.x, CENTRE.y, 120 + 42 * index, {
        fill: "none",
        stroke: alpha(0xffb060, 0.55 - 0.13 * index),
        strokeWidth: 3,
      }),
    ),
    times(24, (index) => {
      // Radius 141 is the middle between the first two rings, at 120 and 162, and 24 signs at 15
      // degrees fill the circle.
      const [x, y] = polar(CENTRE.x, CENTRE.y, 141, index * 15);
      return group(
        { transform: `translate(${x} ${y}) rotate(${index * 15})` },
        path("M-6-9H6M-6 0H6M-6 9H6M0-9V9", { stroke: alpha(0xffd090, 0.7), strokeWidth: 2.4 }),
      );
    }),
    [crag(1, 96, 0x3c1620), crag(-1, 96, 0x3c1620), crag(1, 40, 0x1e0a12), crag(-1, 40, 0x1e0a12)],
    times(26, () => circle(random() * width, 160 + random() * 420, 1.5 + random() * 3, { fill: alpha(0xffb060, 0.8) })),
    shade(0x14060a),
  ]);
}

/** The hall of the gods among the stars. */
export function godsSpace(): Picture {
  const { width, height } = SIZE;
  /** Of red lacquer, with a golden dragon that winds up to its pearl. */
  const pillar = (x: number, scale: number) =>
    group(
      { transform: `translate(${x} 520) scale(${scale} ${Math.abs(scale)})` },
      rect(-22, -400, 44, 400, { fill: horizontal(0x4a1028, 0xe0584c, [0.6, 0xb02c3c], 0x3a0c2c) }),
      [-392, -34].map((y) => rect(-24, y, 48, 12, { fill: vertical(0xfff0b0, 0xc8842c) })),
      times(6, (index) => band(`M-25 ${-62 - index * 50}Q4 ${-50 - index * 50} 25 ${-88 - index * 50}`, 0xf3c654, 11)),
      at({ x: 10, y: -344, scale: 0.86 }, serpentHead(0xf3c654, 0xfff4cc, 0xf08a3c, AT_REST)),
      [circle(2, -412, 26, { fill: halo(0xffe8a0, 1) }), circle(2, -412, 9, inked(0xd8f4ff))],
      path("M-40 18L-32-6Q-24-20-16-8Q-8-22 0-8Q8-22 16-8Q24-20 32-6L40 18Z", inked(0xb8a8e0)),
    );
  // A pillar has its foot at the origin and is set down at y 520. A negative scale mirrors it
  // sideways only, as the height takes the absolute value, so the dragons of a pair face each
  // other. The smaller, farther pair is painted first. The steps start on the same line and widen
  // from 230 to 414, beyond the edges of the picture.
  return picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(0x0a0a2c, 0x2c2070, [0.6, 0x7a54b8], 0x1a1440) }),
    glints(width, 460, 60, 0xffffff, "space"),
    rays(CENTRE.x, CENTRE.y, 330, 0xffe8b0, 18),
    circle(CENTRE.x, CENTRE.y, 240, { fill: halo(0xffe2a0, 0.9) }),
    [pillar(140, 0.8), pillar(400, -0.8), pillar(62, 1.1), pillar(478, -1.1)],
    times(5, (index) =>
      ellipse(CENTRE.x, 520 + index * 22, 230 + index * 46, 16, { fill: mix(0xc8a8f0, 0x3a2c78, index / 5) }),
    ),
    shade(0x100c2c),
  ]);
}

/** Eight trigrams turning in a mist of qi. */
export function qiWheel(): Picture {
  const { width, height } = SIZE;
  // The lowest bit is the lowest line, which lies nearest the centre, and a 1 is a whole line:
  // 0b110 is a broken line under two whole ones.
  const GUA = [0b111, 0b110, 0b101, 0b100, 0b011, 0b010, 0b001, 0b000];
  const trigram = (bits: number) =>
    times(3, (row) => {
      // Rows go upwards, at 0, -13 and -26.
      const y = -row * 13;
      return (bits >> row) & 1 ? `M-24 ${y}H24` : `M-24 ${y}H-5M5 ${y}H24`;
    }).join("");
  // The extra 22.5 degrees keeps both the top and the bottom of the wheel free of a trigram.
  return picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(0x08202c, 0x14606a, [0.55, 0x2f9a90], 0x0a2830) }),
    circle(CENTRE.x, CENTRE.y, 290, { fill: halo(0x8cffe0, 0.7) }),
    GUA.map((bits, index) =>
      // Between the name above and the power below.
      group(
        { transform: `translate(${CENTRE.x} ${CENTRE.y}) rotate(${index * 45 + 22.5}) translate(0 -212)` },
        path(trigram(bits), { stroke: alpha(0xd8fff2, 0.75), strokeWidth: 6 }),
      ),
    ),
    circle(CENTRE.x, CENTRE.y, 160, { fill: "none", stroke: alpha(0xd8fff2, 0.5), strokeWidth: 3 }),
    glints(width, 520, 26, 0xd8fff2, "qi"),
    shade(0x061a20),
  ]);
}

/** Constellations over a sleeping range. */
export const starChart = (): Picture =>
  backdrop("mystic", { height: SIZE.height, dim: 0.72, pagoda: false, orb: false, seed: "phantom skills" });

/** The sky road that the blessing follows. */
export const skyRoad = (): Picture =>
  backdrop("heaven", { width: 474, height: 390, pagoda: true, orb: true, seed: "blessing" });

/** Chains across a square, which hold what is drawn behind them. */
export function chains(side: number): Picture {
  const steel = 0xa89cb0;
  const far = side - 12;
  // The seal comes last and covers the chains. Its radius of 25 and the size of its sign are fixed
  // while the places follow side, so on a larger square the seal looks smaller.
  return picture(side, side, () => [
    chain(12, 30, far, far - 20, darken(steel, 0.35)),
    chain(far, 30, 12, far - 20, steel),
    chain(4, side * 0.55, side - 4, side * 0.5, lighten(steel, 0.15)),
    circle(side / 2, side * 0.7, 25, { fill: radial(0xff7a5a, 0xa81c1c), stroke: 0xf3c654, strokeWidth: 3 }),
    text("封", side / 2, side * 0.7, { size: 30, font: "heavySerif", fill: 0xffe8a8 }),
  ]);
}

/** Lines between the skills of a group. */
export function skillLinks(): Picture {
  const [width, height] = [330, 250];
  // Three ends on the left at x 25 and three on the right at x 305. The middle ones share the
  // height of the centre, so their lines are straight.
  const knots = [-1, 1].flatMap((side) => [16, 125, 234].map((y) => [width / 2 + side * 140, y] as const));
  // The control point has the height of the end, so a line leaves the centre at a slant and
  // arrives level.
  return picture(width, height, () =>
    knots.map(([x, y]) => band(`M${width / 2} ${height / 2}Q${(x + width / 2) / 2} ${y} ${x} ${y}`, 0xb88cff, 3)),
  );
}

type Places = readonly (readonly [number, number])[];

/** The points that the way goes through: where a page is entered, and its steps. */
const blessPoints = (places: Places) => [[430, 346] as const, ...places.map(([x, y]) => [x + 37, y + 40] as const)];

/** The stretch that leads to a step, once it has been walked. */
export function litStretch(places: Places, step: number): Picture {
  // Point 0 is the entrance, so step 0 runs from there to the first place and step 1 from the
  // first place to the second. With a first place at 300, 300, step 0 gives M430 346L337 340. Past
  // the last step only one point is left, and no line is drawn.
  const stretch = `M${blessPoints(places)
    .slice(step, step + 2)
    .map((point) => point.join(" "))
    .join("L")}`;
  const line = { fill: "none", strokeLinecap: "round" } as const;
  // A light keeps to the bounds of what it surrounds, and a level stretch has none to speak of.
  const room = rect(0, 0, 474, 390, { fill: "none" });
  // The wide stroke carries the light, and the thin pale one over it makes the bright core.
  return picture(474, 390, () => [
    glow(0xffb03c, 6, room, path(stretch, { ...line, stroke: 0xffc84a, strokeWidth: 11 })),
    path(stretch, { ...line, stroke: 0xfffbe0, strokeWidth: 4 }),
  ]);
}

/** The dotted way through the steps of a page. */
export function blessPath(places: Places): Picture {
  const points = blessPoints(places);
  const road = `M${points.map((point) => point.join(" ")).join("L")}`;
  // Round caps add half the width at both ends, so a dash of 2 in a stroke of 9 shows as a dot 11
  // long with a gap of 6. The wider brown stroke under it is unbroken and joins the dots into a
  // road.
  return picture(474, 390, () => [
    path(road, {
      fill: "none",
      stroke: alpha(0x6a4418, 0.55),
      strokeWidth: 16,
      strokeLinejoin: "round",
      strokeLinecap: "round",
    }),
    path(road, {
      fill: "none",
      stroke: 0xfff0c0,
      strokeWidth: 9,
      strokeLinejoin: "round",
      strokeLinecap: "round",
      strokeDasharray: "2 15",
    }),
  ]);
}

export function cloudBank(): Picture {
  const [width, height] = [620, 430];
  // A puff takes three numbers in turn, for x, y and radius. Taking one more or fewer changes all
  // the puffs that follow.
  const random = seeded("cloud bank");
  return picture(width, height, () =>
    times(70, () => {
      // The margin of 70 keeps the puffs almost wholly inside at the sides, while at the top and
      // bottom they may be cut by the edge.
      const [x, y] = [70 + random() * 480, random() * height];
      return circle(x, y, 46 + random() * 34, {
        fill: radial([0.4, 0xffffff], [0.8, alpha(0xf0f6ff, 0.92)], alpha(0xe0ecff, 0)),
      });
    }),
  );
}
