/*
 * Draws three kinds of hanging holders for a prize, a lantern, a gourd and a lotus, each in any
 * tone. They take the same arguments and share two canvas sizes, so one can stand in for another.
 * A great one gets the larger canvas, with rays and a halo behind its body and glints in front,
 * and that order of painting is what keeps the body readable.
 */
import { alpha, darken, shades, type Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, metal, radial, vertical } from "../../art/gradients";
import { glint, rays } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { circle, ellipse, group, path, rect, times } from "../../art/svg";

const PLAIN = { width: 82, height: 92 };
/**
 * Square, while the plain size is taller than wide, so shapes that are scaled from one to the
 * other stretch unevenly.
 */
const GREAT = { width: 104, height: 104 };

/** A paper lantern that holds a prize. A great one shines, and has tassels of gold. */
export function lantern(tone: Tone, isGreat = false): Picture {
  const { light, base, dark } = shades(tone);
  const { width, height } = isGreat ? GREAT : PLAIN;
  // Two above the middle, which leaves room for the tassels. On the plain canvas the body reaches
  // to about 74.4, the threads start at 77.4 and end at 87.4, within the height of 92.
  const [middle, heart] = [width / 2, height / 2 - 2];
  const radius = isGreat ? 38 : 33;
  // Ellipses of one height and growing width look like the ribs of a round body. With radius 33
  // they are about 9.2, 19.1 and 29 wide from the middle, all inside the outline.
  const rib = (index: number) =>
    ellipse(middle, heart, radius * (0.28 + 0.3 * index), radius * 0.92, {
      fill: "none",
      stroke: alpha(dark, 0.45),
      strokeWidth: 1.2,
    });
  const cap = (y: number) => rect(middle - 15, y, 30, 6, { rx: 2, fill: metal("gold") });
  // The caps come after the ribs to cover their ends, where all of them meet at top and bottom.
  return picture(width, height, () => [
    isGreat && [rays(middle, heart, middle, light, 14), circle(middle, heart, middle, { fill: halo(base, 0.7) })],
    glow(
      alpha(light, 0.8),
      3,
      ellipse(middle, heart, radius, radius * 0.92, { fill: radial(light, [0.5, base], darken(base, 0.35)) }),
    ),
    times(3, rib),
    cap(heart - radius * 0.92 - 4),
    cap(heart + radius * 0.92 - 3),
    times(3, (index) =>
      path(`M${middle - 6 + 6 * index} ${heart + radius * 0.92 + 3}v10`, {
        stroke: isGreat ? 0xf6cf6a : base,
        strokeWidth: 2.4,
        strokeLinecap: "round",
      }),
    ),
    isGreat && [glint(middle - 30, heart - 24, 6, light), glint(middle + 32, heart + 18, 5, light)],
  ]);
}

/** A gourd of jade, for the same use. Its belly is wide enough to show round the prize. */
export function gourd(tone: Tone, isGreat = false): Picture {
  const { light, base, dark } = shades(tone);
  const { width, height } = isGreat ? GREAT : PLAIN;
  const middle = width / 2;
  // Centre of the belly, not of the canvas: 0.62 of 92 is about 57, and the path is widest at 58.
  // Rays and halo spread from there.
  const heart = height * 0.62;
  // Drawn round x = 0 and from 2 to 91 downwards, to fit the plain canvas. The group moves it to
  // the middle and scales it by 104/82 and 104/92 for a great one; the cord and the highlight are
  // in the same group and follow.
  const body =
    "M0 2C10 2 17 9 17 17C17 22 15 25 12 28C30 31 40 43 40 58C40 78 24 91 0 91S-40 78-40 58C-40 43-30 31-12 28C-15 25-17 22-17 17C-17 9-10 2 0 2Z";
  return picture(width, height, () => [
    isGreat && [rays(middle, heart, middle, light, 14), circle(middle, heart, middle, { fill: halo(base, 0.75) })],
    group(
      { transform: `translate(${middle}) scale(${width / PLAIN.width} ${height / PLAIN.height})` },
      glow(
        alpha(light, 0.7),
        1.5,
        path(body, {
          fill: vertical(light, [0.45, base], darken(dark, 0.1)),
          stroke: darken(dark, 0.3),
          strokeWidth: 1.6,
        }),
      ),
      path("M-13 27Q0 34 13 27", { fill: "none", stroke: isGreat ? 0xf6cf6a : 0xe2584a, strokeWidth: 4.5 }),
      ellipse(-8, 14, 3, 6, { fill: alpha(0xffffff, 0.5), transform: "rotate(16 -8 14)" }),
    ),
    isGreat && glint(width * 0.78, height * 0.2, 7, light),
  ]);
}

/**
 * Petals in each of the two rings, 40 degrees apart.
 */
const PETALS = 9;

/** A lotus on the water, for the same use. */
export function lotus(tone: Tone, isGreat = false): Picture {
  const { light, base, dark } = shades(tone);
  const { width, height } = isGreat ? GREAT : PLAIN;
  const [middle, heart] = [width / 2, height / 2 + 2];
  const reach = isGreat ? 46 : 38;
  // The ellipse stands on the centre of the flower with its lower tip, and turns about that point,
  // so each petal points outwards whatever its length.
  const petal = (index: number, length: number) =>
    ellipse(middle, heart - length / 2, length * 0.24, length / 2, {
      fill: vertical(light, [0.55, base], dark),
      stroke: alpha(dark, 0.6),
      strokeWidth: 1,
      transform: `rotate(${(index * 360) / PETALS} ${middle} ${heart})`,
    });
  // The longer ring goes first and is turned by half a step, 20 degrees, so its petals show in the
  // gaps of the shorter ring. The disc covers the point where all the tips meet.
  return picture(width, height, () => [
    isGreat && [rays(middle, heart, middle, light, 14), circle(middle, heart, middle, { fill: halo(base, 0.7) })],
    times(PETALS, (index) => petal(index + 0.5, reach)),
    times(PETALS, (index) => petal(index, reach * 0.86)),
    circle(middle, heart, reach * 0.42, { fill: radial(0xfff6c8, base) }),
    isGreat && glint(width * 0.8, height * 0.22, 7, light),
  ]);
}
