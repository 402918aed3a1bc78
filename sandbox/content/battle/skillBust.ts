import type { Key } from "@/engine/skeleton/format";
import { shades, type Tone } from "../art/color";
import { fadingEnds, halo, horizontal } from "../art/gradients";
import { glints } from "../art/ornaments";
import { type Picture, picture, place } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { rig } from "../art/rig";
import { circle, rect } from "../art/svg";
import type { SkeletonRecipe } from "../build/defineContent";

const WIDTH = 640;
const BAND = 132;
/** Over the heads of those who fight. The model's origin lies near the foot of the screen. */
const RISE = -500;
/** When the band stands, when all begins to leave, and when it has left. */
const [ARRIVED, LEAVE, END] = [180, 880, 1100];

const seen: Key[] = [
  [0, 0],
  [ARRIVED, 1],
  [LEAVE, 1],
  [END, 0],
];

/** In from one side, slowly on, and out at the other. */
const sweep = (from: number): Key[] => [
  [0, from, "out"],
  [ARRIVED + 80, from * 0.06],
  [LEAVE, -from * 0.06, "in"],
  [END, -from],
];

/** The picture for the `bust` of a skill's show: somebody, and the name of the skill, sweep across a band of light. */
export function skillBust(name: string, tone: Tone, still: Picture): SkeletonRecipe {
  const { light, base, dark } = shades(tone);
  const size = 210;
  const band = picture(WIDTH, BAND, () => [
    rect(0, 0, WIDTH, BAND, { fill: horizontal(...fadingEnds(dark, 0.9, 0.3)) }),
    rect(0, 22, WIDTH, BAND - 44, { fill: horizontal(...fadingEnds(base, 0.55, 0.4)) }),
    [0, BAND - 3].map((y) => rect(0, y, WIDTH, 3, { fill: horizontal(...fadingEnds(light, 1, 0.3)) })),
    glints(WIDTH, BAND, 14, light, name),
  ]);
  const figure = picture(size, size, () => [
    circle(size / 2, size / 2, size / 2, { fill: halo(base, 0.9) }),
    place(still, size / 2, size / 2, (size * 0.94) / Math.max(still.width, still.height)),
  ]);
  return {
    ...rig(
      [-WIDTH / 2, RISE - size / 2, WIDTH, size],
      {
        band: { picture: band, y: RISE },
        figure: { picture: figure, x: -146, y: RISE - 24 },
        name: { picture: lettering(name, { size: 54, tone }), x: 112, y: RISE + 6 },
      },
      {
        stand: {
          duration: END,
          tracks: {
            band: {
              alpha: seen,
              scaleY: [
                [0, 0.05, "out"],
                [ARRIVED, 1],
                [LEAVE, 1, "in"],
                [END, 0.05],
              ],
            },
            figure: { alpha: seen, x: sweep(-420) },
            name: { alpha: seen, x: sweep(420) },
          },
        },
      },
    ),
    resolution: 1.5,
  };
}
