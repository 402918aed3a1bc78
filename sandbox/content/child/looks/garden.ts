/*
 * Paints the garden at dusk as one still picture, from the sky down to a final shade over the
 * whole. Small helpers draw the blossoms, the swing and the lanterns at a given point, and
 * garden() stacks them from back to front, so the order of its list decides what covers what.
 * Random placing comes from seeds in the code, not from chance.
 */
import { alpha, darken, lighten, mix, WHITE } from "@sandbox/content/art/color";
import { halo, vertical } from "@sandbox/content/art/gradients";
import { glints } from "@sandbox/content/art/ornaments";
import { atResolution, type Picture, picture } from "@sandbox/content/art/picture";
import { mist, range } from "@sandbox/content/art/scenery";
import { seeded } from "@sandbox/content/art/seeded";
import { circle, ellipse, type Markup, path, rect, times } from "@sandbox/content/art/svg";
import { at, band, inked, line } from "@sandbox/content/world/inking";
import { colors } from "@/widgets/theme/tokens";

const [WIDTH, HEIGHT] = [540, 756];
/**
 * The height of the horizon. The hills, the mist, the lawn's edge and the stepping stones are
 * placed from it, while trees, swing, lanterns and ball have fixed places.
 */
const LAWN = 210;
const DUSK = { zenith: 0x3c3a74, horizon: 0xf2a68c, grass: 0x3f7a5c, blossom: 0xf58fb0, wood: 0x5a3640 };

function blossoms(x: number, y: number, width: number, height: number, seed: string): Markup {
  // Four rolls are taken for a blossom, in a fixed order: across, down, size and tint. Adding or
  // moving one reshuffles those that follow.
  const roll = seeded(seed);
  return times(46, () => {
    const [across, down] = [roll() * 2 - 1, roll() * 2 - 1];
    // Lightest at the top of the cluster, by 0.5, and plain blossom color at the bottom.
    const tone = lighten(DUSK.blossom, 0.5 * (1 - (down + 1) / 2));
    // The root narrows the cluster towards its top and bottom: full width in the middle, about
    // 0.45 of it at either end, so it looks round without coming to a point.
    return circle(x + across * width * Math.sqrt(1 - down ** 2 * 0.8), y + down * height, 11 + 13 * roll(), {
      fill: alpha(mix(tone, DUSK.zenith, 0.2 * roll()), 0.9),
    });
  });
}

/** A swing under a blossoming bough. */
function swing(x: number, y: number): Markup {
  // The ropes reach 244 and 236 above the seat. With the seat at 300 they end at 56 and 64, level
  // with the blossoms centred at 56.
  return [
    path(`M${x - 24} ${y - 244}L${x - 18} ${y}M${x + 24} ${y - 236}L${x + 20} ${y}`, {
      fill: "none",
      stroke: 0xe8cfa0,
      strokeWidth: 2.4,
    }),
    rect(x - 28, y - 2, 58, 8, { fill: vertical(0xb8763e, 0x7a4626), rx: 3 }),
  ];
}

function lantern(x: number, y: number): Markup {
  return [
    path(`M${x} ${y - 60}V${y - 16}`, { fill: "none", stroke: darken(DUSK.wood, 0.2), strokeWidth: 2 }),
    circle(x, y, 62, { fill: halo(0xffc27a, 0.6) }),
    ellipse(x, y, 16, 18, { fill: vertical(0xffe2a8, 0xf28a4a, 0xc8442c) }),
    rect(x - 9, y - 20, 18, 5, { fill: DUSK.wood, rx: 2 }),
    rect(x - 9, y + 15, 18, 5, { fill: DUSK.wood, rx: 2 }),
  ];
}

/** The children's garden at dusk: a lawn between two blossoming trees, with a swing and toys. */
export function garden(): Picture {
  const { zenith, horizon, grass, wood } = DUSK;
  // One drawing serves both trees, mirrored by the sign of side. The left one starts from x 10 and
  // its foot lies at -14, outside the picture; the right one starts from 530 with its foot at 554.
  // The sign is part of the seed too, so the two crowns differ.
  const trunk = (side: 1 | -1) => {
    const x = side > 0 ? 10 : WIDTH - 10;
    return [
      band(
        `M${x - 24 * side} 420Q${x + 8 * side} 260 ${x + 4 * side} 120Q${x + 40 * side} 60 ${x + 130 * side} 50`,
        wood,
        24,
      ),
      blossoms(x + 30 * side, 56, 130, 66, `garden${side}`),
    ];
  };
  /** Of silk, as a bride throws it. */
  const ball = at(
    { x: 92, y: 420 },
    line("M9 15Q18 22 15 34M12 13Q24 18 24 30", 0xf6c65a, 2.4),
    circle(0, 0, 19, inked(0xd8362c)),
    times(6, (index) =>
      at({ turn: index * 60 }, path("M0 0Q-8-8 0-18Q8-8 0 0Z", inked(index % 2 ? 0xf6b83c : 0xff7a8c, 1))),
    ),
    circle(0, 0, 4.4, inked(0xfff0b0, 1)),
  );
  // Clear at the top, hardly there at 55 percent and 0.72 strong at the foot. It is painted last,
  // so it darkens the toys and the lawn alike.
  const shade = vertical(alpha(colors.bar, 0), [0.55, alpha(colors.bar, 0.1)], alpha(colors.bar, 0.72));
  return atResolution(
    picture(
      WIDTH,
      HEIGHT,
      rect(0, 0, WIDTH, HEIGHT, { fill: vertical(zenith, [0.3, horizon], horizon) }),
      circle(WIDTH / 2, 108, 150, { fill: halo(0xfff0c8, 0.8) }),
      circle(WIDTH / 2, 108, 40, { fill: 0xfff6dc }),
      range(WIDTH, LAWN + 6, 96, { color: mix(zenith, horizon, 0.45), mist: horizon, seed: "garden" }),
      mist(WIDTH, LAWN - 10, 40, lighten(horizon, 0.5), "garden"),
      path(`M0 ${LAWN + 14}Q${WIDTH / 2} ${LAWN - 26} ${WIDTH} ${LAWN + 14}V${HEIGHT}H0Z`, {
        fill: vertical(lighten(grass, 0.22), [0.4, grass], darken(grass, 0.5)),
      }),
      times(5, (index) =>
        ellipse(WIDTH / 2 + 34 * Math.sin(index * 1.9), LAWN + 40 + index * 62, 26 + 9 * index, 7 + 2.4 * index, {
          fill: alpha(mix(WHITE, zenith, 0.35), 0.5),
        }),
      ),
      trunk(1),
      // Its ropes end among the blossoms.
      swing(WIDTH - 92, 300),
      trunk(-1),
      lantern(128, 150),
      lantern(WIDTH - 150, 136),
      ball,
      glints(WIDTH, 420, 18, 0xffe6b0, "garden"),
      rect(0, 0, WIDTH, HEIGHT, { fill: shade }),
    ),
    1.25,
  );
}
