/*
 * Paints a round stone floor on a summit, under the sky and peaks of a given theme, and supplies
 * the same floor pattern to the stairway. paintTerrace works from back to front: sky, distant
 * clouds and peaks, crags, the summit with its wall, the floor, the ornaments on the rim, and a
 * last bank of cloud. terraceFloor draws a flat pattern round the origin, and its caller squashes
 * it into perspective.
 */
import { alpha, darken, mix, type Shades } from "../../../art/color";
import { halo, radial, vertical } from "../../../art/gradients";
import { atResolution, type Picture, picture } from "../../../art/picture";
import { circle, ellipse, group, type Markup, path, polar, rect, times } from "../../../art/svg";
import { at, Loop, level, type Motif } from "./brush";
import { cloud, crag } from "./distance";
import { gate, stoneLantern } from "./landmarks";
import type { Theme } from "./landscape";

/** The map's size, and the centre and radius of its round floor, which is seen from the side. */
export const TERRACE = { width: 1024, height: 1280, x: 512, y: 760, radius: 470 };
/**
 * Flattens circles into ellipses: a radius of 470 becomes a half height of 263.2. Floor, wall and
 * rim ornaments must share it or they drift apart.
 */
const SQUASH = 0.56;
const WALL = 56;
const INLAY = 0xe2b456;

export interface TerraceStyle {
  /** Lends its sky. */
  theme: Pick<Theme, "name" | "sky" | "heavens" | "clouds" | "mist" | "peaks">;
  stone: Shades;
  rock: number;
  tiles: number;
  tree: Motif;
}

/** A round fighting floor on a summit above the clouds. */
export function paintTerrace({ theme, stone, rock, tiles, tree }: TerraceStyle): Picture {
  const { width, height, x, y, radius } = TERRACE;
  const loop = new Loop(width, `${theme.name}/terrace`);
  const billow = cloud(theme.mist, theme.clouds[1]);
  const onRim = (degrees: number, motif: Motif, scale = 1) => {
    const [across, along] = polar(0, 0, radius - 26, degrees);
    return loop.put(x + across, y + along * SQUASH, motif, scale);
  };
  // The horizon is at y = 560: the sky ends there, and the peaks, whose own ground line is 0, are
  // moved down to it. The wall is two ellipses, the lower one first and wider, so the upper leaves
  // a strip of it showing.
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(theme.mist, [0.5, theme.mist], theme.clouds[1]) }),
    rect(0, 0, width, 560, { fill: vertical(...theme.sky) }),
    at(250, -130, 1, theme.heavens),
    loop.paint(loop.scatter(5, level(110), level(300), cloud(...theme.clouds))),
    at(0, 560, 1, loop.paint(theme.peaks(loop))),
    loop.paint([90, 940].map((left) => loop.put(left, 660, crag(340, { rock, mist: theme.mist })))),
    loop.paint(loop.scatter(14, level(570), level(900), billow, [0.9, 1.4])),
    path(`M${x - radius + 20} ${y + WALL}L${x - 250} ${height}H${x + 250}L${x + radius - 20} ${y + WALL}Z`, {
      fill: vertical([0.5, darken(rock, 0.3)], rock),
    }),
    [WALL, WALL / 2].map((down) =>
      ellipse(x, y + down, radius + down / 4, radius * SQUASH, {
        fill: darken(stone.dark, down / 220),
        stroke: stone.base,
        strokeWidth: 2,
      }),
    ),
    group({ transform: `translate(${x} ${y}) scale(1 ${SQUASH})` }, terraceFloor(stone, radius)),
    loop.paint(
      onRim(0, gate(tiles, stone), 1.25),
      [-36, 36].map((degrees) => onRim(degrees, tree)),
      [-110, -80, -56, -22, 22, 56, 80, 110, 150, 210].map((degrees) => onRim(degrees, stoneLantern(stone), 1.15)),
    ),
    loop.paint(loop.scatter(16, level(1150), level(1310), billow, [1.2, 1.8])),
  ]);
  return atResolution(drawing, 1.25);
}

/** Rings of flagstones round the eight trigrams, seen from above. */
export function terraceFloor(stone: Shades, radius: number): Markup {
  const joint = { fill: "none", stroke: alpha(stone.dark, 0.45), strokeWidth: 2 };
  const inlay = { fill: "none", stroke: INLAY, strokeWidth: 5 };
  // These sizes don't follow the radius argument and reach out to 430, so a smaller floor is made
  // by scaling the drawing. Shifting each ring by 7.5 degrees, half of the 15 between joints,
  // staggers the joints as in masonry.
  const rings = [250, 310, 370].map((inner, ring) => [
    circle(0, 0, inner + 60, joint),
    times(24, (index) => path(`M0 ${inner}v60`, { ...joint, transform: `rotate(${index * 15 + ring * 7.5})` })),
  ]);
  // The three bits of the index choose the bars, with 1 unbroken and 0 split by a gap of 12. Index
  // 5 is binary 101, so the inner and outer bars are whole and the middle one is split.
  const trigrams = times(8, (index) =>
    times(3, (line) => {
      const y = 170 + line * 18;
      const bar = (index >> line) & 1 ? `M-38 ${y}H38` : `M-38 ${y}H-6M6 ${y}H38`;
      return path(bar, { stroke: alpha(INLAY, 0.75), strokeWidth: 9, transform: `rotate(${index * 45})` });
    }),
  );
  const dim = mix(stone.base, stone.dark, 0.25);
  // The dark half of the central disc is painted before the two dots; the light dot falls on it
  // and the dark one on bare stone.
  return [
    circle(0, 0, radius, { fill: radial(stone.light, [0.8, stone.base], mix(stone.base, stone.dark, 0.5)) }),
    rings,
    [radius - 3, 250, 236, 132].map((size) => circle(0, 0, size, inlay)),
    trigrams,
    path("M0-120A120 120 0 0 1 0 120A60 60 0 0 1 0 0A60 60 0 0 0 0-120Z", { fill: alpha(dim, 0.6) }),
    circle(0, -60, 16, { fill: alpha(dim, 0.6) }),
    circle(0, 60, 16, { fill: stone.light }),
    circle(0, 0, 300, { fill: halo(stone.light, 0.25) }),
  ];
}
