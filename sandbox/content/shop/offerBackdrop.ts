/*
 * Draws the picture behind an offer from a tone and an emblem, in layers from the back to the
 * front. Sizes and places are mostly fractions of the width and height, so another format keeps
 * the composition. The scattered parts take their chance from a seed made of the arguments.
 */
import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, mix, shades, type Tone } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { icon, type Subject } from "../art/icon";
import { cornerKeys, glints, luckyCloud, rays } from "../art/ornaments";
import { atResolution, type Picture, picture } from "../art/picture";
import { range } from "../art/scenery";
import { seeded } from "../art/seeded";
import { circle, clipped, group, rect, times } from "../art/svg";

const WIDTH = 432;
const HEIGHT = 280;
const FLOATING = 9;

/** The stage on which an offer shows its best goods: light from behind, small emblems afloat in it, clouds at its feet. */
export function offerBackdrop(tone: Tone, subject: Subject, { width = WIDTH, height = HEIGHT } = {}): Picture {
  const { light, base, dark } = shades(tone);
  const night = darken(dark, 0.6);
  const [x, y] = [width / 2, height * 0.46];
  // A subject that isn't a string can't serve as a seed, so the tone stands in; two such subjects
  // of one tone share their scatter.
  const seed = typeof subject === "string" ? subject : tone;
  const cloud = (across: number, span: number) =>
    luckyCloud(
      width * across,
      height * 0.9,
      width * span,
      vertical(mix(light, base, 0.35), mix(base, dark, 0.3)),
      dark,
    );
  const afloat = () => {
    const random = seeded(`${seed} afloat`);
    // Each emblem keeps to the middle half of its own ninth of the width, so they don't bunch up.
    // At 432 wide a slot is 48, and the first emblem lies between 12 and 36.
    return times(FLOATING, (index) => {
      const across = ((index + 0.25 + random() / 2) / FLOATING) * width;
      return icon(subject, across, height * (0.1 + random() * 0.55), 16 + random() * 22, light);
    });
  };
  // The frame comes after the clipped group, to lie on top. Inset by 1 with a stroke of 2, it just
  // touches the edge and isn't cut.
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(colors.panelTop, colors.pageTop) }),
    clipped(
      rect(0, 0, width, height, { rx: 10 }),
      rect(0, 0, width, height, { fill: vertical(night, [0.55, dark], mix(dark, base, 0.55)) }),
      rays(x, y, width * 0.7, mix(base, light, 0.3), 26),
      circle(x, y, height * 0.62, { fill: halo(light, 0.55) }),
      group({ opacity: 0.5 }, afloat),
      glints(width, height * 0.8, 22, light, seed),
      range(width, height * 1.04, height * 0.3, { color: darken(dark, 0.25), mist: mix(dark, base, 0.4), seed }),
      cloud(0.12, -0.26),
      cloud(0.88, 0.26),
    ),
    rect(1, 1, width - 2, height - 2, { rx: 10, fill: "none", stroke: metal("gold"), strokeWidth: 2 }),
    cornerKeys(width, height, 8, alpha(shades("gold").base, 0.7)),
  ]);
  return atResolution(drawing, 1.5);
}
