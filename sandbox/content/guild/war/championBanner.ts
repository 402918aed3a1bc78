import { darken, shades, type Tone } from "../../art/color";
import { animate, easeOut } from "../../art/effects/animate";
import { fadingEnds, halo, horizontal } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { atResolution, type Picture } from "../../art/picture";
import { raisedText } from "../../art/recipes/lettering";
import { circle, group, rect, times } from "../../art/svg";

const [WIDTH, HEIGHT] = [540, 230];
const BAND = 96;
const OPENING = 4;
const HELD = 11;
/** How much larger the words come in. */
const SLAM = 1.6;

/** Tells across the screen whose champion comes. It opens, stays long enough to be read, and closes. */
export function championBanner(words: string, tone: Tone): Picture[] {
  const { light, base, dark } = shades(tone);
  const fading = (color: number, opacity: number) => horizontal(...fadingEnds(color, opacity, 0.25));
  const opening = animate(WIDTH, HEIGHT, OPENING, (time) => {
    // The last of these frames is the one that stays.
    const open = easeOut(time + 1 / OPENING);
    const scale = SLAM + (1 - SLAM) * open;
    const height = BAND * open;
    return group(
      { opacity: open },
      circle(0, -56, 58, { fill: halo(base, 0.8) }),
      emblem("taotie", 0, -62, 82, tone),
      rect(-WIDTH / 2, 40 - height / 2, WIDTH, height, { fill: fading(darken(dark, 0.6), 0.9) }),
      [-1, 1].map((side) => rect(-WIDTH / 2, 39 + (side * height) / 2, WIDTH, 2, { fill: fading(light, 1) })),
      group(
        { transform: `translate(0 40) scale(${scale})` },
        raisedText(words, 0, 0, tone, { size: 52, font: "heavySerif", spacing: 4 }),
      ),
    );
  }).map((frame) => atResolution(frame, 1.5));
  const still = opening.slice(-1);
  return [...opening, ...times(HELD, () => still).flat(), ...opening.toReversed()];
}
